#include "localisation/Text.h"
#include "screens/news/Animations.h"
#include "screens/news/News.h"

#include <gtest/gtest.h>

TEST(NewsText, TellsWhatACountryBought)
{
    constexpr int kFrance = 58, kGermany = 62, kBlackMarket = 10001;
    struct Case {
        int type, data, quantity, supplier;
        const char* text;
    };
    for (const Case& c : {Case{1, 1, 1, 0, "Improved its education"},
                          Case{1, 12, 1, 0, "Bought protection: nuclear shelters"},
                          Case{1, 6, 1, 0, ""},
                          Case{3, 13, 1, 0, "Worked on nuclear warheads"},
                          Case{3, 1, 1, 0, ""},
                          Case{2, 3, 12000, kFrance, "Built 12,000 Leclerc at home"},
                          Case{2, 3, 250, kGermany, "Bought 250 Leopard 2 from Germany"},
                          Case{2, 10, 3, kBlackMarket, "Acquired 3 ships - black market"},
                          Case{2, 99, 3, kGermany, ""}}) {
        SCOPED_TRACE(c.text);
        EXPECT_EQ(shown(News::EconomyNewsText(c.type, c.data, c.quantity, c.supplier, kFrance)), c.text);
    }
}

TEST(NewsText, TellsWhatBefellTheCountry)
{
    struct Case {
        int type, amount;
        const char* text;
        const char* picture;
    };
    for (const Case& c :
         {Case{1001, 1500, "An old loan was repaid. Money gained: $1,500 million", "news_general"},
          Case{1008, 2000, "Volunteers joined the army. Troops gained: 2,000", "news_general"},
          Case{1041, 7, "An old order finally arrived. Units gained: 7 APCs", "news_general"},
          Case{1060, 7, "Poor maintenance took its toll. Units lost: 7 anti-ballistic missiles", "news_general"},
          Case{1063, 1500, "Rebels attacked your forces.\n1,500 troops lost.", "news_general"},
          Case{1073, 2, "Rebels attacked your forces.\n2 anti-ballistic missiles lost.", "news_general"},
          Case{1062, 2, "", "news_general"},
          Case{100012, 0, "Mission failed: machines\nThe next try has a better chance.", "icon_mission_machines"},
          Case{200009, 5000, "Mission accomplished: ocean treasures\nMoney gained: $5,000 million",
               "icon_mission_ocean_treasures"},
          Case{200010, 0,
               "Mission accomplished: holy artifacts\nVisitors come from all over the world.\n"
               "Income per turn is up by $2,000 million.\nRelations with other countries have improved.",
               "icon_mission_holy_artifacts"},
          Case{200013, 0, "", "news_general"}}) {
        SCOPED_TRACE(c.type);
        EXPECT_EQ(shown(News::generalNewsText(c.type, c.amount)), c.text);
        EXPECT_EQ(News::generalNewsImage(c.type), c.picture);
    }
}

TEST(Animations, ShowWhatHappened)
{
    EXPECT_EQ(Animations::GetWarGifByOP_Large(6, 0), "nwfballisticmissiles_l");
    EXPECT_EQ(Animations::GetWarGifByOP_Large(6, 3), "nwsballisticmissileschemical_l");
    EXPECT_EQ(Animations::GetWarGifByOP_Large(132, -1), "bringforces_l");
    EXPECT_EQ(Animations::GetWarGifByOP_Large(100, -1), Animations::kNoNews);
    EXPECT_EQ(Animations::GetWarGifByOP_Large(126, 1), Animations::kNoNews);
    EXPECT_EQ(Animations::GetSpyGifByOP_Large(40), "nssencouragerevolution");
    EXPECT_TRUE(Animations::GetSpyGifByOP_Large(2).starts_with("nsspyfail"));
    EXPECT_EQ(Animations::GetSpyGifByOP_Large(42), Animations::kNoNews);
    EXPECT_EQ(Animations::GetUNGifByOP_Large(2), "un_vote_lost_l");
    EXPECT_EQ(Animations::GetDiplomacyOP_Large(1, 0, 0), "nrceasefireno_l");
    EXPECT_EQ(Animations::GetDiplomacyOP_Large(1, 2, 0), "nrimproverelations_l");
    EXPECT_EQ(Animations::GetDiplomacyOP_Large(3, 0, 1), "nrthreatmilitaryaction_l");
    EXPECT_EQ(Animations::GetDiplomacyOP_Large(16, 0, 5), "nrstateofwar_l");
    EXPECT_EQ(Animations::GetEndGameAnim_Large(false, 8), "zombieslost_l");
}
