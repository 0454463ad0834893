#include "screens/ScreenKinds.h"

namespace {

/// Stands in for a screen that is still to be built.
class showNotBuiltYet : public Popup {
public:
    showNotBuiltYet()
    {
        title.text = "Corvanth";
        message.text = "This part of the game is still being built.";
        yes.text = "OK";
        yes.onClick = back.onClick;
    }

private:
    void opened() override { notBuilt_opener = Screens::running().behind(); }
    void refresh() override {}
    void goBack() override
    {
        if (notBuilt_opener) switchScreen(notBuilt_opener->name(), Sounding::GoesOn);
    }

    Screen* notBuilt_opener = nullptr;
};

const ScreenOf<showNotBuiltYet> known{ScreenName::showNotBuiltYet};

}  // namespace
