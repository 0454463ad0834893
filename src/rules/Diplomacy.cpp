#include "rules/Diplomacy.h"

#include "localisation/Text.h"
#include "platform/Random.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

#include <algorithm>
#include <array>

using namespace RelationsValue;

namespace {

constexpr std::array kPrices{0, 1000, 0, 500, 3000, 5000, 7000};  // by action

int roll() { return static_cast<int>(Random::source().range(1, 1002)); }

/// What a gift wins: the first row that fits the amount, the roll and how the receiver thinks of the giver.
struct Gift {
    int least, most;
    int firstRoll, lastRoll;
    int upToLevel;
    int wins;
};
constexpr int kAny = 1'000'000'000;
constexpr auto kGifts = std::to_array<Gift>({
    {1, 249, 901, 1001, 8, 1},
    {250, 499, 801, 1001, 8, 1},
    {500, 999, 901, 1001, 7, 2},
    {500, 999, 1, 900, 8, 1},
    {1000, 2999, 701, 1001, 7, 2},
    {1000, 2999, 1, 900, 8, 1},
    {3000, kAny, 1, 150, 6, 3},
    {3000, kAny, 151, 500, 7, 2},
    {3000, kAny, 151, 500, 8, 1},
});

int winsByGift(int amount, int level)
{
    const int drawn = roll();
    const auto fits = [=](const Gift& gift) {
        return amount >= gift.least && amount <= gift.most && drawn >= gift.firstRoll && drawn <= gift.lastRoll &&
               level <= gift.upToLevel;
    };
    const auto gift = std::find_if(kGifts.begin(), kGifts.end(), fits);
    return gift == kGifts.end() ? 0 : gift->wins;
}

/// What is said of a country that is owned or out of play stays.
void set(int& entry, int level)
{
    if (entry < kIndependent) entry = level;
}

void endBlockades(CV_Handler& game, int countryX, int countryY)
{
    for (const int country : {countryX, countryY}) {
        if (game.BlockadeData[country] == 1) game.BlockadeData[country] = 0;
    }
}

/// How one country thinks of the other after the action.
int levelAfter(int level, int action, const Diplomacy::Outcome& outcome, bool proposalAccepted)
{
    const auto changedBy = [level](int levels) { return std::clamp<int>(level + levels, kWar, kAlliance); };
    switch (action) {
    case Diplomacy::kProposeCeaseFire: return outcome.opCeaseFireData == Diplomacy::kAccepted ? kCeaseFire : level;
    case Diplomacy::kDeclareWar: return kWar;
    case Diplomacy::kThreaten: return changedBy(outcome.opThreatenData == 1 ? 1 : -1);
    case Diplomacy::kImproveRelations: return proposalAccepted ? changedBy(1) : level;
    case Diplomacy::kSignPeace: return proposalAccepted ? kPeace : level;
    case Diplomacy::kSignAlliance: return proposalAccepted ? kAlliance : level;
    case Diplomacy::kCancelAlliance: return kPeace;
    case Diplomacy::kBreakPeace: return kNeutral;
    case Diplomacy::kSourRelations: return changedBy(-1);
    case Diplomacy::kSendMoney: return changedBy(outcome.opRelationsImprove);
    default: return level;
    }
}

/// Applies an action to copies of the rows at hand and leaves these there.
void apply(int action, Diplomacy::Outcome& outcome, int moneySent, bool human, bool proposalAccepted,
           RelationSlot& slotX)
{
    CV_Handler& game = *CV_Handler::Instance;
    game.BlockadeData = game.BlockadeData ? game.BlockadeData.copy() : newCountryRow();
    if (slotX.Data) slotX.Data = slotX.Data.copy();
    if (game.relationsY.Data) game.relationsY.Data = game.relationsY.Data.copy();
    int& ofY = game.relationsY.Data[outcome.RPlayerIDX];
    int& ofX = slotX.Data[outcome.RPlayerIDY];

    if (action == Diplomacy::kProposeCeaseFire && outcome.opCeaseFireData == Diplomacy::kAccepted && !human) {
        endBlockades(game, outcome.RPlayerIDX, outcome.RPlayerIDY);
    }
    if (action == Diplomacy::kSendMoney) {
        if (const int won = winsByGift(moneySent, ofY); won > 0) outcome.opRelationsImprove = won;
        const std::int64_t money = std::int64_t{outcome.MoneyY} + std::max(moneySent, 0);
        outcome.MoneyY = static_cast<int>(std::min<std::int64_t>(money, CountryBlock::kMostMoney));
    }
    if (action == Diplomacy::kDeclareWar && (ofY == kWar || ofX == kWar)) outcome.updateDB = 0;
    for (int* entry : {&ofY, &ofX}) set(*entry, levelAfter(*entry, action, outcome, proposalAccepted));
}

int scoreAfter(int score, int action, const Diplomacy::Outcome& outcome)
{
    const auto lose = [score](int points) { return std::max(score - points, 0); };
    switch (action) {
    case Diplomacy::kProposeCeaseFire:
        if (outcome.opCeaseFireData == Diplomacy::kAsked) return score;
        return outcome.opCeaseFireData == Diplomacy::kAccepted ? score + 100 : lose(100);
    case Diplomacy::kThreaten: return outcome.opThreatenData == 1 ? score + 50 : lose(50);
    case Diplomacy::kImproveRelations: return score + 25;
    case Diplomacy::kSignPeace: return score + 75;
    case Diplomacy::kSignAlliance: return score + 250;
    case Diplomacy::kSendMoney: return score + 25 * outcome.opRelationsImprove;
    default: return score;
    }
}

/// Changes how the world and one country think of each other. `change` gets both stored entries, the world's first.
template <class Change>
void withWholeWorld(int country, Change change)
{
    CV_Handler& game = *CV_Handler::Instance;
    if (const RowOf<TblRelations> row = game.db->getRelationsDataID(country)) {
        for (int id = 1; id <= kCountries; ++id) {
            if (id == country) continue;
            const RowOf<TblRelations> other = game.db->getRelationsDataID(id);
            if (other) change(other->RelationsCountryData[country], row->RelationsCountryData[id]);
        }
    }
    game.getPlayerRelationDataX(country);
}

}  // namespace

int Diplomacy::price(int relationsOP)
{
    return relationsOP >= 1 && relationsOP < static_cast<int>(kPrices.size()) ? kPrices[relationsOP] : 0;
}

Diplomacy::Outcome Diplomacy::PlayerUpdateDiplomacy(int rCountryIDX, int rMoneyX, int rScoreX, int sendingMoneyAmount,
                                                    int rCountryIDY, int rMoneyY, int relationsOP,
                                                    bool checkIfHumanAction, int typeOfGamePlaying)
{
    const int moneySent = relationsOP == kSendMoney ? std::max(sendingMoneyAmount, 0) : 0;
    Outcome outcome{rCountryIDX, rMoneyX - price(relationsOP) - moneySent, rCountryIDY, rMoneyY};
    if (relationsOP == kProposeCeaseFire) {
        const bool severalPeople = typeOfGamePlaying == GameType::kHotSeat || typeOfGamePlaying == GameType::kOnline;
        if (roll() > 660) outcome.opCeaseFireData = severalPeople && checkIfHumanAction ? kAsked : kAccepted;
    }
    if (relationsOP == kThreaten) outcome.opThreatenData = roll() > 500;

    apply(relationsOP, outcome, moneySent, checkIfHumanAction, !checkIfHumanAction, CV_Handler::Instance->relationsX);
    outcome.ScoreX = scoreAfter(rScoreX, relationsOP, outcome);
    return outcome;
}

Diplomacy::Outcome Diplomacy::RelationsUpdate(int rCountryIDX, int rMoneyX, int rCountryIDY, int rMoneyY,
                                              int relationsOP, int opRelationsImprove, int opCeaseFireData,
                                              int opThreatenData, int totalPrice, bool checkIfHumanAction,
                                              int typeCheck)
{
    Outcome outcome{rCountryIDX, rMoneyX, rCountryIDY, rMoneyY, opRelationsImprove, opCeaseFireData, opThreatenData};
    CV_Handler& game = *CV_Handler::Instance;
    apply(relationsOP, outcome, totalPrice, checkIfHumanAction, opCeaseFireData == 0,
          typeCheck == 1 ? game.relationsX : game.relationsT);
    return outcome;
}

void Diplomacy::lowerRelations(int attackingID, int decreaseBy)
{
    withWholeWorld(attackingID, [decreaseBy](int& ofOther, int& ofAttacker) {
        for (int* entry : {&ofOther, &ofAttacker}) *entry -= Map::checkIfCanDecreaseRelations(*entry, decreaseBy);
    });
}

void Diplomacy::quickImproveRelations(int targetID, int improveBy)
{
    if (improveBy != 3 && improveBy != 5 && improveBy != 10)
        return CV_Handler::Instance->getPlayerRelationDataX(targetID);
    withWholeWorld(targetID, [improveBy](int& ofOther, int& ofTarget) {
        if (ofOther < kWar || ofOther >= kAlliance || (ofOther == kWar && improveBy == 10)) return;
        ofOther = std::min<int>(ofOther + improveBy, kAlliance);
        set(ofTarget, ofOther);
    });
}

void Diplomacy::quickUpdateRelations(int countryIDGet, int targetIDGet, int changeTo)
{
    if (countryIDGet == targetIDGet) return;
    CV_Handler& game = *CV_Handler::Instance;
    const auto change = [&](int of, int toward) {
        if (const RowOf<TblRelations> row = game.db->getRelationsDataID(of)) {
            set(row->RelationsCountryData[toward], changeTo);
        }
    };
    change(countryIDGet, targetIDGet);
    change(targetIDGet, countryIDGet);
    game.getPlayerRelationDataY(targetIDGet);
    game.getPlayerRelationDataZ(countryIDGet);
}

std::string Diplomacy::DiplomacyLevelText(int levelID)
{
    if (levelID >= kWar && levelID <= kAlliance) return text(Family::GAMEDETX, 152 + levelID);
    if (levelID >= kOwned && levelID <= kOwned + kCountries) {
        return words({Node::GAMEDETX286, Map::OwnerCountryText(levelID)});
    }
    if (levelID == kLeaderAssassinated) return text(Node::GAMEDETX239);
    return text(levelID == kCollapsed ? Node::GAMEDETX472 : Node::GAMEDETX373);
}

std::string Diplomacy::DiplomacyTypeText(int levelID)
{
    if (levelID >= kWar && levelID <= kAlliance) return text(Family::GAMEUPDATE, 1538 + levelID);
    return text(levelID >= kOwned && levelID <= kOwned + kCountries ? Node::GAMEUPDATE1575 : Node::GAMEUPDATE1549);
}
