#pragma once

#include "actions/Refusal.h"
#include "rules/Spy.h"

#include <optional>

struct SpyOrder {
    int country = 0;
    int mission = 0;  ///< one of `Spy::Mission`
    int target = 0;
};

/// Pays for a mission of agents and has them do their work. What comes of it is stored and told, also where it concerns
/// others: a third country that is framed, an alliance after rigged elections, the end of a country without its leader.
/// Only a country whose relations with the target are worse than `framedBelow` can be framed.
Spy::Report sendSpies(const SpyOrder& order, int framedBelow);

/// The protection of the target against which a mission can do nothing.
std::optional<Refusal> whyGuarded(int mission, const CountryBlock& target);

std::optional<Refusal> whyNotSendSpyMission(const SpyOrder& order);

/// Any mission that a person orders. Rebels are infiltrated at home, whatever the target; flights make no news and may
/// be repeated.
Spy::Report sendSpyMission(const SpyOrder& order);
