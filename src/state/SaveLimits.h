#pragma once

#include "state/SaveData.h"

#include <cstddef>
#include <string>
#include <string_view>

// How much the game takes in from outside. Each limit is several times what play comes to. The player's own file has
// none: it only ever holds what passed these, and what was played.

inline constexpr std::size_t kMostGameBytes = 16 << 20;  // a world is 1 MB
inline constexpr std::size_t kMostTextBytes = 1024;      // a name, an address, the figures of a spy's report
inline constexpr std::size_t kMostNumbers = TblBorders::kGroup * kCountrySlots;  // in one column

/// Enough for a row for each country, and for a list of the server.
template <class Record>
inline constexpr int kMostRows = 1000;

/// Two months of news, in which eight people did something to every country.
template <class Record>
requires requires(const Record& row) { row.turn(); }
inline constexpr int kMostRows<Record> = 10'000;

template <>
inline constexpr int kMostRows<TblHotSeatMessages> = 10'000;
template <>
inline constexpr int kMostRows<TblUnitedNationsVotes> = 200 * kCountries;  // all vote on each resolution
template <>
inline constexpr int kMostRows<TblCountriesOrder> = 50 * kCountries;  // a name in each language

/// Any text from outside, typed or received, as it can be kept: valid UTF-8, with the replacement character for each
/// byte that was not and for NUL, and cut between two letters so that it has at most so many bytes.
std::string fitForSaving(std::string_view text, std::size_t mostBytes = kMostTextBytes);
