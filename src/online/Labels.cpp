/*
 * Turns the numeric codes of online play into words to show and names of pictures. Turn times,
 * skills and reputations are looked up in the constant tables below, while win conditions go
 * through `conquestsToWin` and `decidingTurn`, so the labels quote the same numbers by which the
 * winner is found. A code that fits no table gets a fallback text. Nothing here keeps state, so
 * the functions can be called in any order.
 */
#include "online/Labels.h"

#include "localisation/Text.h"
#include "online/Multiplayer.h"
#include "state/SharedArray.h"
#include "state/records/OnlineRecords.h"
#include "world/Map.h"

#include <algorithm>
#include <array>

using namespace OnlineWinCondition;

namespace {

// One unit serves both the length in seconds and the word shown, so `turnSeconds` and
// `selectedTurnTime` cannot disagree about it.
struct TimeUnit {
    int seconds;
    Node name;
};
constexpr TimeUnit kMinutes{60, Node::MULTIPL29}, kHours{3600, Node::MULTIPL31}, kDays{86400, Node::MULTIPL33};

struct TurnTime {
    int amount;
    TimeUnit unit;
};
// Turn time n stands at index n - 1: 1 is 5 minutes, 8 is 3 hours, 17 is 7 days. The position is
// the code itself, so moving or inserting an entry changes the meaning of the codes after it.
constexpr std::array<TurnTime, Multiplayer::kTurnTimes> kTimes{{{5, kMinutes},
                                                                {10, kMinutes},
                                                                {15, kMinutes},
                                                                {20, kMinutes},
                                                                {30, kMinutes},
                                                                {45, kMinutes},
                                                                {60, kMinutes},
                                                                {3, kHours},
                                                                {6, kHours},
                                                                {12, kHours},
                                                                {24, kHours},
                                                                {2, kDays},
                                                                {3, kDays},
                                                                {4, kDays},
                                                                {5, kDays},
                                                                {6, kDays},
                                                                {7, kDays}}};

/// The highest score of each skill but the last.
constexpr std::array kSkillsUpTo{0, 100, 250, 500, 750, 1000, 2500, 5000, 7500, 10000, 25000, 50000};

struct Reputation {
    int from;
    Node name;
};
// Sorted from the highest bound down, because `getReputation` takes the first entry whose `from`
// is reached. 300 fails 1001, 751 and 501 and stops at 251.
constexpr std::array<Reputation, 12> kReputations{{{1001, Node::GAMEUPDATE1346},
                                                   {751, Node::GAMEUPDATE1345},
                                                   {501, Node::GAMEUPDATE1344},
                                                   {251, Node::GAMEUPDATE1343},
                                                   {101, Node::GAMEUPDATE1342},
                                                   {1, Node::GAMEUPDATE1341},
                                                   {0, Node::GAMEUPDATE1340},
                                                   {-99, Node::GAMEUPDATE1335},
                                                   {-249, Node::GAMEUPDATE1336},
                                                   {-499, Node::GAMEUPDATE1337},
                                                   {-749, Node::GAMEUPDATE1338},
                                                   {-1000, Node::GAMEUPDATE1340}}};

constexpr int kFurtherFlags = 28;

bool isTurnTime(int turnTime) { return turnTime >= 1 && turnTime <= Multiplayer::kTurnTimes; }
// The further flags are numbered right behind the countries, from `kCountries` + 1 to `kCountries`
// + 28.
bool isFurtherFlag(int id) { return id > kCountries && id <= kCountries + kFurtherFlags; }

}  // namespace

int Multiplayer::turnSeconds(int turnTime)
{
    // The check has to come before the lookup, as 0 or 18 would index outside the table. Turn time
    // 8 gives 3 * 3600 = 10800 seconds.
    return isTurnTime(turnTime) ? kTimes[turnTime - 1].amount * kTimes[turnTime - 1].unit.seconds : 0;
}

std::string Multiplayer::selectedTurnTime(int turnTime)
{
    if (!isTurnTime(turnTime)) return words({Node::select_what, Node::MULTIPL11});
    return words({kTimes[turnTime - 1].amount, kTimes[turnTime - 1].unit.name});
}

std::string Multiplayer::selectedWinConditions(int winConditions)
{
    const std::string brief = selectedWinConditionsMin(winConditions);
    // Conditions decided by score at a fixed turn get a second phrase after a dash; for the others
    // the long form equals the short one.
    return decidingTurn(winConditions) != 0 ? words({brief, "-", Node::GAMEUPDATE1288}) : brief;
}

std::string Multiplayer::selectedWinConditionsMin(int winConditions)
{
    // Must be asked before `conquestsToWin`, which also knows this condition and would make the
    // label a bare number of countries.
    if (winConditions == kWholeWorld) return text(Node::money_unlimited_2);
    if (winConditions == kLastPlayer) return text(Node::GAMEUPDATE1289);
    // 0 means that the condition is of another kind, so the next test gets its chance; what passes
    // both is answered with the request to choose.
    if (const int conquests = conquestsToWin(winConditions)) return words({conquests, Node::GAMEUPDATE1285});
    if (const int turn = decidingTurn(winConditions)) return words({turn, Node::GAMEUPDATE1287});
    return words({Node::select_what, Node::GAMEUPDATE1284});
}

const std::string& Multiplayer::getSkills(int score)
{
    // `lower_bound` finds the first limit that is not below the score, so each limit belongs to
    // its own skill: 100 gives index 1 and text 2, 101 gives index 2 and text 3. Zero and negative
    // scores get text 1, and a score above 50000 passes all twelve limits and gets text 13.
    const auto below = std::ranges::lower_bound(kSkillsUpTo, score) - kSkillsUpTo.begin();
    return text(Family::worldscore, static_cast<int>(below) + 1);
}

const std::string& Multiplayer::getReputation(int reputation)
{
    const auto tier = std::ranges::find_if(kReputations, [=](const Reputation& one) { return reputation >= one.from; });
    return text(tier == kReputations.end() ? Node::GAMEUPDATE1339 : tier->name);
}

std::string Multiplayer::getFinalGameStatusText(int status)
{
    switch (status) {
    case SeatStatus::kOut: return text(Node::GAMEUPDATE1396);
    // The star is all that tells a player who ran out of time from one who is out otherwise.
    case SeatStatus::kTimedOut: return text(Node::GAMEUPDATE1396) + "*";
    case SeatStatus::kWinner: return text(Node::GAMEUPDATE1395);
    case SeatStatus::kDraw: return text(Node::GAMEUPDATE1397);
    default: return text(Node::player_still_active);
    }
}

const std::string& Multiplayer::CountryTextOnline(int CountryID)
{
    return isCountry(CountryID) ? text(Family::COUNTYIDONLINE, CountryID) : text(Node::GAMEDETX3);
}

std::string Multiplayer::CountryFlagImageOnline(int CountryID)
{
    // The number in the picture name starts again at 1 behind the countries: `kCountries` + 3
    // gives "multi_flag3". Numbers outside the further flags, valid or not, are left to `Map`.
    return isFurtherFlag(CountryID) ? "multi_flag" + std::to_string(CountryID - kCountries)
                                    : Map::CountryImageSprite(CountryID);
}

std::string Multiplayer::CountryLeaderImageOnline(int CountryID)
{
    // Same numbering as for the flags, but this prefix ends in an underscore and that of the flags
    // does not.
    return isFurtherFlag(CountryID) ? "multi_leader_" + std::to_string(CountryID - kCountries)
                                    : Map::CountryLeaderImageSprite(CountryID);
}
