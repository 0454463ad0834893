/*
 * Builds one row for each difficulty number and marks the one held in CV_Handler. A pick writes
 * the row's id back there and returns to the set-up form, so the shared game object is the only
 * thing that carries the choice.
 */
#include "screens/ScreenKinds.h"
#include "screens/setup/SetUpForm.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "world/OptionLabels.h"

namespace {

/// How strong the computer players are, and three games with rules of their own.
class menuSelectDifficulty : public ChoiceMenu {
    void refresh() override
    {
        CV_Handler& game = *CV_Handler::Instance;
        title.text = shown(Node::choose_difficulty);
        choices.rows.clear();
        for (int difficulty = 1; difficulty <= DifficultyLevel::kZombies; ++difficulty) {
            // Skipping a number leaves no shift in the others: each id is the loop's number, not
            // the row's position in the list.
            if (difficulty == DifficultyLevel::kSandbox && game.typeOfGamePlaying == GameType::kHotSeat) continue;
            choices.rows.push_back({.id = difficulty,
                                    .text = shown(Map::selectedDifficulty(difficulty)),
                                    .picture = difficultyPicture(difficulty),
                                    .chosen = difficulty == game.selectedDifficultyDone});
        }
        choices.onPick = [this, &game](const Row& row) {
            game.selectedDifficultyDone = row.id;
            goBack();
        };
    }

    void goBack() override { switchScreen(setUpForm(), Sounding::GoesOn); }
};

const ScreenOf<menuSelectDifficulty> known{ScreenName::menuSelectDifficulty};

}  // namespace
