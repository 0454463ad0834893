/*
 * Appoints a general by writing the choice and a full term into the country's record. While
 * GeneralsSelectTime is 1 or more, or the country is not independent, appoint changes nothing.
 */
#include "actions/Generals.h"

#include "actions/SetRelation.h"
#include "state/CV_Handler.h"

#include <cassert>

namespace {

CV_Handler& game = *CV_Handler::Instance;

}  // namespace

bool Generals::mayAppoint(int country)
{
    game.getPlayingCountryDataX(country);
    return game.X.GeneralsSelectTime < 1 && isIndependent(country);
}

void Generals::appoint(int country, int general)
{
    assert(general >= 1 && general <= kGenerals);
    if (!mayAppoint(country)) return;
    game.getPlayingCountryDataX(country);
    game.X.Generals = general;
    game.X.GeneralsSelectTime = kMonthsInOffice;
    game.updatePlayerCountryDataX();
}
