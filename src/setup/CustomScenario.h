#pragma once

#include "setup/StartRelations.h"

struct ScenarioEditor;

// The scenario that a player put together: up to five alliances, and ten groups of countries that stand to a target in
// one way or are owned by it. A group that is not filled in changes nothing.

void startConquests(const ScenarioEditor& scenario, Owners& owners);
void startAgreements(const ScenarioEditor& scenario, StartRelations& relations);

/// An empty scenario to begin with.
void customScenarioReset(ScenarioEditor& scenario);
