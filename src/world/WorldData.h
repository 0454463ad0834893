#pragma once

#include "localisation/Node.h"
#include "state/central/CountryBlocks.h"

#include <array>
#include <bitset>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// What the world is before anybody plays: the tables of assets/data, each held so that an id is an index.

/// Anything kept per country.
template <class Value>
using ByCountry = std::array<Value, kCountrySlots>;

struct Country {
    std::string name;     // in English
    std::string picture;  // the word in the names of its flag and of its leader's portrait
    std::string colour;   // "#rrggbb"
    bool landlocked = false;
    bool island = false;
    std::vector<int> neighbours;  // across a land border
};

/// Places in a country's record, of the values that are asked for one by one.
namespace Value {
enum Place {
    kMoney = 0,
    kCivilians = 1,
    kReserves = 3,
    kTurnPass = 4,
    kTroops = 5,
    kAPCs = 6,
    kTanks = 7,
    kAntiAir = 9,
    kArtillery = 10,
    kJets = 11,
    kHelicopters = 12,
    kShips = 14,
    kSubmarines = 15,
    kBallisticMissiles = 17,
};
}  // namespace Value

struct StartValues {
    int land = 0;                                                   // km²
    double birthRate = 0;                                           // births per 1,000 people and year
    double moneyPerCivilian = 0;                                    // millions a month
    std::array<std::int64_t, CountryBlock::kStartValues> values{};  // in the order of a country's record
};

/// How two countries stand at the start of a game. With `drawnUpTo` the level is drawn each time it is asked.
struct PairLevel {
    std::uint8_t level = 7;
    std::uint8_t drawnUpTo = 0;
};

/// A pair whose level is set anew for each game.
struct DrawnPair {
    struct Fixed {
        int scenario;
        int level;
    };

    int first;
    int second;
    int level;  // 0 when it is drawn by the difficulty
    std::vector<Fixed> scenarioLevels;
};

struct Scenario {
    /// What a country starts with in place of its own value.
    struct StartValue {
        static constexpr int kLand = -1;

        int country;
        int place;  // in the country's record, or kLand
        std::int64_t value;
    };

    int number;
    Node title;
    std::string picture;
    std::vector<std::string> notInCountryCodes;
    std::vector<int> notInLanguages;  // where a country code is known
    std::vector<int> notForCountries;
    bool online;
    int owner;               // who holds the countries that it gives away
    std::vector<int> owned;  // in the order in which they are given
    std::vector<StartValue> startValues;

    bool givesAway(int country) const;

    /// Whether a player may choose it. The country code is that of the player's own place, empty while unknown;
    /// `country` is the one chosen to play, 0 for none.
    bool offered(std::string_view countryCode, int langID, int country, bool onlineGame) const;
};

/// By weapon type, 2 APCs to 14 aircraft carriers.
using WeaponTypes = std::bitset<15>;

/// The name of a model: one text, or two with a blank between them.
struct WeaponModel {
    Node text = Node::noText;
    Node secondText = Node::noText;
};

struct WeaponSupplier {
    int country;
    int lastRoll;  // of 1000; the first one follows the supplier before
    WeaponTypes types;
};

struct WorldData {
    ByCountry<Country> countries;
    ByCountry<StartValues> start;             // 0: what countries have when all start alike
    std::array<std::vector<int>, 8> regions;  // by region, in their stored order
    ByCountry<ByCountry<PairLevel>> relations;
    std::vector<DrawnPair> drawnPairs;
    std::vector<Scenario> scenarios;
    /// For the search: by language, then country; empty for a language without a list.
    std::vector<std::vector<std::string>> countryNames;

    std::vector<WeaponSupplier> weaponSuppliers;          // of computer players, in order of preference
    ByCountry<WeaponTypes> weaponProducers;               // what the weapons market offers
    ByCountry<std::array<WeaponModel, 15>> weaponModels;  // by supplier, 0 for others, and weapon type

    // Null for a number that is none.
    const Country* country(int id) const { return isCountry(id) ? &countries[id] : nullptr; }
    const Scenario* scenario(int number) const;
};

/// Read at the first call; then, and only then, it throws when a table does not fit, naming the file and the line.
const WorldData& worldData();
