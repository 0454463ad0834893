/*
 * Saves finished games in the high-score table, then opens the achievements screen repeatedly to
 * see which row it marks. The tests share the running game and depend on order: a visit hands out
 * at most one achievement, so saved results are used up over several visits.
 */
#include "NewsTest.h"

namespace {

class AchievementsTest : public NewsTest {
protected:
    void finish(int countries, int difficulty, int score, int land = 1000)
    {
        game.addHighScoreData(kFrance, land, countries, difficulty, 100, score);
    }

    /// Which one a visit brings; 0 for none.
    int visit()
    {
        // The click must come before the rows are read. Should several be chosen, the last one
        // counts.
        auto& screen = open<TableScreen>(ScreenName::showAchievementsScreen);
        screen.main.click();
        int earned = 0;
        for (std::size_t n = 0; n < screen.rows.rows.size(); ++n) {
            if (screen.rows.rows[n].chosen) earned = static_cast<int>(n) + 1;
        }
        return earned;
    }
};

}  // namespace

TEST_F(AchievementsTest, AreEarnedOneAtEachVisit)
{
    EXPECT_EQ(visit(), 0);
    for (int i = 0; i < 3; ++i) finish(180, 2, 90'000);
    EXPECT_EQ(visit(), 1);
    EXPECT_EQ(visit(), 2) << "three conquests";
    EXPECT_EQ(visit(), 0) << "five are still to come";

    finish(0, 8, 1);
    EXPECT_EQ(visit(), 0) << "the zombies won";
    finish(1, 8, 2);
    finish(1, 2, 2, 7'000'024);
    finish(1, 5, 2);
    // Three games qualify, and 7, 6, 5 runs from the last saved back to the first.
    EXPECT_EQ(visit(), 7) << "the newest game first";
    EXPECT_EQ(visit(), 6);
    EXPECT_EQ(visit(), 5);
}

TEST_F(AchievementsTest, ReachTheServiceEvenWhenAReportWasLost)
{
    finish(180, 2, 90'000);
    EXPECT_EQ(visit(), 1);
    EXPECT_EQ(machine().games->reported, std::set<int>{1});
    // A fresh machine has an empty reported set, so opening the screen, without a click, must send
    // achievement 1 again.
    machine() = Machine{};
    open<TableScreen>(ScreenName::showAchievementsScreen);
    EXPECT_EQ(machine().games->reported, std::set<int>{1});
}
