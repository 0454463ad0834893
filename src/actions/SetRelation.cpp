/*
 * Reads and changes the stored relations between countries, where each country has a row with one
 * entry per country. setRelation goes through changeRelation, and the questions at the end rest on
 * relationOf.
 */
#include "actions/SetRelation.h"

#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"

void setRelation(int first, int second, int level)
{
    changeRelation(first, second, [level](int) { return level; });
}

void changeRelation(int first, int second, const std::function<int(int level)>& levelAfter)
{
    // levelAfter runs separately for each row: lowering by 2 turns 5 and 7 into 3 and 5. Its
    // result is not checked, so it must stay within the scale itself.
    const auto set = [&](int of, int toward) {
        if (const RowOf<TblRelations> row = CV_Handler::Instance->db->getRelationsDataID(of)) {
            int& entry = row->RelationsCountryData[toward];
            if (entry < RelationsValue::kIndependent) entry = levelAfter(entry);
        }
    };
    set(first, second);
    set(second, first);
}

int relationOf(int country, int other)
{
    const RowOf<TblRelations> row = CV_Handler::Instance->db->getRelationsDataID(country);
    return row ? row->RelationsCountryData[other] : 0;
}

bool isIndependent(int country) { return relationOf(country, country) == RelationsValue::kIndependent; }

bool isOtherInPlay(int country, int other)
{
    const int relation = relationOf(country, other);
    return other >= 1 && relation >= RelationsValue::kWar && relation <= RelationsValue::kAlliance;
}
