/*
 * Signs the player in and offers the ways into online play. Opening it marks the game as online
 * and starts a new draft, then signs in if needed and checks once whether the program is outdated.
 * The rows depend on the shared signedIn flag, so they are built before sign-in as well and drawn
 * again after it.
 */
#include "online/Account.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineCreateWorld.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineWorldsLobby.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The entrance to online play, where the player is signed in.
class showGameStartMultiPlayerOnlineScreen : public OnlineScreen<HubScreen> {
    void opened() override
    {
        game.typeOfGamePlaying = GameType::kOnline;
        SaveManager::beginDraft();  // each world brings its game from the server
        game.updateMapUI = true;
        SoundManager::loop(Tune::OnlineStart);
        // A player already signed in skips the request and the reload, but the version check still
        // runs if it has not been answered.
        if (game.signedIn) return checkVersion();
        ask(Online::signIn(), [this](Done) {
            // The rows were built while signedIn was false, so they must be built again to become
            // usable.
            reload();
            checkVersion();
        });
    }

    /// Until the server has answered once in this run.
    void checkVersion()
    {
        if (versionChecked_) return;
        askInPassing(Online::checkVersion(), [this](const Answer<bool>& outdated) {
            // The first test asks whether an answer came, and its value says whether the program
            // is outdated. A failed request leaves the flag false, so the next opening asks again.
            versionChecked_ = static_cast<bool>(outdated);
            if (outdated && outdated.value) switchScreen(ScreenName::popUpdateGame, Sounding::GoesOn);
        });
    }

    void refresh() override
    {
        using enum ScreenName;
        subtitle.text = shown(Node::GAMEUPDATE1272);
        // The row for going back is written out without entry, so it does not depend on being
        // signed in.
        entries.rows = {
            entry(Node::CHOOSECOUNTY5, "player-play", showOwnWorlds),
            entry(Node::MULTIPL4, "world", [] { showFoundWorlds(); }),
            entry(Node::MULTIPL3, "plus", setUpNewWorld),
            entry(Node::achievements5, "trophy", [] { switchScreen(showGameMultiplayerOnlinePlayersLobby); }),
            entry(Node::MULTIPL7, "history", [] { switchScreen(showGameMultiplayerOnlineHistoryLobby); }),
            entry(labelled(Node::GAMEUPDATE1272, Node::sandbox_1), "settings",
                  [] { switchScreen(showGameMultiplayerOnlineSettings); }),
            {.text = shown(Node::BACK), .icon = "arrow-left", .onPick = back.onClick}};
        entries.rows.front().chosen = true;

        totals.text = shown(labelled(Node::MULTIPL208, Functions::getFormatedAmount(game.totalPlayersInGame)), "\n",
                            labelled(Node::MULTIPL196, Functions::getFormatedAmount(game.totalActiveGames)));
        // The totals stay hidden while either is 0, for instance before they have been filled in;
        // 500 players and 0 games show nothing.
        totals.visible = game.totalPlayersInGame > 0 && game.totalActiveGames > 0;
    }

    static Row entry(const Piece& words, const char* icon, Action<> open)
    {
        // The flag is read when the row is built, so a later sign-in changes nothing until the
        // next refresh.
        return {.text = shown(words), .icon = icon, .possible = game.signedIn, .onPick = std::move(open)};
    }

    // A failure here, whatever its kind, leaves online play, as no other online screen can be
    // opened from here without being signed in.
    ScreenName screenAfter(const RequestOutcome&) const override { return ScreenName::showGameStartScreen; }
    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }

    bool versionChecked_ = false;
};

const ScreenOf<showGameStartMultiPlayerOnlineScreen> known{ScreenName::showGameStartMultiPlayerOnlineScreen};

}  // namespace
