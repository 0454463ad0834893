#include "rules/UnitedNations.h"

#include "localisation/Text.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"

#include <algorithm>
#include <array>

namespace {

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

/// Green for a yes or what is in force, red for a no or what was rejected.
std::string lamp(int state) { return state == 1 ? "icon_greendot" : state == 2 ? "icon_reddot" : "icon_orangedot"; }

/// A relation after a passed resolution. Peace, alliances and what a resolution cannot reach stay as they are.
int relationAfter(int resolutionType, int level)
{
    switch (resolutionType) {
    case UnitedNations::kLowerRelations: return level >= 3 && level <= 8 ? level - 1 : level;
    case UnitedNations::kMakePeace: return level >= 1 && level <= 6 ? level + 1 : level;
    case UnitedNations::kAttack:
        if (level < 2 || level > 6) return level;
        return level <= 3 ? 1 : level - 2;
    case UnitedNations::kTradeBan: return level >= 5 && level <= 9 ? 4 : level;
    default: return level;
    }
}

}  // namespace

std::string UnitedNations::requestTypeText1(int unType) { return text(resolution(unType).title); }

std::string UnitedNations::requestTypeText2(int unVoteType)
{
    return text(Family::united_nations_, unVoteType >= 1 && unVoteType <= 3 ? 41 + unVoteType : 45);
}

std::string UnitedNations::requestTypeText3(int unVoteType)
{
    return text(unVoteType == 1   ? Node::united_nations_55
                : unVoteType == 2 ? Node::united_nations_56
                                  : Node::united_nations_41);
}

std::string UnitedNations::requestTypeText4(int resolutionYes, int resolutionNo)
{
    return text(resolutionYes > resolutionNo ? Node::united_nations_63 : Node::united_nations_64);
}

std::string UnitedNations::requestVoteTypeImage(int unVoteType) { return lamp(unVoteType); }
std::string UnitedNations::requestStatusImage(int unStatusType) { return lamp(unStatusType); }
std::string UnitedNations::requestTypeImage(int unType) { return resolution(unType).picture; }

void UnitedNations::unRelationsUpdate(int targetCountryID, int resolutionType)
{
    CV_Handler& game = *CV_Handler::Instance;
    RelationSlot& target = game.relationsY;
    RelationSlot& other = game.relationsZ;
    game.getPlayerRelationDataY(targetCountryID);
    if (!target.Data) return;

    const bool targetIsFree = target.ID[targetCountryID] == RelationsValue::kIndependent;
    for (int country = 1; country <= kCountries; ++country) {
        if (country == targetCountryID) continue;
        game.getPlayerRelationDataZ(country);
        if (other.ID[country] == RelationsValue::kIndependent) {
            other.ID[targetCountryID] = relationAfter(resolutionType, other.ID[targetCountryID]);
            game.updatePlayerDiplomacyZ(RelationsFrom::ID);
        }
        if (targetIsFree) target.ID[country] = relationAfter(resolutionType, target.ID[country]);
    }
    game.updatePlayerDiplomacyY(RelationsFrom::ID);
}
