/*
 * Lets the player choose the rate at which a bribe pool is paid out, once the pool itself has been
 * chosen. The flag choice.addBribe splits the path: for the player's own resolution the rate is
 * only stored for the form, while against another one the bribe is carried out at once. Both paths
 * read their pool from the shared UnitedNationsChoice.
 */
#include "actions/FileResolution.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"

#include <array>

namespace {

CV_Handler& game = *CV_Handler::Instance;
UnitedNationsChoice& choice = game.unitedNations;

constexpr std::array kRates{10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 23, 25, 30, 35, 40, 45, 50, 55, 60, 85, 100};

/// What a voter gets from the pool for each million of its people. A bribe against a resolution is paid here.
class menuUnitedNationsBribeCiv : public ChoiceMenu {
    // The two pools are kept apart, so an amount set against a resolution does not change the one
    // planned for the player's own.
    static int pool() { return choice.addBribe ? choice.counterBribePool : choice.selectedBribePool; }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::united_nations_47);
        subtitle.text = shown(money(pool()), Node::united_nations_29);
        choices.rows.clear();
        for (const int rate : kRates) choices.rows.push_back({.id = rate, .text = shown(money(rate))});
        choices.onPick = [](const Row& row) { choice.addBribe ? payAgainst(row.id) : offer(row.id); };
    }

    static void offer(int rate)
    {
        choice.selectedBribePoolPerCiv = rate;
        switchScreen(ScreenName::showGameUnitedNations, Sounding::GoesOn);
    }

    static void payAgainst(int rate)
    {
        game.getPlayingCountryData();
        const int player = game.X.PlayerID;
        const UnitedNations::Bribe bribe = UnitedNations::bribeOf(pool(), rate);
        // Tests bribe.pool, the amount that bribeOf makes of the choice, not the stored number. A
        // refusal returns before anything is paid.
        if (const auto refusal = whyNotCounterBribe(player, choice.resolutionIDGet, bribe.pool)) {
            return showError(*refusal, ScreenName::showGameUnitedNationsList);
        }
        counterBribe(choice.resolutionIDGet, bribe);
        switchScreen(ScreenName::showGameUnitedNationsVotes, Sounding::GoesOn);
    }

    void goBack() override { switchScreen(ScreenName::showGameUnitedNations); }
};

// The example needs a pool, as the subtitle shows it.
const ScreenOf<menuUnitedNationsBribeCiv> known{ScreenName::menuUnitedNationsBribeCiv,
                                                [] { choice.selectedBribePool = 5000; }};

}  // namespace
