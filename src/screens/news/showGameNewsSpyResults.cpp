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

News::SpyFigures figures()
{
    enum { kWarheadsSabotaged = 9, kFramed = 17, kCyberAttack = 36 };
    const int end = game.SpyOPData;
    if (end == kWarheadsSabotaged || end == kCyberAttack) return {game.SpyHitTechType, game.SpyData2};
    if (end == kFramed) return {game.TargetSPlayerID, game.SpyData2};
    return {game.SpyData2, 0, game.TroopsLostY, game.APCsLostY, game.TanksLostY, game.RebelsJoin, game.RebelsLeaving};
}

/// One mission of foreign spies, who may be found out once.
class showGameNewsSpyResults : public ReportScreen {
    void opened() override
    {
        game.getPlayingCountryData();
        game.getSpyNewsID(game.newID);
        investigation_.clear();
        canInvestigate_ = game.db->getSpyNewsID(game.newID) != nullptr;
        clip.picture = Animations::GetSpyGifByOP_Large(game.SpyOPData);
        SoundManager::PlaySoundThread(Sound::getSpySoundByOP(game.SpyOPData), false);
    }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::spy_news_title);
        subtitle.text = shown(Node::spy_missions_news) + '\n' +
                        shown(labelled(Node::GAMEDETX345, Functions::showGameDate(game.X.TurnPass)));
        const std::string what = News::GetSpyText3ByOP(game.SpyOPData);
        const std::string more = News::GetSpyText4ByOP(game.SpyOPData, figures());
        tell(shown(what.empty() ? more : what + '\n' + more));  // some missions have no headline of their own
        if (!investigation_.empty()) story.text += "\n\n" + shown(investigation_);
        options.rows = {
            {.text = shown(Node::spy_news_title), .icon = "list", .onPick = back.onClick},
            {.text = shown(Node::news), .icon = "news", .onPick = [] { switchScreen(ScreenName::menuSelectNews); }}};
        main.text = shown(Node::new_update5);
        main.icon = "search";
        main.visible = canInvestigate_;
        main.onClick = [this] { investigate(); };
    }

    /// Counter-espionage is the chance in percent. Whatever comes of it, the case is closed.
    void investigate()
    {
        constexpr int kLeastChance = 3, kInvestigation = 38;
        const int chance = std::max(game.X.TechCounterEspionage, kLeastChance);
        const bool found = chance >= Functions::generateNum(100, 1);
        investigation_ = found ? words({Node::new_update16, Node::new_update18, Map::CountryText(game.PrimarySPlayerID),
                                        "\n", Node::new_update24})
                               : words({Node::new_update17, "\n", Node::new_update24});
        canInvestigate_ = false;
        clip.picture = Animations::GetSpyGifByOP_Large(kInvestigation);
        game.db->deleteAfterSpyInvestigation(game.newID);
        reload();
    }

    void goBack() override { switchScreen(ScreenName::showGameNewsSpy); }

    std::string investigation_;  // what came of it
    bool canInvestigate_ = false;
};

const ScreenOf<showGameNewsSpyResults> known{ScreenName::showGameNewsSpyResults, [] {
                                                 game.getPlayingCountryData();
                                                 game.addSpyNews(1, game.X.PlayerID, 4, 7, "1250");
                                                 game.newID = game.db->countSpyNews();
                                             }};

}  // namespace
