/*
 * Shows the first menu and receives new players. opened() counts the visit and saves it; while the
 * count is at most 2, beforeFirstFrame() sends the player on to the choice of language, and from 3
 * on the menu stays. Each frame looks for a damaged save file before it looks at the reader's key.
 */
#include "platform/GameVersion.h"
#include "platform/Machine.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/shell/CommunityLinks.h"
#include "screens/shell/PassTurn.h"
#include "screens/shell/ScreenReaderSwitch.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/SaveManager.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The way into everything outside a game.
class showGameStartScreen : public HubScreen {
public:
    showGameStartScreen() { back.visible = false; }

private:
    void opened() override
    {
        returnToRunningGame();
        PlayerSettingsData& settings = SaveManager::PlayerSettings();
        // Every opening of this screen counts, not just a start of the program. A count that
        // becomes 2 leaves the music to beforeFirstFrame(), and one that becomes 3 starts the map
        // tune here.
        ++settings.login;
        SaveManager::Save();
        if (settings.login < 3) return;
        SoundManager::loop(Tune::Map);
    }

    void beforeFirstFrame() override
    {
        game.loadActivated = false;
        game.countBackClicks = 0;
        // Choices from a set-up that was broken off must not carry over into the next one.
        game.selectedCountryDone = 0;
        game.selectedDifficultyDone = 0;
        // This has to split at the same number as the test in opened(), or a visit would start
        // both tunes or neither.
        if (SaveManager::PlayerSettings().login > 2) return;
        // A new player chooses a language first; the sound goes on meanwhile.
        SoundManager::loop(Tune::Welcome);
        SaveManager::PlayerSettings().gameParametersAdded = 10;
        SaveManager::Save();
        switchScreen(ScreenName::menuSelectLanguage, Sounding::GoesOn);
    }

    /// Follows every change of texts, whoever asked for it.
    void ChangeLanguage(const LanguageData& languageData) override
    {
        flagsOf(name()).reloadOnce = true;
        HubScreen::ChangeLanguage(languageData);
    }

    void refresh() override
    {
        entries.rows = {
            wayTo(Node::MULTIPL1, "user", ScreenName::showGameStartSinglePlayerScreen),
            wayTo(Node::MULTIPL2, "users", ScreenName::showGameStartMultiPlayerScreenNew),
            wayTo(Node::leader_language, "language", ScreenName::menuSelectLanguage),
            wayTo(Node::sandbox_1, "settings", ScreenName::showGameSettings),
            wayTo(Node::credits, "info-circle", ScreenName::showGameCreditScreen),
        };
        entries.rows.front().chosen = true;
        version.text = std::string("Ver: ") + kGameVersion;
        fillLinks();
    }

    // The reader's entry shows its state twice, as chosen and in the spoken text, so the links are
    // built again after each switch. No other row depends on it, which is why invertReader() needs
    // no full reload.
    void fillLinks()
    {
        links.rows = communityLinks(11);
        const bool speaks = machine().reader->on();
        links.rows.push_back({.icon = "speakerphone",
                              .chosen = speaks,
                              .onPick = [this] { invertReader(); },
                              .spoken = shown(labelled(Node::new_update39, speaks ? Node::on : Node::off))});
    }

    void invertReader()
    {
        switchScreenReader();
        fillLinks();
    }

    void frame(double) override
    {
        // An empty path means that no file is damaged. Otherwise the notice comes first, and the
        // key is not looked at in this frame.
        if (const auto damaged = SaveManager::takeDamagedFile(); !damaged.empty()) {
            showNotice(shown(Node::save_file_damaged) + '\n' + typed(damaged.string()), name());
            return;
        }
        if (screenReaderKeyPressed()) invertReader();
    }

    void escapePressed() override
    {
        // The first press only raises the count to 1; the second makes it 2, sets it back to 0 and
        // opens the exit popup. Back and Escape share the count, so one press of each does the
        // same.
        if (++game.countBackClicks <= 1) return;
        game.countBackClicks = 0;
        switchScreen(ScreenName::popExitGame);
    }
    void goBack() override { escapePressed(); }
};

const ScreenOf<showGameStartScreen> known{ScreenName::showGameStartScreen};

}  // namespace
