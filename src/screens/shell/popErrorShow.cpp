#include "screens/shell/popErrorShow.h"

#include "platform/Machine.h"
#include "screens/ScreenKinds.h"
#include "screens/shell/PassTurn.h"
#include "screens/shell/ScreenReaderSwitch.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"

namespace {

/// The one pop-up with which the whole game says why something is not possible.
class popErrorShow : public Popup {
public:
    struct Notice {
        std::string message;
        ScreenName returnTo = ScreenName::showGameMainScreen;  // none: the game ends
        std::string done;                                      // the title of a notice that is no warning
        bool refuses = false;                                  // something that the player has asked for
    } notice;

private:
    void refresh() override
    {
        title = {.text = shown(Node::united_nations_73), .tone = Tone::Caution};
        if (!notice.done.empty()) title = {.text = notice.done};
        message.text = notice.message;
        yes.text = shown(Node::close);
        yes.onClick = [this] { goBack(); };
    }

    void goBack() override
    {
        if (notice.returnTo == ScreenName::None)
            machine().device->quit();
        else
            switchScreen(notice.returnTo, Sounding::GoesOn);
    }

    /// Over the start screen the keys for the speech count as they do there: who needs it must hear this first.
    void frame(double) override
    {
        const Screen* const behind = Screens::running().behind();
        if (!behind || behind->name() != ScreenName::showGameStartScreen) return;
        if (screenReaderKeyPressed()) switchScreenReader();
    }

    /// From a refusal the key leads to the map of a running game, but not online, where it may be another's turn.
    void escapePressed() override
    {
        const bool online = CV_Handler::Instance->typeOfGamePlaying == GameType::kOnline;
        if (notice.refuses && !online && gameIsRunning()) {
            takeUpGame();
            notice.returnTo = ScreenName::showGameMainScreen;
        }
        Popup::escapePressed();
    }
};

const ScreenOf<popErrorShow> known{ScreenName::popErrorShow, [] {
                                       known.screen().notice = {errorMessage({ErrorMessageCode::CanOnlyAfford, 1500}),
                                                                ScreenName::showGameStartScreen};
                                   }};

void show(popErrorShow::Notice notice)
{
    known.screen().notice = std::move(notice);
    switchScreen(ScreenName::popErrorShow, Sounding::GoesOn);
}

}  // namespace

void showError(const Refusal& refusal, ScreenName returnTo) { show({errorMessage(refusal), returnTo, {}, true}); }

void showNotice(const std::string& message, ScreenName returnTo) { show({message, returnTo}); }

void showDone(const std::string& what, const std::string& message, ScreenName returnTo)
{
    show({message, returnTo, what});
}

void showLastNotice(const std::string& message) { show({message, ScreenName::None}); }
