#pragma once

#include "state/central/CountryBlocks.h"

/// What the steps of a turn have in common.
namespace PassTurnFunctions {

/// Whether a person plays the country. In a game of several people an empty seat counts as the country 0.
bool verifyHumanPlayer(int checkPlayerID);

/// The country of the person whose turn it is.
int getHumanPlayerNumber();

/// The country whose start values count for this one: in an equal start an id that nobody has.
int baseCountry(const CountryBlock& country);

/// How computer players spend, how they treat others and what conquered people are worth, for this game's difficulty or
/// by the sandbox values.
void defineGameSettings();

/// What one computer player asks of another country or does to it.
struct DiplomacyAction {
    int RelationsOP;        // 1 cease fire to 10 send money
    int CeaseFireData = 0;  // 1 agreed; 2 to 5 a proposal that waits for a person's answer
    int ThreatenData = 0;   // 1 the target gives in
    int MoneySent = 0;
};

/// Carries the action out and reports it. Two countries deal with each other once a month: after that nothing happens.
void RelationsUpdateSent(int country, int target, const DiplomacyAction& action);

/// Most allies of the country in the X slot turn against its first enemy: friends of the enemy sour their relations,
/// the others declare war. People decide for themselves.
void alliesGoingToWar();

}  // namespace PassTurnFunctions
