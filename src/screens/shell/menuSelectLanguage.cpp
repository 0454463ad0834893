#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "state/SaveManager.h"

namespace {

/// In the order in which players ask for them.
constexpr std::array kLanguages{1,  5,  2,  4,  8,  14, 40, 12, 10, 6,  17, 15, 7,  18, 16, 11, 20, 24, 19, 9,
                                25, 28, 21, 30, 27, 26, 13, 31, 29, 33, 32, 22, 23, 35, 36, 37, 42, 41, 3};

/// The player's choice of a language, each by its name in the present one and in its own.
class menuSelectLanguage : public ChoiceMenu {
    void refresh() override
    {
        title.text = shown(Node::choose_game_language);
        choices.rows.clear();
        for (const int langID : kLanguages) {
            const std::string name = shown(numbered(Family::TEXT_LANG_, langID));
            const std::string& own = Language::Instance().languageData(langID)[numbered(Family::TEXT_LANG_, langID)];
            choices.rows.push_back({.id = langID,
                                    .text = name,
                                    .detail = own == name ? "" : own,
                                    .chosen = langID == SaveManager::PlayerSettings().langID});
        }
        choices.onPick = [](const Row& row) { Language::Instance().SetLangugae(row.id); };  // shows the start screen
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }
};

const ScreenOf<menuSelectLanguage> known{ScreenName::menuSelectLanguage};

}  // namespace
