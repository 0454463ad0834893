/*
 * Builds the screen on which the player puts an operation together and sends it. The pending order
 * lives in the shared `choice`; the cards read it and lead to the screens where it is chosen. Each
 * refresh first drops choices that no longer fit, then fills title, cards, force panels and column
 * from the `kWindows` entry of the current window type. The main button hands the order, as it
 * stands when pressed, to `WarRoom::sendWarOperation`.
 */
#include "actions/SetRelation.h"
#include "rules/Units.h"
#include "screens/ScreenKinds.h"
#include "screens/military/ForcePanels.h"
#include "screens/military/WarRoom.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/Map.h"

#include <algorithm>
#include <array>

namespace {

CV_Handler& game = *CV_Handler::Instance;
WarRoomChoice& choice = game.warRoom;

struct Window {
    int type;
    Node name;  // in the column
    const char* icon;
    Node title;
    const char* picture;  // while nothing is chosen
    Node send;
};

// `refresh` finds an entry by position, at window type minus 1, while the column compares `type`.
// Both agree only while each entry's type equals its position plus one, so entries must not be
// reordered on their own.
constexpr auto kWindows = std::to_array<Window>({
    {WarRoomChoice::kAttackWindow, Node::attack_window, "swords", Node::war_room, "icon_war", Node::send_mission},
    {WarRoomChoice::kMissileWindow, Node::game_instructions289, "rocket", Node::game_instructions289, "war5",
     Node::launch_missiles},
    {WarRoomChoice::kForcesWindow, Node::GAMEDETX323, "arrows-move", Node::GAMEDETX323, "war102", Node::send_mission},
});

Action<> opens(ScreenName screen)
{
    return [screen] { switchScreen(screen); };
}

War::Order chosenOrder() { return {choice.selectedMission, choice.targetCountry, choice.selectedQuantity}; }

/// An operation of another window or one that is no longer offered, and a target that is out of play.
void forgetWhatNoLongerFits()
{
    // Zero hits reset the mission to 0. If it was 0 already, the assignment changes nothing.
    if (std::ranges::count(WarRoom::offeredOperations(), choice.selectedMission, &War::Operation::mission) == 0) {
        choice.selectedMission = 0;
    }
    // Leans on the numeric order of the relation values: up to and including `kAlliance` the
    // target stays, anything above it is reset to 0.
    if (relationOf(game.X.PlayerID, choice.targetCountry) > RelationsValue::kAlliance) choice.targetCountry = 0;
}

Row operationCard(const Window& window)
{
    Row card{.text = shown(WarRoom::toChoose()),
             .picture = window.picture,
             .tone = Tone::Soft,
             .onPick = opens(ScreenName::menuSelectWarAction)};
    // With no operation found, the pointer is null and the card keeps the soft prompt and the
    // window's own picture.
    if (const War::Operation* operation = War::operationOf(choice.selectedMission)) {
        card.text = shown(operation->name);
        card.picture = operation->picture;
        card.tone = Tone::Plain;
        card.spoken = shown(labelled(Node::mission_type, operation->name));
    }
    return card;
}

Row targetCard(int player)
{
    Row card{.text = shown(Node::GAMEDETX209),
             .picture = "war_target",
             .tone = Tone::Soft,
             .onPick = opens(ScreenName::menuSelectCountry),
             .spoken = shown(Node::GAMEDETX208)};
    // Goes through `War::aimed` instead of reading `choice.targetCountry`, so the card shows the
    // target of the order after aiming.
    int target = War::aimed(player, chosenOrder()).target;
    // An operation without a target shows the player's own country, whatever the line above gave.
    // The pointer is tested first because no mission may be chosen yet.
    if (const War::Operation* operation = War::operationOf(choice.selectedMission);
        operation && !operation->needsTarget())
        target = player;
    if (isCountry(target)) {
        card.text = shown(Map::CountryText(target));
        card.picture = Map::CountryImageSprite(target);
        card.tone = Tone::Plain;
        card.spoken = shown(labelled(Node::target_country, Map::CountryText(target)));
    }
    return card;
}

Row quantityCard()
{
    // A quantity of 0 means that nothing is chosen; the formatted number below is then not used.
    const bool chosen = choice.selectedQuantity > 0;
    const std::string quantity = Functions::getFormatedAmount(choice.selectedQuantity);
    return {.text = chosen ? shown(quantity) : shown(Node::choose_quantity),
            .picture = Units::kAll[Units::kBallisticMissiles].picture,
            .tone = chosen ? Tone::Plain : Tone::Soft,
            .onPick = opens(ScreenName::menuSelectQuantityBallistic),
            .spoken = shown(labelled(Node::ballistic, chosen ? quantity : words({Node::choose_quantity})))};
}

/// Where the player chooses an operation and its target, and sends it.
class showGameWarRoom : public FormScreen {
    void opened() override
    {
        WarRoom::playCue();
        // The message screens set this shared field to a purpose of their own, so it has to be set
        // again at each opening, before the target card leads to the country picker.
        game.selectScreenForCountryID = PickCountryFor::WarOperation;
    }

    void refresh() override
    {
        // Has to come before the cards are built, as they read the mission and target that this
        // may reset.
        forgetWhatNoLongerFits();
        showPlayer();
        // Type 2, for example, takes entry 1, the missile window. `at` throws for a type outside 1
        // to 3.
        const Window& window = kWindows.at(choice.windowType - 1);
        title.text = shown(window.title);
        subtitle.text = shown(Node::GAMEDETX242);
        cards.rows = {operationCard(window), targetCard(game.X.PlayerID)};
        panelsTitle.text = shown(Node::forcesAtHome);
        panels.rows = forcePanels(game.X);
        // Only missiles need a quantity, so this window gets a third card and keeps just the panel
        // of the ballistic missiles. It must follow the assignments above, which replace both
        // lists.
        if (window.type == WarRoomChoice::kMissileWindow) {
            cards.rows.push_back(quantityCard());
            std::erase_if(panels.rows, [](const Row& panel) { return panel.id != Units::kBallisticMissiles; });
        }
        fillColumn();
        main.text = shown(window.send);
        main.icon = "send";
        main.visible = true;
        // Captures nothing: the order is read from `choice` at the press, not at the refresh.
        main.onClick = [] { WarRoom::sendWarOperation(chosenOrder()); };
    }

    void fillColumn()
    {
        options.rows.clear();
        for (const Window& window : kWindows) {
            options.rows.push_back({.text = shown(window.name),
                                    .icon = window.icon,
                                    .chosen = window.type == choice.windowType,
                                    .onPick = [type = window.type] { WarRoom::open(type); },
                                    .spoken = shown(labelled(Node::new_update23, window.name))});
        }
        // These two rows open screens of their own and leave the window type alone, so they are
        // never marked as chosen.
        options.rows.push_back(wayTo(Node::GAMEUPDATE1009, "military-rank", ScreenName::showGameWarRoomGenerals));
        options.rows.push_back(wayTo(Node::borders, "fence", ScreenName::showGameWarRoomBorders));
    }

    void goBack() override { switchScreen(ScreenName::menuSelectMain); }
};

const ScreenOf<showGameWarRoom> known{ScreenName::showGameWarRoom};

}  // namespace
