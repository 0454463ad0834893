/*
 * Offers quantities of the chosen weapon with their prices and buys the one that is picked.
 * Supplier and weapon type come from the shared game.weapons, which has to be set before the
 * screen opens. refresh() asks for the offer anew and lists what it allows; the pick builds an
 * order, has it checked, buys and returns to the supplier.
 */
#include "platform/Machine.h"
#include "screens/Buying.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/intelligence/TechnologyEffects.h"
#include "screens/military/WeaponsSupplier.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"

#include <span>

using namespace Weapons;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr std::array kQuantities{1,   5,    10,   25,   50,   75,     100,    250,    500,
                                 750, 1000, 2500, 5000, 7500, 10'000, 25'000, 50'000, 100'000};
constexpr std::array kMercenaries{100, 500, 1000, 2500, 5000, 7500, 10'000, 25'000, 50'000, 100'000};

// Mercenaries have a word of their own whatever the number; other weapons are told as one unit or
// several units.
std::string counted(const ArmsTrade::Offer& offer, int quantity)
{
    const Node what = offer.type == kSpecial ? Node::GAMEDETX592 : quantity == 1 ? Node::unit : Node::units;
    return words({Functions::getFormatedAmount(quantity), what});
}

/// Why not even the smallest quantity can be had.
std::string shortage(const ArmsTrade::Offer& offer)
{
    // The limit on mercenaries is named only when the money would do for offer.price. In all other
    // cases the general text is given.
    if (offer.type != kSpecial || game.X.Money < offer.price) return text(Node::GAMEDETX82);
    return labelled(Node::max, Functions::getFormatedAmount(ArmsTrade::mercenaryLimit(game.X.Difficulty)));
}

std::string toKnowBefore(const ArmsTrade::Offer& offer)
{
    // With nothing to be had, the reason takes the place of the quantities. Otherwise only
    // mercenaries need a further line, about the limits of the army.
    if (offer.most == 0) return '\n' + shortage(offer);
    return offer.type == kSpecial ? '\n' + armyLimits(game.X) : "";
}

/// How many of the chosen weapon the player buys.
class menuBuyWeaponsFromSupplier : public ChoiceMenu {
    void refresh() override
    {
        game.getPlayingCountryData();
        // Has no value when this supplier does not offer the chosen type to the player.
        const auto offer = ArmsTrade::offerOf(game.X.PlayerID, chosenSupplier(), game.weapons.weaponTypeCheckID);
        title.text = shown(Node::GAMEBUTTON6);
        subtitle.text = shown(Node::noWeaponsOnOffer);
        leader.visible = offer.has_value();
        choices.rows.clear();
        choices.onPick = [this](const Row& row) { totalBuyClicked(row.id); };
        // Title, subtitle and the emptied list are set before this, so that without an offer the
        // screen shows its message and no rows from earlier.
        if (!offer) return;

        const std::string model = modelName(*offer, game.X.PlayerID, chosenSupplier());
        title.text = shown(
            labelled(Node::GAMEDETX52, model.empty() ? weaponName(*offer) : words({weaponName(*offer), "-", model})));
        subtitle.text = shown(moneyLine(game.X.Money), toKnowBefore(*offer));
        leader.picture = weaponPicture(*offer);
        listQuantities(*offer);
    }

    void listQuantities(const ArmsTrade::Offer& offer)
    {
        const auto add = [&](int quantity, const std::string& caption) {
            choices.rows.push_back(
                {.id = quantity, .text = shown(caption), .detail = shown(money(offer.priceOf(quantity)))});
        };
        using Quantities = std::span<const int>;
        // The two arrays differ in length and so in type; the spans let one loop serve both.
        for (const int quantity : offer.type == kSpecial ? Quantities(kMercenaries) : Quantities(kQuantities)) {
            // If at most 60 tanks can be had, this lists 1, 5, 10, 25 and 50, and the row for the
            // maximum adds 60. If at most 60 mercenaries can be had, no round number fits and only
            // the maximum is listed.
            if (quantity <= offer.most) add(quantity, counted(offer, quantity));
        }
        // Aircraft carriers get the round numbers only. A maximum of 0 adds no row, which leaves
        // the list empty.
        if (offer.most > 0 && offer.type != kAircraftCarriers)
            add(offer.most, labelled(Node::max, counted(offer, offer.most)));
    }

    void totalBuyClicked(int quantity)
    {
        game.getPlayingCountryData();
        const ArmsTrade::Order order{game.X.PlayerID, chosenSupplier(), game.weapons.weaponTypeCheckID, quantity};
        // The order is judged on freshly loaded data at the moment of the pick. A refusal is shown
        // and nothing is bought.
        if (const auto refusal = ArmsTrade::whyNotBuy(order)) return showError(*refusal, name());
        ArmsTrade::buy(order);
        // The type alone is enough here, because weaponName() needs no price or quantity. The
        // screen reader is given what was bought and how many.
        machine().reader->first = shown(labelled(words({Node::GAMEDETX406, weaponName({.type = order.type})}),
                                                 Functions::getFormatedAmount(quantity)));
        // Tells the sound whether one piece or several were bought.
        playPurchase(quantity > 1);
        switchScreen(ScreenName::showGameBuyWeaponsSupplier, Sounding::GoesOn);
    }

    void goBack() override { switchScreen(ScreenName::showGameBuyWeaponsSupplier); }
};

// Sets a supplier and a weapon, without which refresh() would have no choice to go by.
const ScreenOf<menuBuyWeaponsFromSupplier> known{ScreenName::menuBuyWeaponsFromSupplier, [] {
                                                     game.weapons = {kBlackMarket, kTanks};
                                                 }};

}  // namespace
