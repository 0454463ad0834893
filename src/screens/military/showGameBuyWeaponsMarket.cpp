/*
 * Lists the countries that sell weapons to the player, each with its relation and whether it has
 * something to buy. The sellers are asked for anew at each refresh, and acting on a row makes that
 * country the supplier and opens its offers.
 */
#include "screens/Buying.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/military/WeaponsSupplier.h"
#include "state/CV_Handler.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The countries that export weapons, and what each is willing to sell to the player.
class showGameBuyWeaponsMarket : public ListScreen {
    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::GAMEDETX590);
        subtitle.text = shown(moneyLine(game.X.Money));
        empty.text = shown(Node::noWeaponsOnOffer);
        rows.rows.clear();
        for (const ArmsTrade::Seller& seller : ArmsTrade::weaponsMarket(game.X.PlayerID)) {
            // The id is the country, which the action below passes on as the supplier's ID.
            Row row{.id = seller.country,
                    .text = shown(Map::CountryText(seller.country)),
                    .detail = shown(standingAlone(Weapons::SupplierText(seller.relation))),
                    .picture = Map::CountryImageSprite(seller.country),
                    .relation = seller.relation};
            // Completes the row before it is copied into the list; a later change to `row` would
            // not reach the screen.
            offerToBuy(row, seller.sells);
            rows.rows.push_back(row);
        }
        rows.onAction = [](const Row& row) { selectWeaponSupplier(row.id); };
    }

    void goBack() override { switchScreen(ScreenName::showGameBuyWeapons); }
    // Goes straight to the main menu, whereas going back returns to the weapons screen one step
    // up.
    void escapePressed() override { switchScreen(ScreenName::menuSelectMain); }
};

const ScreenOf<showGameBuyWeaponsMarket> known{ScreenName::showGameBuyWeaponsMarket};

}  // namespace
