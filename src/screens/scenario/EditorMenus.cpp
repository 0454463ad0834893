#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"
#include "world/OptionLabels.h"

namespace {

CV_Handler& state() { return *CV_Handler::Instance; }

/// A value of the custom scenario: where it is kept, and what there is to choose, by its number from 1 on.
struct EditorValue {
    ScreenName menu;
    ScreenName editor;
    Node title;
    int options;
    std::string (*option)(int number);
    int& (*value)();
};

constexpr EditorValue kValues[] = {
    {ScreenName::menuSelectAlliancesNumber, ScreenName::showGameAllianceMain, Node::GAMEUPDATE1519,
     ScenarioEditor::kAlliances,
     [](int number) { return shown(number, number == 1 ? Node::relations_alliance : Node::MULTIPL16); },
     []() -> int& { return state().alliancesNumber; }},
    {ScreenName::menuSelectAllianceType, ScreenName::showGameAllianceMain, Node::GAMEUPDATE1531, 2,
     [](int type) { return shown(Map::selectedAllianceType(type)); },
     []() -> int& { return state().allianceType[state().allianceSetup]; }},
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
            choices.rows.push_back({.id = number, .text = value_.option(number), .chosen = number == value_.value()});
        }
        choices.onPick = [this](const Row& row) {
            value_.value() = row.id;
            goBack();
        };
    }

    void goBack() override
    {
        flagsOf(value_.editor).updateData = true;
        switchScreen(value_.editor, Sounding::GoesOn);
    }

    const EditorValue& value_;
};

const bool known = [] {
    for (const EditorValue& value : kValues) {
        Screens::makeKnown(value.menu, {[&value] { return std::make_unique<EditorMenu>(value); }, {}});
    }
    return true;
}();

}  // namespace
