/*
 * Shows the player's country with its leader, date and four figures, and leads to the menu or to
 * the end of the turn. opened() loads the game data, refresh() turns it into widgets, and frame()
 * waits for the flag of a newly built or loaded game to reload the screen.
 */
#include "localisation/LanguageTraits.h"
#include "screens/Counts.h"
#include "screens/Money.h"
#include "screens/Screens.h"
#include "screens/SoundManager.h"
#include "screens/shell/PassTurn.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/SaveManager.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

namespace {

// Bound once at program start, so Instance must point to the handler by then and must not be
// exchanged later.
CV_Handler& game = *CV_Handler::Instance;

/// The world map under the figures of the player's country: from here the player goes everywhere and ends the turn.
class showGameMainScreen : public Screen {
public:
    showGameMainScreen() : Screen("MainScreen") {}

    Widgets widgets() override
    {
        return {
            {"menu", &menu}, {"country", &country}, {"date", &date}, {"figures", &figures}, {"pass", &pass},
        };
    }

    Button menu;
    Text country;
    Text date;
    RowList figures;  ///< a label with its value as the second line, or both in one line
    Button pass;

private:
    void opened() override
    {
        SoundManager::loop(Tune::Map);
        game.getPlayingCountryData();
        // The id comes from game.X, so the playing country has to be loaded first.
        game.getPlayerRelationDataX(game.X.PlayerID);
        game.getZombiesData();
    }

    void refresh() override
    {
        const CountryBlock& own = game.X;
        menu = {.picture = Map::CountryLeaderImageSprite(own.PlayerID),
                .onClick = [] { switchScreen(ScreenName::menuSelectMain); },
                .spoken = shown(Node::GAMEUPDATE1005)};
        country.text = shown(Map::CountryText(own.PlayerID));
        date.text = shown(labelled(Node::GAMEDETX345, Functions::showGameDate(own.TurnPass)));
        // The order counts: the rebels stand at index 2, and the tone below is set by that index.
        figures.rows = {
            figure(Node::money, money(own.Money)),
            figure(Node::GAMEDETX2, Functions::getFormatedAmountLong(own.Civilians)),
            figure(Node::GAMEDETX3, Functions::getFormatedAmountLong(own.Rebels)),
            figure(Node::rpland, area(Map::CountryLandMassX(own.PlayerID))),
        };
        if (own.Rebels > 0) figures.rows[2].tone = Tone::Bad;
        pass = {.text = shown(Node::GAMEBUTTON8), .icon = "player-track-next", .look = ButtonLook::Main, .onClick = [] {
                    passTurn();
                }};
    }

    static bool inOneLine() { return hasArabicScript(SaveManager::PlayerSettings().langID); }

    static Row figure(Node label, const std::string& value)
    {
        // Languages in Arabic script get label and value joined in the text, with no detail. The
        // setting is read for each figure, so a changed language takes effect with the next
        // refresh.
        if (inOneLine()) return {.text = shown(labelled(label, value))};
        return {.text = shown(label), .detail = shown(value)};
    }

    /// A game that has just been built or loaded comes with other colours.
    void frame(double) override
    {
        // Reads and clears the flag in one step, so that one new game causes one reload and not
        // one in every frame.
        if (!std::exchange(game.loadActivated, false)) return;
        game.updateMapUI = true;
        reload();
    }

    void goBack() override { leaveGame(name(), ScreenName::showGameStartScreen); }
};

const ScreenOf<showGameMainScreen> known{ScreenName::showGameMainScreen};

}  // namespace
