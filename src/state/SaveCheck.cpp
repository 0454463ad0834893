/*
 * Checks a game that was read from text before the rules use it, and fills in rows that it lacks.
 * A failed check throws BadSaveText with the table's name, and the first failure ends the whole
 * check. There are two degrees: checkSave looks at row lengths and at numbers used as places in
 * arrays, while checkWholeWorld goes on to missing rows, relations and ids. The later checks index
 * into rows and so count on the lengths being checked before them.
 */
#include "state/SaveCheck.h"

#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "state/SaveData.h"
#include "state/central/CountryBlocks.h"

#include <algorithm>
#include <bitset>
#include <string>

namespace {

constexpr std::size_t kSandboxValues = 16;

// The parts of the message come as plain pointers, so the string is built only when a check fails.
void require(bool holds, const char* table, const char* what)
{
    if (!holds) throw BadSaveText(std::string(table) + ": " + what);
}

bool within(int number, int low, int high) { return number >= low && number <= high; }
bool isCountryOrNone(int id) { return within(id, 0, kCountries); }

template <class Record, class Test>
void requireOfAll(const char* name, const Table<Record>& table, Test holds, const char* what)
{
    for (const RowOf<Record>& row : table.rows()) require(holds(*row), name, what);
}

// The length must match exactly: a longer row is refused just as a shorter one is.
template <class Record>
void requireLength(const char* name, const Table<Record>& table, IntArray Record::*numbers,
                   std::size_t length = kCountrySlots)
{
    const auto fits = [=](const Record& row) { return (row.*numbers).size() == length; };
    requireOfAll(name, table, fits, "a row is too short or too long");
}

void checkLengths(const GameStateData& game)
{
    for (const RowOf<TblCountry>& row : game.tblCountry.rows()) {
        const std::size_t values = row->PlayerData.size();
        // Two lengths are accepted, with or without one value more at the end.
        require(values == CountryBlock::kValues || values == CountryBlock::kValues + 1, "tblCountry",
                "a country has not all its values");
    }
    requireLength("tblRelations", game.tblRelations, &TblRelations::RelationsCountryData);
    requireLength("tblBlockade", game.tblBlockade, &TblBlockade::BlockadeData);
    // A border row holds a group of numbers for each country slot, one group after the other.
    requireLength("tblBorders", game.tblBorders, &TblBorders::BorderData, TblBorders::kGroup * kCountrySlots);
    requireLength("tblRelationsOP", game.tblRelationsOP, &TblRelationsOP::RelationsCIDData);
    requireLength("tblSpyOP", game.tblSpyOP, &TblSpyOP::SpyCIDData);
    requireLength("tblWarOP", game.tblWarOP, &TblWarOP::WarCIDData);
    requireLength("tblSeaInvade", game.tblSeaInvade, &TblSeaInvade::InvadeData);
    requireLength("tblRelationsActions", game.tblRelationsActions, &TblRelationsActions::RelationsAIDData);
    requireLength("tblZombies", game.tblZombies, &TblZombies::ZombiesCountryData);
    requireLength("tblSandbox", game.tblSandbox, &TblSandbox::sandData, kSandboxValues);
}

/// The numbers by which the rules look into arrays.
void checkPlaces(const GameStateData& game)
{
    for (const RowOf<TblCountry>& row : game.tblCountry.rows()) {
        // 0 passes as no country, since the arrays have a slot 0 too.
        require(isCountryOrNone(row->PlayerID), "tblCountry", "an unknown country");
    }
    for (const RowOf<TblWorldMissions>& row : game.tblWorldMissions.rows()) {
        require(within(row->missionSelected, 0, TblWorldMissions::kMissions), "tblWorldMissions", "an unknown mission");
    }
    for (const RowOf<TblHotSeatPlayers>& row : game.tblHotSeatPlayers.rows()) {
        require(within(row->playersPlaying, 0, kSeats) && within(row->playerTurn, 0, kSeats), "tblHotSeatPlayers",
                "an unknown seat");
    }
}

/// Some tables have a row 0 as well, which nothing reads.
template <class Record>
void requireEachCountryOnce(const char* name, const Table<Record>& table)
{
    std::bitset<kCountrySlots> seen;
    for (const RowOf<Record>& row : table.rows()) {
        // This has to come before the lookup below, because a bitset does not check the index in
        // its brackets.
        require(isCountryOrNone(row->key()), name, "an unknown country");
        require(!seen[row->key()], name, "a country has two rows");
        seen.set(row->key());
    }
    // Slot 0 is set by hand so that a missing row 0 does no harm; all() then holds only if each
    // country from 1 to kCountries was seen.
    require(seen.set(0).all(), name, "a country is missing");
}

void checkAllRowsAreThere(const GameStateData& game)
{
    requireEachCountryOnce("tblCountry", game.tblCountry);
    requireEachCountryOnce("tblRelations", game.tblRelations);
    requireEachCountryOnce("tblBorders", game.tblBorders);
    requireEachCountryOnce("tblRelationsOP", game.tblRelationsOP);
    requireEachCountryOnce("tblSpyOP", game.tblSpyOP);
    requireEachCountryOnce("tblWarOP", game.tblWarOP);
    requireEachCountryOnce("tblSeaInvade", game.tblSeaInvade);
    requireEachCountryOnce("tblRelationsActions", game.tblRelationsActions);
    requireEachCountryOnce("tblWorldMissions", game.tblWorldMissions);
    // These two tables are not kept by country; what counts is their row under key 1.
    require(game.tblBlockade.find(1) != nullptr, "tblBlockade", "its row is missing");
    require(game.tblZombies.find(1) != nullptr, "tblZombies", "its row is missing");
}

// Accepts the levels 1 to 10, 100 for the country itself, 1000 plus an owner's id, and 10001 to
// 10003. So 1007 passes as owned by country 7, while 0, 11 and 1000 do not pass.
bool isRelation(int value)
{
    using namespace RelationsValue;
    return within(value, kWar, kAlliance) || value == kIndependent || ownerOf(value) > 0 ||
           within(value, kLeaderAssassinated, kCollapsed);
}

void checkRelations(const GameStateData& game)
{
    for (const RowOf<TblRelations>& row : game.tblRelations.rows()) {
        const IntArray& values = row->RelationsCountryData;
        // Row 0 may hold anything, and so may entry 0 of each row. Stepping past the first entry
        // needs a row that is not empty, which checkLengths has made sure of.
        require(row->RPlayerID == 0 || std::all_of(values.begin() + 1, values.end(), isRelation), "tblRelations",
                "an unknown relation");
    }
}

/// In what is told about one country or two, the first is the one that acted.
template <class Record>
void requireKnownCountries(const char* name, const Table<Record>& table)
{
    const auto known = [](const Record& row) {
        // The first has to be a real country, while the last may be 0 for none. If a row names
        // just one country, both tests meet the same id, and 0 is refused.
        return isCountry(row.countries().front()) && isCountryOrNone(row.countries().back());
    };
    requireOfAll(name, table, known, "an unknown country");
}

void checkIds(const GameStateData& game)
{
    constexpr const char* kUnknown = "an unknown country";
    for (const RowOf<TblCountry>& row : game.tblCountry.rows()) {
        // Besides the seats, one number outside their range is allowed, the one that marks a
        // zombie country.
        require(within(row->IsPlayer, 0, kSeats) || row->IsPlayer == kFirstZombie, "tblCountry", "an unknown seat");
    }
    for (const RowOf<TblHotSeatPlayers>& row : game.tblHotSeatPlayers.rows()) {
        for (const HotSeat& seat : row->seat)
            require(isCountryOrNone(seat.playerCountry), "tblHotSeatPlayers", kUnknown);
    }
    for (const RowOf<TblUnitedNationsResolutions>& row : game.tblUnitedNationsResolutions.rows()) {
        // A target may be a country, none, or an owner written as in a relations row: 1007 stands
        // for country 7.
        const bool target = isCountryOrNone(row->targetID) || RelationsValue::ownerOf(row->targetID) > 0;
        require(isCountry(row->senderID) && target, "tblUnitedNationsResolutions", kUnknown);
    }
    for (const RowOf<TblPower>& row : game.tblPower.rows()) require(isCountry(row->PPlayerID), "tblPower", kUnknown);
    for (const RowOf<TblRegion>& row : game.tblRegion.rows()) require(isCountry(row->countryID), "tblRegion", kUnknown);
    for (const RowOf<TblCountriesOrder>& row : game.tblCountriesOrder.rows()) {
        require(isCountry(row->countryID), "tblCountriesOrder", kUnknown);
    }
    requireKnownCountries("tblEconomyNews", game.tblEconomyNews);
    requireKnownCountries("tblRelationsNews", game.tblRelationsNews);
    requireKnownCountries("tblSpyNews", game.tblSpyNews);
    requireKnownCountries("tblWarNews", game.tblWarNews);
    requireKnownCountries("tblGeneralNews", game.tblGeneralNews);
    requireKnownCountries("tblUnitedNationsVotes", game.tblUnitedNationsVotes);
}

// Adds a row of the given length for each key from 1 to lastKey that has none. Rows already there
// are not touched.
template <class Record>
void addMissing(Table<Record>& table, int lastKey = kCountries, std::size_t length = kCountrySlots)
{
    for (int key = 1; key <= lastKey; ++key) {
        if (!table.find(key)) table.add({key, IntArray(length)});
    }
}

/// A country's relations as the others see them. Who is owned or out of play is the same in every row.
IntArray relationsByOthers(const Table<TblRelations>& table, int country)
{
    using namespace RelationsValue;
    // Any row will do as a start, because the entries above 100 are the same in all of them. It is
    // copied so that the row it came from stays as it is.
    IntArray own = table.count() > 0 ? table.rows().back()->RelationsCountryData.copy(kCountrySlots) : newCountryRow();
    for (int other = 1; other <= kCountries; ++other) {
        // Owned or out of play: the shared entry is right already. The 100 of the row's own
        // country is not above the limit, so it is replaced below.
        if (own[other] > kIndependent) continue;
        const RowOf<TblRelations> row = table.find(other);
        const int level = row ? row->RelationsCountryData[country] : kNeutral;
        // If country 3 has level 9 towards this country, entry 3 becomes 9 here too. Anything
        // outside 1 to 10, and a country without a row, gives neutral, 7.
        own[other] = other == country ? kIndependent : within(level, kWar, kAlliance) ? level : kNeutral;
    }
    return own;
}

void checkReadable(const GameStateData& game)
{
    checkLengths(game);
    checkPlaces(game);
}

}  // namespace

void addMissingRows(GameStateData& game)
{
    // A game without countries is an empty slot and stays empty.
    if (game.tblCountry.count() == 0) return;
    for (int country = 1; country <= kCountries; ++country) {
        // A row added here is found by the countries after it in the loop, so two that both lacked
        // one still agree.
        if (!game.tblRelations.find(country))
            game.tblRelations.add({country, relationsByOthers(game.tblRelations, country)});
        // Only the key is given; the other members take the defaults of the record.
        if (!game.tblWorldMissions.find(country)) game.tblWorldMissions.add({.playerID = country});
    }
    addMissing(game.tblBorders, kCountries, TblBorders::kGroup * kCountrySlots);  // a month marks them anew
    addMissing(game.tblRelationsOP);
    addMissing(game.tblSpyOP);
    addMissing(game.tblWarOP);
    addMissing(game.tblSeaInvade);
    addMissing(game.tblRelationsActions);
    // One row under key 1, as checkAllRowsAreThere expects.
    addMissing(game.tblBlockade, 1);
    addMissing(game.tblZombies, 1);
}

// The game in the slot is checked as strictly as the current one, so a bad row in either refuses
// the whole file.
void checkSave(const SaveData& save)
{
    checkReadable(save.gameState);
    checkReadable(save.backupGameState);
}

void checkWholeWorld(const GameStateData& game)
{
    // Goes first, since checkRelations steps into the rows without testing their length.
    checkReadable(game);
    checkAllRowsAreThere(game);
    checkRelations(game);
    checkIds(game);
}
