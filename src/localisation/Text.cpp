#include "localisation/Text.h"

const std::string& text(Node node)
{
    return Language::Instance().getLanguageText()[node];
}

const std::string& text(Family family, int number)
{
    return text(numbered(family, number));
}

std::string words(std::initializer_list<Piece> pieces)
{
    std::string joined;
    for (const std::string& piece : pieces) {
        if (!joined.empty() && !piece.empty()) joined += ' ';
        joined += piece;
    }
    return joined;
}

std::string labelled(const Piece& label, const Piece& value)
{
    const std::string &name = label, &what = value;
    return name.empty() ? what : name + ": " + what;
}

std::string listed(const std::vector<std::string>& pieces)
{
    std::string joined;
    for (const std::string& piece : pieces) {
        if (!joined.empty() && !piece.empty()) joined += ", ";
        joined += piece;
    }
    return joined;
}

std::string turns(long long number)
{
    return words({number, number == 1 ? Node::MULTIPL137 : Node::MULTIPL138});
}

std::string levels(long long number)
{
    return words({number, number == 1 ? Node::level : Node::spy_multi_actiontext2_9});
}
