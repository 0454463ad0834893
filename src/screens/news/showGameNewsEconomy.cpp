/*
 * Lists the purchases that each country made, as rows with its portrait, the story of the deal and
 * a picture of the goods. What is shown depends on game.selectedRegionDone: for one country both
 * hasNews and listNews use game.DCountryID, otherwise both look at all countries, so a new kind of
 * selection has to be handled in both. The screen is registered together with a function that sets
 * the selection to the whole world.
 */
#include "localisation/Alphabet.h"
#include "localisation/Text.h"
#include "rules/Economy.h"
#include "screens/RegionFilter.h"
#include "screens/news/News.h"
#include "screens/news/NewsList.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "world/Borders.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What the countries bought in the last month. It is the first that a single player sees after a turn.
class showGameNewsEconomy : public NewsByRegion {
public:
    showGameNewsEconomy() : NewsByRegion(Node::economy_news, PickCountryFor::EconomyNews) {}

private:
    // std::exchange reads the flag and clears it in one step, so one request mends the borders
    // once, and it happens before the base class opens the list.
    void opened() override
    {
        // A country may have fallen since the turn mended the borders.
        if (std::exchange(game.activateBordersFix, false)) Borders::fixAllBorders();
        NewsByRegion::opened();
    }

    bool hasNews() const override
    {
        return game.selectedRegionDone == RegionFilter::kOneCountry
                   ? game.db->countEconomyNewsByCountryID(game.DCountryID) > 0
                   : game.db->countEconomyNews() > 0;
    }

    void listNews() override
    {
        // A single chosen country skips the isListed test. It is also the only way to see the
        // player's own purchases here, as the loop below passes over PlayerID.
        if (game.selectedRegionDone == RegionFilter::kOneCountry) return list(game.DCountryID);
        for (const int country : countriesByName()) {
            if (country != game.X.PlayerID && isListed(country)) list(country);
        }
    }

    void list(int country)
    {
        for (const auto& news : game.db->getEconomyNewsByCountryID(country)) {
            rows.rows.push_back(
                {.text = shown(Map::CountryText(country)),
                 .detail = shown(News::EconomyNewsText(news->EconomyType, news->EconomyUnitType,
                                                       news->EconomyUnitsBought, news->EconomySupplier, country)),
                 .picture = Map::CountryLeaderImageSprite(country),
                 .tile = Economy::economyNewsTypeImageSprite(news->EconomyType, news->EconomyUnitType)});
        }
    }
};

const ScreenOf<showGameNewsEconomy> known{ScreenName::showGameNewsEconomy,
                                          [] { game.selectedRegionDone = RegionFilter::kWorld; }};

}  // namespace
