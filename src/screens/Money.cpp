/*
 * Writes amounts of money, with `priceTag` as the base of the longer forms.
 */
#include "screens/Money.h"

#include "localisation/Text.h"
#include "state/Functions.h"

#include <cmath>
#include <cstdlib>

std::string money(std::int64_t amount) { return words({priceTag(amount), Node::million}); }

std::string priceTag(std::int64_t amount)
{
    // The sign goes before the dollar and the digits come from the absolute value, so -1500
    // becomes "-$1,500".
    return (amount < 0 ? "-$" : "$") + Functions::getFormatedAmountLong(std::abs(amount));
}

std::string moneyLine(int amount) { return labelled(Node::money, money(amount)); }
