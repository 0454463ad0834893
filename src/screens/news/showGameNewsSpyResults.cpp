/*
 * Tells the story of one spy mission and offers a single investigation of it. The mission is the
 * one named by game.newID, which must be set before the screen opens. opened reads it into
 * report_, refresh builds all texts and buttons from the fields, and investigate changes those
 * fields and then reloads, so the outcome appears under the same story.
 */
#include "actions/SpyNews.h"
#include "localisation/Text.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/news/Animations.h"
#include "screens/news/News.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "world/Map.h"

#include <algorithm>

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// One mission of foreign spies, who may be found out once.
class showGameNewsSpyResults : public ReportScreen {
    void opened() override
    {
        // The fields of the last visit are all replaced here. If no news is found for the id,
        // report_ is an empty report and canInvestigate_ stays false, which hides the search
        // button.
        game.getPlayingCountryData();
        const std::optional<Spy::Report> news = readSpyNews(game.newID);
        // The report is kept as a value, so refresh can still tell the story after investigate has
        // had the record deleted.
        report_ = news.value_or(Spy::Report{});
        investigation_.clear();
        canInvestigate_ = news.has_value();
        clip.picture = Animations::GetSpyGifByOP_Large(report_.SpyIndex);
        SoundManager::PlaySoundThread(Sound::getSpySoundByOP(report_.SpyIndex), false);
    }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::spy_news_title);
        subtitle.text = shown(Node::spy_missions_news) + '\n' + dateLine();
        const std::string what = News::GetSpyText3ByOP(report_.SpyIndex);
        const std::string more = News::GetSpyText4ByOP(report_.SpyIndex, News::spyFigures(report_));
        tell(shown(what.empty() ? more : what + '\n' + more));  // some missions have no headline of their own
        if (Spy::foundNoRebels(report_)) tell(shown(Node::noRebels));
        if (!investigation_.empty()) story.text += "\n\n" + shown(investigation_);
        options.rows = {{.text = shown(Node::spy_news_title), .icon = "list", .onPick = back.onClick},
                        wayTo(Node::news, "news", ScreenName::menuSelectNews)};
        main.text = shown(Node::new_update5);
        main.icon = "search";
        main.visible = canInvestigate_;
        main.onClick = [this] { investigate(); };
    }

    /// Counter-espionage is the chance in percent. Whatever comes of it, the case is closed.
    void investigate()
    {
        constexpr int kLeastChance = 3;
        // The chance never falls below 3. With a skill of 0 a draw of 1, 2 or 3 finds the spies,
        // with a skill of 40 any draw up to 40 does, and from 100 on no draw can fail.
        const int chance = std::max(game.X.TechCounterEspionage, kLeastChance);
        const bool found = chance >= Functions::generateRandNum(1, 100);
        investigation_ = found ? words({Node::new_update16, Node::new_update18, Map::CountryText(report_.attackerID),
                                        "\n", Node::new_update24})
                               : words({Node::new_update17, "\n", Node::new_update24});
        // Success and failure both come through here: the button goes, the picture changes and the
        // record is deleted, so a second try is not possible. These fields must be set before
        // reload, as refresh reads them.
        canInvestigate_ = false;
        clip.picture = Animations::GetSpyGifByOP_Large(Spy::kSpiesTraced);
        game.db->deleteAfterSpyInvestigation(game.newID);
        reload();
    }

    void goBack() override { switchScreen(ScreenName::showGameNewsSpy); }

    Spy::Report report_;
    std::string investigation_;  // what came of it
    bool canInvestigate_ = false;
};

const ScreenOf<showGameNewsSpyResults> known{ScreenName::showGameNewsSpyResults, [] {
                                                 game.getPlayingCountryData();
                                                 game.addSpyNews(1, game.X.PlayerID, Spy::kDestroyJets,
                                                                 Spy::kJetsDestroyed, "1250");
                                                 // The count serves as the id of the news just added,
                                                 // which fits as long as records are numbered from 1
                                                 // without gaps.
                                                 game.newID = game.db->countSpyNews();
                                             }};

}  // namespace
