#include "online/Account.h"
#include "platform/Machine.h"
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
        entries.rows = {
            entry(Online::hasAccount() ? Node::accountdata5 : Node::accountdata2, "plug-connected", menuConnectAccount),
            entry(words({Node::GAMEUPDATE1275, Node::GAMEUPDATE1274}), "user-edit", popMultiplayerUpdateNickname),
            entry(Node::MULTIPL207, "users", showGameMultiplayerOnlineFriendsLobby),
            entry(labelled(Node::MULTIPL175, Node::sandbox_1), "mail", menuSelectMultiplayerNotifications)};
        if (const std::string address = setting("ONLINE_TUTORIAL"); address.starts_with("https://")) {
            entries.rows.push_back({.text = shown(labelled(Node::GAMEUPDATE1272, Node::tutorial)),
                                    .icon = "player-play",
                                    .onPick = [address] { machine().device->openLink(address); }});
        }
        entries.rows.push_back({.text = shown(Node::BACK), .icon = "arrow-left", .onPick = back.onClick});
        showProfile(CV_Handler::Instance->profile);
    }

    void showProfile(const OnlinePlayer& own)
    {
        using enum Fact;
        totals.text = shown(labelled(Node::MULTIPL193, typed(own.nickname)));
        for (const Fact fact : {ID, Wins, Losses, Draws, Rank, Friends}) totals.text += '\n' + factLine(own, fact);
    }

    static Row entry(const Piece& what, const char* icon, ScreenName target)
    {
        return {.text = shown(what), .icon = icon, .onPick = [target] { switchScreen(target); }};
    }

    void goBack() override { switchScreen(ScreenName::showGameStartMultiPlayerOnlineScreen); }
};

const ScreenOf<showGameMultiplayerOnlineSettings> known{ScreenName::showGameMultiplayerOnlineSettings};

}  // namespace
