/*
 * Gives the editor's screens access to the scenario in the global state and turns its alliances
 * and groups into text. allianceSetup and relationsSetup say which entry is being edited, and
 * editedAlliance and editedGroup look them up on every call.
 */
#include "screens/scenario/EditedScenario.h"

#include "localisation/Text.h"
#include "rules/Diplomacy.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"
#include "world/Map.h"
#include "world/OptionLabels.h"

namespace {

template <class Series>
auto& numberedOrSpare(Series& series, int number)
{
    // Entry 0 means none. In a series of 16, numbers 1 to 15 give the real entry, while 0 and 16
    // give the spare. That is emptied on each such call, so what was written to it is lost.
    if (number >= 1 && number < std::ssize(series)) return series[number];
    static typename Series::value_type spare;
    return spare = {};
}

}  // namespace

// This refers to the live state, so an assignment through it replaces the scenario being edited.
ScenarioEditor& editedScenario() { return *CV_Handler::Instance; }

ScenarioAlliance& editedAlliance()
{
    return numberedOrSpare(editedScenario().alliances, editedScenario().allianceSetup);
}

RelationGroup& editedGroup()
{
    return numberedOrSpare(editedScenario().relationGroups, editedScenario().relationsSetup);
}

std::string allianceHeading(int number)
{
    // Unlike editedAlliance, at offers no spare for a number out of range.
    const std::string& name = editedScenario().alliances.at(number).allianceName;
    return isBlank(name) ? shown(Node::relations_alliance, number) : shown(typed(name));
}

std::string allianceTypeText(const ScenarioAlliance& alliance)
{
    // A type of 0 is shown as peace only, but the stored value stays 0.
    return shown(
        Map::selectedAllianceType(alliance.allianceType ? alliance.allianceType : ScenarioAlliance::kPeaceOnly));
}

std::string groupHeading(const RelationGroup& group)
{
    if (group.relationsType == 0) return shown(Node::GAMEUPDATE1556);
    return shown(Diplomacy::DiplomacyTypeText(group.relationsType), Map::CountryText(group.relationsTarget));
}

void prepareExampleScenario()
{
    constexpr int kArgentina = 5, kChile = 33, kPeru = 127, kUruguay = 173;
    ScenarioEditor& scenario = editedScenario();
    // Everything is reset first, so the entries below must be filled after this line.
    scenario = {.alliancesNumber = 2, .relationsNumber = 2, .allianceSetup = 1, .relationsSetup = 1};
    scenario.typeFlagSelect = ScenarioEditor::kPickAlly;
    scenario.alliances[1] = {ScenarioAlliance::kFullAlliance, "Atlantis"};
    for (int country = 10; country <= 130; country += 10) scenario.alliances[1].members.add(country);
    scenario.relationGroups[1] = {RelationsValue::kMostHostile, kArgentina, "", {{kChile, kPeru, kUruguay}}};
}
