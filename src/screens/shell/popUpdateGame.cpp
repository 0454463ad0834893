/*
 * Offers the player a newer game. refresh() picks one of two forms: with an https STORE address
 * there is a button that opens it and one that closes, otherwise a single closing button.
 */
#include "platform/Machine.h"
#include "platform/SafeAddress.h"
#include "platform/Settings.h"
#include "screens/ScreenKinds.h"

namespace {

/// The game server speaks with newer games.
class popUpdateGame : public Popup {
    void refresh() override
    {
        title.text = shown(Node::new_version);
        const std::string store = setting("STORE");
        const bool canGetIt = isHttps(store);
        message.text = shown(canGetIt ? Node::new_version_message : Node::new_version_needed);
        no = {.text = shown(Node::MULTIPL94), .onClick = back.onClick, .visible = canGetIt};
        yes.text = shown(canGetIt ? Node::MULTIPL93 : Node::close);
        yes.onClick = back.onClick;
        // The address is captured by value because the handler runs long after refresh() has
        // returned.
        if (canGetIt) yes.onClick = [store] { machine().device->openLink(store); };  // may be opened again
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen, Sounding::GoesOn); }
};

const ScreenOf<popUpdateGame> known{ScreenName::popUpdateGame};

}  // namespace
