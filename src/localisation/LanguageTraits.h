#pragma once

#include <vector>

/// What sets a language apart, other than its texts.
struct LanguageTraits {
    const char* code;  // as in BCP 47; the language's file is called after it
    const char* font = "Noto Sans";
    bool rightToLeft = false;
    const char* locale = code;  // named in full where the code alone would mean another country or script
};

inline constexpr int kEnglish = 1;

/// The same number, or English for one that no player can choose.
int offeredLanguage(int langID);

/// The traits of a language by its number, as `offeredLanguage` counts it.
const LanguageTraits& languageTraits(int langID);

/// The numbers of the languages that a player can choose.
const std::vector<int>& languagesOffered();

/// Arabic, Persian and Urdu.
bool hasArabicScript(int langID);
