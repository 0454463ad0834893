#include "screens/shell/popErrorShow.h"

#include "platform/Machine.h"
#include "screens/ScreenKinds.h"
#include "screens/shell/PassTurn.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"

namespace {

Refusal generalErrorShow = ErrorMessageCode::None;
std::string notice;  // in place of a code
std::string done;    // the title of a notice that is no warning
ScreenName redirectToScreen = ScreenName::showGameMainScreen;

/// The one pop-up with which the whole game says why something is not possible.
class popErrorShow : public Popup {
    void refresh() override
    {
        title = {.text = shown(Node::united_nations_73), .tone = Tone::Caution};
        if (!done.empty()) title = {.text = std::exchange(done, {})};
        yes.text = shown(Node::close);
        yes.onClick = [this] { goBack(); };
        if (const std::string words = errorMessage(std::exchange(generalErrorShow, ErrorMessageCode::None));
            !words.empty()) {
            message.text = words;
        }
        if (!notice.empty()) message.text = std::exchange(notice, {});
    }

    void goBack() override
    {
        if (redirectToScreen == ScreenName::None) {
            machine().device->quit();
            return;
        }
        switchScreen(redirectToScreen, Sounding::GoesOn);
    }

    /// The key leads to the map of a running game, but not online, where it may be another's turn.
    void escapePressed() override
    {
        const bool online = CV_Handler::Instance->typeOfGamePlaying == GameType::kOnline;
        if (redirectToScreen != ScreenName::None && !online && gameIsRunning()) {
            takeUpGame();
            redirectToScreen = ScreenName::showGameMainScreen;
        }
        Popup::escapePressed();
    }
};

const ScreenOf<popErrorShow> known{ScreenName::popErrorShow, [] {
                                       generalErrorShow = {ErrorMessageCode::CanOnlyAfford, 1500};
                                       redirectToScreen = ScreenName::showGameStartScreen;
                                   }};

}  // namespace

void showError(const Refusal& refusal, ScreenName returnTo)
{
    generalErrorShow = refusal;
    redirectToScreen = returnTo;
    switchScreen(ScreenName::popErrorShow, Sounding::GoesOn);
}

void showNotice(const std::string& message, ScreenName returnTo)
{
    notice = message;
    showError(ErrorMessageCode::None, returnTo);
}

void showDone(const std::string& what, const std::string& message, ScreenName returnTo)
{
    done = what;
    showNotice(message, returnTo);
}

void showLastNotice(const std::string& message) { showNotice(message, ScreenName::None); }
