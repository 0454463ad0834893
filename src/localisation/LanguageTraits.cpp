/*
 * Answers questions about languages by number from one fixed table. A row's position is its
 * language's number, which the player's settings store, so rows must keep their places and a
 * language that is dropped leaves an empty row. Every lookup passes through isOffered, and
 * offeredLanguage turns whatever fails there into English, so callers may hand in any number.
 */
#include "localisation/LanguageTraits.h"

#include <array>
#include <string_view>

namespace {

// hasArabicScript recognises its languages by this font, so a row that takes it also counts as
// Arabic script. Hebrew reads from the right too, but has another font and doesn't count.
constexpr const char* kArabicFont = "Corvanth Arabic";

// Some numbers stand for no language.
constexpr std::array<LanguageTraits, 43> kLanguages{{
    {},                                   // 0
    {"en"},                               // 1 English
    {"ar", kArabicFont, true},            // 2 Arabic
    {"he", "Noto Sans Hebrew", true},     // 3 Hebrew
    {"es"},                               // 4 Spanish
    {"tr"},                               // 5 Turkish
    {"vi"},                               // 6 Vietnamese
    {"ru"},                               // 7 Russian
    {"id"},                               // 8 Indonesian
    {"ro"},                               // 9 Romanian
    {"fr"},                               // 10 French
    {"de"},                               // 11 German
    {"nl"},                               // 12 Dutch
    {"it"},                               // 13 Italian
    {.code = "pt", .locale = "pt-PT"},    // 14 Portuguese
    {"zh-Hans", "Noto Sans CJK SC"},      // 15 Chinese, simplified
    {"bn", "Noto Sans Bengali"},          // 16 Bangla
    {"sk"},                               // 17 Slovak
    {"fa", kArabicFont, true},            // 18 Persian
    {"el"},                               // 19 Greek
    {"pl"},                               // 20 Polish
    {"zh-Hant", "Noto Sans CJK TC"},      // 21 Chinese, traditional
    {"ur", kArabicFont, true},            // 22 Urdu
    {"ka", "Noto Sans Georgian"},         // 23 Georgian
    {"bs"},                               // 24 Bosnian
    {.code = "sr", .locale = "sr-Latn"},  // 25 Serbian
    {"ms"},                               // 26 Malay
    {"hu"},                               // 27 Hungarian
    {"cs"},                               // 28 Czech
    {"lv"},                               // 29 Latvian
    {"az"},                               // 30 Azerbaijani
    {"sq"},                               // 31 Albanian
    {"uz"},                               // 32 Uzbek
    {"bg"},                               // 33 Bulgarian
    {},                                   // 34
    {"th", "Noto Sans Thai"},             // 35 Thai
    {"ko", "Noto Sans CJK KR"},           // 36 Korean
    {"hi", "Noto Sans Devanagari"},       // 37 Hindi
    {},                                   // 38
    {},                                   // 39
    {"pt-BR"},                            // 40 Portuguese, Brazil
    {"uk"},                               // 41 Ukrainian
    {"ja", "Noto Sans CJK JP"},           // 42 Japanese
}};

// The range is tested before the row is read. An empty row has a null code: 42 is offered, while
// -1, 34 and 43 are not.
bool isOffered(int langID)
{
    return langID >= 0 && langID < static_cast<int>(kLanguages.size()) && kLanguages[langID].code;
}

}  // namespace

// For example, 18 stays 18, but 38 becomes 1.
int offeredLanguage(int langID) { return isOffered(langID) ? langID : kEnglish; }

// The index is always in range and the row has a code, as long as the row of kEnglish has one.
const LanguageTraits& languageTraits(int langID) { return kLanguages[offeredLanguage(langID)]; }

// The numbers ascend because the table is walked from the front. Language sizes its list by the
// last one, so this order must stay: 42 at the end gives 43 slots, 0 to 42.
const std::vector<int>& languagesOffered()
{
    // Built on the first call and kept, so the returned reference stays valid.
    static const std::vector<int> offered = [] {
        std::vector<int> ids;
        for (int langID = 0; langID < static_cast<int>(kLanguages.size()); ++langID)
            if (isOffered(langID)) ids.push_back(langID);
        return ids;
    }();
    return offered;
}

// The string_view makes this compare letters; two plain pointers would be compared by address.
bool hasArabicScript(int langID) { return languageTraits(langID).font == std::string_view(kArabicFont); }
