/*
 * Checks the sentences and animation names that news are turned into, calling the text functions
 * directly, without a game or screens. The tests run through tables: a numeric code and its
 * figures go in, and the exact wording comes out. Codes without a message give an empty text or a
 * fallback picture or animation, and the tables include such gaps on purpose. For spies and wars,
 * the same event is worded once for each audience.
 */
#include "localisation/Text.h"
#include "screens/news/Animations.h"
#include "screens/news/News.h"

#include <gtest/gtest.h>

TEST(NewsText, TellsWhatACountryBought)
{
    // The black market is passed as a supplier like a country, but with a number of its own.
    constexpr int kFrance = 58, kGermany = 62, kBlackMarket = 10001;
    // The meaning of data depends on type: 1 covers improvements at home, 2 weapons and 3
    // research. So data 1 is education under type 1 but has no text under type 3.
    struct Case {
        int type, data, quantity, supplier;
        const char* text;
    };
    // The last argument is the buyer. A supplier equal to it gives "Built ... at home", another
    // country "Bought ... from". The supplier also decides the model: tanks are Leclerc from
    // France and Leopard 2 from Germany. A non-breaking space keeps the number and the model on
    // one line, so an ordinary space there would fail the comparison.
    for (const Case& c :
         {Case{1, 1, 1, 0, "Improved its education"}, Case{1, 12, 1, 0, "Bought protection: nuclear shelters"},
          Case{1, 6, 1, 0, ""}, Case{3, 13, 1, 0, "Worked on nuclear warheads"}, Case{3, 1, 1, 0, ""},
          Case{2, 3, 12000, kFrance, "Built 12,000\u00A0Leclerc (tanks) at home"},
          Case{2, 3, 250, kGermany, "Bought 250\u00A0Leopard 2 (tanks) from Germany"},
          Case{2, 2, 791, kFrance, "Built 791 wheeled APCs at home"},
          Case{2, 12, 1, kFrance, "Built ballistic missiles at home: 1"},
          Case{2, 10, 3, kBlackMarket, "Acquired 3 ships - black market"}, Case{2, 99, 3, kGermany, ""}}) {
        SCOPED_TRACE(c.text);
        EXPECT_EQ(shown(News::EconomyNewsText(c.type, c.data, c.quantity, c.supplier, kFrance)), c.text);
    }
}

TEST(NewsText, TellsWhatBefellTheCountry)
{
    // Large codes join a result and a mission: 100012 is mission 12 failed, 200009 is mission 9
    // accomplished. 200013 names no mission, so it has neither text nor a picture of its own.
    struct Case {
        int type, amount;
        const char* text;
        const char* picture;
    };
    // Sums of money are in millions, so 1500 reads $1,500 million, while other amounts are plain
    // counts. Code 1062 lies between two that have texts and must stay empty. Mission 10 states
    // its income itself and takes nothing from the amount of 0.
    for (const Case& c :
         {Case{1001, 1500, "An old loan was repaid.\nMoney gained: $1,500 million", "news_general"},
          Case{1008, 2000, "Volunteers joined the army.\nTroops gained: 2,000", "news_general"},
          Case{1041, 7, "An old order finally arrived.\nGained APCs: 7", "news_general"},
          Case{1060, 7, "Poor maintenance took its toll.\nLost anti-ballistic missiles: 7", "news_general"},
          Case{1063, 1500, "Rebels attacked your forces.\nLost troops: 1,500", "news_general"},
          Case{1073, 2, "Rebels attacked your forces.\nLost anti-ballistic missiles: 2", "news_general"},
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
        // Codes from 1001 to 1073 share the general picture; missions with a text have one each.
        EXPECT_EQ(News::generalNewsImage(c.type), c.picture);
    }
}

TEST(NewsText, TellsHowSpiesFared)
{
    // Framing a country stores two country numbers in the figures: first the target, then the one
    // it now blames.
    constexpr int kIran = 75, kItaly = 79;
    // The figures have no fixed meaning; end decides how they are read. For 13 the first is money,
    // for 9 the first is the warhead and the second the levels lost. For 40, positions 2 to 5 are
    // troops, APCs, tanks and new rebels, and for 41 position 6 is the rebels disarmed. A zero in
    // these last two leaves out its line.
    struct Case {
        int end;
        News::SpyFigures figures;
        const char *mission, *status, *forSender, *forTarget;
    };
    // Success can't be told from odd or even: 7 to 17 succeed here with odd codes, but 26, 36 and
    // 40 succeed and 41 fails. Stolen money is "stolen" to the sender and "lost" to the target.
    // After a framing the target reads only that relations got worse, not that it was deceived.
    // Codes 30 and 1000 have no text in any of the four functions.
    for (const Case& c :
         {Case{2, {}, "Military intelligence", "Failed", "There is no report.", "They learned nothing."},
          Case{7,
               {12500},
               "Destroy jets",
               "Succeeded",
               "12,500 of their jets destroyed",
               "12,500 of your jets destroyed"},
          Case{9,
               {1, 5},
               "Sabotage warhead program",
               "Succeeded",
               "Program set back, nuclear warhead: 5 levels",
               "Program set back, nuclear warhead: 5 levels"},
          Case{11, {0}, "Destroy the treasury", "Succeeded", "It was empty.", "It was empty."},
          Case{13, {400}, "Steal money", "Succeeded", "Money stolen: $400 million", "Money lost: $400 million"},
          Case{17,
               {kIran, kItaly},
               "Frame another country",
               "Succeeded",
               "Target: Iran - now blames: Italy\nRelations between the two got worse.",
               "Your relations with it got worse."},
          Case{26,
               {500},
               "Incite unrest",
               "Succeeded",
               "Civilians who became rebels: 500",
               "Foreign agents stirred up unrest.\nJoined the rebels: 500"},
          Case{30, {}, "", "", "", ""},
          Case{36, {0, 1}, "Cyber attack", "Succeeded", "Technology lost: 1 level", "Technology lost: 1 level"},
          Case{40,
               {0, 0, 1234567, 1, 2, 3, 0},
               "Spark a revolution",
               "Succeeded",
               "Lost troops: 1,234,567\nLost APCs: 1\nLost tanks: 2\nJoined the rebels: 3",
               "Lost troops: 1,234,567\nLost APCs: 1\nLost tanks: 2\nJoined the rebels: 3"},
          Case{
              41,
              {0, 0, 0, 0, 0, 0, 7},
              "Spark a revolution",
              "Failed",
              "Rebels who lose heart go back to civilian life.\nDisarmed: 7\nThe mission failed and the money is "
              "spent.",
              "Rebels who lose heart go back to civilian life.\nDisarmed: 7\nThe plot failed. Your government stands."},
          Case{41,
               {},
               "Spark a revolution",
               "Failed",
               "The mission failed and the money is spent.",
               "The plot failed. Your government stands."},
          Case{1000, {}, "", "", "", ""}}) {
        SCOPED_TRACE(c.end);
        EXPECT_EQ(shown(News::CheckSpyType(c.end)), c.mission);
        EXPECT_EQ(shown(News::CheckSpyNewsStatus(c.end)), c.status);
        // Text2 speaks to the side that sent the spies and Text4 to the side they were sent
        // against, so "their jets" in one is "your jets" in the other.
        EXPECT_EQ(shown(News::GetSpyText2ByOP(c.end, c.figures)), c.forSender);
        EXPECT_EQ(shown(News::GetSpyText4ByOP(c.end, c.figures)), c.forTarget);
    }
    // Text1 and Text3 are the single sentences for sender and target; they take no figures.
    EXPECT_EQ(shown(News::GetSpyText1ByOP(22)), "The guards stopped your assassin.");
    EXPECT_EQ(shown(News::GetSpyText3ByOP(41)), "Foreign agents tried to start a revolution in your country.");
}

TEST(NewsText, TellsHowWarsGo)
{
    // As a constant it can be used in the captureless lambdas below.
    constexpr int kItaly = 79;
    struct Case {
        News::WarStory story;
        const char *forTheNews, *forTheSender;
    };
    // The base story is France against Iran; the cases change only the operation, the result and
    // single fields.
    const auto story = [](int operation, int won) {
        return News::WarStory{operation, "France", "Iran", "Tehran", won};
    };
    // Works on a copy, so no case affects another. The parameter is auto because every lambda
    // passed in has its own type.
    const auto with = [&](int operation, int won, auto change) {
        News::WarStory changed = story(operation, won);
        change(changed);
        return changed;
    };
    // The news may know less than the sender. Submarines that hit their target come "from an
    // unknown country" in the news but from France for the sender, and only the sender is told
    // that a cyber attack failed. LevelWinning grades the victory of whoever won: with won at 0
    // and level 10, Iran conquered France. Without a level, a repelled invasion is "pushed back";
    // with level 4 it is "beat off".
    for (const Case& c : {
             Case{story(9, 1), "France fired missiles at Iran", "Missile strike on Iran"},
             Case{story(103, 0), "Jets from France tried to bomb military forces near Tehran but were driven off.",
                  "Jets from France tried to bomb military forces near Tehran but were driven off."},
             Case{with(104, 0, [](auto& s) { s.unharmed = true; }),
                  "Jets from France tried to bomb industry near Tehran but hit no target.",
                  "Jets from France tried to bomb industry near Tehran but hit no target."},
             Case{story(121, 1),
                  "Submarines from an unknown country attacked anti-ballistic missiles near Tehran and hit their "
                  "target.",
                  "Submarines from France attacked anti-ballistic missiles near Tehran and hit their target."},
             Case{with(106, 1, [](auto& s) { s.hit = News::targetText(2); }),
                  "Jets from France bombed biological warhead research sites near Tehran and wiped out the program.",
                  "Jets from France bombed biological warhead research sites near Tehran and wiped out the program."},
             Case{with(113, 1, [](auto& s) { s.hit = News::technologyDestroyedText(1, 2); }),
                  "Cyber attack on Iran\nTechnology lost, troops: 2 levels",
                  "Cyber attack on Iran\nTechnology lost, troops: 2 levels"},
             Case{story(113, 0), "Cyber attack on Iran", "Cyber attack on Iran\nThe attack failed."},
             Case{with(122, 1, [](auto& s) { s.BlockadeY = 1; }),
                  "France: Sea battle with Iran\nNow under blockade: Iran\n"
                  "It can buy no weapons while the blockade lasts.",
                  "Sea battle with Iran\nNow under blockade: Iran\n"
                  "It can buy no weapons while the blockade lasts."},
             Case{with(123, 1, [](auto& s) { s.targetCountryFrame = kItaly; }),
                  "Commando raid on Iran\nThe evidence points to Italy",
                  "Commando raid on Iran (Tehran)\nThe evidence points to Italy"},
             Case{story(111, 1), "Harbor raid on Iran", "Harbor raid on Iran (Tehran)"},
             Case{story(129, 0), "Iran pushed back a sea invasion by France", "Full-scale attack on Iran"},
             Case{story(136, 1), "France: all forces back home", "All forces back home"},
             Case{with(100, 1, [](auto& s) { s.LevelWinning = 3; }), "France beat Iran", "Full-scale attack on Iran"},
             Case{with(100, 0, [](auto& s) { s.LevelWinning = 10, s.BlockadeX = 1; }), "Iran conquered France",
                  "Full-scale attack on Iran"},
             Case{with(129, 0, [](auto& s) { s.LevelWinning = 4; }), "Iran beat off a sea invasion by France",
                  "Full-scale attack on Iran"},
             Case{story(99, 1), "", ""},
         }) {
        SCOPED_TRACE(c.story.MissionType);
        EXPECT_EQ(shown(News::TitleTextWarShow(c.story)), c.forTheNews);
        // For a full-scale war the sender's title is the same whether it was won or lost, and
        // names only the target.
        EXPECT_EQ(shown(News::TitleTextAttacker(c.story)), c.forTheSender);
    }
}

TEST(Animations, ShowWhatHappened)
{
    // The second argument picks the variant of a missile strike; for 132, -1 is passed and an
    // animation is still found.
    EXPECT_EQ(Animations::GetWarGifByOP_Large(6, 0), "nwfballisticmissiles_l");
    EXPECT_EQ(Animations::GetWarGifByOP_Large(6, 3), "nwsballisticmissileschemical_l");
    EXPECT_EQ(Animations::GetWarGifByOP_Large(132, -1), "bringforces_l");
    // A full-scale war has titles but no animation here, so it gets the fallback.
    EXPECT_EQ(Animations::GetWarGifByOP_Large(100, -1), Animations::kNoNews);
    EXPECT_EQ(Animations::GetWarGifByOP_Large(126, 1), Animations::kNoNews);
    EXPECT_EQ(Animations::GetSpyGifByOP_Large(40), "nssencouragerevolution");
    // Only the beginning is compared, which leaves the rest of the name open.
    EXPECT_TRUE(Animations::GetSpyGifByOP_Large(2).starts_with("nsspyfail"));
    EXPECT_EQ(Animations::GetSpyGifByOP_Large(1000), Animations::kNoNews);
    EXPECT_EQ(Animations::GetUNGifByOP_Large(2), "un_vote_lost_l");
    // One kind of proposal, two pictures: the answer 0 shows a refusal and 2 shows better
    // relations.
    EXPECT_EQ(Animations::GetDiplomacyOP_Large(1, 0, 0), "nrceasefireno_l");
    EXPECT_EQ(Animations::GetDiplomacyOP_Large(1, 2, 0), "nrimproverelations_l");
    EXPECT_EQ(Animations::GetDiplomacyOP_Large(3, 0, 1), "nrthreatmilitaryaction_l");
    EXPECT_EQ(Animations::GetDiplomacyOP_Large(16, 0, 5), "nrstateofwar_l");
    EXPECT_EQ(Animations::GetEndGameAnim_Large(false, 8), "zombieslost_l");
}
