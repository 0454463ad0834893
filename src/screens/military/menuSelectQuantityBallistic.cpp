/*
 * Lets the player choose how many ballistic missiles to launch. The list depends on the current
 * stock, and the pick is stored in game.warRoom.selectedQuantity before the war room is shown
 * again.
 */
#include "rules/Units.h"
#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"

#include <algorithm>
#include <array>

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr std::array kQuantities{5,   10,   25,   50,   100,  200,  300,  400,  500,
                                 750, 1000, 1500, 2000, 3000, 4000, 5000, 7500, 10'000};

Row rowOf(int missiles)
{
    const std::string number = Functions::getFormatedAmount(missiles);
    // The test for more than 0 keeps the row of an empty stock from being marked when the stored
    // quantity is 0 too.
    return {.id = missiles,
            .text = shown(Node::GAMEDETX700, number, missiles == 1 ? Node::oneMissile : Node::GAMEDETX701),
            .picture = Units::kAll[Units::kBallisticMissiles].picture,
            .chosen = missiles > 0 && missiles == game.warRoom.selectedQuantity};
}

/// How many missiles to launch: round numbers below the stock, and all of it.
class menuSelectQuantityBallistic : public ChoiceMenu {
    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::launch_missiles);
        // A negative stock is treated as 0, so the last row never shows less than that.
        const int stock = std::max(game.X.BallisticMissiles, 0);
        choices.rows.clear();
        for (const int missiles : kQuantities) {
            // Strictly below, since the stock gets its own row afterwards. A stock of 100 gives 5,
            // 10, 25, 50 and then 100 once; a stock of 0 gives the single row 0.
            if (missiles < stock) choices.rows.push_back(rowOf(missiles));
        }
        choices.rows.push_back(rowOf(stock));
        choices.onPick = [this](const Row& row) {
            game.warRoom.selectedQuantity = row.id;
            goBack();
        };
    }

    void goBack() override { switchScreen(ScreenName::showGameWarRoom, Sounding::GoesOn); }
};

const ScreenOf<menuSelectQuantityBallistic> known{ScreenName::menuSelectQuantityBallistic};

}  // namespace
