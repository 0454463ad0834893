#pragma once

#include "state/central/ScenarioEditor.h"

#include <string>

/// The scenario that the editor's screens work on.
ScenarioEditor& editedScenario();

/// The alliance and the group that a menu or the picker was opened for. Without one, a spare that no game reads.
ScenarioAlliance& editedAlliance();
RelationGroup& editedGroup();

// Ready for the screen.
std::string allianceHeading(int number);
std::string allianceTypeText(const ScenarioAlliance& alliance);
std::string groupHeading(const RelationGroup& group);

inline constexpr int kLongestName = 40;  // characters, of an alliance or a scenario

/// Fills the editor with something to look at, for the tour.
void prepareExampleScenario();
