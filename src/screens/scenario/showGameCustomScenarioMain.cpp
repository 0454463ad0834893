/*
 * Links the two editors of a custom scenario with loading, saving and the set-up form, and lists
 * the alliances and groups that take effect. Whether the main button saves or goes on depends on
 * customScenarioChange, which is 1 for a scenario that needs no saving. Each refresh() reads that
 * flag and builds the summary from editedScenario() again.
 */
#include "screens/SoundManager.h"
#include "screens/scenario/EditedScenario.h"
#include "screens/scenario/GroupCards.h"
#include "screens/setup/SetUpForm.h"
#include "setup/CustomScenario.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

// The summary may need a card for every alliance and every group at once, so raising either limit
// can call for more cards.
static_assert(ScenarioEditor::kAlliances + ScenarioEditor::kGroups <= GroupCards::kMostCards);

/// The hub of the scenario editor: the ways to its two halves and to the slots, and all that a game would begin with.
class showGameCustomScenarioMain : public GroupCards {
    void opened() override { SoundManager::loop(Tune::Planning); }

    void refresh() override
    {
        title.text = shown(Node::GAMEUPDATE1513);
        subtitle.text = shown(Node::GAMEUPDATE1555);
        choices.rows = {editorCard(ScreenName::showGameAllianceMain, Node::MULTIPL16, Node::GAMEUPDATE1557,
                                   "relations_show_alliances"),
                        editorCard(ScreenName::showGameCustomScenarioRelationsMain, Node::GAMEBUTTON4,
                                   Node::GAMEUPDATE1556, "relations_show_status")};
        options.rows = {wayTo(Node::GAMEUPDATE1571, "folder-open", ScreenName::menuSelectCustomScenarioLoad)};
        offerSaving();
        sumUp();
    }

    static Row editorCard(ScreenName editor, Node name, Node purpose, const char* picture)
    {
        return {.text = shown(name), .detail = shown(purpose), .picture = picture, .onPick = [editor] {
                    // Entering an editor already counts as a change, even if nothing is altered
                    // there, so the scenario is offered for saving afterwards.
                    game.customScenarioChange = 0;
                    switchScreen(editor);
                }};
    }

    /// A scenario that stands in a slot as it is needs no saving: the button then goes on to the game's set-up.
    void offerSaving()
    {
        const bool saved = game.customScenarioChange == 1;
        main.visible = true;
        main.text = shown(saved ? Node::GAMEUPDATE1570 : Node::GAMEUPDATE1564);
        main.icon = saved ? "check" : "device-floppy";
        // The lambda keeps the value of saved that chose the text and icon, so a click does what
        // the button says.
        main.onClick = [saved] { switchScreen(saved ? setUpForm() : ScreenName::menuSelectCustomScenarioSave); };
    }

    void sumUp()
    {
        const ScenarioEditor& scenario = editedScenario();
        clearCards();
        // Goes through all places, not just the number chosen in the editor, and leaves it to
        // takesEffect() to drop those that do not count.
        for (int number = 1; number <= ScenarioEditor::kAlliances; ++number) {
            const ScenarioAlliance& alliance = scenario.alliances[number];
            if (!takesEffect(scenario, alliance)) continue;
            addCard({.head = {.text = allianceHeading(number), .detail = allianceTypeText(alliance)},
                     .members = alliance.members.places});
        }
        for (const RelationGroup& group : scenario.relationGroups) {
            if (takesEffect(scenario, group))
                addCard({.head = {.text = groupHeading(group)}, .members = group.members.places});
        }
        // Must follow both loops, as it tells from the finished cards whether there is anything to
        // head.
        heading.text = cards.rows.empty() ? "" : shown(Node::GAMEUPDATE1227);
    }

    void goBack() override { switchScreen(setUpForm()); }
};

const ScreenOf<showGameCustomScenarioMain> known{ScreenName::showGameCustomScenarioMain, prepareExampleScenario};

}  // namespace
