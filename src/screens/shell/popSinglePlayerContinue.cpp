#include "screens/ScreenKinds.h"
#include "screens/setup/SetUpForm.h"
#include "screens/shell/PassTurn.h"
#include "state/GameKinds.h"

namespace {

/// Asks before a new game takes the place of the one that is being played.
class popSinglePlayerContinue : public Popup {
    void refresh() override
    {
        title.text = shown(Node::MULTIPL1);
        message.text = shown(Node::hot_seat_game1);
        no = {.text = shown(Node::hot_seat_game2), .look = ButtonLook::Danger, .onClick = [] {
                  setUpNewGame(GameType::kSinglePlayer, true);
              }};
        yes.text = shown(Node::continue_that_game);
        yes.onClick = [] { continueGame(); };
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }
};

const ScreenOf<popSinglePlayerContinue> known{ScreenName::popSinglePlayerContinue};

}  // namespace
