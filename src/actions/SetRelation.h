#pragma once

/// Sets the level between two countries, 1 war to 10 alliance, in both stored rows. An entry that says that a country
/// is owned or out of play stays. Copies of the rows that the caller has at hand are out of date afterwards.
void setRelation(int first, int second, int level);

/// What the stored row of `country` says of `other`: one of `RelationsValue`, 0 where there is no such country.
int relationOf(int country, int other);
