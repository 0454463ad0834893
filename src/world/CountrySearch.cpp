#include "world/CountrySearch.h"

#include "localisation/Language.h"
#include "state/SaveManager.h"

#include <utf8proc.h>

#include <cstdlib>
#include <string_view>

namespace {

/// The letters that a keyboard has in place of others.
utf8proc_int32_t asTyped(utf8proc_int32_t letter, void*)
{
    constexpr std::u32string_view kApostrophes = U"ʼ’ʻ`׳";
    if (kApostrophes.find(static_cast<char32_t>(letter)) != kApostrophes.npos) return U'\'';
    return letter == U'ı' ? U'i' : letter;  // whose capital is I
}

/// For a comparison that minds neither capitals nor accents, nor which apostrophe it is. Backslashes are left out.
std::string folded(std::string text)
{
    std::erase(text, '\\');
    constexpr auto kHow =
        static_cast<utf8proc_option_t>(UTF8PROC_STABLE | UTF8PROC_DECOMPOSE | UTF8PROC_CASEFOLD | UTF8PROC_IGNORE);
    utf8proc_uint8_t* letters = nullptr;
    const auto length =
        utf8proc_map_custom(reinterpret_cast<const utf8proc_uint8_t*>(text.data()),
                            static_cast<utf8proc_ssize_t>(text.size()), &letters, kHow, asTyped, nullptr);
    if (length < 0) return text;

    // Only the accents of European scripts, U+0300 to U+036F, go: the marks of other scripts are letters.
    std::string key;
    for (utf8proc_ssize_t at = 0; at < length; ++at) {
        const bool accent = letters[at] == 0xCC || (letters[at] == 0xCD && letters[at + 1] <= 0xAF);
        if (accent)
            ++at;
        else
            key += static_cast<char>(letters[at]);
    }
    std::free(letters);
    return key;
}

}  // namespace

int countCountriesFound(int langID, const std::string& countryName)
{
    return static_cast<int>(getCountriesFoundData(langID, countryName).size());
}

RowsOf<TblCountriesOrder> getCountriesFoundData(int langID, const std::string& countryName)
{
    const std::string wanted = folded(countryName);
    const LanguageData& texts = Language::Instance().languageData(langID);
    const auto& names = SaveManager::game().tblCountriesOrder;
    // A game keeps the names of the language in which it began. In another one the names on the screen are searched.
    const bool kept = names.countIf([&](const TblCountriesOrder& row) { return row.langID == langID; }) > 0;
    const int language = kept || names.rows().empty() ? langID : names.rows().front()->langID;
    return names.where([&](const TblCountriesOrder& row) {
        if (row.langID != language) return false;
        const std::string& shownName = texts[numbered(Family::COUNTYID, row.countryID)];
        return folded(shownName).find(wanted) != std::string::npos ||
               (kept && folded(row.countryName).find(wanted) != std::string::npos);
    });
}
