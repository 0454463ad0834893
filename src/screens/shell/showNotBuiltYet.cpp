/*
 * Shows a fixed message whose button closes it and leads back to the screen behind.
 */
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
    // Kept from the moment of opening for goBack(), which does nothing when there was no screen
    // behind.
    void opened() override { opener_ = Screens::running().behind(); }
    void refresh() override {}
    void goBack() override
    {
        if (opener_) switchScreen(opener_->name(), Sounding::GoesOn);
    }

    Screen* opener_ = nullptr;
};

const ScreenOf<showNotBuiltYet> known{ScreenName::showNotBuiltYet};

}  // namespace
