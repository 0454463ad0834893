#pragma once

#include "platform/Widgets.h"
#include "state/records/OnlineRecords.h"

#include <initializer_list>

/// What lists and profiles tell of an online player.
enum class Fact {
    ID,
    Wins,
    Draws,
    Losses,
    Rank,
    Skill,
    Reputation,
    ReputationInPoints,
    AwayFor,
    Language,
    Home,
    Friends,
    Friendship
};

std::vector<Figure> factsOf(const OnlinePlayer& player, std::initializer_list<Fact> facts);

/// "Label: value", ready for the screen.
std::string factLine(const OnlinePlayer& player, Fact fact);

/// Portrait, nickname and home country, with the chief facts below them.
Row playerRow(const OnlinePlayer& player);
