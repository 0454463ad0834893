#include "screens/ScreenKinds.h"
#include "screens/shell/PassTurn.h"
#include "state/CV_Handler.h"
#include "world/RepairGame.h"

namespace {

/// Repairs the game and goes on to it. It is only seen when there is nothing to repair.
class popFixGameData : public Popup {
    void opened() override
    {
        if (!repairGame()) return;
        takeUpGame();
        CV_Handler::Instance->loadActivated = true;
        switchScreen(ScreenName::showGameMainScreen, Sounding::GoesOn);
    }

    void refresh() override
    {
        title.text = shown(Node::fix_game_data1);
        message.text = shown(Node::pass_turn13);
        yes.text = shown(Node::MULTIPL22);
        yes.onClick = [this] { goBack(); };
    }

    void goBack() override { switchScreen(ScreenName::showGameSettings); }
};

const ScreenOf<popFixGameData> known{ScreenName::popFixGameData};

}  // namespace
