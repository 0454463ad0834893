#include "setup/CustomScenario.h"

#include "state/RelationsValue.h"
#include "state/central/ScenarioEditor.h"

using namespace RelationsValue;

namespace {

/// Calls `act(member, target, type)` for every member of every group whose target is a country.
template <class Act>
void forEachGroupMember(const ScenarioEditor& scenario, Act act)
{
    if (scenario.relationsNumber < 1) return;
    for (int group = 1; group <= ScenarioEditor::kGroups; ++group) {
        const int target = scenario.relationsTarget[group];
        if (scenario.totalCountries[group] < 1 || target < 1 || target > kCountries) continue;
        for (int member = 1; member <= kCountries; ++member) {
            if (member == target || scenario.selectedCountriesRelations[group][member] != member) continue;
            act(member, target, scenario.relationsType[group]);
        }
    }
}

}  // namespace

void startConquests(const ScenarioEditor& scenario, Owners& owners)
{
    forEachGroupMember(scenario, [&owners](int member, int target, int type) {
        if (type == kOwned + target) takeOver(owners, member, target);
    });
}

void startAgreements(const ScenarioEditor& scenario, StartRelations& relations)
{
    for (int alliance = 1; alliance <= ScenarioEditor::kAlliances && scenario.alliancesNumber > 0; ++alliance) {
        if (scenario.allianceMembers[alliance] < 1) continue;
        const IntArray& members = scenario.selectedCountriesAlliance[alliance];
        const int level = scenario.allianceType[alliance] == 1 ? kAlliance : kPeace;
        for (int first = 1; first <= kCountries; ++first) {
            for (int second = first + 1; second <= kCountries && members[first] == first; ++second) {
                if (members[second] == second) relations.setLevel(first, second, level);
            }
        }
    }
    forEachGroupMember(scenario, [&relations](int member, int target, int type) {
        if (type >= 1 && type <= kAlliance) relations.setLevel(member, target, type);
    });
}

void customScenarioReset(ScenarioEditor& scenario)
{
    scenario = {.redirectInformation = scenario.redirectInformation};
    for (IntArray& members : scenario.selectedCountriesAlliance) members = newCountryRow();
    for (IntArray& members : scenario.selectedCountriesRelations) members = newCountryRow();
}
