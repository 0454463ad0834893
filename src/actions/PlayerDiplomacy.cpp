/*
 * Checks and carries out the diplomatic moves of a country that a person leads, and answers the
 * proposals that reach it. A move goes through whyNot, which begins with isOffered; carryOut does
 * not check again, so callers must ask first. carryOut dates the news, hands the move to the
 * function that fits its action, and returns a Report. Military assistance has its own pair,
 * whyNotAssist and sendAssistance. Country records pass through the shared buffers game.X and
 * game.Y, where a load replaces what was there.
 */
#include "actions/PlayerDiplomacy.h"

#include "actions/Dealings.h"
#include "actions/Independence.h"
#include "actions/SetRelation.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/CountryQueries.h"

#include <algorithm>
#include <vector>

using namespace RelationsValue;
using namespace Diplomacy;
using Independence::FreedBy;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr int kMostWarsOfAHelper = 1;
constexpr int kChanceToBroker = 33;
constexpr int kScoreForIndependence = 750, kScoreForNewState = 1000, kScoreForAllyAtWar = 75, kScoreForBrokering = 50;

// The reference is to the shared buffer game.X, not to a copy, so loading another country changes
// what it shows. Take the needed value out before calling something that loads.
const CountryBlock& loaded(int country)
{
    game.getPlayingCountryDataX(country);
    return game.X;
}

void book(int country, int cost, int score)
{
    // Loading afresh keeps what earlier steps have stored for this country. Adding to an older
    // copy and saving that would undo them.
    game.getPlayingCountryDataX(country);
    game.X.Money -= cost;
    game.X.Score += score;
    game.updatePlayerCountryDataX();
}

/// The news that follows belongs to the month that the country plays.
void dateNews(int country) { game.actualTurnNumber = loaded(country).TurnPass; }

/// All that stand at this level in the country's row.
std::vector<int> countriesAt(int country, int level)
{
    std::vector<int> found;
    for (int other = 1; other <= kCountries; ++other) {
        if (relationOf(country, other) == level) found.push_back(other);
    }
    return found;
}

// A gift's outcome depends on the sum and on the target's own view of the giver; other outcomes
// depend on the action and on whether a person leads the target. scoreAfter gives a new total
// while book adds to the old one, so the difference is booked: from 200 to 230 adds 30.
Outcome negotiate(int country, int target, const Move& move)
{
    const int cost = costOf(country, move), score = loaded(country).Score;
    const Outcome outcome = move.action == kSendMoney ? drawGift(cost, relationOf(target, country))
                                                      : drawOutcome(move.action, isAskedInPerson(target));
    book(country, cost, scoreAfter(score, move.action, outcome) - score);
    deal(country, target, move.action, outcome);
    return outcome;
}

void setFree(int country, int target, Action action)
{
    const bool founds = action == kFoundState;
    Independence::freeCountry(country, target, founds ? FreedBy::Founder : FreedBy::Owner);
    book(country, 0, founds ? kScoreForNewState : kScoreForIndependence);
    tellNews(country, target, action);
}

/// What allies do who are called, and how they must stand to the target for it.
struct Call {
    Levels followers;
    int newLevel;
    Action news;
    int scoreForEach;
};
constexpr Call kEmbargo{{kHostile, kVeryFriendly}, kVeryHostile, kSourRelations, 0};
constexpr Call kToArms{{kCeaseFire, kNeutral}, kWar, kDeclareWar, kScoreForAllyAtWar};

int stayingOut(const std::vector<int>& allies, int enemy)
{
    return static_cast<int>(
        std::ranges::count_if(allies, [enemy](int ally) { return relationOf(ally, enemy) != kWar; }));
}

Report callAllies(int country, int target, Action action)
{
    const Call& call = action == kTradeEmbargo ? kEmbargo : kToArms;
    Report report{country, target, action};
    const auto turnAgainstTarget = [&](int who) {
        setRelation(who, target, call.newLevel);
        tellNews(who, target, call.news, report.outcome);
    };
    // In an embargo the country itself turns first, while the count is still 0, so it is not one
    // of the followers. A call to arms leaves the country's own relation alone.
    if (action == kTradeEmbargo) turnAgainstTarget(country);
    const std::vector<int> allies = countriesAt(country, kAlliance);
    for (const int ally : allies) {
        if (!call.followers.contain(relationOf(ally, target))) continue;
        // Counted before the news is told, so the first ally's news carries 1 and the second's 2.
        ++report.outcome.opThreatenData;
        turnAgainstTarget(ally);
    }
    // Must follow the loop, when those who joined already stand at kWar. With four allies, one at
    // war before and two who follow, 1 stays out, and the score is 2 * 75 = 150.
    if (action == kCallAlliesToWar) report.outcome.sendingMoneyAmount = stayingOut(allies, target);
    book(country, 0, call.scoreForEach * report.outcome.opThreatenData);
    return report;
}

/// Only a stronger country is listened to. Then all the target's wars end.
Outcome brokerCeaseFire(int country, int target)
{
    game.getPlayingCountryDataX(country);
    game.getPlayingCountryDataY(target);
    // The draw takes place only if the country is stronger; then a roll of 1 to 33 out of 100
    // succeeds. The price is paid below either way, but only success scores.
    const bool agreed =
        game.attackerPower > game.defenderPower && Functions::generateRandNum(1, 100) <= kChanceToBroker;
    book(country, price(kBrokerCeaseFire), agreed ? kScoreForBrokering : 0);
    if (!agreed) return {};
    Outcome outcome{.opCeaseFireData = answerTo(kProposeCeaseFire, true)};
    // countriesAt returns a list of its own, so ending wars inside the loop does not disturb the
    // loop.
    for (const int enemy : countriesAt(target, kWar)) {
        ++outcome.opThreatenData;
        setRelation(target, enemy, kCeaseFire);
        tellNews(target, enemy, kProposeCeaseFire, outcome);
    }
    return outcome;
}

}  // namespace

bool Diplomacy::isAskedInPerson(int country)
{
    const auto plays = [country](const Seat& seat) {
        return seat.countrySelect == country && seat.playerStatus == SeatStatus::kPlaying;
    };
    return game.severalPeople() && std::ranges::any_of(game.seat, plays);
}

bool Diplomacy::isOffered(int country, int target, const Move& move)
{
    // Loaded for checkZombie in the next line.
    game.getZombiesData();
    if (!isCountry(target) || target == country || Map::checkZombie(target)) return false;
    if (!isIndependent(country)) return false;
    const int level = relationOf(country, target);
    // These two actions concern entries outside the scale from war to alliance, so they are
    // settled before levelsFor is asked.
    if (move.action == kGiveIndependence) return ownerOf(level) == country;
    if (move.action == kFoundState) return level == 0 || level >= kLeaderAssassinated;
    if (!levelsFor(move.action).contain(level)) return false;
    switch (move.action) {
    case kSendMoney: return costOf(country, move) > 0;
    case kAskForHelp: return !countriesAt(country, kWar).empty();
    case kBrokerCeaseFire: return !countriesAt(target, kWar).empty();
    default: return true;
    }
}

int Diplomacy::costOf(int country, const Move& move)
{
    if (move.action != kSendMoney) return price(move.action);
    const int money = loaded(country).Money;
    // Dividing first rounds down to whole hundreds: 12,345 at 10 percent gives 123 * 10 = 1230. A
    // treasury below 100 gives 0 for a partial gift, which isOffered then turns down. A percent
    // outside 1 to 99 means the whole treasury.
    return move.percent > 0 && move.percent < 100 ? money / 100 * move.percent : money;
}

std::optional<Refusal> Diplomacy::whyNot(int country, int target, const Move& move)
{
    using enum ErrorMessageCode;
    if (!isOffered(country, target, move)) return NoCountryFits;
    // A free move stays open to a country in debt. Without the test for cost > 0, a cost of 0
    // would exceed a treasury of -50 and be refused.
    if (const int cost = costOf(country, move); cost > 0 && cost > loaded(country).Money) return NoMoneyForDiplomacy;
    switch (move.action) {
    case kLendAid: return MilitaryAid::whyNotLend(country, target);
    case kAskForHelp: return MilitaryAid::whyNotAskForHelp(country, target);
    case kGiveIndependence:
    case kFoundState:
        if (Independence::canEquip(loaded(country), move.action == kFoundState ? FreedBy::Founder : FreedBy::Owner))
            return {};
        return TooWeakToGiveIndependence;
    default: return {};
    }
}

Report Diplomacy::carryOut(int country, int target, const Move& move)
{
    // Comes before the steps that tell news, because it sets game.actualTurnNumber to the month of
    // this country.
    dateNews(country);
    Report report{country, target, move.action, {}, relationOf(country, target)};
    switch (move.action) {
    case kLendAid: MilitaryAid::lend(country, target); break;
    case kAskForHelp: report.outcome = MilitaryAid::askForHelp(country, target, kMostWarsOfAHelper); break;
    case kGiveIndependence:
    case kFoundState: setFree(country, target, move.action); break;
    case kTradeEmbargo:
    case kCallAlliesToWar: return callAllies(country, target, move.action);
    case kBrokerCeaseFire: report.outcome = brokerCeaseFire(country, target); break;
    default: report.outcome = negotiate(country, target, move);
    }
    return report;
}

std::optional<Refusal> Diplomacy::whyNotAssist(int country, int target, const MilitaryAid::Assistance& counts)
{
    std::optional<Refusal> refusal = whyNot(country, target, {kMilitaryAssistance});
    if (refusal) return refusal;
    const CountryBlock& giver = loaded(country);
    for (std::size_t place = 0; place < counts.size(); ++place) {
        const MilitaryAid::Kind& kind = MilitaryAid::kAssistance[place];
        // A negative stock counts as none. Otherwise a count of 0 against a stock of -5 would be
        // refused, although nothing is to be sent.
        if (counts[place] > std::max(giver.*kind.stock(), 0)) refusal = kind.notSoMany;
    }
    return refusal;
}

bool Diplomacy::sendAssistance(int country, int target, const MilitaryAid::Assistance& counts)
{
    if (std::ranges::max(counts) < 1) return false;
    dateNews(country);
    MilitaryAid::assist(country, target, counts);
    return true;
}

std::optional<Refusal> Diplomacy::whyNotDeclareWarOnAll(int country)
{
    if (!isIndependent(country)) return ErrorMessageCode::OwnCountryIsOut;
    return {};
}

void Diplomacy::declareWarOnAll(int country, Whom whom)
{
    // An independent country's own entry is kIndependent, which lies above kAlliance, so the loop
    // passes over the country itself, as it does over owned and fallen ones.
    constexpr Levels kNotAtWar{kCeaseFire, kAlliance};
    game.getBordersData(country);
    for (int other = 1; other <= kCountries; ++other) {
        const bool meant = whom == Whom::Everybody || game.bordersX.BorderCountryID[other] == 1;
        if (meant && kNotAtWar.contain(relationOf(country, other))) setRelation(country, other, kWar);
    }
}

RowOf<TblRelationsNews> Diplomacy::waitingProposal(int country, int newsID)
{
    const RowOf<TblRelationsNews> news = game.db->getRelationsNewsID(newsID);
    // The test for null must stay first, as the others read the row. The test of the target keeps
    // a country from answering news meant for another.
    const bool waits = news && news->TargetRPlayerID == country && proposalOf(*news) != kNoProposal &&
                       isIndependent(country) && isOtherInPlay(country, news->PrimaryRPlayerID);
    return waits ? news : nullptr;
}

bool Diplomacy::reply(int country, int newsID, bool accepted)
{
    const RowOf<TblRelationsNews> news = waitingProposal(country, newsID);
    if (!news) return false;
    const int proposer = news->PrimaryRPlayerID;
    const auto action = static_cast<Action>(news->RelationsOP);
    const bool fits = levelsFor(action).contain(relationOf(country, proposer));
    // An outdated cease-fire proposal is recorded as accepted and any other as refused, whatever
    // the person chose. In both cases the relations stay untouched, since the update below needs
    // fits.
    if (!fits) accepted = action == kProposeCeaseFire;  // that war is over as it is; all else has come to nothing
    const Outcome outcome{.opCeaseFireData = answerTo(action, accepted)};
    if (fits) RelationsUpdate(proposer, country, action, outcome);
    if (fits && accepted && action == kProposeCeaseFire && !game.severalPeople()) endBlockades(proposer, country);
    // Runs even when the proposal no longer fits, so that the news gets its answer. The old
    // RelationsBeforeOP is passed on unchanged.
    game.updateRelationsNewsByID(newsID, proposer, country, action, news->RelationsBeforeOP, newsData(outcome),
                                 loaded(country).TurnPass);
    return fits;
}
