#include "screens/Money.h"

#include "localisation/Text.h"
#include "state/Functions.h"

std::string money(int amount) { return words({"$" + Functions::getFormatedAmount(amount), Node::million}); }
