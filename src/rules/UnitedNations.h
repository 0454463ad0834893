#pragma once

#include <string>

/// Resolutions of the United Nations: how they are named and what they do to relations.
namespace UnitedNations {

/// What a resolution demands, as it is stored.
enum Type {
    kArmsEmbargo = 1,
    kLowerRelations,
    kMakePeace,
    kAttack,
    kEconomicHelp,
    kSpying,
    kTradeBan,
    kLeaderInCourt,
    kDisarmament,  // of weapons of mass destruction
    kFreedom,      // for a country that another owns
};

std::string requestTypeText1(int unType);                           // what a resolution demands
std::string requestTypeText2(int unVoteType);                       // a vote: 1 yes, 2 no, 3 abstain
std::string requestTypeText3(int unVoteType);                       // the same in short
std::string requestTypeText4(int resolutionYes, int resolutionNo);  // how the votes stand

// Names of pictures.
std::string requestVoteTypeImage(int unVoteType);
std::string requestStatusImage(int unStatusType);  // 1 in force, 2 rejected
std::string requestTypeImage(int unType);

/// Carries a passed resolution out: every country that is independent changes its relation to the target, and an
/// independent target its relation to them. Demands other than relations change nothing here.
void unRelationsUpdate(int targetCountryID, int resolutionType);

}  // namespace UnitedNations
