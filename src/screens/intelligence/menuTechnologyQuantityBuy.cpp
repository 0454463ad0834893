/*
 * Offers five step sizes for buying technology and writes the pick straight into the game's shared
 * technology settings. The technology screen reads the same number for its prices and purchases,
 * so it follows the new size when it opens again.
 */
#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"

namespace {

/// How many levels one purchase of technology buys.
class menuTechnologyQuantityBuy : public ChoiceMenu {
    // Returns a reference, so refresh() can compare with it and onPick can assign through it.
    static int& chosen() { return CV_Handler::Instance->technology.quantityTechnologyBuy; }

    void refresh() override
    {
        title.text = shown(Node::levelsToBuy);
        choices.rows.clear();
        for (const int quantity : {1, 2, 3, 5, 10}) {
            choices.rows.push_back(
                {.id = quantity, .text = shown(Node::buy, "+" + levels(quantity)), .chosen = quantity == chosen()});
        }
        choices.onPick = [this](const Row& row) {
            chosen() = row.id;
            goBack();
        };
    }

    void goBack() override { switchScreen(ScreenName::showGameTechnologyScreen, Sounding::GoesOn); }
};

const ScreenOf<menuTechnologyQuantityBuy> known{ScreenName::menuTechnologyQuantityBuy};

}  // namespace
