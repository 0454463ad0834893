#include "world/CountrySearch.h"

#include "localisation/Alphabet.h"
#include "localisation/Language.h"
#include "state/SaveManager.h"

namespace {

/// For a comparison that minds neither capitals nor accents. Backslashes are left out.
std::string folded(std::string text)
{
    std::erase(text, '\\');
    return alphabetKey(text);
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
