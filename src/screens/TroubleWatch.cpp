/*
 * Looks in each frame for speech that went unheard and for a failed save, and shows one notice at
 * a time, handing along the name of the current screen. After a failed save a short count of
 * frames holds back further ones.
 */
#include "screens/TroubleWatch.h"

#include "platform/Machine.h"
#include "screens/ScreenKinds.h"
#include "screens/Screens.h"
#include "screens/shell/popErrorShow.h"
#include "state/SaveManager.h"

namespace {

constexpr int kFramesToOpen = 3;  // shown, first frame, rows rebuilt

/// Work is not broken off, and one message does not push another away.
bool mayInterrupt()
{
    // Null before the first screen, and then nothing is shown.
    const Screen* const screen = Screens::running().current();
    return screen && screen->name() != ScreenName::popErrorShow && !dynamic_cast<const WaitingPanel*>(screen);
}

std::string describe(Node what, const SaveTrouble& trouble)
{
    const std::string place = shown(typed(trouble.place.string()));
    if (trouble.inUse) return shown(Node::game_already_open) + '\n' + place;
    return shown(what) + '\n' + shown(typed(trouble.cause)) + '\n' + place;
}

}  // namespace

void TroubleWatch::everyFrame(double)
{
    if (!mayInterrupt()) return;
    // The flag is cleared as it is read, so one silence gives one notice. A failed save is not
    // fetched in this frame and waits for a later one.
    if (std::exchange(machine().reader->unheard, false)) {
        return showNotice(shown(Node::screen_reader_silent), Screens::running().current()->name());
    }
    // Fetched before the count is looked at, so a failure that turns up during the quiet frames is
    // dropped, not shown late.
    const std::optional<SaveTrouble> failure = SaveManager::takeFailure();
    if (quietFrames_ > 0) {
        --quietFrames_;
    } else if (failure) {
        // The count stands still while `mayInterrupt` is false. With 3 it runs to 2, 1 and 0 only
        // in the frames after the notice has gone.
        quietFrames_ = kFramesToOpen;
        showNotice(describe(Node::save_failed, *failure), Screens::running().current()->name());
    }
}

bool TroubleWatch::busy() const { return quietFrames_ > 0 && mayInterrupt(); }

void tellIfSavingIsBarred()
{
    if (const std::optional<SaveTrouble>& barrier = SaveManager::barrier()) {
        machine().sound->stop();
        showLastNotice(describe(Node::save_file_out_of_reach, *barrier));
    }
}
