#include "localisation/Language.h"

#include "platform/Assets.h"

#include <algorithm>
#include <array>
#include <iostream>
#include <stdexcept>

namespace {

constexpr int kEnglish = 1;

// By number. The numbers without a name were languages once, and saved games still count past them.
constexpr std::array<LanguageTraits, 43> kLanguages{{
    {},
    {"English", "en"},
    {"Arabic", "ar", "Noto Sans Arabic", true},
    {"Hebrew", "he", "Noto Sans Hebrew", true},
    {"Spanish", "es"},
    {"Turkish", "tr"},
    {"Vietnamese", "vi"},
    {"Russian", "ru"},
    {"Indonesian", "id"},
    {"Romanian", "ro"},
    {"French", "fr"},
    {"German", "de"},
    {"Dutch", "nl"},
    {"Italian", "it"},
    {"Portuguese", "pt"},
    {"Chinese, simplified", "zh-Hans", "Noto Sans CJK SC"},
    {"Bangla", "bn", "Noto Sans Bengali"},
    {"Slovak", "sk"},
    {"Persian", "fa", "Noto Sans Arabic", true},
    {"Greek", "el"},
    {"Polish", "pl"},
    {"Chinese, traditional", "zh-Hant", "Noto Sans CJK TC"},
    {"Urdu", "ur", "Noto Sans Arabic", true},
    {"Georgian", "ka", "Noto Sans Georgian"},
    {"Bosnian", "bs"},
    {"Serbian", "sr"},
    {"Malay", "ms"},
    {"Hungarian", "hu"},
    {"Czech", "cs"},
    {"Latvian", "lv"},
    {"Azerbaijani", "az"},
    {"Albanian", "sq"},
    {"Uzbek", "uz"},
    {"Bulgarian", "bg"},
    {},
    {"Thai", "th", "Noto Sans Thai"},
    {"Korean", "ko", "Noto Sans CJK KR"},
    {"Hindi", "hi", "Noto Sans Devanagari"},
    {},
    {},
    {"Portuguese, Brazil", "pt-BR"},
    {"Ukrainian", "uk"},
    {"Japanese", "ja", "Noto Sans CJK JP"},
}};

bool isOffered(int langID)
{
    return langID >= 0 && langID < static_cast<int>(kLanguages.size()) && kLanguages[langID].code;
}

int offeredOrEnglish(int langID)
{
    return isOffered(langID) ? langID : kEnglish;
}

int& savedLanguage()
{
    static int langID = kEnglish;
    return langID;
}

}  // namespace

const LanguageTraits& languageTraits(int langID)
{
    return kLanguages[offeredOrEnglish(langID)];
}

const std::vector<int>& languagesOffered()
{
    static const std::vector<int> offered = [] {
        std::vector<int> ids;
        for (int langID = 0; langID < static_cast<int>(kLanguages.size()); ++langID)
            if (isOffered(langID)) ids.push_back(langID);
        return ids;
    }();
    return offered;
}

ILanguageChangeBase::~ILanguageChangeBase()
{
    std::ranges::replace(Language::Instance().languageChangeBases, this, nullptr);
}

Language::Language(Read read) : language_read(std::move(read)), language(kLanguages.size()) {}

Language& Language::Instance()
{
    static Language service([](const std::string& path) { return readAsset(path); });
    return service;
}

void Language::applySavedLanguage()
{
    savedLanguage() = offeredOrEnglish(savedLanguage());
    UpdateUI(savedLanguage());
    for (const auto& follow : onLanguageChanged) follow(savedLanguage());
}

void Language::SetLangugae(int langID)
{
    UpdateUI(offeredOrEnglish(langID));
    savedLanguage() = offeredOrEnglish(langID);
    for (const auto& follow : onLanguageChanged) follow(savedLanguage());
}

void Language::UpdateUI(int langID)
{
    GlobalLanguageVariable = langID;
    if (showGameStartScreen) showGameStartScreen();
    updateScreenLanguage();
}

void Language::updateScreenLanguage()
{
    for (std::size_t i = 0; i < languageChangeBases.size(); ++i)
        if (languageChangeBases[i]) languageChangeBases[i]->ChangeLanguage(getLanguageText());
}

const LanguageData& Language::languageData(int langID)
{
    langID = offeredOrEnglish(langID);
    if (!language[langID]) {
        const std::string path = "languages/" + std::string(kLanguages[langID].code) + ".xml";
        try {
            language[langID].emplace(language_read(path));
        } catch (const std::runtime_error& error) {
            if (langID == kEnglish) throw std::runtime_error(path + ": " + error.what());
            std::clog << "Warning: " << path << ": " << error.what() << ". English takes its place.\n";
            language[langID] = languageData(kEnglish);
        }
    }
    return *language[langID];
}

const std::string& Language::getLanguageText(int langID)
{
    const Node name = numbered(Family::TEXT_LANG_, langID);
    return Instance().getLanguageText()[name == Node::noText ? Node::TEXT_LANG_1 : name];
}
