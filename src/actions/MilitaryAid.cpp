/*
 * Moves forces and money between two countries as a loan that comes home, as a gift, or as a
 * friend's answer to a call for help. A loan is a transfer plus a countdown in the giver's
 * operations row, which militaryAidCheck lowers by one each time it runs and which brings the
 * package back at the end. An answer to a call is drawn by chance, and the call is then marked so
 * that it is not repeated. The whyNot functions have to be asked first, as lend and askForHelp do
 * not check again.
 */
#include "actions/MilitaryAid.h"

#include "actions/Dealings.h"
#include "actions/Handover.h"
#include "actions/SetRelation.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

using namespace MilitaryAid;
using Diplomacy::Outcome;

namespace {

CV_Handler& game = *CV_Handler::Instance;

using C = CountryBlock;

/// The giver's operations row counts down from this, and the package is due at 1.
constexpr int kMonths = 5, kDue = 1;

/// The package, or what is left of it.
void movePackage(CountryBlock& from, CountryBlock& to)
{
    // moveUnits stops at what the sender has, so a return never drives a stock below zero: if 100
    // were lent and the receiver has 30 left, 30 come home. Units are not told apart, so the
    // receiver's own can make up for lent ones that fell.
    moveUnits(from, to, &C::Troops, kLentTroops);
    for (const Lent& weapons : kLentWeapons) moveUnits(from, to, weapons.stock(), weapons.count);
}

/// What a friend can give: a drawn amount from plenty, else the first of the fixed amounts that it has enough for.
struct Gift {
    Help kind;
    int lastRoll;
    int C::*units;
    int plenty, least, most;
    struct {
        int from, amount;
    } fixed[3];
};
// A roll picks the first row whose lastRoll it does not exceed, so the rows must stay in rising
// order: 1 to 44 gives money, 45 to 59 APCs, 60 to 74 tanks, 75 to 89 artillery. From 90 on no row
// fits and the friend may join the war.
constexpr auto kGifts = std::to_array<Gift>({
    {kMoney, 44, &C::Money, 5000, 100, 5000, {{1500, 250}, {1000, 100}, {500, 50}}},
    {kAPCs, 59, &C::APCs, 3500, 100, 750, {{1500, 75}}},
    {kTanks, 74, &C::Tanks, 2500, 50, 500, {{1000, 50}}},
    {kArtillery, 89, &C::Artillery, 2000, 50, 600, {{1000, 50}}},
});
constexpr int kChanceOfHelp = 55;

int amountOf(const Gift& gift, int have)
{
    if (have >= gift.plenty) return Functions::generateRandNum(gift.least, gift.most);
    // Amounts stand from the highest threshold down. With 1200 in money the friend gives 100; with
    // 900 tanks it misses the first entry and meets an unfilled one, which is all zeros and gives
    // 0.
    for (const auto& fixed : gift.fixed) {
        if (have >= fixed.from) return fixed.amount;
    }
    return 0;
}

Outcome joinTheWar(int country, int friendly)
{
    game.getPlayerRelationDataX(country);
    game.getPlayerRelationDataY(friendly);
    const int enemy = Map::selectTargetCountryJoinWarXY(country, friendly);
    // Without an enemy to fight, the empty outcome counts as no help.
    if (enemy == 0) return {};
    setRelation(friendly, enemy, RelationsValue::kWar);
    return {.opCeaseFireData = enemy, .opThreatenData = kJoinsTheWar};
}

/// Nobody helps a country that is twice as strong.
Outcome answerTheCall(int country, int friendly, int mostWars)
{
    game.getPlayingCountryDataX(country);
    game.getPlayingCountryDataY(friendly);
    if (Functions::generateRandNum(1, 100) > kChanceOfHelp || Map::CountriesAtWar(friendly) > mostWars ||
        game.attackerPower >= 2 * game.defenderPower)
        return {};
    const int chance = Functions::generateRandNum(1, 100);
    const auto gift = std::ranges::find_if(kGifts, [chance](const Gift& row) { return chance <= row.lastRoll; });
    if (gift == kGifts.end()) return joinTheWar(country, friendly);
    const int amount = amountOf(*gift, game.Y.*gift->units);
    if (amount == 0) return {};
    // This loads the friend as X and the asking country as Y, the reverse of above, so the amount
    // is worked out before it.
    changeCountries(friendly, country, [&](C& from, C& to) { moveUnits(from, to, gift->units, amount); });
    // sendingMoneyAmount carries the number of units for weapons too; opThreatenData tells which
    // kind.
    return {.opThreatenData = gift->kind, .sendingMoneyAmount = amount};
}

}  // namespace

std::optional<Refusal> MilitaryAid::whyNotLend(int giver, int receiver)
{
    game.getPlayerRelationsOPX(giver);
    if (game.relationsCIDX[receiver] > 0) return ErrorMessageCode::AidAlreadySent;
    game.getPlayingCountryDataX(giver);
    const auto lacks = [](const Lent& weapons) { return game.X.*weapons.stock() < weapons.count; };
    if (game.X.Troops < kLentTroops || std::ranges::any_of(kLentWeapons, lacks))
        return ErrorMessageCode::TooWeakToSendAid;
    return {};
}

void MilitaryAid::lend(int giver, int receiver)
{
    changeCountries(giver, receiver, movePackage);
    game.getPlayerRelationsOPX(giver);
    game.relationsCIDX[receiver] = kMonths;
    game.updatePlayerOpDataX();
    Diplomacy::tellNews(giver, receiver, Diplomacy::kLendAid);
}

void MilitaryAid::militaryAidCheck(int giver)
{
    game.getPlayerRelationsOPX(giver);
    for (int receiver = 1; receiver <= kCountries; ++receiver) {
        int& monthsLeft = game.relationsCIDX[receiver];
        if (monthsLeft <= 0) continue;
        // The countdown runs 5, 4, 3, 2, so the fourth check brings the package home. If the
        // receiver is at war then, the count goes back to 2 and the next check tries again.
        if (--monthsLeft == kDue && Map::CountriesAtWar(receiver) > 0) {
            ++monthsLeft;
        } else if (monthsLeft == kDue) {
            monthsLeft = 0;
            changeCountries(receiver, giver, movePackage);
            Diplomacy::tellNews(giver, receiver, Diplomacy::kAidCameHome);
        }
        game.updatePlayerOpDataX();
    }
}

void MilitaryAid::assist(int giver, int receiver, const Assistance& counts)
{
    changeCountries(giver, receiver, [&](C& from, C& to) {
        for (std::size_t kind = 0; kind < counts.size(); ++kind)
            moveUnits(from, to, kAssistance[kind].stock(), counts[kind]);
    });
    // The giver comes first and the counts follow in the order of kAssistance, so counts[0] is at
    // news[1].
    IntArray news(1 + counts.size());
    news[0] = giver;
    std::ranges::copy(counts, news.begin() + 1);
    game.addDiplomacyNews(giver, receiver, Diplomacy::kMilitaryAssistance, 0, news);
}

std::optional<Refusal> MilitaryAid::whyNotAskForHelp(int country, int friendly)
{
    game.getPlayerRelationsActions(country);
    if (game.relationsAID[friendly] > 0) return ErrorMessageCode::HelpAlreadyAsked;
    return {};
}

Outcome MilitaryAid::askForHelp(int country, int friendly, int mostWars)
{
    const Outcome answer = answerTheCall(country, friendly, mostWars);
    game.getPlayerRelationsActions(country);
    // Marked whatever the answer was, so a refusal uses up the call as well.
    game.relationsAID[friendly] = 1;
    game.updatePlayerRelationsActionsData();
    Diplomacy::tellNews(country, friendly, Diplomacy::kAskForHelp, answer);
    return answer;
}
