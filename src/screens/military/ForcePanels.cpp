/*
 * Turns a country's block into one panel for each kind of unit, in the order of Units::kInOrder,
 * with kinds of which it has none included.
 */
#include "screens/military/ForcePanels.h"

#include "localisation/Text.h"
#include "rules/Units.h"
#include "state/Functions.h"

std::vector<Row> forcePanels(const CountryBlock& country)
{
    std::vector<Row> panels;
    for (const Units::Kind kind : Units::kInOrder) {
        const Units::Unit& unit = Units::kAll[kind];
        panels.push_back({.id = kind,
                          .text = Functions::getFormatedAmountLong(unit.count(country)),
                          .detail = shown(unit.label),
                          .picture = unit.picture});
    }
    return panels;
}
