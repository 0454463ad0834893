/*
 * Lists the spy missions recorded against the player and opens the report of the one that is
 * picked. Each row carries its SpyID as id, and the shared onPick hands it to the results screen
 * through game.newID before switching.
 */
#include "localisation/Text.h"
#include "rules/Spy.h"
#include "screens/news/News.h"
#include "screens/news/NewsList.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What foreign spies did in the player's country.
class showGameNewsSpy : public NewsList {
public:
    showGameNewsSpy() : NewsList(Node::spy_news_title) {}

private:
    bool hasNews() const override { return game.db->checkSpyNews(game.X.PlayerID) > 0; }

    // Only the results screen counts, since that is where picking a row leads.
    bool keepsPlaceAfter(ScreenName other) const override { return other == ScreenName::showGameNewsSpyResults; }

    void listNews() override
    {
        for (const auto& news : game.db->getSpyNews(game.X.PlayerID)) {
            rows.rows.push_back({.id = news->SpyID,
                                 .text = shown(News::CheckSpyType(news->SpyOPData)),
                                 .detail = shown(News::CheckSpyNewsStatus(news->SpyOPData)),
                                 .picture = Spy::CheckSpyImage(news->SpyOPData)});
        }
        rows.onPick = [](const Row& row) {
            game.newID = row.id;
            switchScreen(ScreenName::showGameNewsSpyResults, Sounding::GoesOn);
        };
    }

    void refresh() override
    {
        // The base has to run first, because the missions line is put in front of the subtitle it
        // leaves behind.
        NewsList::refresh();
        subtitle.text = shown(Node::spy_missions_news) + '\n' + subtitle.text;
    }
};

const ScreenOf<showGameNewsSpy> known{ScreenName::showGameNewsSpy};

}  // namespace
