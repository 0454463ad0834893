#pragma once

#include "state/central/ScenarioEditor.h"

#include <optional>
#include <string>
#include <string_view>

// A custom scenario as its slot keeps it: 312 fields with commas between them. Nothing is escaped.

/// A comma in a name becomes a blank.
std::string scenarioToText(const ScenarioEditor& scenario);

/// Nothing for a text that is cut short, or holds what the editor cannot have made. Members are counted anew.
std::optional<ScenarioEditor> scenarioFromText(std::string_view text);
