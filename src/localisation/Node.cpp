#include "localisation/Node.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace {

constexpr std::array kNodeNames{
    "noText",
#define NODE(name) #name,
#define FAMILY(name)
#include "localisation/NodeList.inc"
#undef NODE
#undef FAMILY
};

constexpr std::array<std::string_view, std::size_t{0}
#define NODE(name)
#define FAMILY(name) +1
#include "localisation/NodeList.inc"
#undef NODE
#undef FAMILY
                     >
    kFamilyNames{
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

std::array<Members, kFamilyNames.size()> sortIntoFamilies()
{
    std::array<Members, kFamilyNames.size()> families;
    for (std::size_t i = 1; i < kNodeNames.size(); ++i) {
        const std::string_view name = kNodeNames[i];
        const auto digits = name.find_last_not_of("0123456789") + 1;
        const auto family = std::ranges::find(kFamilyNames, name.substr(0, digits));
        int number = 0;
        if (family == kFamilyNames.end() ||
            std::from_chars(name.data() + digits, name.data() + name.size(), number).ec != std::errc{})
            continue;
        families[family - kFamilyNames.begin()].push_back({number, static_cast<Node>(i)});
    }
    for (Members& members : families) std::ranges::sort(members, {}, &Member::number);
    return families;
}

}  // namespace

Node numbered(Family family, int number)
{
    static const auto families = sortIntoFamilies();
    const Members& members = families[static_cast<std::size_t>(family)];
    const auto member = std::ranges::lower_bound(members, number, {}, &Member::number);
    return member != members.end() && member->number == number ? member->node : Node::noText;
}

const char* nodeName(Node node)
{
    return kNodeNames[static_cast<std::size_t>(node)];
}

Node nodeNamed(std::string_view name)
{
    static const auto nodes = [] {
        std::unordered_map<std::string_view, Node> byName;
        for (std::size_t i = 1; i < kNodeNames.size(); ++i) byName.emplace(kNodeNames[i], static_cast<Node>(i));
        return byName;
    }();
    if (name.starts_with('_')) name.remove_prefix(1);
    const auto node = nodes.find(name);
    return node == nodes.end() ? Node::noText : node->second;
}
