/*
 * Ends a person's turn and, when nobody else is to play first, plays a month of the world. Showing
 * the component sets a flag, the next frame starts the routine, and the routine hands on the seat,
 * lets the screen draw once and then runs the steps for all countries in a single frame. The steps
 * share the game's state, so their order matters: countries in play and settings are fixed before
 * the steps that read them.
 */
#include "turn/PassTurnProcess.h"

#include "actions/SetRelation.h"
#include "rules/Player.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "turn/PassTurnBordersCheck.h"
#include "turn/PassTurnFunctions.h"
#include "turn/PassTurnSpyStart.h"
#include "turn/PassTurnStart.h"
#include "turn/PassTurnTotalWarsStart.h"
#include "turn/PassTurnUN.h"
#include "turn/PassTurnWarsStart.h"
#include "turn/UpdatePower.h"
#include "world/Borders.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Goes on to the next seat. True when the month is over.
bool passSeat()
{
    // Fallen countries leave the game before the next seat is chosen, so the turn does not go to
    // them.
    for (int number = 1; number <= kSeats; ++number) {
        Seat& seat = game.seat[number];
        if (storedCountry(seat.countrySelect).Civilians < 1) seat.playerStatus = SeatStatus::kOut;
    }
    const bool monthIsOver = Player::checkRunAI(game) || game.initiateTurn == 1;
    // The request to end the month at once holds for one pass only.
    game.initiateTurn = 0;
    game.playerTurn = Player::getPlayingPlayer(game);
    if (monthIsOver) {
        // Taken before the number goes up: in turn 8 the month is played as 8, the database call
        // gets 7, and the next turn is 9.
        game.actualTurnNumber = game.gameTurnNumber;
        game.db->readyPassTurnMultiplayer2(game.gameTurnNumber - 1);
        ++game.gameTurnNumber;
    }
    if (game.typeOfGamePlaying == GameType::kHotSeat) game.updateHotSeatPlayersDataDone();
    game.db->readyPassTurnMultiplayer1();
    return monthIsOver;
}

/// Makes room for the news of the month that now begins. False when another person plays first.
bool endTurn()
{
    game.getPlayingCountryData();
    game.vPlayerID = game.X.PlayerID;
    game.getSandboxInformation();
    const bool hasSeats = game.typeOfGamePlaying == GameType::kOnline || game.db->checkHotSeatPlayersTable() > 0;
    if (game.severalPeople() && hasSeats && !passSeat()) return false;
    if (game.severalPeople()) {
        game.db->readyPassTurnMultiplayer3();
    } else {
        game.actualTurnNumber = game.X.TurnPass;
        game.db->readyPassTurn();
    }
    return true;
}

void findCountriesInPlay()
{
    game.CheckActivePlayer = newCountryRow();
    for (int country = 1; country <= kCountries; ++country) {
        // Set once for the month, so a country that falls in an early step keeps its mark; the
        // borders step looks at the civilians again for that reason.
        game.CheckActivePlayer[country] = isIndependent(country) && storedCountry(country).Civilians > 0;
    }
}

void defineSettings()
{
    game.getPlayingCountryDataX(game.vPlayerID);
    PassTurnFunctions::defineGameSettings(game.X.Difficulty);
    game.getZombiesData();
}

void meetInUnitedNations(int country)
{
    if (game.hasUnitedNations()) PassTurnUN::run(country);
}

/// A month. Each step is taken for all countries before the next one.
constexpr struct {
    void (*run)(int country);
    void (*before)() = nullptr;
} kSteps[] = {
    {PassTurnWarsStart::run, findCountriesInPlay},
    {PassTurnStart::run, defineSettings},
    {PassTurnSpyStart::run},
    {meetInUnitedNations},
    {PassTurnBordersCheck::run},
    {PassTurnTotalWarsStart::run},
    {UpdatePower::run},
};

void playMonth()
{
    game.WarBallisticCID = newCountryRow();
    for (const auto& step : kSteps) {
        if (step.before) step.before();
        for (int country = 1; country <= kCountries; ++country) step.run(country);
    }
    UpdatePower::spreadZombies();
    Borders::fixAllBorders();
    // The steps leave other countries in the X slots, so the player's own are loaded again for the
    // screens.
    game.getPlayingCountryData();
    game.getPlayerRelationDataX(game.X.PlayerID);
    game.updateMapUI = true;
}

}  // namespace

void PassTurnProcess::whenShown()
{
    progress_ = 0;
    begins_ = true;
    seatsLost_.clear();
    game.updateMapUI = true;
}

void PassTurnProcess::everyFrame(double)
{
    if (begins_) start(pass());
    begins_ = false;
}

Routine PassTurnProcess::pass()
{
    constexpr int kReady = 100;
    if (endTurn()) {
        progress_ = kReady;
        // Gives the screen a frame to show the progress before the month holds everything up.
        co_await nextFrame();
        bool playing[kSeats + 1];
        // Remembered after the seats were passed on, so only those that fall during the month
        // itself are reported.
        for (int seat = 1; seat <= kSeats; ++seat) playing[seat] = game.seat[seat].playerStatus == SeatStatus::kPlaying;
        playMonth();
        for (int seat = 1; seat <= kSeats; ++seat) {
            if (playing[seat] && game.seat[seat].playerStatus != SeatStatus::kPlaying) seatsLost_.push_back(seat);
        }
    }
    // Reached without a month as well, when another person plays first.
    progress_ = kDone;
}
