#include "screens/shell/PassTurn.h"

#include "rules/Player.h"
#include "screens/Screen.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"

using namespace GameType;

namespace {

CV_Handler& game = *CV_Handler::Instance;

enum { kGoesOn, kLost, kWon };

/// Needs the player's country and relations in X.
bool gameHasEnded()
{
    const Player::GameEnd end = Player::CheckGameEnd(game.X.PlayerID);
    game.GameEndStatus = end.status;
    game.GameEndType = end.type;
    if (game.X.Civilians < 1) {
        game.GameEndStatus = kLost;
        if (game.GameEndType == 0) game.GameEndType = RelationsValue::kFallenInWar;
    } else if (game.GameEndStatus == kGoesOn && game.X.Difficulty == DifficultyLevel::kZombies &&
               game.X.TurnPass >= kTurnsToSurvive) {
        game.GameEndStatus = kWon;
    }
    return game.GameEndStatus != kGoesOn;
}

/// Whoever has lost in hot seat leaves the others to play on. False when there are none.
bool leaveToOthers()
{
    if (game.typeOfGamePlaying != kHotSeat || game.GameEndStatus != kLost) return false;
    if (Player::getPlayingPlayer(game) == game.playerTurn) return false;
    game.seat[game.playerTurn].playerStatus = SeatStatus::kOut;
    game.updateHotSeatPlayersDataDone();
    return true;
}

}  // namespace

void passTurn()
{
    game.getPlayingCountryData();
    game.getPlayerRelationDataX(game.X.PlayerID);
    if (gameHasEnded() && !leaveToOthers()) {
        switchScreen(ScreenName::showGameEnd);
        return;
    }
    game.forgetChoices();
    game.sendGameDataToServer = false;
    switchScreen(ScreenName::showGamePassTurn);
}

void openUnfiltered(ScreenName list)
{
    game.selectedRegionDone = 0;
    game.DCountryID = 0;
    flagsOf(list).updateData = true;
    switchScreen(list);
}

void continueGame()
{
    game.forgetChoices();
    game.typeOfGamePlaying = game.db->checkHotSeatPlayersTable() > 0 ? kHotSeat : kSinglePlayer;
    switchScreen(ScreenName::popEnterGameMessage);
}

bool thirdBackPress()
{
    if (++game.countBackClicks < 3) return false;
    game.countBackClicks = 0;
    return true;
}
