/*
 * Reads the CSV tables into one WorldData at the first call of worldData and hands out that same
 * constant object from then on. Each reader takes the cells of a row from left to right, so the
 * order of the reads must follow the columns. Whatever does not fit ends the loading through
 * `fail`, so that lookups can index the arrays without checking the tables again. Scenarios are
 * read before the start values, because the changes to start values are attached to them.
 */
#include "world/WorldData.h"

#include "localisation/LanguageTraits.h"
#include "state/GameKinds.h"
#include "world/Csv.h"

#include <algorithm>
#include <limits>

namespace {

constexpr std::size_t kStartValues = CountryBlock::kStartValues;

// A misspelt name stops the loading here. As noText is refused, it remains free to mark a weapon
// model that has no name of its own.
Node textCalled(std::string_view name, const Csv& csv)
{
    const Node node = nodeNamed(name);
    if (node == Node::noText) csv.fail("no text is called " + std::string(name));
    return node;
}

/// The next row must be the one of the next country: nobody is missing, nobody stands there twice.
void expectId(Csv& csv, int id)
{
    // A table that ends too early fails here as well, since `next` then finds no row.
    if (!csv.next() || csv.number(0, kCountries) != id) csv.fail("country " + std::to_string(id) + " should come here");
}

void expectEnd(Csv& csv)
{
    if (csv.next()) csv.fail("more rows than countries");
}

void readCountries(WorldData& world)
{
    Csv csv("countries.csv", "id,name,picture,iso,colour,landlocked,island");
    // Slot 0 keeps its defaults, so that an id can serve as the index.
    for (int id = 1; id <= kCountries; ++id) {
        expectId(csv, id);
        Country& country = world.countries[id];
        country.name = csv.text();
        country.picture = csv.text();
        csv.text();  // the code serves the makers of flags and maps
        country.colour = csv.text();
        if (country.colour.size() != 7 || country.colour[0] != '#') csv.fail("a colour looks like #12ab9f");
        country.landlocked = csv.flag();
        country.island = csv.flag();
    }
    expectEnd(csv);

    Csv borders("land_borders.csv", "first,second,one_way");
    while (borders.next()) {
        const int first = borders.number(1, kCountries);
        const int second = borders.number(1, kCountries);
        world.countries[first].neighbours.push_back(second);
        // A border marked one_way is entered only with the first country; otherwise both list each
        // other.
        if (!borders.flag()) world.countries[second].neighbours.push_back(first);
    }

    Csv regions("regions.csv", "region,name,countries");
    while (regions.next()) {
        std::vector<int>& region = world.regions[regions.number(1, 7)];
        // The name is not kept, but its cell must be taken to reach the countries.
        regions.text();
        region = regions.numbers(1, kCountries);
    }
}

void readStartValues(WorldData& world)
{
    constexpr std::size_t kBefore = 4;  // id, land, birth rate, money per civilian
    Csv csv("start_values.csv");
    const std::vector<std::string_view>& header = csv.header();
    if (header.size() != kBefore + kStartValues) csv.fail("a country starts with 50 values");
    // Starts at 0, unlike the other tables by country: row 0 holds the values for a start in which
    // all are alike.
    for (int id = 0; id <= kCountries; ++id) {
        expectId(csv, id);
        StartValues& start = world.start[id];
        start.land = csv.number(0, std::numeric_limits<int>::max());
        start.birthRate = csv.fraction(0, 1000);
        start.moneyPerCivilian = csv.fraction(0, 1);
        for (std::int64_t& value : start.values) value = csv.number(0, std::numeric_limits<int>::max());
    }
    expectEnd(csv);

    Csv changes("scenario_start_values.csv", "scenario,country,column,value");
    while (changes.next()) {
        const int number = changes.number(0, kCustomScenario);
        // Finds only what readScenarios has already stored.
        const auto scenario = std::ranges::find(world.scenarios, number, &Scenario::number);
        if (scenario == world.scenarios.end()) changes.fail("no such scenario");
        const int country = changes.number(1, kCountries);
        const std::string_view column = changes.text();
        // The header of start_values.csv names the columns here too. Its fifth column, cell 4, is
        // place 0 of a country's record, and cell 5 is place 1.
        const auto cell = std::ranges::find(header, column) - header.begin();
        // Land stands before the record, in cell 1, so it cannot get its place by the subtraction
        // and has a constant instead.
        const int place = column == "land" ? Scenario::StartValue::kLand : static_cast<int>(cell - kBefore);
        // A name that the header lacks yields the header's size as its cell, which makes the place
        // equal to `kStartValues`, and the upper bound refuses it.
        if (place < Scenario::StartValue::kLand || place >= static_cast<int>(kStartValues)) {
            changes.fail("countries do not start with \"" + std::string(column) + "\"");
        }
        scenario->startValues.push_back({country, place, changes.number(0, std::numeric_limits<int>::max())});
    }
}

void readScenarios(WorldData& world)
{
    Csv csv("scenarios.csv",
            "number,title,picture,not_in_country_codes,not_in_languages,not_for_countries,online,owner,owned");
    while (csv.next()) {
        Scenario scenario;
        scenario.number = csv.number(0, kCustomScenario);
        scenario.title = textCalled(csv.text(), csv);
        scenario.picture = csv.text();
        for (const std::string_view code : csv.words()) scenario.notInCountryCodes.emplace_back(code);
        // The last language offered serves as the highest number, so that list has to end with its
        // largest.
        scenario.notInLanguages = csv.numbers(1, languagesOffered().back());
        scenario.notForCountries = csv.numbers(1, kCountries);
        scenario.online = csv.flag();
        scenario.owner = csv.numberIfAny(1, kCountries);
        scenario.owned = csv.numbers(1, kCountries);
        // Fails when just one of the two is given, an owner without countries or countries without
        // an owner.
        if (scenario.owned.empty() != (scenario.owner == 0)) csv.fail("an owner and what it owns go together");
        world.scenarios.push_back(std::move(scenario));
    }
}

void readRelations(WorldData& world)
{
    Csv csv("relations.csv", "first,second,level,drawn_up_to");
    while (csv.next()) {
        // The smaller id comes first, so a pair can be written in one way only, and a country
        // cannot be paired with itself.
        const int first = csv.number(1, kCountries - 1);
        const int second = csv.number(first + 1, kCountries);
        const auto level = static_cast<std::uint8_t>(csv.number(1, 10));
        // A draw needs a top above the level: level 6 allows 7 to 10. At level 10 no number fits,
        // and the cell has to stay empty.
        const auto drawnUpTo = static_cast<std::uint8_t>(csv.numberIfAny(level + 1, 10));
        // Stored from both sides, so that the order of the two ids does not matter to a lookup.
        // Pairs that the table leaves out keep the default of PairLevel, a fixed 7.
        world.relations[first][second] = world.relations[second][first] = {level, drawnUpTo};
    }

    Csv pairs("drawn_pairs.csv", "first,second,names,level,scenario_levels");
    while (pairs.next()) {
        DrawnPair pair;
        pair.first = pairs.number(1, kCountries - 1);
        pair.second = pairs.number(pair.first + 1, kCountries);
        pairs.text();
        pair.level = pairs.numberIfAny(1, 10);
        for (const std::string_view word : pairs.words()) {
            int scenario = 0;
            int level = 0;
            // The word is copied into a string because sscanf needs a terminating zero, which a
            // string_view does not promise. "7:1" gives level 1 in scenario 7.
            if (std::sscanf(std::string(word).c_str(), "%d:%d", &scenario, &level) != 2 || level < 1 || level > 10) {
                pairs.fail("a scenario's level looks like 7:1");
            }
            pair.scenarioLevels.push_back({scenario, level});
        }
        world.drawnPairs.push_back(std::move(pair));
    }
}

void readCountryNames(WorldData& world)
{
    Csv csv("country_names.csv");
    std::vector<std::vector<std::string>*> lists;
    // Sized before the loop takes pointers to its elements, as growing it later would leave them
    // dangling. The extra slot lets a language's number be its index.
    world.countryNames.resize(languagesOffered().back() + 1);
    for (const std::string_view language : csv.header()) {
        if (language == "id") continue;
        const std::size_t number = std::stoul(std::string(language));
        if (number >= world.countryNames.size()) csv.fail("no such language");
        lists.push_back(&world.countryNames[number]);
        // Only languages with a column get slots; the others stay empty.
        lists.back()->resize(kCountrySlots);
    }
    for (int id = 1; id <= kCountries; ++id) {
        expectId(csv, id);
        // The lists stand in the order of the header, so each cell lands in its language. The id
        // has to be the first column, because expectId takes it before them.
        for (std::vector<std::string>* list : lists) (*list)[id] = csv.text();
    }
    expectEnd(csv);
}

WeaponTypes readTypes(Csv& csv)
{
    WeaponTypes types;
    // The bit number is the weapon type itself, so bits 0 and 1 stay unset.
    for (const int type : csv.numbers(2, 14)) types.set(type);
    return types;
}

void readWeapons(WorldData& world)
{
    Csv suppliers("weapon_suppliers.csv", "country,thousandths,weapon_types");
    int lastRoll = 0;
    while (suppliers.next()) {
        const int country = suppliers.number(1, kCountries);
        // Turns shares into upper ends: shares of 300 and 200 become 300 and 500, and the second
        // supplier has the rolls 301 to 500.
        lastRoll += static_cast<int>(suppliers.number(1, 1000));
        world.weaponSuppliers.push_back({country, lastRoll, readTypes(suppliers)});
    }
    // With any other sum, some rolls up to 1000 would belong to nobody, or some suppliers could
    // not be reached.
    if (lastRoll != 1000) suppliers.fail("the shares add up to " + std::to_string(lastRoll));

    Csv producers("weapon_producers.csv", "country,weapon_types");
    while (producers.next()) {
        WeaponTypes& types = world.weaponProducers[producers.number(1, kCountries)];
        types = readTypes(producers);
    }

    Csv models("weapon_models.csv", "supplier,weapon_type,texts");
    while (models.next()) {
        auto& supplier = world.weaponModels[models.number(0, kCountries)];
        WeaponModel& model = supplier[models.number(2, 14)];
        const std::vector<std::string_view> names = models.words();
        if (names.empty() || names.size() > 2) models.fail("a model's name has one text or two");
        model.text = textCalled(names.front(), models);
        if (names.size() > 1) model.secondText = textCalled(names.back(), models);
    }
    for (auto& supplier : world.weaponModels) {
        for (std::size_t type = 0; type < supplier.size(); ++type) {
            // Gaps are filled from supplier 0 once all rows are in, so the order of the rows does
            // not matter and a lookup needs no fallback. A type that supplier 0 lacks too stays
            // without a name.
            if (supplier[type].text == Node::noText) supplier[type] = world.weaponModels[0][type];
        }
    }
}

WorldData readWorld()
{
    WorldData world;
    readCountries(world);
    readScenarios(world);
    readStartValues(world);
    readRelations(world);
    readCountryNames(world);
    readWeapons(world);
    return world;
}

bool contains(const auto& list, const auto& value) { return std::ranges::find(list, value) != list.end(); }

}  // namespace

bool Scenario::givesAway(int country) const { return contains(owned, country); }

bool Scenario::offered(std::string_view countryCode, int langID, int country, bool onlineGame) const
{
    if (onlineGame && !online) return false;
    if (contains(notForCountries, country)) return false;
    // While the country code is unknown, the language does not count either. Once it is known,
    // either list can rule the scenario out.
    return countryCode.empty() || (!contains(notInCountryCodes, countryCode) && !contains(notInLanguages, langID));
}

const Scenario* WorldData::scenario(int number) const
{
    // Scenarios lie in the order of their table, so a number is searched for and is not an index.
    const auto found = std::ranges::find(scenarios, number, &Scenario::number);
    return found == scenarios.end() ? nullptr : &*found;
}

const WorldData& worldData()
{
    // The language runs this initialisation once, even with several threads. If it throws, the
    // next call tries again.
    static const WorldData world = readWorld();
    return world;
}
