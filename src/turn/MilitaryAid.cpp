/*
 * Lends a fixed package of forces to an ally and counts down the months until it returns. The
 * counter lives in the giver's operations row under the receiver's number, and 0 means that
 * nothing is out.
 */
#include "turn/MilitaryAid.h"

#include "state/CV_Handler.h"
#include "world/CountryQueries.h"

namespace {

constexpr std::int64_t kTroops = 20000;

constexpr struct {
    int CountryBlock::*units;
    int count;
} kPackage[] = {{&CountryBlock::APCs, 750},
                {&CountryBlock::Tanks, 500},
                {&CountryBlock::Artillery, 500},
                {&CountryBlock::Helicopters, 48},
                {&CountryBlock::Jets, 24}};

constexpr int kBroughtBack = 15;  // in the news

}  // namespace

bool MilitaryAid::canSend(const CountryBlock& giver)
{
    return giver.Troops >= kTroops && std::all_of(std::begin(kPackage), std::end(kPackage),
                                                  [&](const auto& part) { return giver.*part.units >= part.count; });
}

void MilitaryAid::move(CountryBlock& from, CountryBlock& to)
{
    // Each part is limited to what is left, so losses in the field are not made good.
    moveUnits(from, to, &CountryBlock::Troops, kTroops);
    for (const auto& part : kPackage) moveUnits(from, to, part.units, part.count);
}

void MilitaryAid::militaryAidCheck(int giver, int receiver)
{
    CV_Handler& game = *CV_Handler::Instance;
    // A reference into the X row, so that storing the row below keeps the new count. From 5 it
    // reaches 1 at the fourth call; if there is war then it goes back to 2, which makes it due
    // again a month later.
    int& monthsLeft = game.relationsCIDX[receiver];
    if (monthsLeft > 0) --monthsLeft;
    const bool due = monthsLeft == 1;
    if (due) {
        game.getPlayerRelationDataZ(receiver);
        monthsLeft = Map::CountriesAtWar(1) > 0 ? 2 : 0;
    }
    const bool comesHome = due && monthsLeft == 0;
    game.updatePlayerOpDataX();
    if (!comesHome) return;

    game.getPlayingCountryDataX(giver);
    game.getPlayingCountryDataY(receiver);
    move(game.Y, game.X);
    game.updatePlayerCountryDataX();
    game.updatePlayerCountryDataY();
    game.addDiplomacyNews(giver, receiver, kBroughtBack, 0, IntArray(4));
}
