/*
 * Builds a new game in the database from the choices in CV_Handler. frame() runs build() in one
 * go, which works out the people's countries, then the owners, then the relations, and only then
 * writes the rows. takenCountry() uses the same owners to find a player whose country the scenario
 * gives away, without building anything. Regions and country names are filled in on the way and do
 * not depend on who plays.
 */
#include "setup/StartNewGame.h"

#include "localisation/LanguageTraits.h"
#include "setup/CustomScenario.h"
#include "setup/StartRelations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "state/SaveManager.h"
#include "world/Borders.h"
#include "world/WorldData.h"

#include <algorithm>
#include <array>
#include <cassert>

namespace {

constexpr int kEqualLand = 100'000;  // km²

/// The countries of the people who play, by seat; 0 for an empty seat. A single player has the first.
using Humans = std::array<int, kSeats + 1>;

Humans humansOf(const CV_Handler& game)
{
    Humans humans{};
    if (game.severalPeople()) {
        // Seats count from 1 and index 0 stays 0, which leaves 0 free to mean "no seat" in
        // seatOf().
        for (int seat = 1; seat <= kSeats; ++seat) humans[seat] = game.seat[seat].countrySelect;
    } else {
        humans[1] = game.selectedCountryDone;
    }
    return humans;
}

/// 0 for a computer player.
int seatOf(int country, const Humans& humans)
{
    // The search begins behind index 0. With country 22 in seat 1, 22 gives 1 and a country that
    // nobody plays gives 0.
    const auto seat = std::find(humans.begin() + 1, humans.end(), country);
    return seat == humans.end() ? 0 : static_cast<int>(seat - humans.begin());
}

// Indexed by the owned country, with its owner as the value and 0 for a free one. A scenario that
// worldData() does not know leaves all of them free.
Owners startOwners(const CV_Handler& game)
{
    Owners owners{};
    if (game.gameScenario == kCustomScenario) {
        startConquests(game, owners);
    } else if (const Scenario* scenario = worldData().scenario(game.gameScenario)) {
        for (const int country : scenario->owned) takeOver(owners, country, scenario->owner);
    }
    return owners;
}

/// A country of nobody's, at war with the whole world.
int startZombies(const Humans& humans, const Owners& owners, StartRelations& relations)
{
    int zombie = 0;
    // Draws again until the country is neither a person's nor owned. At least one such country
    // must be left for the loop to end.
    do {
        zombie = Functions::generateRandNum(1, kCountries);
    } while (seatOf(zombie, humans) > 0 || owners[zombie] > 0);
    for (int country = 1; country <= kCountries; ++country) {
        if (country != zombie) relations.setLevel(country, zombie, RelationsValue::kWar);
    }
    return zombie;
}

TblCountry startCountry(int id, const CV_Handler& game, const Humans& humans)
{
    const bool equal = game.selectedDifficultyDone == DifficultyLevel::kEqualStart;
    // Entry 0 holds the values of an equal start, so every country then begins with the same ones,
    // whatever its id.
    const StartValues& start = worldData().start[equal ? 0 : id];
    LongArray values(CountryBlock::kValues);
    std::ranges::copy(start.values, values.begin());
    TblCountry row{.PlayerID = id,
                   .Difficulty = game.selectedDifficultyDone,
                   .Land = equal ? kEqualLand : start.land,
                   .PlayerData = values,
                   .Rank = id,
                   .Score = 0,
                   .PositionAndStatus = id,
                   .IsPlayer = seatOf(id, humans)};
    const Scenario* scenario = worldData().scenario(game.gameScenario);
    // The scenario's own values would undo an equal start, so they are skipped there.
    if (equal || !scenario) return row;
    for (const Scenario::StartValue& changed : scenario->startValues) {
        if (changed.country != id) continue;
        // kLand is a mark for the separate Land field and not a place among the values, so it is
        // tested before the index is used.
        if (changed.place == Scenario::StartValue::kLand) {
            row.Land = static_cast<int>(changed.value);
        } else {
            values[changed.place] = changed.value;
        }
    }
    return row;
}

/// Nobody lives in an owned country: its people count as the owner's. What owners gain by a built-in scenario stands in
/// the scenario's own start values; in a custom one it is what their countries bring along.
void settleOwnedCountries(std::vector<TblCountry>& countries, const Owners& owners, bool bringAlong)
{
    for (int country = 1; country <= kCountries; ++country) {
        const int owner = owners[country];
        if (owner == 0) continue;
        if (bringAlong) {
            // A country with 50 of land and 200 of money adds both to its owner's. Its own land
            // and money stay in its row; only its civilians are set to 0 below, and that has to
            // come after they were added here.
            countries[owner].Land += countries[country].Land;
            for (const std::size_t value : {Value::kMoney, Value::kCivilians}) {
                countries[owner].PlayerData[value] += countries[country].PlayerData[value];
            }
        }
        countries[country].PlayerData[Value::kCivilians] = 0;
    }
}

void addCountries(CV_Handler& game, const Humans& humans, const Owners& owners)
{
    std::vector<TblCountry> countries;
    LongArray nobody(CountryBlock::kValues);
    nobody[Value::kTurnPass] = 1;
    // The row of nobody goes in first, so that countries[id] is the row of country id, as
    // settleOwnedCountries() expects.
    countries.push_back(
        {.Difficulty = game.selectedDifficultyDone, .PlayerData = nobody, .Rank = 1, .PositionAndStatus = 1});
    for (int id = 1; id <= kCountries; ++id) countries.push_back(startCountry(id, game, humans));
    settleOwnedCountries(countries, owners, game.gameScenario == kCustomScenario);
    // Written only when all are settled, since an owner may have a lower or a higher id than its
    // country.
    for (TblCountry& country : countries) game.db->addPlayerData(std::move(country));
}

/// What the turns fill in: every row empty, none shared.
void addEmptyRows(CV_Handler& game)
{
    Database& db = *game.db;
    db.addBlockadeData({1, newCountryRow()});
    for (int id = 1; id <= kCountries; ++id) {
        game.addWorldMissions(id);
        db.addInvadeData({id, newCountryRow()});
        db.addRelationsOP({id, newCountryRow()});
        db.addRelationsActions({id, newCountryRow()});
        db.addSpyOP({id, newCountryRow()});
        db.addWarOP({id, newCountryRow()});
    }
    game.CheckActivePlayer = newCountryRow();
    game.WarBallisticCID = newCountryRow();
}

void addRelationsAndBorders(Database& db, const StartRelations& relations)
{
    const IntArray noForces(kCountrySlots * TblBorders::kGroup);
    // Relations have a row 0 too, while borders begin with country 1.
    for (int id = 0; id <= kCountries; ++id) {
        db.addRelationsData({id, relations.row(id)});
        if (id > 0) db.addBorders({id, Borders::fixBordersData(id, relations.row(id), noForces)});
    }
}

}  // namespace

void addCountryNames(Database& db)
{
    const auto add = [&db](int language, const std::vector<std::string>& names) {
        // A list is indexed by id, so it needs an entry 0, which is not stored, and one for each
        // country.
        for (int id = 1; id <= kCountries; ++id) db.addCountriesOrderData({language, id, names[id]});
    };
    const auto& lists = worldData().countryNames;
    const int language = SaveManager::PlayerSettings().langID;
    // The size is tested before the list is looked up, so an unknown language falls back to
    // English.
    const bool ownList = language > kEnglish && language < static_cast<int>(lists.size()) && !lists[language].empty();
    if (ownList) add(language, lists[language]);
    constexpr int kFirstWithoutEnglish = 31, kLastWithoutEnglish = 37;
    // English is added beside most own lists, and alone when there is none. Language 20 with a
    // list gets both sets; 33 with a list gets only its own.
    if (!ownList || language < kFirstWithoutEnglish || language > kLastWithoutEnglish) add(kEnglish, lists[kEnglish]);
}

void StartNewGame::build()
{
    CV_Handler& game = *CV_Handler::Instance;
    // The country rows are only added and never cleared here, so the old game has to be gone
    // already. Builds without assertions do not check it.
    assert(game.db->verifyPlayingGame() == 0);
    game.getSandboxInformation();
    // humansOf() reads the seats, so the hot-seat players are loaded before it.
    if (game.typeOfGamePlaying == GameType::kHotSeat) game.getTblHotSeatPlayersData();
    const Humans humans = humansOf(game);

    const Owners owners = startOwners(game);
    StartRelations relations(drawnLevels(game.selectedDifficultyDone, game.custom[Sandbox::kAggressiveness]),
                             game.gameScenario, owners);
    if (game.gameScenario == kCustomScenario) startAgreements(game, relations);
    game.zombiesID = newCountryRow();
    // Comes after the agreements, so the war also replaces a peace or alliance that a custom
    // scenario gave the country, and before the relations are written below.
    if (game.selectedDifficultyDone == DifficultyLevel::kZombies)
        game.zombiesID[startZombies(humans, owners, relations)] = 1;

    game.db->deleteZombiesData();
    game.addZombiesData();
    addRelationsAndBorders(*game.db, relations);
    addCountries(game, humans, owners);
    CreateRegionsInDB::createRegions();
    addCountryNames(*game.db);
    addEmptyRows(game);
    game.updateMapUI = true;
}

// The first call only moves the progress from 0 to 9, so that the waiting screen can be drawn
// before the second call is held up by build(). At kDone further calls do nothing.
void StartNewGame::frame()
{
    constexpr int kFirstFrame = 9;
    if (progress_ == kFirstFrame) {
        build();
        progress_ = kDone;
    } else if (progress_ == 0) {
        progress_ = kFirstFrame;
    }
}

std::optional<StartNewGame::TakenCountry> StartNewGame::takenCountry()
{
    const CV_Handler& game = *CV_Handler::Instance;
    const Owners owners = startOwners(game);
    for (const int country : humansOf(game)) {
        // Empty seats hold 0 and are passed over. The lowest seat in conflict wins: if seat 1
        // chose country 8 and the scenario gives 8 to 30, the answer is 8 with owner 30.
        if (isCountry(country) && owners[country] > 0) return TakenCountry{country, owners[country]};
    }
    return std::nullopt;
}

void CreateRegionsInDB::createRegions()
{
    Database& db = *CV_Handler::Instance->db;
    // Regions are the same for every game, so rows that are there already are kept and not added
    // twice.
    if (db.checkRegionCountriesAdded() > 0) return;
    const auto& regions = worldData().regions;
    for (int region = 1; region < static_cast<int>(regions.size()); ++region) {
        for (const int country : regions[region]) db.addRegionData({region, country});
    }
}
