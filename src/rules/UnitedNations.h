#pragma once

#include "state/RelationsValue.h"

#include <string>

/// Resolutions of the United Nations: what they cost, what they do and how they are named.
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

inline constexpr int kFee = 100;  // millions, for asking

/// Money set aside for voters, in millions.
struct Bribe {
    int pool = 0;
    int perMillionPeople = 0;
};

inline constexpr int kSmallestPool = 2;

/// What a person's choice of a pool and a rate comes to: no rate without a pool, and no pool without a rate.
constexpr Bribe bribeOf(int pool, int rate)
{
    constexpr int kLowestRate = 10;
    return pool < kSmallestPool ? Bribe{} : Bribe{pool, rate > 0 ? rate : kLowestRate};
}

/// The country that the target of a resolution stands for, also one that is to be freed; 0 for none.
constexpr int countryOf(int target)
{
    const int country = target > RelationsValue::kOwned ? target - RelationsValue::kOwned : target;
    return isCountry(country) ? country : 0;
}

constexpr bool helpsTarget(int type) { return type == kMakePeace || type == kEconomicHelp; }
constexpr bool harmsTarget(int type) { return !helpsTarget(type) && type != kFreedom; }

/// So long it waits for its vote, and so long it holds once it has passed.
constexpr int monthsInForce(int type) { return type == kArmsEmbargo ? 6 : type == kSpying ? 3 : 1; }

/// A drawn part of a country's money. One with little sets nothing aside.
Bribe setAside(int money, int mostPercent);

/// A relation with the target after a passed resolution. What the resolution cannot reach stays as it is.
int relationAfter(int resolutionType, int level);

std::string requestTypeText1(int unType);                           // what a resolution demands
std::string requestTypeText2(int unVoteType);                       // one of `VoteType`
std::string requestTypeText3(int unVoteType);                       // the same in short
std::string requestTypeText4(int resolutionYes, int resolutionNo);  // how the votes stand

std::string requestTypeImage(int unType);  // the name of its picture

}  // namespace UnitedNations
