/*
 * Shows the player's own profile beside a menu that leads to the account, nickname, friends and
 * notification screens. Each refresh builds the rows and the profile text anew from the shared
 * state, so a change made in one of those screens appears at the next refresh.
 */
#include "online/Account.h"
#include "platform/Settings.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/online/PlayerFacts.h"
#include "state/CV_Handler.h"

namespace {

/// The player's own profile, and the ways to account, nickname, friends and e-mails.
class showGameMultiplayerOnlineSettings : public HubScreen {
    void opened() override { SoundManager::loop(Tune::OnlineSettings); }

    void refresh() override
    {
        using enum ScreenName;
        subtitle.text = shown(labelled(Node::GAMEUPDATE1272, Node::sandbox_1));
        // Assigning drops the rows of the last refresh, so it must come before anything is added.
        // Having an account changes only the words of the first row, as both cases lead to
        // menuConnectAccount.
        entries.rows = {
            wayTo(Online::hasAccount() ? Node::accountdata5 : Node::accountdata2, "plug-connected", menuConnectAccount),
            wayTo(Node::set_nickname, "user-edit", popMultiplayerUpdateNickname),
            wayTo(Node::MULTIPL207, "users", showGameMultiplayerOnlineFriendsLobby),
            wayTo(labelled(Node::MULTIPL175, Node::sandbox_1), "mail", menuSelectMultiplayerNotifications)};
        addLink(entries, labelled(Node::GAMEUPDATE1272, Node::tutorial), "player-play", setting("ONLINE_TUTORIAL"));
        // Added last to stay at the end, with the same action as the back button.
        entries.rows.push_back({.text = shown(Node::BACK), .icon = "arrow-left", .onPick = back.onClick});
        showProfile(CV_Handler::Instance->profile);
    }

    void showProfile(const OnlinePlayer& own)
    {
        using enum Fact;
        // The nickname is assigned first because the loop below appends to this text, one line for
        // each fact in the order listed.
        totals.text = shown(labelled(Node::MULTIPL193, typed(own.nickname)));
        for (const Fact fact : {ID, Wins, Losses, Draws, Rank, Friends}) totals.text += '\n' + factLine(own, fact);
    }

    void goBack() override { switchScreen(ScreenName::showGameStartMultiPlayerOnlineScreen); }
};

const ScreenOf<showGameMultiplayerOnlineSettings> known{ScreenName::showGameMultiplayerOnlineSettings};

}  // namespace
