/*
 * Writes numbers together with what they count.
 */
#include "screens/Counts.h"

#include "localisation/Text.h"
#include "state/Functions.h"

std::string counted(std::int64_t number, Units::Kind kind)
{
    // Only exactly 1 becomes a label; 0 goes with the plural, as 2 does.
    if (number == 1) return labelled(Units::kAll[kind].label, number);
    return words({Functions::getFormatedAmountLong(number), Units::kAll[kind].afterNumber});
}

std::string area(int squareKilometres) { return Functions::getFormatedAmount(squareKilometres) + " km²"; }
