/*
 * Offers a menu of the month's news, where each entry opens the screen for one subject and the
 * first returns to the message at the start of the turn. The back key leads to that message too,
 * while escape skips it and goes to the map.
 */
#include "screens/ScreenKinds.h"
#include "screens/shell/PassTurn.h"

namespace {

/// The news of the last month, by subject.
class menuSelectNews : public ChoiceMenu {
    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::news);
        // The news of economy and relations is listed by region, so these two open through
        // openUnfiltered(); with a plain switch, a region chosen earlier could still narrow them.
        choices.rows = {
            entry(Node::game_instructions54, "icon_world_map", [] { switchScreen(ScreenName::popEnterGameMessage); }),
            entry(Node::multiplayer519, "news_general", [] { switchScreen(ScreenName::showGameNewsGeneral); }),
            entry(Node::economy_news, "icon_economy", [] { openUnfiltered(ScreenName::showGameNewsEconomy); }),
            entry(Node::relations_news_title, "relations_alliance",
                  [] { openUnfiltered(ScreenName::showGameNewsRelations); }),
            entry(Node::spy_news_title, "icon_spy", [] { switchScreen(ScreenName::showGameNewsSpy); }),
            entry(Node::war_news_title, "icon_war", [] { switchScreen(ScreenName::showGameNewsWar); }),
        };
    }

    static Row entry(Node node, const char* picture, Action<> onPick)
    {
        return {.text = shown(node), .picture = picture, .onPick = std::move(onPick)};
    }

    void goBack() override { switchScreen(ScreenName::popEnterGameMessage); }
    void escapePressed() override { switchScreen(ScreenName::showGameMainScreen); }
};

const ScreenOf<menuSelectNews> known{ScreenName::menuSelectNews};

}  // namespace
