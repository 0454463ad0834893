#pragma once

#include <array>
#include <bitset>
#include <cstdint>
#include <string>
#include <vector>

// What the world is before anybody plays: the tables of assets/data, each held so that an id is an index.

/// Anything kept per country. Ids are 1 to 180.
template <class Value>
using ByCountry = std::array<Value, 181>;

struct Country {
    std::string name;     // in English
    std::string picture;  // the word in the names of its flag and of its leader's portrait
    std::string colour;   // "#rrggbb"
    bool landlocked = false;
    bool island = false;
    std::vector<int> neighbours;  // across a land border
};

/// How many values a country's record starts with; the others start at 0.
inline constexpr std::size_t kStartValues = 50;

struct StartValues {
    int land = 0;                                     // km²
    double birthRate = 0;                             // births per 1,000 people and year
    double moneyPerCivilian = 0;                      // millions a month
    std::array<std::int64_t, kStartValues> values{};  // in the order of a country's record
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
    /// What a country starts with in place of its own value. `value` is the place in the country's record.
    struct StartValue {
        static constexpr int kLand = -1;

        int country;
        int value;
        std::int64_t number;
    };

    int number;
    std::string title;  // the name of its text
    std::vector<std::string> notInCountryCodes;
    std::vector<int> notInLanguages;  // where a country code is known
    std::vector<int> notForCountries;
    bool online;
    int owner;               // who holds the countries that it gives away
    std::vector<int> owned;  // in the order in which they are given
    std::vector<StartValue> startValues;
};

/// By weapon type, 2 APCs to 14 aircraft carriers.
using WeaponTypes = std::bitset<15>;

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
    std::vector<std::vector<std::string>>
        countryNames;  // for the search: by language, then country; empty without a list

    std::vector<WeaponSupplier> weaponSuppliers;  // of computer players, in order of preference
    ByCountry<WeaponTypes> weaponProducers;       // what the weapons market offers
    ByCountry<std::array<std::string, 15>>
        weaponModels;  // names of texts, two with a blank between them; 0 anybody else's

    /// Nothing for a number that is no scenario.
    const Scenario* scenario(int number) const;
};

/// Read at the first call; then, and only then, it throws when a table does not fit, naming the file and the line.
const WorldData& worldData();
