#pragma once

#include "rules/war/Generals.h"

/// A country has one general at a time, who makes some of its forces stronger in battle.
namespace Generals {

inline constexpr int kMonthsInOffice = 6;

/// Not before the last one has served so many months, nor once the country is out.
bool mayAppoint(int country);

/// A general from 1 to `kGenerals`. It costs nothing, and does nothing while the country may not.
void appoint(int country, int general);

}  // namespace Generals
