/*
 * Shows the general news of the player's own country, one row for each record the database holds
 * for PlayerID, with hasNews asking for the same player.
 */
#include "screens/news/News.h"
#include "screens/news/NewsList.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What befell the player's own country in the last month.
class showGameNewsGeneral : public NewsList {
public:
    showGameNewsGeneral() : NewsList(Node::multiplayer519) {}

private:
    bool hasNews() const override { return game.db->checkGeneralNews(game.X.PlayerID) > 0; }

    void listNews() override
    {
        for (const auto& news : game.db->getGeneralNewsID(game.X.PlayerID)) {
            // The text needs both the type and the data of the news, while the picture depends on
            // the type alone.
            Row row = told(News::generalNewsText(news->NewsType, news->NewsData));
            row.picture = News::generalNewsImage(news->NewsType);
            rows.rows.push_back(row);
        }
    }
};

const ScreenOf<showGameNewsGeneral> known{ScreenName::showGameNewsGeneral};

}  // namespace
