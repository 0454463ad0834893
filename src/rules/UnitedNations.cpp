/*
 * Supplies the figures and wordings behind resolutions: money drawn for voters, the shift in a
 * relation after a vote, and texts and pictures for types and votes. Title and picture of a type
 * come from one table through `resolution`, so both fall back to the same entry for an unknown
 * type. The functions keep no state between calls, and only `setAside` draws random numbers.
 */
#include "rules/UnitedNations.h"

#include "localisation/Text.h"
#include "state/Functions.h"
#include "state/ResolutionValues.h"

#include <array>

namespace {

// Position in the table is the number of the type, so its order has to follow
// `UnitedNations::Type`.
struct Resolution {
    Node title;
    const char* picture;
};

/// By type; 0 stands for a type that does not exist.
constexpr auto kResolutions = std::to_array<Resolution>({
    {Node::united_nations_30, "icon_united_nations"},
    {Node::united_nations_9, "un_all_must_help_to_restrict_arms"},
    {Node::united_nations_10, "un_all_must_lower_relations_with_the_country"},
    {Node::united_nations_7, "un_all_must_make_peace_with_the_country"},
    {Node::united_nations_8, "un_all_must_attack_the_country"},
    {Node::united_nations_11, "un_all_must_help_economically_to_the_country"},
    {Node::united_nations_12, "un_all_must_send_more_spies_to_the_country"},
    {Node::united_nations_13, "un_all_must_ban_all_economic_relations"},
    {Node::united_nations_14, "un_we_demand_to_put_in_court_the_leader"},
    {Node::united_nations_15, "un_we_demand_that_all_forbidden_weapons_will_disarm"},
    {Node::united_nations_16, "un_we_demand_to_give_freedom"},
});

const Resolution& resolution(int type)
{
    return kResolutions[type >= 1 && type < static_cast<int>(kResolutions.size()) ? type : 0];
}

}  // namespace

UnitedNations::Bribe UnitedNations::setAside(int money, int mostPercent)
{
    if (money < 1000) return {};
    // A percentage of the money; dividing first keeps the product small enough for an int. With
    // 5,050 and a draw of 20, the pool is 20 * 50 = 1,000.
    const int pool = Functions::generateRandNum(15, mostPercent) * (money / 100);
    return {pool, Functions::generateRandNum(10, 50)};
}

// Each demand acts only on a range of levels. Lowering and making peace move a relation by a
// single step, while a trade ban sets one fixed level.
int UnitedNations::relationAfter(int resolutionType, int level)
{
    using namespace RelationsValue;
    switch (resolutionType) {
    case kLowerRelations: return level >= kMostHostile && level <= kVeryFriendly ? level - 1 : level;
    case kMakePeace: return level >= kWar && level <= kSlightlyHostile ? level + 1 : level;
    case kAttack:
        if (level < kCeaseFire || level > kSlightlyHostile) return level;
        // Up to `kMostHostile` the relation turns straight into war; above that it drops two
        // steps.
        return level <= kMostHostile ? kWar : level - 2;
    case kTradeBan: return level >= kHostile && level <= kPeace ? kVeryHostile : level;
    default: return level;
    }
}

std::string UnitedNations::requestTypeText1(int unType) { return text(resolution(unType).title); }

std::string UnitedNations::requestTypeText2(int unVoteType)
{
    switch (unVoteType) {
    case VoteType::kYes: return text(Node::united_nations_42);
    case VoteType::kNo: return text(Node::united_nations_43);
    case VoteType::kAbstain: return text(Node::united_nations_44);
    default: return text(Node::united_nations_45);
    }
}

std::string UnitedNations::requestTypeText3(int unVoteType)
{
    // Unlike the long form, this gives an abstention and an unknown vote the same text.
    return text(unVoteType == VoteType::kYes  ? Node::united_nations_55
                : unVoteType == VoteType::kNo ? Node::united_nations_56
                                              : Node::united_nations_41);
}

std::string UnitedNations::requestTypeText4(int resolutionYes, int resolutionNo)
{
    // A tie reads like a majority against: 5 to 5 takes the second text.
    return text(resolutionYes > resolutionNo ? Node::united_nations_63 : Node::united_nations_64);
}

std::string UnitedNations::requestTypeImage(int unType) { return resolution(unType).picture; }
