#pragma once

#include "localisation/Language.h"

#include <concepts>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

/// A text of the current language as its file has it.
const std::string& text(Node node);
const std::string& text(Family family, int number);

/// A part of a longer text: a node, a whole number, or words that are ready.
class Piece {
public:
    Piece(Node node) : text_(text(node)) {}
    Piece(std::string words) : text_(std::move(words)) {}
    Piece(std::string_view words) : text_(words) {}
    Piece(const char* words) : text_(words) {}
    template <std::integral Number>
    requires(!std::same_as<Number, bool> && !std::same_as<Number, char>) Piece(Number number)
        : text_(std::to_string(number))
    {
    }

    operator const std::string&() const { return text_; }

private:
    std::string text_;
};

/// The pieces with a blank between them, to be joined further.
std::string words(std::initializer_list<Piece> pieces);

/// The pieces with a blank between them, ready for the screen: `shown(Node::BACK)`, `shown(5, Node::units)`. Every text
/// that a player reads goes through this once.
template <typename... Pieces>
std::string shown(const Pieces&... pieces)
{
    return Language::checkLanguageDirection(words({Piece(pieces)...}));
}

/// "Label: value". A label that ends in a colon keeps it, an empty one falls away.
std::string labelled(const Piece& label, const Piece& value);

/// The pieces that are not empty with a comma between them.
std::string listed(const std::vector<std::string>& pieces);

/// A piece that is written to follow a name, for a line without one: a dash that ties it to the name falls away.
std::string standingAlone(std::string_view piece);

/// "1 turn", "5 turns".
std::string turns(long long number);

/// "1 level", "5 levels".
std::string levels(long long number);

/// What a person typed, such as a nickname, to be joined into a text: it stays as typed, whatever way it reads.
/// So that it stays in its box too, it breaks no line, and what is very long ends in "…".
std::string typed(std::string_view words);

/// Whether it has nothing to be seen: a name of blanks is none.
bool isBlank(std::string_view words);
