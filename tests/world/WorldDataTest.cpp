/*
 * Checks the world data as it is read from its tables: names, pictures, start values, borders,
 * start relations, arms suppliers and scenarios. The lookups take any number and give defaults for
 * ids that are no country, so callers need not check the range first. The last test covers the
 * table reader itself and the place it names when a table does not fit. Changing the tables can
 * therefore break these tests without any change in the code.
 */
#include "world/WorldData.h"
#include "world/Csv.h"
#include "world/Map.h"
#include "world/Relations.h"

#include "localisation/Text.h"
#include "platform/Random.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

TEST(WorldData, KnowsEachCountryAndWhatBelongsToNobody)
{
    struct Case {
        int id;
        const char* flag;
        const char* leader;
        const char* colour;
    };
    // 777 is an id with a white flag of its own, while 181 and -1 fall back on the unknown one.
    for (const Case& c :
         {Case{1, "flag_afghanistan", "leader_afghanistan", "#c7b30e"},
          Case{20, "flag_bosnia_and_herzegovina", "leader_bosnia_and_herzegovina", "#8cd608"},
          Case{172, "flag_usa", "leader_usa", "#003172"}, Case{777, "flag_white", "leader_unknown", "#54514C"},
          Case{181, "flag_unknown", "leader_unknown", "#54514C"},
          Case{-1, "flag_unknown", "leader_unknown", "#54514C"}}) {
        SCOPED_TRACE(c.id);
        EXPECT_EQ(Map::CountryImageSprite(c.id), c.flag);
        EXPECT_EQ(Map::CountryLeaderImageSprite(c.id), c.leader);
        EXPECT_EQ(Map::CountryBaseColor(c.id), c.colour);
    }
}

TEST(WorldData, NamesCountriesOwnersAndCapitals)
{
    EXPECT_EQ(Map::CountryText(172), "United States");
    EXPECT_EQ(Map::OwnerCountryText(1172), Map::CountryText(172));
    EXPECT_EQ(Map::CapitalText(58), "Paris");
    EXPECT_EQ(Map::CapitalText(0), "???");
    for (const int nobody : {0, 181, -1}) EXPECT_EQ(Map::CountryText(nobody), text(Node::GAMEDETX3));
    // An owner is written as 1000 plus its id, so 172 alone names no owner, 1000 would be owner 0,
    // and 1181 lies past the last country.
    for (const int nobody : {172, 100, 1000, 1181, 10002}) {
        EXPECT_EQ(Map::OwnerCountryText(nobody), text(Node::country_lost));
    }
}

TEST(WorldData, StartValuesOfACountryAndOfAnEqualStart)
{
    const auto row = [](int id) {
        // The list is 64 bits wide because the values go into one row, whatever type each function
        // returns.
        return std::vector<std::int64_t>{Map::CountryBaseLand(id),       Map::CountryBaseMoney(id),
                                         Map::CountryBaseCivilians(id),  Map::CountryBaseTroops(id),
                                         Map::CountryBaseReserves(id),   Map::CountryBaseAPCs(id),
                                         Map::CountryBaseTanks(id),      Map::CountryBaseAntiAir(id),
                                         Map::CountryBaseArtillery(id),  Map::CountryBaseHelicopters(id),
                                         Map::CountryBaseJets(id),       Map::CountryBaseShips(id),
                                         Map::CountryBaseSubmarines(id), Map::CountryBaseBallisticMissiles(id)};
    };
    EXPECT_THAT(row(133), ElementsAre(17098242, 21550, 142257519, 1013628, 2572500, 50049, 21932, 15000, 14408, 514,
                                      2328, 108, 56, 1000));
    // Ids that are no country get the values of an equal start instead of zeros; only the land is
    // 0.
    for (const int nobody : {0, 181, 10000}) {
        EXPECT_THAT(row(nobody), ElementsAre(0, 3000, 5000000, 100000, 250000, 1000, 500, 200, 500, 24, 12, 1, 0, 0));
        EXPECT_EQ(Map::CountryBaseBirthRate(nobody), 7.0);
    }
    EXPECT_EQ(Map::CountryBaseBirthRate(180), 34.2);
}

TEST(WorldData, BordersCountBothWaysExceptSpainsWithMorocco)
{
    const auto neighbours = [](int id) { return worldData().countries[id].neighbours; };
    EXPECT_THAT(neighbours(81), ElementsAre());
    EXPECT_THAT(neighbours(151), testing::UnorderedElementsAre(58, 108, 130));
    // Spain lists Morocco, but Morocco does not list Spain, so this border runs one way.
    EXPECT_THAT(neighbours(108), testing::UnorderedElementsAre(3, 102));
}

TEST(WorldData, RelationsAreTheSameFromEitherSide)
{
    EXPECT_EQ(Relations::startLevel(14, 62), 5);
    EXPECT_EQ(Relations::startLevel(62, 14), 5);
    EXPECT_EQ(Relations::startLevel(34, 118), 10);
    EXPECT_EQ(Relations::startLevel(1, 2), 7) << "the level of pairs without one of their own";

    // This pair has no fixed level, so each call takes a draw. The empty feed at the end shows
    // that both calls did.
    Random::source().feed({9, 10});
    EXPECT_EQ(Relations::startLevel(149, 172), 9) << "this pair stands between peace and alliance";
    EXPECT_EQ(Relations::startLevel(149, 172), 10);
    EXPECT_EQ(Random::source().fedDrawsLeft(), 0U);
}

TEST(WorldData, SuppliersShareAllPurchasesAndModelsFallBackToAnybodysName)
{
    const WorldData& world = worldData();
    // Each supplier holds the rolls above the previous lastRoll up to its own. The last one has to
    // end at 1000, or the highest rolls would name nobody.
    EXPECT_EQ(world.weaponSuppliers.front().lastRoll, 250);
    EXPECT_EQ(world.weaponSuppliers.back().lastRoll, 1000);
    // Countries are the first index and weapon types the second.
    EXPECT_TRUE(world.weaponProducers[110].test(10));
    EXPECT_EQ(world.weaponModels[8][14].text, Node::GAMEDETX127);
    EXPECT_EQ(world.weaponModels[8][14].secondText, Node::GAMEDETX128);
    EXPECT_EQ(world.weaponModels[172][4].text, Node::GAMEDETX578);
}

TEST(WorldData, ScenariosAreOfferedWhereTheyOffendNobody)
{
    struct Case {
        const char* what;
        int scenario;
        const char* code;
        int language;
        int country;
        bool online;
        bool offered;
    };
    // An empty code means that the place is unknown, and that alone does not hold a scenario back.
    // Place, language, the country played and online play can each rule one out: scenario 1 is
    // withheld for pk, and scenario 5 for language 30 even in de.
    for (const Case& c : {Case{"Pakistan's borders in Pakistan", 1, "pk", 1, 0, false, false},
                          Case{"the same, place unknown", 1, "", 1, 0, false, true},
                          Case{"Kosovo's end for Kosovo", 3, "", 1, 85, false, false},
                          Case{"in Azerbaijani anywhere", 5, "de", 30, 0, false, false},
                          Case{"in English anywhere else", 5, "de", 1, 0, false, true},
                          Case{"in Turkish, place unknown", 5, "", 5, 0, false, true},
                          Case{"Syria may still lose itself", 12, "", 1, 157, false, true},
                          Case{"a custom scenario online", 100, "", 1, 0, true, false}}) {
        SCOPED_TRACE(c.what);
        const Scenario* scenario = worldData().scenario(c.scenario);
        // scenario() returns null for a number it does not know, so this has to stop the test
        // before the pointer is used.
        ASSERT_TRUE(scenario);
        EXPECT_EQ(scenario->offered(c.code, c.language, c.country, c.online), c.offered);
    }
    // Scenario 12 takes land from Syria and is still offered to it, so giving land away does not
    // rule a scenario out by itself.
    EXPECT_TRUE(worldData().scenario(12)->givesAway(157));
    EXPECT_EQ(worldData().scenario(30), nullptr);
}

TEST(Csv, SaysWhereATableDoesNotFit)
{
    const auto message = [](auto read) -> std::string {
        try {
            read();
        } catch (const std::runtime_error& error) {
            return error.what();
        }
        // Reached when nothing was thrown, so a missing error shows up as a plain mismatch of
        // texts.
        return "nothing";
    };
    // The header must match in full; this one leaves out the third column, one_way.
    EXPECT_EQ(message([] { Csv("land_borders.csv", "first,second"); }),
              "data/land_borders.csv, line 1: the header is not first,second");
    Csv csv("land_borders.csv", "first,second,one_way");
    csv.next();
    EXPECT_EQ(message([&] { csv.number(2, 180); }), "data/land_borders.csv, line 2: \"1\" is no number from 2 to 180");
    EXPECT_EQ(message([&] { csv.next(); }), "data/land_borders.csv, line 2: more cells than the header names");
}
