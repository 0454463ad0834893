#pragma once

#include <cstddef>
#include <cstdint>
#include <string_view>

/// Every text of the game by its name in the language files, in their order. Names lose the underscore that they begin
/// with there, as C++ keeps such names for itself: `_GAMEDETX12` is `Node::GAMEDETX12`. `Node::noText` reads as "".
enum class Node : std::uint16_t {
    noText,
#define NODE(name) name,
#define FAMILY(name)
#include "localisation/NodeList.inc"
#undef NODE
#undef FAMILY
};

/// The names that differ only in the number at their end: `GAMEDETX` stands for `GAMEDETX2` to `GAMEDETX998`.
enum class Family : std::uint16_t {
#define NODE(name)
#define FAMILY(name) name,
#include "localisation/NodeList.inc"
#undef NODE
#undef FAMILY
};

/// The texts that a language file holds, the spare ones included.
inline constexpr std::size_t kNodes = 0
#define NODE(name) +1
#define FAMILY(name)
#include "localisation/NodeList.inc"
#undef NODE
#undef FAMILY
    ;

/// A text of a family by its number, such as the name of a country: `numbered(Family::COUNTYID, country)`. `noText`
/// when the family has no such number.
Node numbered(Family family, int number);

/// The name as the code has it.
const char* nodeName(Node node);

/// The text with a name from a data file, such as "_GAMEDETX12". `noText` when there is none.
Node nodeNamed(std::string_view name);
