/*
 * Gives the buying lists their common look and sound, with one flag for whether a purchase is
 * possible.
 */
#include "screens/Buying.h"

#include "localisation/Text.h"
#include "screens/SoundManager.h"

#include <utility>

void offerToBuy(Row& row, bool possible)
{
    // An impossible purchase still counts as a buying row, with the dashes in place of the word.
    row.action = possible ? shown(Node::buy) : kNothingHere;
    row.actionPossible = possible;
    row.buys = true;
}

Figure priceHead() { return {.label = shown(Node::price, "(", Node::million, ")")}; }

Figure priceFigure(std::string price, bool possible)
{
    return {.value = std::move(price), .tone = possible ? Tone::Plain : Tone::Faint};
}

void playPurchase(bool several) { SoundManager::playOnce(several ? Tune::BoughtSeveral : Tune::BoughtOne); }
