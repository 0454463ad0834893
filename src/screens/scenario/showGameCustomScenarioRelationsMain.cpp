/*
 * Builds one card for each relation group that the edited scenario is set to have: a target
 * country, the type of relation and the members it applies to. As with the alliances, a click
 * first notes in editedScenario() which group is meant and then switches screens. A group is
 * filled in from its target on, since the type can only be chosen once there is one.
 */
#include "screens/scenario/EditedScenario.h"
#include "screens/scenario/GroupCards.h"
#include "world/Map.h"

namespace {

/// Sets up the relation groups of a custom scenario.
class showGameCustomScenarioRelationsMain : public GroupCards {
    void refresh() override
    {
        const int groups = editedScenario().relationsNumber;
        title.text = shown(Node::GAMEUPDATE1537);
        subtitle.text = shown(Node::GAMEUPDATE1556);
        options.rows = {helpOption()};
        choices.rows = {
            {.text = shown(groups > 0 ? labelled(Node::GAMEUPDATE1535, groups) : text(Node::GAMEUPDATE1535)),
             .detail = shown(Node::GAMEUPDATE1536),
             .picture = "relations_show_status",
             .onPick = [] { switchScreen(ScreenName::menuSelectCustomScenarioRelationsNumber); }}};
        explanation.text = groups > 0 ? shown(Node::GAMEUPDATE1538) : "";
        clearCards();
        // Groups count from 1, which is also their index. With relationsNumber at 0 no card
        // appears and the explanation is blank.
        for (int number = 1; number <= groups; ++number) addCard(cardOf(number));
    }

    static Card cardOf(int number)
    {
        // The remove action keeps this reference beyond the call, so it must point to the stored
        // group and not to a copy.
        RelationGroup& group = editedScenario().relationGroups.at(number);
        // 0 means that no target has been picked. The card then shows a placeholder text and
        // picture in a soft tone, and the type cannot be opened. Members can still be added, but
        // picking a target later begins the group anew and drops them.
        const int target = group.relationsTarget;
        return {.head = {.text = groupHeading(group),
                         .action = shown(Node::GAMEUPDATE1525),
                         .actionPossible = !group.members.full(),
                         .onAction = [number] { pick(ScenarioEditor::kPickGroupMember, number); }},
                .settings = {{.text = target ? shown(Map::CountryText(target)) : shown(Node::GAMEDETX208),
                              .picture = target ? Map::CountryLeaderImageSprite(target) : "un_target",
                              .tone = target ? Tone::Plain : Tone::Soft,
                              .onPick = [number] { pick(ScenarioEditor::kPickTarget, number); }},
                             {.text = shown(Node::GAMEUPDATE1549),
                              .picture = "relations_up",
                              .tone = group.relationsType ? Tone::Plain : Tone::Soft,
                              .possible = target > 0,
                              .onPick = [number] { setRelationsType(number); }}},
                .members = group.members.places,
                .remove = [&group](int country) { group.members.remove(country); }};
    }

    // Clears allianceSetup so that only the group counts as being edited. The picker is shared
    // with the alliances and reads typeFlagSelect, so all three values must be set before the
    // switch.
    static void pick(int what, int group)
    {
        editedScenario().allianceSetup = 0;
        editedScenario().relationsSetup = group;
        editedScenario().typeFlagSelect = what;
        switchScreen(ScreenName::showGameAllianceSelectFlags);
    }

    // Notes only the group. This way does not lead through the country picker, so typeFlagSelect
    // is left as it was.
    static void setRelationsType(int group)
    {
        editedScenario().relationsSetup = group;
        switchScreen(ScreenName::menuSelectCustomScenarioRelationsType);
    }

    void goBack() override { switchScreen(ScreenName::showGameCustomScenarioMain); }
};

const ScreenOf<showGameCustomScenarioRelationsMain> known{ScreenName::showGameCustomScenarioRelationsMain,
                                                          prepareExampleScenario};

}  // namespace
