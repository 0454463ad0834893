/*
 * Switches the game's language and hands out its texts. A switch swaps a number that isn't offered
 * for English, sets GlobalLanguageVariable, shows the start screen if that is set, refills the
 * screens and calls the followers last. Each language is read on first demand and then kept.
 */
#include "localisation/Language.h"

#include "platform/Assets.h"
#include "state/SaveManager.h"

#include <algorithm>
#include <iostream>
#include <stdexcept>

ILanguageChangeBase::~ILanguageChangeBase()
{
    // The slot becomes null and isn't erased, so the other screens keep their indexes if one dies
    // during updateScreenLanguage.
    std::ranges::replace(Language::Instance().languageChangeBases, this, nullptr);
}

Language::Language(Read read) : read_(std::move(read)), language_(languagesOffered().back() + 1) {}

Language& Language::Instance()
{
    static Language service([](const std::string& path) { return readAsset(path); });
    return service;
}

void Language::applySavedLanguage()
{
    int& saved = SaveManager::PlayerSettings().langID;
    saved = offeredLanguage(saved);
    UpdateUI(saved);
    tellFollowers(saved);
}

void Language::SetLangugae(int langID)
{
    langID = offeredLanguage(langID);
    SaveManager::PlayerSettings().langID = langID;
    UpdateUI(langID);
    SaveManager::Save();
    tellFollowers(langID);
}

void Language::tellFollowers(int langID) const
{
    for (const auto& follow : onLanguageChanged) follow(langID);
}

void Language::UpdateUI(int langID)
{
    GlobalLanguageVariable = langID;
    if (showGameStartScreen) showGameStartScreen();
    updateScreenLanguage();
}

void Language::updateScreenLanguage()
{
    // ChangeLanguage may append screens, which can move the vector's storage: an index survives
    // that, an iterator wouldn't.
    for (std::size_t i = 0; i < languageChangeBases.size(); ++i)
        if (languageChangeBases[i]) languageChangeBases[i]->ChangeLanguage(getLanguageText());
}

const LanguageData& Language::languageData(int langID)
{
    langID = offeredLanguage(langID);
    if (!language_[langID]) {
        const std::string path = "languages/" + std::string(languageTraits(langID).code) + ".xml";
        try {
            language_[langID].emplace(read_(path));
        } catch (const std::runtime_error& error) {
            // English has no substitute; without this throw the call below would recurse
            // endlessly.
            if (langID == kEnglish) throw std::runtime_error(path + ": " + error.what());
            std::clog << "Warning: " << path << ": " << error.what() << ". English takes its place.\n";
            // The copy fills the slot, so a damaged file is tried and reported once.
            language_[langID] = languageData(kEnglish);
        }
    }
    return *language_[langID];
}

const std::string& Language::getLanguageText(int langID)
{
    const Node name = numbered(Family::TEXT_LANG_, langID);
    return Instance().getLanguageText()[name == Node::noText ? Node::TEXT_LANG_1 : name];
}
