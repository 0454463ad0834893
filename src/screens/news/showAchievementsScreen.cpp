/*
 * Awards achievements from the recorded high scores and lists them with their progress. opened
 * loads the earned marks and signs in; the main button then leads to showAchievements, which earns
 * one if it can and asks the game service to show its own list. If the service declines, listed_
 * is set and list fills the rows here. new_ holds what this visit earned, which limits a visit to
 * one and marks its row.
 */
#include "localisation/Text.h"
#include "platform/Machine.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/news/Achievements.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Hands out what finished games have earned, one at each visit, and shows what there is to earn.
class showAchievementsScreen : public TableScreen {
    static GameService& service() { return *machine().games; }

    void opened() override
    {
        listed_ = false;
        new_ = 0;
        game.getAchievementsInformation();
        service().signIn([] {
            // A report may have been lost on its way.
            for (int number = 1; number <= Achievements::kCount; ++number) {
                // Achievements count from 1, so entry 0 of the array is passed over.
                if (game.achievement[number] > 0) service().report(number);
            }
        });
        SoundManager::loop(Tune::Achievements);
    }

    void refresh() override
    {
        const std::string player = service().playerName();
        title.text = player.empty() ? shown(Node::achievements1) : shown(Node::achievements1, "-", typed(player));
        subtitle.text = shown(Node::achievements17, "\n", Node::achievements19);
        empty.text = shown(Node::achievements20, "\n", Node::achievements21, "\n", Node::good_luck);
        emptyClip.picture = "leaderboards_l";
        main.text = shown(Node::achievements4);
        main.icon = "trophy";
        main.visible = !listed_;
        main.onClick = [this] { showAchievements(); };
        list();
    }

    void showAchievements()
    {
        if (!service().signedIn()) return;
        // Once something was earned, pressing the button again doesn't hand out the next one;
        // opened resets new_ for the next visit.
        if (new_ == 0) earn();
        listed_ = !service().showAchievements();
        reload();
    }

    void earn()
    {
        // Without a finished game there is nothing to judge.
        if (game.db->countHighScore() == 0) return;
        // Who has never been online has a row as well.
        if (game.db->checkAchievementsTable() == 0) game.addAchievementsTbl(std::max(game.uID, 1));
        // Read again because the row may have just been added, and next goes by these marks to
        // find what is still to be earned.
        game.getAchievementsInformation();
        new_ = Achievements::next(game.db->getHighScores(), game.achievement);
        if (new_ == 0) return;
        // The mark is stored before the report goes out, so a report that gets lost is sent again
        // at a later visit.
        game.achievement[new_] = 1;
        game.updateAchievementsInformation();
        service().report(new_);
    }

    void list()
    {
        head.rows = {{.figures = {{.share = 0}}}};
        rows.rows.clear();
        // The rows are already cleared here, so an earlier list doesn't stay on screen.
        if (!listed_) return;
        const auto scores = game.db->getHighScores();
        for (int number = 1; number <= Achievements::kCount; ++number) {
            const auto [done, needed] = Achievements::progress(number, scores);
            const bool earned = game.achievement[number] > 0;
            // Three of four done shows as 3/4 with a share of 0.75; without the cast the
            // whole-number division would give 0.
            rows.rows.push_back({.text = shown(Achievements::name(number)),
                                 .detail = shown(Achievements::description(number)),
                                 .icon = earned ? "trophy" : "lock",
                                 .figures = {{.value = std::to_string(done) + "/" + std::to_string(needed),
                                              .tone = earned ? Tone::Good : Tone::Plain,
                                              .share = static_cast<double>(done) / needed}},
                                 .chosen = number == new_});
        }
    }

    void goBack() override
    {
        // A game still under way is taken up again, otherwise the start screen follows.
        switchScreen(game.db->verifyPlayingGame() > 0 ? ScreenName::showGameMainScreen
                                                      : ScreenName::showGameStartScreen);
    }

    bool listed_ = false;
    int new_ = 0;  // earned at this visit
};

const ScreenOf<showAchievementsScreen> known{ScreenName::showAchievementsScreen};

}  // namespace
