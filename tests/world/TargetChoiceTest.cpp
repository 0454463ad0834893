/*
 * Checks how a target country is drawn from those whose relation lies in a given band. One draw
 * names a country; if it does not fit, some of the functions fall back on another that does and
 * others return 0. The rows of X and Y have to be loaded after the relations are set.
 */
#include "world/TargetChoice.h"

#include "world/WorldTest.h"

namespace {

class TargetChoice : public WorldTest {};

/// The last of the five draws that name a country.
constexpr int drawOf(int country) { return 5 * country; }

TEST_F(TargetChoice, OneCountryIsDrawnAndTheLastOneIsTheFallback)
{
    relation(1, 50) = 3;
    relation(1, 120) = 1;
    relation(1, 180) = 4;  // the bound does not belong to the band
    game.getPlayerRelationDataX(1);
    game.getPlayerRelationDataY(1);
    const struct {
        int draw, playing, chosen;
    } cases[] = {{drawOf(50), 1, 50}, {drawOf(50) - 4, 1, 50}, {drawOf(50) + 1, 1, 120}, {1, 1, 120}, {900, 120, 0}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.draw);
        // Three functions are called and each takes one draw, so the same number is fed three
        // times.
        draw({c.draw, c.draw, c.draw});
        EXPECT_EQ(Map::selectRandomTargetCountry(game.relationsY.Data, 1, 0, 4, c.playing), c.chosen);
        EXPECT_EQ(Map::selectRandomTargetCountry(game.relationsX.Data, 1, 0, 4, c.playing), c.chosen);
        EXPECT_EQ(Map::selectRandomTargetCountryX(1, 0, 4, c.playing), c.chosen);
    }
    draw({600});
    EXPECT_EQ(Map::selectRandomTargetCountryX(1, 8, 11, 1), 0);
    // This one returns the first country in the band and not the last.
    EXPECT_EQ(Map::selectTargetCountryByRelationsX(0, 5), 50);
}

TEST_F(TargetChoice, TheLastCountryIsSparedUntilItIsInTheNews)
{
    game.getPlayerRelationDataX(1);
    for (int news = 0; news <= 5; ++news) {
        draw({900});
        EXPECT_EQ(Map::selectRandomTargetCountry(game.relationsX.Data, 1, 0, 11, 1), news < 5 ? 0 : 180) << news;
        // The news is added after the check, so the loop counter equals the number of entries so
        // far.
        game.addDiplomacyNews(2, 180, 9, 7, {});
    }
}

TEST_F(TargetChoice, AnEnemyAcrossTheSea)
{
    relation(1, 32) = relation(1, 40) = relation(1, 60) = 1;
    game.db->getBorderDataByPlayerID(1)->BorderData[6 * 40] = 1;
    game.getPlayerRelationDataX(1);
    game.getBordersData(1);
    // 60 fits as drawn. 40 has a border, so the search falls back on the first enemy without one,
    // which is 32.
    draw({drawOf(60), drawOf(40)});
    EXPECT_EQ(Map::CountriesAtWarWithNoBorderSeaInvade(1), 60);
    EXPECT_EQ(Map::CountriesAtWarWithNoBorderSeaInvade(1), 0) << "the first such enemy is landlocked";
}

TEST_F(TargetChoice, OwnedCountriesAndSharedEnemies)
{
    setStatus(30, 1001);
    setStatus(31, 1002);
    for (const int enemy : {20, 90, 170}) relation(1, enemy) = 1;
    relation(2, 20) = relation(2, 90) = 4;
    game.getPlayerRelationDataX(1);
    game.getPlayerRelationDataY(2);
    // 31 belongs to country 2 and 32 to nobody, and there is no fallback here.
    draw({drawOf(30), drawOf(31), drawOf(32)});
    EXPECT_EQ(Map::selectRandomTargetCountryGiveIndependence(1), 30);
    EXPECT_EQ(Map::selectRandomTargetCountryGiveIndependence(1), 0);
    EXPECT_EQ(Map::selectRandomTargetCountryGiveIndependence(1), 0);
    // Both are hostile to 20 and 90, and the later one is chosen; 2 has no quarrel with 170.
    EXPECT_EQ(Map::selectTargetCountryJoinWarXY(1, 2), 90);
}

}  // namespace
