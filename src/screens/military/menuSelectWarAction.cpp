/*
 * Lists the operations that the open window of the war room offers and stores the one that the
 * player takes. A pick does not select at once: it opens the information on the operation, which
 * is handed selectedWarAction() to store the mission and return to the war room.
 */
#include "screens/Counts.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/military/WarRoom.h"
#include "state/CV_Handler.h"
#include "state/SaveManager.h"
#include "state/WarOperationCode.h"
#include "world/BorderForces.h"

using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Missiles go by their warhead, with whom they are meant for below.
Row rowOf(const War::Operation& operation)
{
    // The id is the mission, which is also what selectedWarAction() receives and what marks the
    // row of the present choice.
    Row row{.id = operation.mission,
            .text = shown(operation.name),
            .picture = operation.picture,
            .chosen = operation.mission == game.warRoom.selectedMission};
    if (operation.mission == kHurricane) row.detail = shown(money(War::kHurricaneCostMillions));
    if (operation.mission == kSomeToBorder) row.detail = shown(counted(Borders::kSomeTroops, Units::kTroops));
    // Missiles against troops are described by their warhead; all the others name their target
    // instead.
    if (operation.kind == War::Kind::Missiles) {
        row.detail = shown(operation.mission == kMissilesOnTroops ? text(Node::warhead_type1)
                                                                  : labelled(Node::target_country, Node::GAMEDETX2));
    }
    // With help switched on, the spoken text repeats the row and adds a closing hint. Otherwise it
    // is left unset.
    if (SaveManager::PlayerSettings().gameHelp)
        row.spoken = shown(listed({row.text, row.detail, text(Node::GAMEUPDATE1405)}));
    return row;
}

void selectedWarAction(int selectedMission)
{
    game.warRoom.selectedMission = selectedMission;
    switchScreen(ScreenName::showGameWarRoom, Sounding::GoesOn);
}

/// The operations of the war room's window.
class menuSelectWarAction : public ChoiceMenu {
    void refresh() override
    {
        showPlayer();
        title.text = shown(WarRoom::toChoose());
        choices.rows.clear();
        for (const War::Operation& operation : WarRoom::offeredOperations()) choices.rows.push_back(rowOf(operation));
        // The function is passed along and not called here, so game.warRoom.selectedMission stays
        // as it was until it runs.
        choices.onPick = [this](const Row& row) { openOptionInformation(name(), row.id, selectedWarAction); };
    }

    // Leaves without touching the mission chosen earlier.
    void goBack() override { switchScreen(ScreenName::showGameWarRoom); }
};

const ScreenOf<menuSelectWarAction> known{ScreenName::menuSelectWarAction};

}  // namespace
