#include "screens/CountryRows.h"

#include "localisation/Alphabet.h"
#include "localisation/Text.h"
#include "world/Map.h"

#include <algorithm>

std::vector<Row> countryRows(const std::vector<int>& countries)
{
    std::vector<std::pair<std::string, int>> named;
    for (const int id : countries) named.emplace_back(alphabetKey(Map::CountryText(id)), id);
    std::ranges::sort(named);

    std::vector<Row> rows;
    for (const auto& [key, id] : named)
        rows.push_back({.id = id, .text = shown(Map::CountryText(id)), .picture = Map::CountryImageSprite(id)});
    return rows;
}
