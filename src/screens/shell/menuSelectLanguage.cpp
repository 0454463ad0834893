#include "platform/Assets.h"
#include "screens/ScreenKinds.h"
#include "state/SaveManager.h"

#include <array>
#include <fstream>

namespace {

/// In the order in which players ask for them.
constexpr std::array kLanguages{1,  5,  2,  4,  8,  14, 40, 12, 10, 6,  17, 15, 7,  18, 16, 11, 20, 24, 19, 9,
                                25, 28, 21, 30, 27, 26, 13, 31, 29, 33, 32, 22, 23, 35, 36, 37, 42, 41, 3};

/// Picked out of the language's file: to read all the files through would hold the screen up.
std::string ownName(int langID)
{
    const std::string tag = "<_TEXT_LANG_" + std::to_string(langID) + ">";
    std::ifstream file(assetsFolder() / "languages" / (std::string(languageTraits(langID).code) + ".xml"));
    for (std::string line; std::getline(file, line);) {
        if (const std::size_t place = line.find(tag); place != std::string::npos) {
            const std::size_t begin = place + tag.size();
            return line.substr(begin, line.find('<', begin) - begin);
        }
    }
    return {};
}

/// The player's choice of a language, each by its name in the present one and in its own.
class menuSelectLanguage : public ChoiceMenu {
    void refresh() override
    {
        title.text = shown(Node::choose_game_language);
        choices.rows.clear();
        for (const int langID : kLanguages) {
            const std::string name = shown(numbered(Family::TEXT_LANG_, langID));
            const std::string own = ownName(langID);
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
