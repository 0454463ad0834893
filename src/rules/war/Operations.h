#pragma once

#include "localisation/Node.h"
#include "state/central/CountryBlocks.h"

#include <span>

namespace War {

/// What an order leads to.
enum class Kind { Battle, Missiles, SeaInvasion, ToBorder, Home };

/// Whom it can reach. Aircraft need a common border or carriers.
enum class Reach { Anybody, Neighbour, ByAir, OwnCountry };

/// With whom it is allowed: only with a country that is extremely hostile or worse, or with any.
enum class Against { Hostile, Any };

/// What hangs on an operation besides the losses.
struct Stakes {
    int scoreWon = 0;
    int scoreLost = 0;
    int warWon = 0;  ///< the chance that the target declares war, in percent
    int warLost = 0;
};

/// Reported as a chance of one percent, but never drawn: nobody learns who it was.
inline constexpr int kUnseen = 1;

inline constexpr int kHurricaneCostMillions = 500;

struct Operation {
    int mission;  ///< one of `WarOperationCode`
    Node name;
    const char* picture;
    Kind kind;
    Reach reach;
    Against against;
    Stakes stakes{};

    bool movesForces() const { return kind == Kind::ToBorder || kind == Kind::Home; }
    bool needsTarget() const { return reach != Reach::OwnCountry; }
    bool reaches(const CountryBlock& country, bool targetIsNeighbour) const;
};

/// All that can be ordered, as the war room lists it.
std::span<const Operation> operations();

/// Null for a number that is none of them.
const Operation* operationOf(int mission);

/// Whether aircraft can start from the country's carriers.
bool hasCarriers(const CountryBlock& country);

}  // namespace War
