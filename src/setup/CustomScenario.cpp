/*
 * Turns a player's own scenario into the owners and relations that a new game starts with.
 * takesEffect() sorts out what is not filled in, and startConquests() and startAgreements() each
 * pick the group types that concern them. Conquests come first in StartNewGame::build(), because
 * StartRelations is made from the owners.
 */
#include "setup/CustomScenario.h"

#include "state/RelationsValue.h"
#include "state/central/ScenarioEditor.h"

using namespace RelationsValue;

namespace {

/// Calls `act(member, target, type)` for every member of every group that counts.
template <class Act>
void forEachGroupMember(const ScenarioEditor& scenario, Act act)
{
    for (const RelationGroup& group : scenario.relationGroups) {
        if (!takesEffect(scenario, group)) continue;
        for (int member = 1; member <= kCountries; ++member) {
            // A target among its own members is passed over, so no country is set against itself.
            if (member != group.relationsTarget && group.members.contains(member))
                act(member, group.relationsTarget, group.relationsType);
        }
    }
}

}  // namespace

bool takesEffect(const ScenarioEditor& scenario, const ScenarioAlliance& alliance)
{
    return scenario.alliancesNumber > 0 && alliance.members.count() > 0;
}

bool takesEffect(const ScenarioEditor& scenario, const RelationGroup& group)
{
    return scenario.relationsNumber > 0 && group.relationsTarget > 0 && group.relationsType > 0 &&
           group.members.count() > 0;
}

bool takesEffect(const ScenarioEditor& scenario)
{
    const auto takes = [&scenario](const auto& part) { return takesEffect(scenario, part); };
    return std::ranges::any_of(scenario.alliances, takes) || std::ranges::any_of(scenario.relationGroups, takes);
}

void startConquests(const ScenarioEditor& scenario, Owners& owners)
{
    forEachGroupMember(scenario, [&owners](int member, int target, int type) {
        // A group conquers only if its type names the target as owner; the other types are left to
        // startAgreements().
        if (ownerOf(type) == target) takeOver(owners, member, target);
    });
}

void startAgreements(const ScenarioEditor& scenario, StartRelations& relations)
{
    for (const ScenarioAlliance& alliance : scenario.alliances) {
        if (!takesEffect(scenario, alliance)) continue;
        const int level = alliance.allianceType == ScenarioAlliance::kFullAlliance ? kAlliance : kPeace;
        for (const int first : alliance.members.places) {
            for (const int second : alliance.members.places) {
                // Skips empty places, which hold 0, and takes each pair once: members 7, 3, 0 give
                // only 3 with 7.
                if (first > 0 && second > first) relations.setLevel(first, second, level);
            }
        }
    }
    // Groups follow the alliances, so where both name the same pair the group's level is set last.
    forEachGroupMember(scenario, [&relations](int member, int target, int type) {
        if (type <= kAlliance) relations.setLevel(member, target, type);
    });
}

// The old redirectInformation is read before the assignment and survives it; all else returns to
// its defaults.
void customScenarioReset(ScenarioEditor& scenario) { scenario = {.redirectInformation = scenario.redirectInformation}; }
