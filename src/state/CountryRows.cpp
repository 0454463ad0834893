/*
 * Moves countries between their stored rows and the blocks X, Y and T, and weighs their forces. A
 * row holds most values in one long array, which load() unpacks and storeCountry() packs again.
 * Both walk it through CountryBlock::values, so the order of the entries is the same each way.
 * Loading into X or Y also refreshes the attacker's or defender's power.
 */
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"

#include <algorithm>

// Sums count times weight, with a negative count taken as 0: 100 troops, 5 tanks and -3 jets give
// 100 + 50 + 0 = 150.
std::int64_t forcePower(const CountryBlock& c)
{
    const struct {
        std::int64_t count, weight;
    } forces[] = {{c.Troops, 1},
                  {c.Reserves, 1},
                  {c.APCs, 4},
                  {c.Tanks, 10},
                  {c.Robots, 20},
                  {c.AntiAir, 15},
                  {c.Artillery, 7},
                  {c.Jets, 100},
                  {c.Helicopters, 50},
                  {c.Ships, 500},
                  {c.Submarines, 500},
                  {c.AircraftCarriers, 3000},
                  {c.BallisticMissiles, 15},
                  {c.AntiBallisticMissiles, 30}};
    std::int64_t power = 0;
    for (const auto& force : forces) power += std::max<std::int64_t>(force.count, 0) * force.weight;
    return power;
}

namespace {

void load(CountryBlock& block, const RowOf<TblCountry>& row)
{
    // Cleared first, so that a missing row leaves no id behind and a later store does nothing.
    block = CountryBlock();
    if (!row) return;
    block.PlayerID = row->PlayerID;
    block.Difficulty = row->Difficulty;
    block.Land = row->Land;
    block.Rank = row->Rank;
    block.Score = row->Score;
    block.PositionAndStatus = row->PositionAndStatus;
    block.IsPlayer = row->IsPlayer;
    block.PlayerData = row->PlayerData;

    // The last values count only once a country was stored; a new game's row is shorter.
    const LongArray data = row->PlayerData.size() > CountryBlock::kValues
                               ? row->PlayerData
                               : row->PlayerData.copy(CountryBlock::kStartValues).copy(CountryBlock::kValues);
    const std::int64_t* place = data.begin();
    CountryBlock::values(block,
                         [&](auto& value) { value = static_cast<std::remove_reference_t<decltype(value)>>(*place++); });
}

}  // namespace

CountryBlock storedCountry(int id)
{
    CountryBlock country;
    load(country, CV_Handler::Instance->db->getPlayerDataID(id));
    return country;
}

void storeCountry(const CountryBlock& country)
{
    if (country.PlayerID <= 0) return;
    // The one entry more than kValues marks the row as stored: load() then takes its last values
    // too.
    LongArray data(CountryBlock::kValues + 1);
    std::int64_t* place = data.begin();
    // The array is built from the single fields, so a change made only in the block's PlayerData
    // is not stored.
    CountryBlock::values(country, [&](const auto& value) { *place++ = value; });
    CV_Handler::Instance->db->updatePlayerData({country.PlayerID, country.Difficulty, country.Land, data, country.Rank,
                                                country.Score, country.PositionAndStatus, country.IsPlayer});
}

void CV_Handler::getPlayingCountryDataX(int PID)
{
    load(X, db->getPlayerDataID(PID));
    // Without player data the power of the load before stays.
    if (X.PlayerData) attackerPower = forcePower(X);
}

void CV_Handler::getPlayingCountryDataY(int PID)
{
    load(Y, db->getPlayerDataID(PID));
    if (Y.PlayerData) defenderPower = forcePower(Y);
}

void CV_Handler::getPlayingCountryDataT(int PID) { load(T, db->getPlayerDataID(PID)); }

void CV_Handler::updatePlayerCountryDataX() { storeCountry(X); }
void CV_Handler::updatePlayerCountryDataY() { storeCountry(Y); }
void CV_Handler::updatePlayerCountryDataT() { storeCountry(T); }

void CV_Handler::getPlayingCountryData()
{
    // Emptied before the early returns below, which so leave X blank and the power at 0.
    load(X, nullptr);
    attackerPower = 0;
    if (typeOfGamePlaying == GameType::kSinglePlayer) playerTurn = 1;
    if (typeOfGamePlaying == GameType::kHotSeat && db->checkHotSeatPlayersTable() > 0) getTblHotSeatPlayersData();
    // Turn 0 means that no seat is set: an online game stops here with X empty, others go to the
    // first player.
    if (playerTurn == 0) {
        if (typeOfGamePlaying == GameType::kOnline) return;
        playerTurn = 1;
    }
    if (playerTurn < 0 || db->verifyPlayingGame() == 0) return;
    load(X, db->getPlayingPlayerData(playerTurn));
    attackerPower = forcePower(X);
}
