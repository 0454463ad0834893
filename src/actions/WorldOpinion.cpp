/*
 * Changes how the world and one country regard each other. One loop pairs the two stored entries
 * for every other country that has a row, and each public function supplies the change to make to
 * a pair.
 */
#include "actions/WorldOpinion.h"

#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "world/CountryQueries.h"

#include <algorithm>

using namespace RelationsValue;

namespace {

/// `change` gets both stored entries, the world's first.
template <class Change>
void withWholeWorld(int country, Change change)
{
    const Database& db = *CV_Handler::Instance->db;
    const RowOf<TblRelations> row = db.getRelationsDataID(country);
    if (!row) return;
    for (int id = 1; id <= kCountries; ++id) {
        const RowOf<TblRelations> other = db.getRelationsDataID(id);
        if (other && id != country) change(other->RelationsCountryData[country], row->RelationsCountryData[id]);
    }
}

}  // namespace

void Diplomacy::lowerRelations(int attackingID, int decreaseBy)
{
    withWholeWorld(attackingID, [decreaseBy](int& ofOther, int& ofAttacker) {
        // Each side falls by what its own level allows, so the two entries can drop by different
        // amounts.
        for (int* entry : {&ofOther, &ofAttacker}) *entry -= Map::checkIfCanDecreaseRelations(*entry, decreaseBy);
    });
}

void Diplomacy::quickImproveRelations(int targetID, int improveBy)
{
    withWholeWorld(targetID, [improveBy](int& ofOther, int& ofTarget) {
        // Enemies at war are skipped only if improveBy reaches kAlliance; a smaller improvement
        // raises them too.
        if (ofOther < kWar || ofOther >= kAlliance || (ofOther == kWar && improveBy >= kAlliance)) return;
        ofOther = std::min<int>(ofOther + improveBy, kAlliance);
        if (ofTarget < kIndependent) ofTarget = ofOther;
    });
}
