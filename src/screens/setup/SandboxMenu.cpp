#include "screens/ScreenKinds.h"
#include "screens/setup/SandboxValues.h"
#include "screens/setup/SetUpForm.h"
#include "state/CV_Handler.h"

namespace {

/// Sets one rule of the sandbox, at once and for good.
class SandboxMenu : public ChoiceMenu {
public:
    explicit SandboxMenu(const SandboxValue& value) : value_(value) {}

private:
    static CV_Handler& state() { return *CV_Handler::Instance; }

    void opened() override { state().getSandboxInformation(); }

    void refresh() override
    {
        title.text = shown(value_.title, value_.titleEnd);
        choices.rows = value_.choices();
        choices.onPick = [this](const Row& row) {
            state().custom[value_.place] = row.id;
            state().updateSandBoxInformation();
            goBack();
        };
    }

    void goBack() override { switchScreen(setUpForm(), Sounding::GoesOn); }

    const SandboxValue& value_;
};

const bool known = [] {
    for (const SandboxValue& value : sandboxValues()) {
        Screens::makeKnown(value.menu, {[&value] { return std::make_unique<SandboxMenu>(value); }, {}});
    }
    return true;
}();

}  // namespace
