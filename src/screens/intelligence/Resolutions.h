#pragma once

#include "platform/Widgets.h"
#include "rules/WorldVote.h"
#include "screens/ScreenKinds.h"

#include <string>

/// What the screens of the United Nations have in common.
namespace Resolutions {

/// What the hall sounds and looks like: the numbers of `Sound::getUNSoundByOP` and `Animations::GetUNGifByOP_Large`.
enum Mood { kWon = 1, kLost, kWaiting, kAssembly, kSpeech };

void playSound(Mood mood);

/// Who proposes what, with the target's leader and the picture of the demand.
Row proposal(const UnitedNations::Resolution& resolution);

/// How many said yes, said no and abstained.
std::vector<Figure> tally(const UnitedNations::Resolution& resolution);

/// For the tour: a resolution between two others, with bribes on both sides, is the one that the player has chosen.
void chooseExample();

/// A screen about the resolution that the player has chosen.
class ResolutionScreen : public ReportListScreen {
protected:
    /// An empty one when it is no longer there.
    static UnitedNations::Resolution resolution();

    void refresh() override;
    void goBack() override;
};

}  // namespace Resolutions
