#pragma once

#include "setup/StartRelations.h"

struct RelationGroup;
struct ScenarioAlliance;
struct ScenarioEditor;

// The scenario that a player put together: up to five alliances, and ten groups of countries that stand to a target in
// one way or are owned by it. A group that is not filled in changes nothing.

/// Whether a new game is built with it. That holds also for one beyond the number that the editor offers.
bool takesEffect(const ScenarioEditor& scenario, const ScenarioAlliance& alliance);
bool takesEffect(const ScenarioEditor& scenario, const RelationGroup& group);
bool takesEffect(const ScenarioEditor& scenario);  // any of it

void startConquests(const ScenarioEditor& scenario, Owners& owners);
void startAgreements(const ScenarioEditor& scenario, StartRelations& relations);

/// An empty scenario to begin with.
void customScenarioReset(ScenarioEditor& scenario);
