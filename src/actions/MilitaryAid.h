#pragma once

#include "actions/Refusal.h"
#include "rules/Diplomacy.h"
#include "rules/Units.h"

#include <array>
#include <optional>

/// What friends do for each other's wars.
namespace MilitaryAid {

// Aid is a package of forces that is lent. It comes home after some months, once the receiver is at peace.

struct Lent {
    Units::Kind kind;
    int count;

    constexpr auto stock() const { return Units::kAll[kind].stock; }
};
inline constexpr int kLentTroops = 20'000;
inline constexpr auto kLentWeapons = std::to_array<Lent>({{Units::kAPCs, 750},
                                                          {Units::kTanks, 500},
                                                          {Units::kArtillery, 500},
                                                          {Units::kHelicopters, 48},
                                                          {Units::kJets, 24}});

std::optional<Refusal> whyNotLend(int giver, int receiver);
void lend(int giver, int receiver);

/// A month goes by for all packages that the country has lent.
void militaryAidCheck(int giver);

// Assistance is given for good.

struct Kind {
    Units::Kind units;
    ErrorMessageCode notSoMany;

    constexpr auto stock() const { return Units::kAll[units].stock; }
};
inline constexpr auto kAssistance = std::to_array<Kind>({
    {Units::kAPCs, ErrorMessageCode::NotSoManyAPCs},
    {Units::kTanks, ErrorMessageCode::NotSoManyTanks},
    {Units::kArtillery, ErrorMessageCode::NotSoMuchArtillery},
    {Units::kAntiAir, ErrorMessageCode::NotSoMuchAntiAir},
    {Units::kHelicopters, ErrorMessageCode::NotSoManyHelicopters},
    {Units::kJets, ErrorMessageCode::NotSoManyJets},
    {Units::kShips, ErrorMessageCode::NotSoManyShips},
    {Units::kSubmarines, ErrorMessageCode::NotSoManySubmarines},
});

/// How many of each kind, in their order. A count below 1 moves nothing.
using Assistance = std::array<int, kAssistance.size()>;

void assist(int giver, int receiver, const Assistance& counts);

// Help is asked for in a war, of each friend once a month.

enum Help { kNoHelp, kMoney, kAPCs, kTanks, kArtillery, kJoinsTheWar };

std::optional<Refusal> whyNotAskForHelp(int country, int friendly);

/// A friend who has more than `mostWars` wars of its own refuses.
Diplomacy::Outcome askForHelp(int country, int friendly, int mostWars = kCountries);

}  // namespace MilitaryAid
