/*
 * Shows and plays one battle, picked by game.newID, which has to be set beforehand. opened turns
 * the record into report_, and refresh tells the battle from that copy without asking the database
 * again.
 */
#include "actions/WarNews.h"
#include "localisation/Text.h"
#include "screens/news/BattleReport.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/WarOperationCode.h"

using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// One battle of the war news.
class showGameNewsWarResults : public BattleReport {
    void opened() override
    {
        const RowOf<TblWarNews> news = game.db->getWarNewsID(game.newID);
        // When the id matches no news, a default report stands in, so play and tellBattle still
        // get a valid object.
        report_ = news ? War::reportOf(*news) : War::Report();
        play(report_);
    }

    void refresh() override
    {
        tellBattle(report_, Reader::World);
        subtitle.text = dateLine();
        options.rows = {{.text = shown(Node::war_news_title), .icon = "list", .onPick = back.onClick},
                        wayTo(Node::news, "news", ScreenName::menuSelectNews)};
    }

    void goBack() override { switchScreen(ScreenName::showGameNewsWar); }

    War::Report report_;
};

// Records a land war won by the attacker, so that the screen has a battle to show. Its id is then
// taken from the number of war news, which relies on numbering from 1 without gaps.
void fightABattle()
{
    constexpr int kAlgeria = 3, kMorocco = 108, kVictory = 1;
    War::tellNews({.selectedMission = kLandWar,
                   .attackerID = kAlgeria,
                   .defenderID = kMorocco,
                   .WarWin = kVictory,
                   .LevelWinning = 4,
                   .TroopsLostX = 27'717,
                   .TroopsLostY = 74'396,
                   .TanksLostX = 31,
                   .TanksLostY = 405});
    game.newID = game.db->countWarNews();
}

const ScreenOf<showGameNewsWarResults> known{ScreenName::showGameNewsWarResults, fightABattle};

}  // namespace
