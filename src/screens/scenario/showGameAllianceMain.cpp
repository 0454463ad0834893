/*
 * Builds one card for each alliance that the edited scenario is set to have, with its name, type
 * and members and the ways to change them. The cards hold no state of their own: refresh() builds
 * them anew from editedScenario(). A click on a setting first notes there which alliance is meant
 * and then switches screens, so the next screen needs no arguments.
 */
#include "screens/scenario/EditedScenario.h"
#include "screens/scenario/GroupCards.h"

namespace {

/// Sets up the alliances of a custom scenario.
class showGameAllianceMain : public GroupCards {
    void refresh() override
    {
        const int alliances = editedScenario().alliancesNumber;
        title.text = shown(Node::GAMEUPDATE1517);
        subtitle.text = shown(Node::GAMEUPDATE1518);
        options.rows = {helpOption()};
        choices.rows = {
            {.text = shown(alliances > 0 ? labelled(Node::GAMEUPDATE1519, alliances) : text(Node::GAMEUPDATE1519)),
             .detail = shown(Node::GAMEUPDATE1520),
             .picture = "relations_show_alliances",
             .onPick = [] { switchScreen(ScreenName::menuSelectAlliancesNumber); }}};
        heading.text = alliances > 0 ? shown(Node::GAMEUPDATE1524) : "";
        explanation.text = alliances > 0 ? shown(Node::GAMEUPDATE1523) : "";
        clearCards();
        // Alliances are numbered from 1, and that number is also their index. With alliancesNumber
        // at 0 no card is added and both texts above are blank.
        for (int number = 1; number <= alliances; ++number) addCard(cardOf(number));
    }

    static Card cardOf(int number)
    {
        // Has to refer to the alliance inside the edited scenario, since the remove action below
        // keeps this reference after the call returns. A copy would leave that action dangling.
        ScenarioAlliance& alliance = editedScenario().alliances.at(number);
        return {.head = {.text = allianceHeading(number),
                         .action = shown(Node::GAMEUPDATE1525),
                         .actionPossible = !alliance.members.full(),
                         .onAction = opens(ScreenName::showGameAllianceSelectFlags, number)},
                .settings = {{.text = shown(Node::GAMEUPDATE1521),
                              .icon = "pencil",
                              .onPick = opens(ScreenName::popSetAllianceName, number)},
                             {.text = shown(Node::GAMEUPDATE1522),
                              .detail = allianceTypeText(alliance),
                              .picture = "relations_alliance",
                              .onPick = opens(ScreenName::menuSelectAllianceType, number)}},
                .members = alliance.members.places,
                .remove = [&alliance](int country) { alliance.members.remove(country); }};
    }

    // Returns an action that holds copies of the screen and the number, so nothing is noted until
    // the click. For alliance 2 it then sets allianceSetup to 2 and relationsSetup to 0. The pick
    // kind must be kPickAlly before the switch, because showGameAllianceSelectFlags goes by it.
    static Action<> opens(ScreenName screen, int alliance)
    {
        return [=] {
            editedScenario().allianceSetup = alliance;
            editedScenario().relationsSetup = 0;
            editedScenario().typeFlagSelect = ScenarioEditor::kPickAlly;
            switchScreen(screen);
        };
    }

    void goBack() override { switchScreen(ScreenName::showGameCustomScenarioMain); }
};

const ScreenOf<showGameAllianceMain> known{ScreenName::showGameAllianceMain, prepareExampleScenario};

}  // namespace
