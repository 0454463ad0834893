/*
 * Builds the account menu by whether the player already has an account: with one it offers only
 * connecting, without one also loading an account and recovering a password. Each choice passes
 * its `AccountForm` on to `showAccountForm`.
 */
#include "online/Account.h"
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/online/popConnectUser.h"

namespace {

/// An account lets the player be the same on another device.
class menuConnectAccount : public ChoiceMenu {
    void refresh() override
    {
        title.text = shown(Online::hasAccount() ? Node::accountdata5 : Node::accountdata1);
        // `offer` appends, so without this each refresh would repeat the choices.
        choices.rows.clear();
        offer(Node::accountdata2, "plug-connected", AccountForm::Connect);
        if (Online::hasAccount()) return;
        offer(Node::accountdata3, "cloud-download", AccountForm::Load);
        offer(Node::accountdata4, "lock-question", AccountForm::ForgotPassword);
    }

    void offer(Node what, const char* icon, AccountForm form)
    {
        choices.rows.push_back({.text = shown(what), .icon = icon, .onPick = [form] { showAccountForm(form); }});
    }

    void goBack() override { switchScreen(ScreenName::showGameMultiplayerOnlineSettings); }
};

const ScreenOf<menuConnectAccount> known{ScreenName::menuConnectAccount};

}  // namespace
