/*
 * Shows the player's money, forces and warhead programmes, and leads to the places that sell
 * weapons. The own industry and the black market are chosen as suppliers straight from their
 * cards, while the world market first opens a list of countries. The panels are built from game.X,
 * which refresh() loads before anything reads it.
 */
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/military/ForcePanels.h"
#include "screens/military/WeaponsSupplier.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

// A finished programme shows one word, an unfinished one its level against its cap, so level 3
// with a cap of 10 reads as 3 of 10. Only the unfinished one needs a label when spoken, as bare
// numbers would not explain themselves.
Row programmePanel(const Technology::Facts& warhead)
{
    const bool complete = warhead.isComplete(game.X);
    // `level` is a pointer to a member, which picks this warhead's level out of the player's
    // block.
    const std::string progress = complete ? shown(Node::completed) : words({game.X.*warhead.level, "/", warhead.cap});
    return {.text = progress,
            .detail = shown(warhead.name),
            .picture = warhead.picture,
            .spoken = shown(
                listed({text(warhead.name), complete ? progress : labelled(Node::game_instructions515, progress)}))};
}

/// What the player has, and the three places where there is more.
class showGameBuyWeapons : public FormScreen {
    void opened() override { SoundManager::playOnce(Tune::Market); }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::GAMEBUTTON6);
        subtitle.text = shown(moneyLine(game.X.Money));
        cards.rows = {{.text = shown(Node::GAMEDETX16),
                       .picture = "t_militaryindustry",
                       .onPick = [] { selectWeaponSupplier(Weapons::kOwnIndustry); }},
                      {.text = shown(Node::GAMEDETX590),
                       .picture = "icon_world_map",
                       .onPick = [] { switchScreen(ScreenName::showGameBuyWeaponsMarket); }},
                      {.text = shown(Node::GAMEDETX591), .picture = "u_mercenaries", .onPick = [] {
                           selectWeaponSupplier(Weapons::kBlackMarket);
                       }}};
        panelsTitle.text = shown(Node::forcesAtHome);
        // This assignment replaces all panels, so the warheads have to be appended after it or
        // they would be lost.
        panels.rows = forcePanels(game.X);
        for (const Technology::Id warhead : Technology::kWarheads)
            panels.rows.push_back(programmePanel(Technology::kAll[warhead]));
    }

    void goBack() override { switchScreen(ScreenName::menuSelectMain); }
};

const ScreenOf<showGameBuyWeapons> known{ScreenName::showGameBuyWeapons};

}  // namespace
