/*
 * Offers amounts for a bribe pool and stores the pick either for the player's own resolution or
 * for a bribe against one, as choice.addBribe says. A real pool leads on to the choice of the
 * rate; no pool skips that step. The limit comes from moneyForBribes(), which is used both to mark
 * rows and to check the pick.
 */
#include "rules/UnitedNations.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"

#include <algorithm>
#include <array>

using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;
UnitedNationsChoice& choice = game.unitedNations;

// Differs from 0, which stands for no choice made yet. The form shows "none" for 1 but still asks
// for a pool at 0.
constexpr int kNoPool = 1;
constexpr std::array kPools{500,  1000,   1500,   2000,   2500,   3000,   4000,   5000,   6000,   7000,  8000,
                            9000, 10'000, 15'000, 20'000, 25'000, 30'000, 35'000, 40'000, 45'000, 50'000};

/// How much money goes into bribes: for the player's own resolution, or against one that is aimed at the player.
class menuUnitedNationsBribePool : public ChoiceMenu {
    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::united_nations_32);
        subtitle.text = shown(moneyLine(game.X.Money));
        const int most = moneyForBribes();
        choices.rows = {{.id = kNoPool, .text = shown(Node::none)}};
        // Pools beyond the limit are marked but can still be picked; selectUNBribePool() turns
        // them down.
        for (const int pool : kPools) {
            choices.rows.push_back({.id = pool,
                                    .text = shown(money(pool), Node::united_nations_29),
                                    .detail = pool > most ? shown(Node::GAMEDETX82) : "",
                                    .tone = pool > most ? Tone::Caution : Tone::Plain});
        }
        // The row for all the money. With a limit of -200 the id is raised to 1, the same as for
        // no pool, and no amount is shown.
        choices.rows.push_back({.id = std::max(most, kNoPool),
                                .text = shown(Node::united_nations_36),
                                .detail = most >= kSmallestPool ? shown(money(most), Node::united_nations_29) : ""});
        choices.onPick = [this](const Row& row) { selectUNBribePool(row.id); };
    }

    static int moneyForBribes()
    {
        game.getPlayingCountryData();
        // The player's own resolution also costs the fee, so that is kept back and the result can
        // be negative. A bribe against one has no fee here, and debts count as 0.
        return choice.addBribe ? std::max(game.X.Money, 0) : game.X.Money - kFee;
    }

    void selectUNBribePool(int pool)
    {
        int& chosen = choice.addBribe ? choice.counterBribePool : choice.selectedBribePool;
        // With a limit below zero even a pool of 0 is too much, since 0 > -200: the fee could not
        // be paid. The earlier choice is then cleared too.
        if (bribeOf(pool, 0).pool > moneyForBribes()) {
            chosen = 0;
            return showError(ErrorMessageCode::NotEnoughMoney, name());
        }
        chosen = pool;
        switchScreen(pool >= kSmallestPool ? ScreenName::menuUnitedNationsBribeCiv
                     : choice.addBribe     ? ScreenName::showGameUnitedNationsVotes
                                           : ScreenName::showGameUnitedNations,
                     Sounding::GoesOn);
    }

    void goBack() override { switchScreen(ScreenName::showGameUnitedNations); }
};

const ScreenOf<menuUnitedNationsBribePool> known{ScreenName::menuUnitedNationsBribePool};

}  // namespace
