/*
 * Lists the ways into a game for one person. refresh() asks the database each time and offers
 * continuing, saved games and high scores only when there is something behind them; starting a
 * game and going back are always there.
 */
#include "screens/ScreenKinds.h"
#include "screens/setup/SetUpForm.h"
#include "screens/shell/CommunityLinks.h"
#include "screens/shell/PassTurn.h"
#include "screens/shell/popLoadGame.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The ways into a game for one person.
class showGameStartSinglePlayerScreen : public HubScreen {
    void opened() override { returnToRunningGame(); }

    void refresh() override
    {
        const Database& db = *game.db;
        subtitle.text = shown(Node::MULTIPL1);
        entries.rows.clear();
        // A running game with hot-seat players is not one for a single person, so both counts are
        // needed: one game and three players give no entry.
        if (db.verifyPlayingGame() > 0 && db.checkHotSeatPlayersTable() == 0) {
            addEntry(Node::CHOOSECOUNTY5, "player-play", [] { continueGame(); });
        }
        addEntry(Node::start_game, "flag", [] { startNewGame(); });
        if (db.verifyIfHaveBackup() > 0) {
            addEntry(Node::MULTIPL160, "folder-open", [] { enterSavedGame(); });
        }
        if (db.countHighScore() > 0) {
            addEntry(Node::GAMEDETX450, "trophy", [] { switchScreen(ScreenName::showGameHighScore); });
        }
        addEntry(Node::BACK, "arrow-left", [this] { goBack(); });
        // Marks continuing if it is offered, otherwise the start of a new game. The list cannot be
        // empty, since that start is added without a condition.
        entries.rows.front().chosen = true;
        links.rows = communityLinks();
    }

    void addEntry(Node node, const char* icon, Action<> onPick)
    {
        entries.rows.push_back({.text = shown(node), .icon = icon, .onPick = std::move(onPick)});
    }

    static void startNewGame()
    {
        // With a game running a popup comes in between; set-up begins directly only when there is
        // none.
        if (gameIsRunning())
            switchScreen(ScreenName::popSinglePlayerContinue);
        else
            setUpNewGame(GameType::kSinglePlayer, false);
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }
};

const ScreenOf<showGameStartSinglePlayerScreen> known{ScreenName::showGameStartSinglePlayerScreen};

}  // namespace
