/*
 * Builds the rows by walking the countries sorted by name and keeping those asked for.
 */
#include "screens/CountryRows.h"

#include "localisation/Alphabet.h"
#include "localisation/Text.h"
#include "world/Map.h"

#include <algorithm>

std::vector<Row> countryRows(const std::vector<int>& countries)
{
    std::vector<Row> rows;
    for (const int id : countriesByName()) {
        // The order of `countries` has no effect, and an id repeated in it adds no second row.
        if (std::ranges::find(countries, id) != countries.end())
            rows.push_back({.id = id, .text = shown(Map::CountryText(id)), .picture = Map::CountryImageSprite(id)});
    }
    return rows;
}
