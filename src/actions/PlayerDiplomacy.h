#pragma once

#include "actions/MilitaryAid.h"
#include "actions/Refusal.h"
#include "rules/Diplomacy.h"
#include "state/Table.h"

#include <optional>

/// The diplomacy of a country that a person leads.
namespace Diplomacy {

struct Move {
    Action action;
    int percent = 0;  ///< of the treasury, for a gift of money
};

/// Whether a person leads the country, who answers and votes in their own turn. Else the answer comes at once.
bool isAskedInPerson(int country);

/// Whether the move fits how the two countries stand, and a gift is worth something. Zombies do not talk.
bool isOffered(int country, int target, const Move& move);

/// In millions.
int costOf(int country, const Move& move);

std::optional<Refusal> whyNot(int country, int target, const Move& move);

/// What happened, as the news tells it.
struct Report {
    int RPlayerIDX;  ///< who acted
    int RPlayerIDY;
    Action relationsSelected;
    Outcome outcome;
    int levelBefore = 0;  ///< how the two stood
};

/// Pays, acts, counts the score and tells the news. For all actions but military assistance.
Report carryOut(int country, int target, const Move& move);

/// Of several kinds that the country has too few of, the last one is named.
std::optional<Refusal> whyNotAssist(int country, int target, const MilitaryAid::Assistance& counts);

/// False when no count is above 0, and nothing is sent.
bool sendAssistance(int country, int target, const MilitaryAid::Assistance& counts);

/// On allies as well, without news and without a price.
enum class Whom { Neighbours, Everybody };
std::optional<Refusal> whyNotDeclareWarOnAll(int country);
void declareWarOnAll(int country, Whom whom);

/// The news with this id, if it is a proposal that waits for the country's answer; else null. Nothing waits between
/// countries of which one has fallen.
RowOf<TblRelationsNews> waitingProposal(int country, int newsID);

/// Answers a proposal and writes the answer into its news. False when it no longer fits how the two stand: then it is
/// only closed.
bool reply(int country, int newsID, bool accepted);

}  // namespace Diplomacy
