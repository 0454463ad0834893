#pragma once

#include <functional>

/// Sets the level between two countries, 1 war to 10 alliance, in both stored rows. An entry that says that a country
/// is owned or out of play stays. Copies of the rows that the caller has at hand are out of date afterwards.
void setRelation(int first, int second, int level);

/// The same where the new level follows from the old one, which the two rows need not agree on.
void changeRelation(int first, int second, const std::function<int(int level)>& levelAfter);

/// What the stored row of `country` says of `other`: one of `RelationsValue`, 0 where there is no such country.
int relationOf(int country, int other);

/// Neither owned nor out of play.
bool isIndependent(int country);

/// Whether `other` is a country, not this one, and neither owned nor out of play.
bool isOtherInPlay(int country, int other);
