#include "platform/Machine.h"
#include "screens/ScreenKinds.h"
#include "screens/TroubleWatch.h"
#include "state/SaveManager.h"

#include <array>
#include <cmath>

namespace {

/// The first thing that is seen: reads what the game needs, a piece in each frame, then the language service shows the
/// start screen.
class Loading : public WaitingPanel {
    void refresh() override { title.text = "Corvanth"; }
    void goBack() override {}
    void escapePressed() override {}

    void beforeFirstFrame() override
    {
        machine().device->keepAwake();
        start(LoadAsynchronously());
    }

    Routine LoadAsynchronously()
    {
        static constexpr std::array<void (*)(), 2> kPieces{
            [] { SaveManager::SaveData(); },
            [] { Language::Instance().languageData(SaveManager::PlayerSettings().langID); },
        };
        for (std::size_t done = 0; done < kPieces.size(); ++done) {
            kPieces[done]();
            progress.value = static_cast<double>(done + 1) / kPieces.size();
            detail.text = std::to_string(std::lround(progress.value * 100)) + "%";
            co_await nextFrame();
        }
        Language::Instance().applySavedLanguage();
        tellIfSavingIsBarred();
    }
};

const ScreenOf<Loading> known{ScreenName::Loading};

}  // namespace
