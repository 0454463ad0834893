/*
 * Four menus of the scenario editor, all served by one class and a table. Each entry of kValues
 * names the menu, the editor to return to, the number of options, a function that makes the row
 * for an option and one that finds the value. EditorMenu marks the row whose id equals the value,
 * and a pick stores the id and goes back.
 */
#include "screens/ScreenKinds.h"
#include "screens/scenario/EditedScenario.h"
#include "state/RelationsValue.h"
#include "world/OptionLabels.h"

using namespace RelationsValue;

namespace {

/// A value of the custom scenario: where it is kept, and what there is to choose, by its number from 1 on.
struct EditorValue {
    ScreenName menu;
    ScreenName editor;
    Node title;
    int options;
    Row (*option)(int number);  // its id is what is kept
    // A function rather than a fixed address, because the alliance or group being edited can
    // change between two openings of the menu.
    int& (*value)();
};

Row numberOfAlliances(int number) { return {.id = number, .text = shown(labelled(Node::MULTIPL16, number))}; }

Row allianceType(int type) { return {.id = type, .text = shown(Map::selectedAllianceType(type))}; }

Row numberOfGroups(int number) { return {.id = number, .text = shown(labelled(Node::GAMEUPDATE1535, number))}; }

/// After the ten levels: owned by the group's target.
Row relationsType(int number)
{
    // Numbers up to kAlliance are stored as they are. The one after it becomes kOwned plus the
    // target, so with country 33 as target the id is kOwned + 33.
    const int type = number <= kAlliance ? number : kOwned + editedGroup().relationsTarget;
    // A temporary group is enough to get the heading, and the edited group keeps its type until
    // the player picks.
    return {.id = type, .text = groupHeading({type, editedGroup().relationsTarget})};
}

constexpr EditorValue kValues[] = {
    {ScreenName::menuSelectAlliancesNumber, ScreenName::showGameAllianceMain, Node::GAMEUPDATE1519,
     ScenarioEditor::kAlliances, numberOfAlliances, []() -> int& { return editedScenario().alliancesNumber; }},
    {ScreenName::menuSelectAllianceType, ScreenName::showGameAllianceMain, Node::GAMEUPDATE1531,
     ScenarioAlliance::kPeaceOnly, allianceType, []() -> int& { return editedAlliance().allianceType; }},
    {ScreenName::menuSelectCustomScenarioRelationsNumber, ScreenName::showGameCustomScenarioRelationsMain,
     Node::GAMEUPDATE1551, ScenarioEditor::kGroups, numberOfGroups,
     []() -> int& { return editedScenario().relationsNumber; }},
    {ScreenName::menuSelectCustomScenarioRelationsType, ScreenName::showGameCustomScenarioRelationsMain,
     Node::GAMEUPDATE1552, kAlliance + 1, relationsType, []() -> int& { return editedGroup().relationsType; }},
};

/// Sets one of them and returns to its editor.
class EditorMenu : public ChoiceMenu {
public:
    explicit EditorMenu(const EditorValue& value) : value_(value) {}

private:
    void refresh() override
    {
        title.text = shown(value_.title);
        choices.rows.clear();
        for (int number = 1; number <= value_.options; ++number) {
            Row& row = choices.rows.emplace_back(value_.option(number));
            // A value still at 0 matches none of the numbered options, so an alliance without a
            // type opens with no row marked.
            row.chosen = row.id == value_.value();
        }
        choices.onPick = [this](const Row& row) {
            value_.value() = row.id;
            goBack();
        };
    }

    void goBack() override { switchScreen(value_.editor, Sounding::GoesOn); }

    // The entry is not copied. It must outlive the menu, which holds for the elements of kValues.
    const EditorValue& value_;
};

// The value itself is of no use: initialising it runs the loop that registers the menus at program
// start. Capturing value by reference works because it refers to an element of the static table.
const bool known = [] {
    for (const EditorValue& value : kValues) {
        Screens::makeKnown(value.menu,
                           {[&value] { return std::make_unique<EditorMenu>(value); }, prepareExampleScenario});
    }
    return true;
}();

}  // namespace
