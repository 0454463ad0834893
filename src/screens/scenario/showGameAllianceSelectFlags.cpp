/*
 * Offers a grid of countries and puts the chosen one into the edited alliance or relation group.
 * One value, typeFlagSelect, decides the headings, the countries on offer, where the choice is
 * stored and which screen follows. The screen that leads here must therefore set it, along with
 * the alliance or group being edited, before it switches.
 */
#include "screens/CountryRows.h"
#include "screens/ScreenKinds.h"
#include "screens/scenario/EditedScenario.h"
#include "state/SharedArray.h"

namespace {

/// Picks a member for an alliance, or the target or a member for a group.
class showGameAllianceSelectFlags : public CountryGrid {
    static int what() { return editedScenario().typeFlagSelect; }

    void refresh() override
    {
        const auto [heading, purpose] = headings();
        title.text = shown(heading);
        subtitle.text = shown(purpose);
        std::vector<int> countries;
        for (int country = 1; country <= kCountries; ++country) {
            if (isOffered(country)) countries.push_back(country);
        }
        choices.rows = countryRows(countries);
        choices.onPick = [this](const Row& row) {
            flagSelection(row.id);
            goBack();
        };
    }

    static std::pair<Node, Node> headings()
    {
        switch (what()) {
        case ScenarioEditor::kPickTarget: return {Node::GAMEUPDATE1559, Node::GAMEUPDATE1573};
        case ScenarioEditor::kPickGroupMember: return {Node::GAMEUPDATE1550, Node::GAMEUPDATE1574};
        default: return {Node::GAMEUPDATE1512, Node::GAMEUPDATE1511};
        }
    }

    // An alliance leaves out its present members. A group leaves out its target, and its members
    // too, but only while a member is being picked.
    static bool isOffered(int country)
    {
        if (what() == ScenarioEditor::kPickAlly) return !editedAlliance().members.contains(country);
        const bool takesMembers = what() == ScenarioEditor::kPickGroupMember;
        return country != editedGroup().relationsTarget && !(takesMembers && editedGroup().members.contains(country));
    }

    static void flagSelection(int country)
    {
        switch (what()) {
        case ScenarioEditor::kPickAlly: editedAlliance().members.add(country); break;
        // Assigning a whole new group also clears the members and the type. A present member may
        // be picked as target: with target 5 and members 7 and 9, picking 7 leaves target 7 and no
        // members, so no country is both.
        case ScenarioEditor::kPickTarget: editedGroup() = {.relationsTarget = country}; break;  // begun anew
        case ScenarioEditor::kPickGroupMember: editedGroup().members.add(country); break;
        }
    }

    void goBack() override
    {
        switchScreen(what() == ScenarioEditor::kPickAlly ? ScreenName::showGameAllianceMain
                                                         : ScreenName::showGameCustomScenarioRelationsMain);
    }
};

const ScreenOf<showGameAllianceSelectFlags> known{ScreenName::showGameAllianceSelectFlags, prepareExampleScenario};

}  // namespace
