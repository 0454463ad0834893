/*
 * Registers one menu for each entry of sandboxValues(), all served by the same class. A menu shows
 * the choices of its entry, writes the picked id into custom at the entry's place, stores it and
 * returns to the set-up form.
 */
#include "screens/ScreenKinds.h"
#include "screens/setup/SandboxValues.h"
#include "screens/setup/SetUpForm.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Sets one rule of the sandbox, at once and for good.
class SandboxMenu : public ChoiceMenu {
public:
    explicit SandboxMenu(const SandboxValue& value) : value_(value) {}

private:
    void opened() override { game.getSandboxInformation(); }

    void refresh() override
    {
        title.text = shown(value_.title);
        choices.rows = value_.choices();
        choices.onPick = [this](const Row& row) {
            // Must come before updateSandBoxInformation(), which takes no arguments and so relies
            // on custom.
            game.custom[value_.place] = row.id;
            game.updateSandBoxInformation();
            goBack();
        };
    }

    void goBack() override { switchScreen(setUpForm(), Sounding::GoesOn); }

    const SandboxValue& value_;
};

const bool known = [] {
    for (const SandboxValue& value : sandboxValues()) {
        // The menu keeps a reference to its entry. That holds because sandboxValues() returns a
        // static vector that nothing changes.
        Screens::makeKnown(value.menu, {[&value] { return std::make_unique<SandboxMenu>(value); }, {}});
    }
    return true;
}();

}  // namespace
