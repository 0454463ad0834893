/*
 * Shows what the chosen supplier sells to the player, with prices and the number already owned.
 * The supplier is read from the shared game.weapons; a row stores its weapon type there too and
 * opens the menu of quantities. The column beside the table tells how the player stands with the
 * supplier or, if buying is barred altogether, why. It serves countries, the own industry and the
 * black market alike.
 */
#include "actions/SetRelation.h"
#include "screens/Buying.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/military/WeaponsSupplier.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "turn/Armament.h"
#include "world/Map.h"

using namespace Weapons;

namespace {

CV_Handler& game = *CV_Handler::Instance;

// Lists only the kinds with a monthly output above 0. With none, the heading stands alone, without
// the words that lead into the list.
std::string industrySummary()
{
    std::string made;
    for (const Units::Kind kind : Units::kInOrder) {
        const int units = Armament::monthlyOutput(game.X, kind);
        // Each line brings its own line break in front, so the result joins directly onto the
        // colon.
        if (units > 0) made += '\n' + labelled(Units::kAll[kind].label, Functions::getFormatedAmount(units));
    }
    if (made.empty()) return text(Node::GAMEDETX671);
    return words({Node::GAMEDETX671, "\n", Node::GAMEDETX672, ":", made});
}

/// What keeps the player from buying at all; empty when nothing does.
std::string ban()
{
    // Only the first reason that applies is told: dependence before an embargo, and an embargo
    // before a blockade.
    if (!isIndependent(game.X.PlayerID)) return text(Node::spy_actionnews2_21);
    if (ArmsTrade::isUnderEmbargo(game.X.PlayerID)) return text(Node::united_nations_53);
    if (!ArmsTrade::isBlockaded(game.X.PlayerID)) return {};
    return words({labelled(Node::GAMEDETX431, Map::CountryText(game.X.PlayerID)), "\n", Node::GAMEDETX432});
}

// The black market has no relation to look up, so it always speaks as an ally would. Countries are
// described by their actual relation to the player.
std::string standing(int supplier)
{
    if (supplier == kOwnIndustry) return industrySummary();
    if (supplier == kBlackMarket) return words({Node::GAMEDETX594, SupplierText(RelationsValue::kAlliance)});
    return words({Map::CountryText(supplier), SupplierText(relationOf(game.X.PlayerID, supplier))});
}

Row rowOf(const ArmsTrade::Offer& offer, int supplier)
{
    const bool mercenaries = offer.type == kSpecial;
    const std::string model = modelName(offer, game.X.PlayerID, supplier);
    // A model name takes the main line and moves the kind of weapon to the detail. Without one,
    // the kind is the main line and the detail stays empty, so nothing is said twice.
    Row row{.id = offer.type,
            .text = shown(model.empty() ? weaponName(offer) : model),
            .detail = model.empty() ? "" : shown(weaponName(offer)),
            .picture = weaponPicture(offer),
            .figures = {{.value = Functions::getFormatedAmountLong(Units::kAll[offer.kind()].count(game.X))},
                        priceFigure(mercenaries ? '$' + Functions::getFormatedTenths(1) : priceTag(offer.price),
                                    offer.open)},
            .strong = true};
    const int limit = ArmsTrade::mercenaryLimit(game.X.Difficulty);
    // Once the army has reached the limit, the limit replaces the detail. With a limit of 5,000
    // this happens at 5,000 soldiers, but not at 4,999.
    if (mercenaries && game.X.soldiers() >= limit) {
        row.detail = shown(labelled(Node::max, Functions::getFormatedAmount(limit)));
    }
    offerToBuy(row, offer.open);
    return row;
}

/// What one supplier sells to the player, and at what price.
class showGameBuyWeaponsSupplier : public TableScreen {
    // Coming back from the menu of quantities, the player finds the table where it was left; other
    // screens don't keep the place.
    bool keepsPlaceAfter(ScreenName other) const override { return other == ScreenName::menuBuyWeaponsFromSupplier; }

    void refresh() override
    {
        showPlayer();
        // Read once, so that the column, the empty text and the rows all speak of the same
        // supplier.
        const int supplier = chosenSupplier();
        fillColumn(supplier);
        empty.text = supplier == kOwnIndustry ? shown(Node::noWeaponsOnOffer, "\n", Node::raiseMilitaryIndustry)
                                              : shown(Node::noWeaponsOnOffer);
        rows.rows.clear();
        for (const ArmsTrade::Offer& offer : ArmsTrade::offers(game.X.PlayerID, supplier))
            rows.rows.push_back(rowOf(offer, supplier));
        rows.onAction = [](const Row& row) {
            // Stored before the switch, because the menu of quantities looks up its offer by this
            // type.
            game.weapons.weaponTypeCheckID = row.id;
            switchScreen(ScreenName::menuBuyWeaponsFromSupplier);
        };
        // The headings go when there are no rows, which leaves only the empty text.
        head.visible = !rows.rows.empty();
        head.rows = {{.text = shown(Node::GAMEDETX48),
                      .figures = {{.label = shown(Node::GAMEDETX106)}, priceHead()},
                      .action = shown(Node::buy)}};
    }

    void fillColumn(int supplier)
    {
        const bool country = supplier != kOwnIndustry && supplier != kBlackMarket;
        // Worked out once, as it decides both the words and the tone: a ban takes the place of the
        // standing and turns the tone to Caution.
        const std::string barred = ban();
        title.text = shown(country                    ? Node::GAMEBUTTON6
                           : supplier == kBlackMarket ? Node::GAMEDETX591
                                                      : Node::GAMEDETX16);
        subtitle = {.text = shown(moneyLine(game.X.Money), "\n", barred.empty() ? standing(supplier) : barred),
                    .tone = barred.empty() ? Tone::Plain : Tone::Caution};
        // The picture is set for every supplier but visible only for a country, since the other
        // two have no flag to show.
        leader = {.picture = Map::CountryImageSprite(supplier), .visible = country};
        // The own industry and the black market are no countries, so for them the outline is left
        // as it is.
        if (country) outline.country = supplier;
        // The way back to the world market is offered only for a country, as the other two
        // suppliers are not reached through it.
        second = {.text = shown(Node::GAMEDETX590),
                  .icon = "world",
                  .onClick = [] { switchScreen(ScreenName::showGameBuyWeaponsMarket); },
                  .visible = country};
    }

    void goBack() override { switchScreen(ScreenName::showGameBuyWeapons); }
    // Skips the weapons screen, to which going back would lead.
    void escapePressed() override { switchScreen(ScreenName::menuSelectMain); }
};

// Chooses the black market and leaves the weapon type at its default, as this screen needs only a
// supplier.
const ScreenOf<showGameBuyWeaponsSupplier> known{ScreenName::showGameBuyWeaponsSupplier,
                                                 [] { game.weapons = {.SupplierID = kBlackMarket}; }};

}  // namespace
