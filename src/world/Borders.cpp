#include "world/Borders.h"

#include "state/CV_Handler.h"
#include "state/records/GameRecords.h"
#include "world/WorldData.h"

namespace {

constexpr std::size_t kGroup = TblBorders::kGroup;

const std::vector<int>& neighboursOf(int country)
{
    static const std::vector<int> none;
    return country >= 1 && country <= kCountries ? worldData().countries[country].neighbours : none;
}

/// 0 for a country that nobody owns.
int ownerIn(const IntArray& relations, int country)
{
    const int owner = relations[country] - 1000;
    return owner >= 1 && owner <= kCountries ? owner : 0;
}

}  // namespace

IntArray Borders::fixBordersData(int country, const IntArray& relations, const IntArray& borders)
{
    IntArray row = borders.copy(kCountrySlots * kGroup);
    const auto mark = [&row](int neighbour) -> int& { return row[neighbour * kGroup]; };

    for (int other = 0; other <= kCountries; ++other) mark(other) = 0;
    for (int land = 1; land <= kCountries; ++land) {
        const bool owned = ownerIn(relations, land) == country;
        if (owned) mark(land) = 1;
        if (!owned && land != country) continue;
        for (const int neighbour : neighboursOf(land)) mark(neighbour) = 1;
    }
    mark(country) = 0;

    for (int neighbour = 1; neighbour <= kCountries; ++neighbour) {
        const int owner = ownerIn(relations, neighbour);
        if (owner != 0 && owner != country && mark(neighbour) == 1) mark(owner) = 1;
    }
    return row;
}

IntArray Borders::BordersOwnershipUpdate(int country, int newOwner, const IntArray& borders,
                                         const IntArray& checkBordersForActions)
{
    IntArray row = borders.copy(kCountrySlots * kGroup);
    for (const int owner : {country, newOwner}) {
        for (const int neighbour : neighboursOf(owner)) {
            row[neighbour * kGroup] = 1;
            checkBordersForActions[neighbour] = 1;
        }
    }
    return row;
}

void Borders::fixAllBorders()
{
    CV_Handler& game = *CV_Handler::Instance;
    for (int country = 1; country <= kCountries; ++country) {
        game.getPlayerRelationDataTTT(country);
        game.getBordersDataForChecking(country);
        game.updateBordersDataAfterWar(country, fixBordersData(country, game.relationsT.Data, game.BorderDataCX));
    }
}
