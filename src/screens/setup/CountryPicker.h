#pragma once

#include "platform/ScreenNames.h"

#include <vector>

class CV_Handler;

/// The countries that there are to pick from, by id.
std::vector<int> countriesToPick(CV_Handler& game);

/// The screen that asked for the country.
ScreenName pickerReturn(const CV_Handler& game);

/// Whether the search is offered in the current language. Players of the others find a country by its region.
bool canSearch();
