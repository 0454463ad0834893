#include "screens/Money.h"

#include "localisation/Text.h"
#include "state/Functions.h"

std::string money(int amount) { return words({priceTag(amount), Node::million}); }

std::string priceTag(std::int64_t amount) { return "$" + Functions::getFormatedAmountLong(amount); }

std::string moneyLine(int amount) { return labelled(Node::money, money(amount)); }
