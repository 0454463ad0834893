/*
 * Sets entry 0 of each group in a border row, the mark for a land border. bordering collects the
 * marks as a bitset from the map and from the owners in a relations row, and setMarks writes them
 * without touching the forces. Two of the public functions return a changed copy, while
 * fixAllBorders writes straight into the stored rows.
 */
#include "world/Borders.h"

#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "world/WorldData.h"

#include <array>
#include <bitset>

namespace {

constexpr std::size_t kGroup = TblBorders::kGroup;

/// A bit per country.
using Countries = std::bitset<kCountrySlots>;

/// Whom each country borders by land on the map.
const ByCountry<Countries>& neighbours()
{
    // Built on the first call and kept, so later calls only look it up.
    static const ByCountry<Countries> made = [] {
        ByCountry<Countries> marks;
        for (int country = 1; country <= kCountries; ++country) {
            for (const int neighbour : worldData().countries[country].neighbours) marks[country].set(neighbour);
        }
        return marks;
    }();
    return made;
}

Countries neighboursOf(int country) { return isCountry(country) ? neighbours()[country] : Countries(); }

Countries bordering(int country, const IntArray& relations)
{
    struct Owned {
        int land, owner;
    };
    std::array<Owned, kCountries> owned;
    std::size_t count = 0;
    for (int land = 1; land <= kCountries; ++land) {
        if (const int owner = RelationsValue::ownerOf(relations[land])) owned[count++] = {land, owner};
    }

    // Marks spread in two passes. If the country owns 5, and 5 borders 9, which belongs to 12, the
    // first pass marks 5 and 9 and the second adds 12. The second needs the finished marks of the
    // first.
    Countries marks = neighboursOf(country);
    for (std::size_t place = 0; place < count; ++place) {
        const auto [land, owner] = owned[place];
        if (owner == country) marks |= neighboursOf(land).set(land);
    }
    // The range test is needed because bitset::reset throws for a position outside the set.
    if (country >= 0 && country <= kCountries) marks.reset(country);
    for (std::size_t place = 0; place < count; ++place) {
        const auto [land, owner] = owned[place];
        if (owner != country && marks[land]) marks.set(owner);
    }
    return marks;
}

// Entries can be written through the const reference, which is how fixAllBorders reaches the
// stored row.
void setMarks(const IntArray& row, const Countries& marks)
{
    for (std::size_t other = 0; other < kCountrySlots; ++other) row[other * kGroup] = marks[other];
}

}  // namespace

IntArray Borders::fixBordersData(int country, const IntArray& relations, const IntArray& borders)
{
    IntArray row = borders.copy(kCountrySlots * kGroup);
    setMarks(row, bordering(country, relations));
    return row;
}

// Only adds marks and clears none. Relations are not consulted, so the owner of a neighbour gets
// no mark for that.
IntArray Borders::BordersOwnershipUpdate(int country, int newOwner, const IntArray& borders)
{
    IntArray row = borders.copy(kCountrySlots * kGroup);
    for (const int owner : {country, newOwner}) {
        const Countries marks = neighboursOf(owner);
        for (int neighbour = 1; neighbour <= kCountries; ++neighbour) {
            if (marks[neighbour]) row[neighbour * kGroup] = 1;
        }
    }
    return row;
}

void Borders::fixAllBorders()
{
    const Database& db = *CV_Handler::Instance->db;
    for (int country = 1; country <= kCountries; ++country) {
        const RowOf<TblRelations> relations = db.getRelationsDataID(country);
        const RowOf<TblBorders> borders = db.getBorderDataByPlayerID(country);
        if (relations && borders) setMarks(borders->BorderData, bordering(country, relations->RelationsCountryData));
    }
}
