#include "state/Database.h"

#include "localisation/Language.h"
#include "state/SaveManager.h"

#include <utf8proc.h>

#include <cstdlib>

namespace {

/// For a comparison that minds neither capitals nor the way in which an accent is written. Backslashes are left out.
std::string folded(std::string text)
{
    std::erase(text, '\\');
    constexpr auto kHow = static_cast<utf8proc_option_t>(UTF8PROC_STABLE | UTF8PROC_COMPOSE | UTF8PROC_CASEFOLD);
    utf8proc_uint8_t* result = nullptr;
    const auto length = utf8proc_map(reinterpret_cast<const utf8proc_uint8_t*>(text.data()),
                                     static_cast<utf8proc_ssize_t>(text.size()), &result, kHow);
    if (length < 0) return text;
    text.assign(reinterpret_cast<const char*>(result), length);
    std::free(result);
    return text;
}

}  // namespace

void Database::addCountriesOrderData(TblCountriesOrder row)
{
    SaveManager::game().tblCountriesOrder.add(std::move(row));
}

int Database::countCountriesFound(int langID, const std::string& countryName) const
{
    return static_cast<int>(getCountriesFoundData(langID, countryName).size());
}

RowsOf<TblCountriesOrder> Database::getCountriesFoundData(int langID, const std::string& countryName) const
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
