/*
 * Sorts the numbers of all countries by name for the current language and keeps each order once
 * made. countriesByName calls orderedIn only while the language's entry is empty; that compares
 * the names with the ICU collator of the language's locale.
 */
#include "localisation/Alphabet.h"

#include "localisation/Language.h"
#include "state/SharedArray.h"

#include <unicode/coll.h>

#include <algorithm>
#include <map>
#include <memory>
#include <numeric>

namespace {

std::vector<int> orderedIn(int langID)
{
    UErrorCode problem = U_ZERO_ERROR;
    const std::unique_ptr<icu::Collator> alphabet(
        icu::Collator::createInstance(languageTraits(langID).locale, problem));

    const LanguageData& texts = Language::Instance().languageData(langID);
    const auto name = [&](int country) -> const std::string& { return texts[numbered(Family::COUNTYID, country)]; };
    std::vector<int> countries(kCountries);
    // Countries count from 1 to kCountries, not from 0.
    std::iota(countries.begin(), countries.end(), 1);
    std::ranges::sort(countries, [&](int one, int other) {
        return alphabet->compareUTF8(name(one), name(other), problem) == UCOL_LESS;
    });
    return countries;
}

}  // namespace

const std::vector<int>& countriesByName()
{
    static std::map<int, std::vector<int>> known;  // by language, as an alphabet takes milliseconds to load
    // A std::map does not move its entries, so references given out earlier outlast new languages.
    std::vector<int>& countries = known[Language::GlobalLanguageVariable];
    if (countries.empty()) countries = orderedIn(Language::GlobalLanguageVariable);
    return countries;
}
