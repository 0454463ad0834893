#pragma once

#include "rules/Diplomacy.h"
#include "state/central/ComputerSettings.h"
#include "state/central/CountryBlocks.h"

#include <array>
#include <cstdint>

// The month of a computer player. A step that concerns its country alone changes the given block, which the caller
// stores. A step that concerns others too is told the country, and stores all that it changes.

/// What a computer player does to other countries, in the order of the rolls that lead to it. Each value is the highest
/// roll of 1000.
inline constexpr std::array kDiplomacyRolls{
    &ComputerSettings::RelationsChanceForWar,
    &ComputerSettings::RelationsChanceForThreaten,
    &ComputerSettings::RelationsChanceForImprove,
    &ComputerSettings::RelationsChanceForSignPeace,
    &ComputerSettings::RelationsChanceForSignAlliance,
    &ComputerSettings::RelationsChanceForCancelAlliance,
    &ComputerSettings::RelationsChanceForBreakPeace,
    &ComputerSettings::RelationsChanceForSourRelations,
    &ComputerSettings::RelationsChanceForSendMoney,
    &ComputerSettings::RelationsChanceForSendMilitaryAid,
    &ComputerSettings::RelationsChanceForMilitaryAssistance,
    &ComputerSettings::RelationsChanceForAskForHelp,
    &ComputerSettings::RelationsChanceForGiveIndependence,
};

/// The pots that a country's money is cut into. What one step leaves goes to the next one.
struct ComputerBudget {
    int unit = 0;  // a hundredth of the money
    int wars = 0;  // when the month began
    std::int64_t economy = 0;
    std::int64_t research = 0;
    std::int64_t defence = 0;
    std::int64_t relations = 0;
};

ComputerBudget splitMoney(int money, int wars);

/// At most one technology for the people and one for the army.
void buyTechnology(CountryBlock& country, ComputerBudget& budget);

/// Seeks a cease fire when wars go badly, calls the allies in, and does one thing more.
void negotiate(int country, ComputerBudget& budget);

/// Two countries deal with each other once a month: after that nothing happens. A person is asked for what needs
/// consent and answers later; a computer player agrees at once. `amount` is that of a gift.
void RelationsUpdateSent(int country, int target, Diplomacy::Action action, int amount = 0);

/// Most allies of a country, a person's too, turn against its first enemy: friends of the enemy sour their relations,
/// the others declare war. People decide for themselves.
void alliesGoingToWar(int country);

// Things to do that move forces, people or money themselves.
void sendMilitaryAid(int country);
void sendMilitaryAssistance(int country);
void askForHelp(int country);
void giveIndependence(int country);

/// A batch of one weapon, for what the other steps have left. The rest becomes the country's money.
void buyWeapons(CountryBlock& country, const ComputerBudget& budget);
