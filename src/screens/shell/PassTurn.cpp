#include "screens/shell/PassTurn.h"

#include "screens/RegionFilter.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "state/SaveManager.h"

#include <algorithm>

using namespace GameType;

namespace {

CV_Handler& game = *CV_Handler::Instance;

using namespace Ending;

bool gameHasEnded()
{
    const Player::GameEnd end = howTheGameStands();
    game.GameEndStatus = end.status;
    game.GameEndType = end.type;
    return end.status != kGoesOn;
}

/// In hot seat a game ends for each player alone. True when the turn just passes on: one has lost and others play.
bool leaveToOthers()
{
    if (game.typeOfGamePlaying != kHotSeat) return false;
    game.seat[game.playerTurn].playerStatus = SeatStatus::kOut;
    game.updateHotSeatPlayersDataDone();
    return game.GameEndStatus == kLost && gameIsRunning();
}

}  // namespace

Player::GameEnd howTheGameStands()
{
    Player::GameEnd end = Player::CheckGameEnd(game.X.PlayerID, game.relationsX.ID, game.gameScenario, storedCountry);
    if (game.X.Civilians < 1) {
        end.status = kLost;
        if (end.type == 0) end.type = RelationsValue::kFallenInWar;  // as the month will store it
    } else if (end.status == kGoesOn && game.X.Difficulty == DifficultyLevel::kZombies &&
               game.X.TurnPass >= kTurnsToSurvive) {
        end.status = kWon;
    }
    return end;
}

void passTurn()
{
    game.getPlayingCountryData();
    game.getPlayerRelationDataX(game.X.PlayerID);
    // An online world ends by its own condition, in its lobby, and the others wait for this turn.
    if (game.typeOfGamePlaying != kOnline && gameHasEnded() && !leaveToOthers()) {
        switchScreen(ScreenName::showGameEnd);
        return;
    }
    game.forgetChoices();
    switchScreen(ScreenName::showGamePassTurn);
}

void leaveGame(ScreenName from, ScreenName to, Sounding sounding)
{
    constexpr int kHelpOnLeaving = 1;
    if (game.typeOfGamePlaying != kOnline) return switchScreen(to, sounding);
    confirmOption(from, kHelpOnLeaving, [to](int) { switchScreen(to); });
}

bool gameIsRunning()
{
    if (game.db->verifyPlayingGame() == 0) return false;
    const RowOf<TblHotSeatPlayers> people = game.db->getHotSeatPlayersData();
    if (!people) return true;
    for (int seat = 1; seat <= std::min(people->playersPlaying, kSeats); ++seat) {
        if (people->seat[seat].playerStatus == SeatStatus::kPlaying) return true;
    }
    return false;
}

void returnToRunningGame()
{
    SaveManager::dropDraft();
    // The game of an online world, known by its several people who share no hot seat, is on its server.
    if (game.db->checkHotSeatPlayersTable() == 0 && game.db->getPlayingPlayerData(2)) game.db->emptyPlayersData();
    if (game.db->verifyPlayingGame() == 0) {
        game.gameScenario = 0;
        game.relationsX = {};  // by these two the map colours the countries
        game.zombiesID = {};
    }
    takeUpGame();
}

void openUnfiltered(ScreenName list)
{
    game.selectedRegionDone = RegionFilter::kNotChosen;
    game.DCountryID = 0;
    flagsOf(list).updateData = true;
    switchScreen(list);
}

void takeUpGame()
{
    game.typeOfGamePlaying = game.db->checkHotSeatPlayersTable() > 0 ? kHotSeat : kSinglePlayer;
    game.getSandboxInformation();
    game.updateMapUI = true;
}

void continueGame()
{
    takeUpGame();
    game.forgetChoices();
    switchScreen(ScreenName::popEnterGameMessage);
}

bool thirdBackPress()
{
    if (++game.countBackClicks < 3) return false;
    game.countBackClicks = 0;
    return true;
}
