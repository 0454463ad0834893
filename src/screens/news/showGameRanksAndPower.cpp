/*
 * Shows a table of countries with their land, civilians, rebels and conquests. The work is split:
 * rebuild reads the power list and makes the rows, while refresh sets only the title, date and
 * column heads.
 */
#include "localisation/Text.h"
#include "map/GameMapDraw.h"
#include "map/MapColours.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// All countries by their land, the largest first.
class showGameRanksAndPower : public TableScreen {
    void opened() override
    {
        SoundManager::playOnce(Tune::Ranking);
        // Each opening raises updateData for this screen, as refresh leaves the rows alone and
        // would not bring in new figures.
        flagsOf(name()).updateData = true;
    }

    void rebuild() override
    {
        rows.rows.clear();
        game.getPlayingCountryData();
        // Nothing here sorts, so the order of the table is the order in which getPowerList returns
        // the countries.
        for (const auto& power : game.db->getPowerList()) {
            const int country = power->PPlayerID;
            // Countries that have been given away are left out, so the table can have fewer rows
            // than the power list.
            if (Map::isGivenAway(country)) continue;
            rows.rows.push_back({.text = shown(Map::CountryText(country)),
                                 .picture = Map::CountryLeaderImageSprite(country),
                                 .colour = hexOf(GameMapDraw::landColour(country, 0, 0)),
                                 .figures = {amount(power->PLand), amount(power->PCivilians), amount(power->PRebels),
                                             amount(power->PConquered)},
                                 .strong = country == game.X.PlayerID});
        }
    }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::rankandpower);
        subtitle.text = dateLine();
        // The four labels belong to the four figures in rebuild by position. A column added,
        // removed or moved in one place must be changed in the other too.
        head.rows = {{.text = shown(Node::leader_countryname),
                      .figures = {{.label = shown(Node::rpland)},
                                  {.label = shown(Node::GAMEDETX2)},
                                  {.label = shown(Node::GAMEDETX3)},
                                  {.label = shown(Node::GAMEDETX496)}}}};
    }

    void goBack() override { switchScreen(ScreenName::menuSelectMain); }
};

const ScreenOf<showGameRanksAndPower> known{ScreenName::showGameRanksAndPower};

}  // namespace
