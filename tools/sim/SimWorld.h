#pragma once

#include <cstdint>
#include <string>
#include <vector>

/// A world without a window, in which nobody plays but the computer.
namespace sim {

struct Game {
    std::uint64_t seed = 1;
    int country = 58;  // of the person who sits idle
    int difficulty = 2;
    int scenario = 0;
};

void build(const Game& game);

/// A month, as the pass-turn screen lets it go by. Gives the driver's progress at the end.
int passTurn();

/// What a month left behind.
struct Month {
    int number = 0;
    int alive = 0, owned = 0, assassinated = 0, fallen = 0, collapsed = 0;  // countries
    int wars = 0;                                                           // pairs of living countries
    std::int64_t people = 0, money = 0, troops = 0;
    int economyNews = 0, relationsNews = 0, spyNews = 0, warNews = 0, generalNews = 0;
};

Month lookAround();

/// The rules of the world that do not hold, each said in a few words.
std::vector<std::string> brokenRules();

/// Both as a line of JSON.
std::string line(const Month& month, const std::vector<std::string>& broken);

}  // namespace sim
