/*
 * Finds texts by name or by family and number, and gives nodes their names back. The name tables
 * come from the same list as the enums, so a position in them equals the enum's value. Both
 * lookups build their index on first use and answer noText when nothing matches.
 */
#include "localisation/Node.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <iterator>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace {

constexpr const char* kNodeNames[] = {
    "noText",
#define NODE(name) #name,
#define FAMILY(name)
#include "localisation/NodeList.inc"
#undef NODE
#undef FAMILY
};

constexpr std::string_view kFamilyNames[] = {
#define NODE(name)
#define FAMILY(name) #name,
#include "localisation/NodeList.inc"
#undef NODE
#undef FAMILY
};

struct Member {
    int number;
    Node node;
};

using Members = std::vector<Member>;  // by number

using Families = std::array<Members, std::size(kFamilyNames)>;

// Splits each name before its closing digits: GAMEDETX12 is cut at 8 into GAMEDETX and 12.
Families sortIntoFamilies()
{
    Families families;
    for (std::size_t i = 1; i < std::size(kNodeNames); ++i) {
        const std::string_view name = kNodeNames[i];
        const auto digits = name.find_last_not_of("0123456789") + 1;
        const auto* family = std::ranges::find(kFamilyNames, name.substr(0, digits));
        int number = 0;
        // Names without a listed family, without digits or with a number too big for int stay out.
        if (family == std::end(kFamilyNames) ||
            std::from_chars(name.data() + digits, name.data() + name.size(), number).ec != std::errc{})
            continue;
        families[family - kFamilyNames].push_back({number, static_cast<Node>(i)});
    }
    // numbered() searches by halves and needs this order.
    for (Members& members : families) std::ranges::sort(members, {}, &Member::number);
    return families;
}

}  // namespace

Node numbered(Family family, int number)
{
    static const Families families = sortIntoFamilies();
    const Members& members = families[static_cast<std::size_t>(family)];
    const auto member = std::ranges::lower_bound(members, number, {}, &Member::number);
    // lower_bound stops at the first number not below the wanted one: with 2 and 5 present, 3
    // lands on 5, hence the check for equality.
    return member != members.end() && member->number == number ? member->node : Node::noText;
}

const char* nodeName(Node node) { return kNodeNames[static_cast<std::size_t>(node)]; }

Node nodeNamed(std::string_view name)
{
    // The keys are views of string literals, which live as long as the program.
    static const auto nodes = [] {
        std::unordered_map<std::string_view, Node> byName;
        for (std::size_t i = 1; i < std::size(kNodeNames); ++i) byName.emplace(kNodeNames[i], static_cast<Node>(i));
        return byName;
    }();
    if (name.starts_with('_')) name.remove_prefix(1);
    const auto node = nodes.find(name);
    return node == nodes.end() ? Node::noText : node->second;
}
