#include "screens/ScreenKinds.h"
#include "state/SaveManager.h"

namespace {

/// In the order in which players ask for them. The names are those in their files, which would take too long to read.
constexpr struct {
    int langID;
    const char* ownName;
} kLanguages[] = {
    {1, "English"},              // en
    {5, "Türkçe"},               // tr
    {2, "العربية"},              // ar
    {4, "español"},              // es
    {8, "Indonesia"},            // id
    {14, "português"},           // pt
    {40, "português (Brasil)"},  // pt-BR
    {12, "Nederlands"},          // nl
    {10, "français"},            // fr
    {6, "Tiếng Việt"},           // vi
    {17, "slovenčina"},          // sk
    {15, "简体中文"},            // zh-Hans
    {7, "русский"},              // ru
    {18, "فارسی"},               // fa
    {16, "বাংলা"},               // bn
    {11, "Deutsch"},             // de
    {20, "polski"},              // pl
    {24, "bosanski"},            // bs
    {19, "Ελληνικά"},            // el
    {9, "română"},               // ro
    {25, "srpski"},              // sr
    {28, "čeština"},             // cs
    {21, "繁體中文"},            // zh-Hant
    {30, "azərbaycan"},          // az
    {27, "magyar"},              // hu
    {26, "Melayu"},              // ms
    {13, "italiano"},            // it
    {31, "shqip"},               // sq
    {29, "latviešu"},            // lv
    {33, "български"},           // bg
    {32, "oʻzbekcha"},           // uz
    {22, "اردو"},                // ur
    {23, "ქართული"},             // ka
    {35, "ไทย"},                 // th
    {36, "한국어"},              // ko
    {37, "हिन्दी"},               // hi
    {42, "日本語"},              // ja
    {41, "українська"},          // uk
    {3, "עברית"},                // he
};

/// The player's choice of a language, each by its name in the present one and in its own.
class menuSelectLanguage : public ChoiceMenu {
    void refresh() override
    {
        title.text = shown(Node::choose_game_language);
        choices.rows.clear();
        for (const auto [langID, ownName] : kLanguages) {
            const std::string name = shown(numbered(Family::TEXT_LANG_, langID));
            choices.rows.push_back({.id = langID,
                                    .text = name,
                                    .detail = ownName == name ? "" : ownName,
                                    .chosen = langID == SaveManager::PlayerSettings().langID});
        }
        choices.onPick = [](const Row& row) { Language::Instance().SetLangugae(row.id); };  // shows the start screen
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }
};

const ScreenOf<menuSelectLanguage> known{ScreenName::menuSelectLanguage};

}  // namespace
