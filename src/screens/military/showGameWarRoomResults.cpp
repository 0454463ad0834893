/*
 * Reports what came of the operation just sent. `showBattleReport` copies the report into the one
 * registered screen object and then switches to it, and `refresh` plays and tells it from that
 * copy. After an attack on the rebels the main button sends the next one straight from here.
 */
#include "screens/military/showGameWarRoomResults.h"

#include "screens/military/WarRoom.h"
#include "screens/news/BattleReport.h"
#include "state/CV_Handler.h"
#include "state/WarOperationCode.h"

using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The report of the operation that the player has just sent.
class showGameWarRoomResults : public BattleReport {
public:
    War::Report lastReport;

private:
    void refresh() override
    {
        play(lastReport);  // here, as one attack on the rebels follows another without leaving the screen
        tellBattle(lastReport, Reader::Sender);
        subtitle.text = shown(Node::GAMEDETX400);
        back.spoken = shown(labelled(Node::BACK, Node::war_room));
        options.rows = {{.text = shown(Node::war_room), .icon = "swords", .onPick = back.onClick}};
        main.text = shown(Node::GAMEDETX500);
        main.icon = "repeat";
        // Text and icon are set for every report, but the button appears only after an attack on
        // the rebels, the one operation that it repeats.
        main.visible = lastReport.selectedMission == kRebelsAttack;
        // Names just the mission; target and quantity keep the defaults of the order, and nothing
        // is read from the war room's choice.
        main.onClick = [] { WarRoom::sendWarOperation({.mission = kRebelsAttack}); };
    }

    // The war room takes 0 as no quantity chosen, so the next missile order has to name its number
    // afresh. Mission and target are left as they are.
    void opened() override { game.warRoom.selectedQuantity = 0; }

    void goBack() override { WarRoom::open(WarRoomChoice::kAttackWindow); }
};

const ScreenOf<showGameWarRoomResults> known{ScreenName::showGameWarRoomResults, [] {
                                                 constexpr int kSpain = 151;
                                                 // Comes before the report is filled in, as
                                                 // `attackerID` is read from `game.X`.
                                                 game.getPlayingCountryData();
                                                 known.screen().lastReport = {.selectedMission = kBombForces,
                                                                              .attackerID = game.X.PlayerID,
                                                                              .defenderID = kSpain,
                                                                              .WarWin = 1,
                                                                              .WarStatus = 1,
                                                                              .TroopsLostY = 4120,
                                                                              .APCsLostY = 96,
                                                                              .TanksLostY = 31,
                                                                              .AntiAirLostY = 12,
                                                                              .JetsLostX = 7};
                                             }};

}  // namespace

void showBattleReport(const War::Report& report)
{
    known.screen().lastReport = report;
    switchScreen(ScreenName::showGameWarRoomResults);
}
