/*
 * Sets how computer players behave in a game, from its difficulty or from the sandbox's own
 * choices. defineGameSettings() picks a row of money shares and a row of temper and copies both
 * into the shared game state. There splitMoney() reads the shares and negotiate() the chances, so
 * it has to run before either of them.
 */
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "turn/ComputerPlayer.h"
#include "turn/PassTurnFunctions.h"

namespace {

/// Shares of the money in percent.
struct Shares {
    int defense, economy, research, relations, spies;
};

// Stands in for each share that the sandbox leaves at zero or below, one by one.
constexpr Shares kSandboxShares{25, 30, 20, 20, 5};

/// By difficulty, from easy to impossible.
constexpr Shares kShares[] = {
    {20, 25, 15, 35, 5}, {25, 30, 20, 20, 5}, {27, 27, 23, 16, 7}, {30, 25, 23, 14, 8}, {35, 20, 25, 10, 10}};

struct Temper {
    // Running totals out of 1000 in the order of kDiplomacyRolls, so a chance is the gap to the
    // value before: 10, 150 means 10 for war and 140 for a threat. They must not fall along the
    // row, and they end at 1000 so that each roll leads somewhere.
    std::array<int, kDiplomacyRolls.size()> diplomacy;
    double ConqueredMoneyPerCiv;
};

/// One for each difficulty from easy to impossible, and one that only the sandbox has.
constexpr Temper kTempers[] = {
    {{10, 150, 350, 450, 503, 510, 550, 750, 825, 875, 925, 995, 1000}, 0.000075},
    {{15, 165, 345, 435, 475, 482, 532, 757, 817, 877, 957, 997, 1000}, 0.00005},
    {{20, 180, 340, 420, 455, 460, 520, 770, 820, 870, 945, 998, 1000}, 0.00004},
    {{25, 195, 345, 415, 445, 450, 520, 795, 835, 875, 955, 998, 1000}, 0.000025},
    {{30, 170, 340, 400, 430, 435, 515, 815, 860, 900, 975, 999, 1000}, 0.00001},
    {{50, 200, 300, 350, 380, 383, 400, 750, 800, 860, 950, 999, 1000}, 0.00001},
};

/// Equal start is played like hard, the sandbox and zombies like easy.
int levelOf(int difficulty)
{
    if (difficulty == DifficultyLevel::kEqualStart) return 3;
    // Anything outside the known range becomes 1, which keeps the row index, one less, within the
    // tables.
    return difficulty >= 1 && difficulty <= DifficultyLevel::kImpossible ? difficulty : 1;
}

}  // namespace

void PassTurnFunctions::defineGameSettings(int difficulty)
{
    CV_Handler& game = *CV_Handler::Instance;
    int temper = levelOf(difficulty);
    Shares shares = kShares[temper - 1];
    // Without a chosen aggressiveness a sandbox keeps both the shares and the temper of its
    // difficulty.
    if (game.db->checkForSandbox() > 0 && game.custom[Sandbox::kAggressiveness] >= 1) {
        // Values from 1 to 6 pick the row directly, 6 being the one that no difficulty reaches;
        // larger ones fall back to 1.
        temper = game.custom[Sandbox::kAggressiveness] <= 6 ? game.custom[Sandbox::kAggressiveness] : 1;
        const auto chosen = [&](int custom, int otherwise) { return custom > 0 ? custom : otherwise; };
        shares = {chosen(game.custom[Sandbox::kDefenseShare], kSandboxShares.defense),
                  chosen(game.custom[Sandbox::kEconomyShare], kSandboxShares.economy),
                  chosen(game.custom[Sandbox::kResearchShare], kSandboxShares.research),
                  chosen(game.custom[Sandbox::kRelationsShare], kSandboxShares.relations),
                  chosen(game.custom[Sandbox::kSpiesShare], kSandboxShares.spies)};
    }
    game.BudgetDefense = shares.defense;
    game.BudgetEconomy = shares.economy;
    game.BudgetResearch = shares.research;
    game.BudgetRelations = shares.relations;
    game.BudgetSpies = shares.spies;

    const Temper& settings = kTempers[temper - 1];
    for (std::size_t n = 0; n < kDiplomacyRolls.size(); ++n) game.*kDiplomacyRolls[n] = settings.diplomacy[n];
    game.ConqueredMoneyPerCivX = settings.ConqueredMoneyPerCiv;
}
