/*
 * Fetches texts in the current language and builds short phrases from them. A family number that
 * doesn't exist leads through noText to an empty text, which the joining functions leave out.
 */
#include "localisation/Text.h"

namespace {

template <class Pieces>
std::string joined(const Pieces& pieces, std::string_view between)
{
    std::string text;
    for (const std::string& piece : pieces) {
        // Empty pieces bring no separator: "", "a", "", "b" joined by ", " give "a, b".
        if (!text.empty() && !piece.empty()) text += between;
        text += piece;
    }
    return text;
}

}  // namespace

const std::string& text(Node node) { return Language::Instance().getLanguageText()[node]; }

const std::string& text(Family family, int number) { return text(numbered(family, number)); }

std::string words(std::initializer_list<Piece> pieces) { return joined(pieces, " "); }

std::string labelled(const Piece& label, const Piece& value)
{
    const std::string &name = label, &what = value;
    return name.empty() ? what : name + ": " + what;
}

std::string listed(const std::vector<std::string>& pieces) { return joined(pieces, ", "); }

std::string standingAlone(std::string_view piece)
{
    // One dash at most goes: "- - a" becomes "- a".
    for (const std::string_view dash : {"- ", "– ", "— "}) {
        if (piece.starts_with(dash)) return std::string(piece.substr(dash.size()));
    }
    return std::string(piece);
}

// Only 1 takes the first text; 0, 21 and -1 take the second.
std::string turns(long long number) { return words({number, number == 1 ? Node::MULTIPL137 : Node::MULTIPL138}); }

std::string levels(long long number)
{
    return words({number, number == 1 ? Node::level_after_number : Node::spy_multi_actiontext2_9});
}
