#pragma once

#include "state/records/NewsRecords.h"

#include <string>

/// What countries do to each other short of war operations: what it costs, how it ends, and what it does to relations.
namespace Diplomacy {

/// The numbers are those of the relations news.
enum Action {
    kProposeCeaseFire = 1,
    kDeclareWar,
    kThreaten,
    kImproveRelations,
    kSignPeace,
    kSignAlliance,
    kCancelAlliance,
    kBreakPeace,
    kSourRelations,
    kSendMoney,
    kLendAid = 14,
    kAidCameHome,
    kAskForHelp,
    kGiveIndependence,
    kFoundState,
    kTradeEmbargo = 31,
    kCallAlliesToWar,
    kBrokerCeaseFire,
    kMilitaryAssistance,
};

/// What an action costs in millions; money sent is not counted.
int price(Action action);

/// How an action ended, as its news keeps it.
struct Outcome {
    int opRelationsImprove = 0;  ///< levels that a gift won
    int opCeaseFireData = 0;  ///< the answer: see `answerTo` and `Proposal`; of help, the enemy that the friend fights
    int opThreatenData = 0;   ///< 1 when a threat worked; the kind of `Help`; how many countries followed a call
    int sendingMoneyAmount = 0;  ///< of a gift or of help; how many allies stayed out of a war

    bool operator==(const Outcome&) const = default;
};

/// The news says yes to a cease fire with 1, and to all else with 0.
constexpr int answerTo(Action action, bool accepted) { return (action == kProposeCeaseFire) == accepted; }
constexpr bool isAccepted(Action action, const Outcome& outcome)
{
    return outcome.opCeaseFireData == answerTo(action, true);
}

/// What stands in place of the answer until a person has given it.
enum Proposal { kNoProposal, kCeaseFireProposed = 2, kBetterRelationsProposed, kPeaceProposed, kAllianceProposed };

/// None for an action that needs no consent.
Proposal proposalFor(int action);

/// Other rows may hold the same number for something else, so what was done decides as well.
Proposal proposalOf(const TblRelationsNews& news);

/// The levels of relations from `low` to `high`.
struct Levels {
    int low, high;
    constexpr bool contain(int level) const { return level >= low && level <= high; }
};

/// How two countries must stand for a player to take an action. None for those that free a country.
Levels levelsFor(Action action);

/// Draws how a player's step toward another country ends. A person decides on a proposal later.
Outcome drawOutcome(Action action, bool toPerson);

/// Draws what a gift wins; `level` is how the receiver thinks of the giver.
Outcome drawGift(int amount, int level);

/// How one country thinks of the other after the action.
int levelAfter(int level, Action action, const Outcome& outcome);

/// A player's score after a step toward another country or away from it.
int scoreAfter(int score, Action action, const Outcome& outcome);

std::string DiplomacyLevelText(int levelID);  // with the owner of a country that is owned
std::string DiplomacyTypeText(int levelID);

}  // namespace Diplomacy
