#pragma once

#include "state/CV_Handler.h"

/// Changes what is stored of a country. The blocks X and Y stay as they are.
template <class Change>
void change(int country, Change edit)
{
    CV_Handler& game = *CV_Handler::Instance;
    game.getPlayingCountryDataT(country);
    edit(game.T);
    game.updatePlayerCountryDataT();
}
