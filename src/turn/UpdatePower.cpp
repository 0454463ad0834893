/*
 * Closes the month for a country and, separately, spreads the zombies. A country without civilians
 * is taken out of the game along with its seat and recorded with no people and no land. A living
 * one has its blockade and timers brought up to date before its figures are recorded.
 */
#include "turn/UpdatePower.h"

#include "actions/Losing.h"
#include "actions/SetRelation.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

void endBlockadeAtPeace(int country)
{
    game.getBlockadeData();
    if (game.BlockadeData[country] == 1 && Map::CountriesAtWar(country) == 0) game.BlockadeData[country] = 0;
}

void countProtectionsDown(CountryBlock& country)
{
    bool changed = false;
    // Each counter stops at 0: 1 becomes 0 and then stays there. The country is stored only if at
    // least one of them moved.
    for (int* monthsLeft : {&country.TechBlackout, &country.TechGasMasks, &country.TechNuclearShelters,
                            &country.TechUzbekGuards, &country.TechSafeBank, &country.GeneralsSelectTime}) {
        if (*monthsLeft <= 0) continue;
        --*monthsLeft;
        changed = true;
    }
    if (changed) storeCountry(country);
}

/// Its people are dead or have all taken up arms against it.
void leaveGame(int country)
{
    // A dead country comes here month after month; the check keeps one that is no longer
    // independent from falling again.
    if (isIndependent(country)) Losing::updateLosing(country, RelationsValue::kFallenInWar);
}

void leaveSeat(int country)
{
    if (!game.severalPeople()) return;
    for (Seat& seat : game.seat) {
        // Seats that are already out are passed over, so the hot seat data is saved only when a
        // status really changes.
        if (seat.countrySelect != country || seat.playerStatus != SeatStatus::kPlaying) continue;
        seat.playerStatus = SeatStatus::kOut;
        if (game.typeOfGamePlaying == GameType::kHotSeat) game.updateHotSeatPlayersDataDone();
    }
}

}  // namespace

void UpdatePower::run(int id)
{
    CountryBlock country = storedCountry(id);
    if (country.Civilians < 1) {
        if (country.Civilians < 0) {
            country.Civilians = 0;
            storeCountry(country);
        }
        leaveGame(id);
        leaveSeat(id);
        game.addPowerData(id, 0, 0, country.Rebels, 0);
        return;
    }
    endBlockadeAtPeace(id);
    countProtectionsDown(country);
    // The land and the owned countries are worked out from the X block, so the relations must be
    // loaded before the call below.
    game.getPlayerRelationDataX(id);
    game.addPowerData(id, Map::CountryLandMassX(id), country.Civilians, country.Rebels, Map::CountryOwnedX(id));
}

void UpdatePower::spreadZombies()
{
    if (storedCountry(game.vPlayerID).Difficulty != DifficultyLevel::kZombies || roll(3) != 3) return;
    int zombie = roll(kCountries);
    // A person's country is drawn again just once. If the second draw hits a person too, nobody
    // turns this time.
    if (PassTurnFunctions::verifyHumanPlayer(zombie)) zombie = roll(kCountries);
    if (PassTurnFunctions::verifyHumanPlayer(zombie)) return;
    game.getPlayingCountryDataX(zombie);
    game.getZombiesData();  // which goes by the difficulty in X
    if (game.X.Civilians < 1 || Map::checkZombie(zombie)) return;
    // Marked before the loop, so that the check there also leaves out the new zombie and it does
    // not go to war with itself.
    game.zombiesID[zombie] = 1;
    game.updateZombiesData();
    for (int other = 1; other <= kCountries; ++other) {
        if (!Map::checkZombie(other) && storedCountry(other).Civilians > 0) {
            setRelation(other, zombie, RelationsValue::kWar);
        }
    }
}
