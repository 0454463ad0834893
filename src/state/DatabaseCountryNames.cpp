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
    return SaveManager::game().tblCountriesOrder.where([&](const TblCountriesOrder& row) {
        if (row.langID != langID) return false;
        const std::string& shownName = texts[numbered(Family::COUNTYID, row.countryID)];
        return folded(row.countryName).find(wanted) != std::string::npos ||
               folded(shownName).find(wanted) != std::string::npos;
    });
}
