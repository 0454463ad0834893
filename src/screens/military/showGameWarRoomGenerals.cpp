/*
 * Lists the generals whom the player can appoint, with the bonuses of each put into words. A
 * general's number is the position in `kGenerals`, counted from 1. That number marks the one in
 * office, names the picture and goes to `Generals::appoint`, so the order of the table matters.
 * After an appointment the screen reloads.
 */
#include "actions/Generals.h"
#include "rules/Units.h"
#include "screens/ScreenKinds.h"
#include "screens/military/WarRoom.h"
#include "state/CV_Handler.h"
#include "state/WarOperationCode.h"

#include <array>

using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What a general is known for. What each adds to a battle stands with the rules of that battle.
struct General {
    Node name;
    // Has to be an operation that `War::operationOf` knows, as `bonusOf` uses the result without
    // testing for null.
    int operation;
    // Shown with a fixed 5 percent; the second kind below gets `forSecond`. These figures only
    // make the text, so a change here must be matched in the rules of the battle.
    Units::Kind first;
    Units::Kind second;
    int forSecond = 3;  // percent
};

// Add new generals at the end: inserting or moving one shifts the numbers after it, and
// `game.X.Generals` and the pictures would then point to someone else.
constexpr auto kGenerals = std::to_array<General>({
    {Node::GAMEUPDATE1159, kSeekAndDestroy, Units::kShips, Units::kHelicopters},
    {Node::GAMEUPDATE1160, kArtilleryBarrage, Units::kArtillery, Units::kTanks},
    {Node::GAMEUPDATE1161, kBombForces, Units::kTanks, Units::kAntiAir},
    {Node::GAMEUPDATE1162, kRebelsAttack, Units::kTroops, Units::kArtillery},
    {Node::GAMEUPDATE1163, kNavalAttack, Units::kShips, Units::kAPCs},
    {Node::GAMEUPDATE1164, kSeekAndDestroy, Units::kTanks, Units::kAPCs},
    {Node::GAMEUPDATE1165, kAirSuperiority, Units::kAntiAir, Units::kTroops},
    {Node::GAMEUPDATE1166, kArtilleryBarrage, Units::kArtillery, Units::kTroops},
    {Node::GAMEUPDATE1167, kRebelsAttack, Units::kTroops, Units::kRobots},
    {Node::GAMEUPDATE1168, kCyberAttack, Units::kAPCs, Units::kArtillery},
    {Node::GAMEUPDATE1169, kDeepSeaRaid, Units::kTroops, Units::kRobots},
    {Node::GAMEUPDATE1170, kSeaPowerBattle, Units::kShips, Units::kSubmarines},
    {Node::GAMEUPDATE1171, kCyberAttack, Units::kAntiAir, Units::kHelicopters},
    {Node::GAMEUPDATE1172, kBombForces, Units::kJets, Units::kAntiAir},
    {Node::GAMEUPDATE1173, kNavalAttack, Units::kSubmarines, Units::kShips},
    {Node::GAMEUPDATE1174, kBombIndustry, Units::kAPCs, Units::kArtillery},
    {Node::GAMEUPDATE1175, kAirSuperiority, Units::kRobots, Units::kJets},
    {Node::GAMEUPDATE1176, kDeepSeaRaid, Units::kSubmarines, Units::kTroops},
    {Node::GAMEUPDATE1177, kBombWeaponProgrammes, Units::kAPCs, Units::kRobots},
    {Node::GAMEUPDATE1178, kSeekAndDestroy, Units::kRobots, Units::kTroops},
    {Node::GAMEUPDATE1179, kCommandoAttack, Units::kTroops, Units::kUAVs},
    {Node::GAMEUPDATE1180, kSwarmOfDrones, Units::kUAVs, Units::kArtillery},
    {Node::GAMEUPDATE1181, kBombWeaponProgrammes, Units::kJets, Units::kTanks},
    {Node::GAMEUPDATE1182, kCommandoAttack, Units::kTroops, Units::kRobots, 5},
});
// Stops the build when the table and the count in `Generals` drift apart.
static_assert(kGenerals.size() == Generals::kGenerals);

// For the first entry this lists +10% for seek and destroy, +5% for ships and +3% for helicopters;
// the last entry shows +5% for both of its units.
std::string bonusOf(const General& general)
{
    const auto more = [](int percent, const Piece& what) { return words({"+" + std::to_string(percent) + "%", what}); };
    std::string operation = more(10, War::operationOf(general.operation)->name);
    // Its strength is the level of education, and only whole hundreds gain.
    if (general.operation == kCyberAttack) {
        operation = words({operation, "(", labelled(Node::GAMEDETX4, words({Node::level, 100})), ")"});
    }
    return labelled(Node::GAMEUPDATE1183, listed({operation, more(5, Units::kAll[general.first].label),
                                                  more(general.forSecond, Units::kAll[general.second].label)}));
}

/// Lets the player appoint the general who leads the country's forces.
class showGameWarRoomGenerals : public ListScreen {
    void opened() override { WarRoom::playCue(); }

    void refresh() override
    {
        showPlayer();
        const int player = game.X.PlayerID;
        // Any number from 1 up is a general in office; otherwise no row is marked and the time
        // note in the subtitle stays empty.
        const int inOffice = game.X.Generals;
        title.text = shown(Node::GAMEUPDATE1009);
        subtitle.text = shown(Node::GAMEUPDATE1079, "\n", Node::GAMEUPDATE1184,
                              inOffice > 0 ? words({"(", game.X.GeneralsSelectTime, Node::GAMEUPDATE1211, ")"}) : "");
        back.spoken = shown(labelled(Node::BACK, Node::war_room));

        // Asked once for the whole list, so either every row can be picked or none can, the active
        // one included.
        const bool free = Generals::mayAppoint(player);
        rows.rows.clear();
        // Counts along with the loop and is raised at its end, so a `continue` in the body would
        // give two generals the same number.
        for (int number = 1; const General& general : kGenerals) {
            const bool active = number == inOffice;
            rows.rows.push_back({.id = number,
                                 .text = shown(general.name),
                                 .detail = shown(bonusOf(general)),
                                 .picture = "general_" + std::to_string(number),
                                 .light = active ? Light::Green : Light::None,
                                 .action = shown(active ? Node::GAMEUPDATE1186 : Node::select),
                                 .actionPossible = free,
                                 .chosen = active});
            ++number;
        }
        // Runs after `refresh` has returned, hence the copy of the player's number. The row's `id`
        // is the general's number set above.
        rows.onAction = [this, player](const Row& row) {
            Generals::appoint(player, row.id);
            reload();
        };
    }

    void goBack() override { WarRoom::open(WarRoomChoice::kAttackWindow); }
    void escapePressed() override { switchScreen(ScreenName::showGameWarRoom); }
};

const ScreenOf<showGameWarRoomGenerals> known{ScreenName::showGameWarRoomGenerals};

}  // namespace
