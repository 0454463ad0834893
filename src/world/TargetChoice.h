#pragma once

#include "state/SharedArray.h"

/// Whom a computer player acts on. All choose by the rows at hand and give 0 for nobody. A band of levels leaves its
/// bounds out: from 0 to 4 are war, cease fire and extremely hostile.
///
/// A random choice draws one country of all. Only when that one does not qualify does a fallback decide, where there is
/// one, so the fallback is what happens most.
namespace Map {

/// By the given row; the fallback is the highest id. Nobody when the choice falls on `playingPlayerID`, or on the last
/// country while it is hardly in the news.
int selectRandomTargetCountry(const IntArray& relations, int playerID, int greaterFrom, int lowerFrom,
                              int playingPlayerID);

/// By the row of X, and the last country is one like any other.
int selectRandomTargetCountryX(int playerID, int greaterFrom, int lowerFrom, int playingPlayerID);

/// An enemy that X can only reach by sea.
int CountriesAtWarWithNoBorderSeaInvade(int playerID);

/// A country that the player owns; mostly nobody, the fewer they are.
int selectRandomTargetCountryGiveIndependence(int playerID);

/// An enemy of X that Y does not like either.
int selectTargetCountryJoinWarXY(int playerIDX, int playerIDY);

/// The first in the band.
int selectTargetCountryByRelationsX(int greaterFrom, int lowerFrom);

}  // namespace Map
