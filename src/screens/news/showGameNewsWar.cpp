/*
 * Lists the war news of all countries and opens the battle report of the one picked. Every record
 * is turned into a War::Report, from which the title and both portraits are taken, and the WarID
 * travels to the results screen in game.newID.
 */
#include "actions/WarNews.h"
#include "screens/news/NewsList.h"
#include "screens/news/WarSides.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Operations and wars of the last month, by attacker.
class showGameNewsWar : public NewsList {
public:
    showGameNewsWar() : NewsList(Node::war_news_title) {}

private:
    bool hasNews() const override { return game.db->countWarNews() > 0; }

    bool keepsPlaceAfter(ScreenName other) const override { return other == ScreenName::showGameNewsWarResults; }

    void listNews() override
    {
        game.getZombiesData();
        for (const auto& news : game.db->getWarNews()) {
            const War::Report report = War::reportOf(*news);
            Row row = told(News::TitleTextWarShow(storyOf(report)));
            row.picture = attackerOf(report).portrait;
            row.tile = targetOf(report).portrait;
            // A row gets its own onPick only when there is a report to read, so other rows lead
            // nowhere. The id is copied, as news ends with the loop.
            if (War::hasReport(*news)) row.onPick = [id = news->WarID] { open(id); };
            rows.rows.push_back(std::move(row));
        }
    }

    static void open(int id)
    {
        game.newID = id;
        switchScreen(ScreenName::showGameNewsWarResults, Sounding::GoesOn);
    }
};

const ScreenOf<showGameNewsWar> known{ScreenName::showGameNewsWar};

}  // namespace
