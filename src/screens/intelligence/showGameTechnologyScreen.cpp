/*
 * Lists the technologies as a table with level, effect and price, and buys levels from it. How
 * many levels one purchase takes comes from game.technology.quantityTechnologyBuy, set in a
 * separate menu. rowOf() asks the Research rules for a quote and for a reason to refuse, without
 * buying; buyTechnology() asks again before it acts. After a purchase the screen is reloaded, so
 * levels, prices and money are shown anew.
 */
#include "actions/Research.h"
#include "actions/SetRelation.h"
#include "screens/Buying.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/intelligence/TechnologyEffects.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"

#include <algorithm>

using namespace Technology;

namespace {

CV_Handler& game = *CV_Handler::Instance;

// The order of the tests counts: technologies with a text of their own leave first, then the
// finished ones, and the rest show level and cap, as in "3/(10)".
std::string levelText(Id technology)
{
    const Facts& facts = kAll[technology];
    // facts.level is a pointer to a member of the country block, so one line reads the level of
    // whichever technology is asked for.
    const int level = game.X.*facts.level;
    if (facts.protects()) return kNothingHere;
    if (technology == kAgriculture) return birthRate(game.X);
    if (technology == kEnergy) return 'L' + std::to_string(level);
    // Finished technologies not named inside still fall through to level and cap.
    if (facts.isComplete(game.X)) {
        if (isWarhead(technology)) return shown(Node::completed);
        if (technology == kRobotics || technology == kSpace || technology == kSeaInvasion) return kNothingHere;
    }
    return Functions::getFormatedAmount(level) + "/(" + Functions::getFormatedAmount(facts.cap) + ')';
}

/// The 36 technologies with their level, what they do, and the price of as many levels as the player buys at a time.
class showGameTechnologyScreen : public TableScreen {
    void opened() override { SoundManager::loop(Tune::Laboratory); }

    // Coming back from the quantity menu leaves the table where it was, as the player is likely
    // still looking at the same row.
    bool keepsPlaceAfter(ScreenName other) const override { return other == ScreenName::menuTechnologyQuantityBuy; }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::technology);
        subtitle.text =
            shown(moneyLine(game.X.Money), "\n", labelled(Node::levelsToBuy, game.technology.quantityTechnologyBuy));
        // Replaces the line with money and quantity when the player's country is not independent.
        if (!isIndependent(game.X.PlayerID)) subtitle.text = shown(Node::spy_actionnews2_21);
        second = {.text = shown(Node::levelsToBuy), .icon = "stack-2", .onClick = [] {
                      switchScreen(ScreenName::menuTechnologyQuantityBuy);
                  }};
        head.rows = {{.text = shown(Node::information),
                      .figures = {{.label = shown(Node::level), .share = 0}, priceHead()},
                      .action = shown(Node::buy)}};
        rows.rows.clear();
        // The technology's number is the row id, which onAction casts back. It is also the index
        // into kAll, so the ids must run from 0 to kCount - 1 in the order of that table.
        for (int technology = 0; technology < kCount; ++technology)
            rows.rows.push_back(rowOf(static_cast<Id>(technology)));
        rows.onAction = [this](const Row& row) { buyTechnology(static_cast<Id>(row.id)); };
    }

    static Row rowOf(Id technology)
    {
        const Facts& facts = kAll[technology];
        const int quantity = game.technology.quantityTechnologyBuy;
        // Turns the refusal into a flag: no reason against it means that it can be bought.
        const bool possible = !Research::whyNotBuyTechnology(game.X.PlayerID, technology, quantity);
        const Research::Purchase purchase = Research::quote(game.X, technology, quantity);
        const bool complete = facts.isComplete(game.X);
        const int level = game.X.*facts.level;
        // The cast keeps the fraction: level 3 of a cap of 12 gives 0.25, where whole numbers
        // would give 0. For protection the level is measured in months against the full term.
        const double share = static_cast<double>(level) / (facts.protects() ? kMonthsOfProtection : facts.cap);

        // The share is clamped, so a level above the cap still draws a full bar and no more. A
        // complete technology shows no price.
        Row row{.id = technology,
                .text = shown(facts.name),
                .detail = shown(technologyEffect(game.X, technology)),
                .picture = facts.picture,
                .figures = {{.value = levelText(technology), .share = std::clamp(share, 0.0, 1.0)},
                            priceFigure(complete ? kNothingHere : priceTag(purchase.price), possible)},
                .tone = facts.protects() && level >= 1 ? Tone::Good : Tone::Plain};
        if (technology == kAgriculture) row.figures.front().label = shown(Node::GAMEDETX702);
        if (isWarhead(technology) && warheadsAreBanned()) row.tone = Tone::Caution;
        offerToBuy(row, possible);
        // The label uses the levels from the quote, not the quantity asked for, so it names what
        // the price covers. Protection is left out, as its level is not bought in steps like the
        // others.
        if (possible && quantity > 1 && !facts.protects()) {
            row.action = shown(Node::buy, "+" + std::to_string(purchase.levels));
        }
        // The birth rate is no level, and an empty figure is not worth reading aloud; in both
        // cases the spoken text leaves the level out.
        const bool hasLevel = technology != kAgriculture && row.figures.front().value != kNothingHere;
        row.spoken =
            shown(listed({row.text, row.detail, hasLevel ? labelled(Node::level, row.figures.front().value) : "",
                          complete ? text(Node::completed) : labelled(Node::price, money(purchase.price))}));
        return row;
    }

    void buyTechnology(Id technology)
    {
        game.getPlayingCountryData();
        const int player = game.X.PlayerID;
        const int quantity = game.technology.quantityTechnologyBuy;
        // Checked anew on freshly loaded data, because the row only shows what held when it was
        // drawn.
        if (const auto refusal = Research::whyNotBuyTechnology(player, technology, quantity)) {
            return showError(*refusal, name());
        }
        Research::buyTechnology(player, technology, quantity);
        playPurchase(true);
        reload();
    }

    void goBack() override { switchScreen(ScreenName::menuSelectMain); }
    // Escape goes straight to the main screen, while back goes one step to the menu.
    void escapePressed() override { switchScreen(ScreenName::showGameMainScreen); }
};

const ScreenOf<showGameTechnologyScreen> known{ScreenName::showGameTechnologyScreen};

}  // namespace
