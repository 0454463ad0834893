#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "turn/ComputerPlayer.h"
#include "turn/MilitaryAid.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/Map.h"
#include "world/TargetChoice.h"

#include <iterator>

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

using C = CountryBlock;

enum News { kAidSent = 14, kHelpAnswered = 16, kIndependenceGiven = 17, kAssistanceSent = 34 };

void storeBoth()
{
    game.updatePlayerCountryDataX();
    game.updatePlayerCountryDataY();
}

}  // namespace

/// To the first ally, if it is weaker and has no package yet.
void sendMilitaryAid()
{
    if (!MilitaryAid::canSend(game.X)) return;
    const int ally = Map::selectTargetCountryByRelationsX(9, 11);
    if (ally == 0 || game.relationsCIDX[ally] != 0) return;
    game.getPlayingCountryDataY(ally);
    if (game.attackerPower <= game.defenderPower) return;
    MilitaryAid::move(game.X, game.Y);
    storeBoth();
    game.relationsCIDX[ally] = MilitaryAid::kMonths;
    game.updatePlayerOpDataX();
    game.addDiplomacyNews(game.X.PlayerID, ally, kAidSent, 0, IntArray(4));
}

/// Gifts to the first friend, if it is at war, from all that there is plenty of.
void sendMilitaryAssistance()
{
    constexpr struct {
        int C::*units;
        int plenty;
    } kGifts[] = {{&C::APCs, 1000},       {&C::Tanks, 750}, {&C::Artillery, 750}, {&C::AntiAir, 500},
                  {&C::Helicopters, 400}, {&C::Jets, 400},  {&C::Ships, 250},     {&C::Submarines, 250}};

    const int friendly = Map::selectTargetCountryByRelationsX(8, 11);
    if (friendly == 0) return;
    game.getPlayerRelationDataY(friendly);
    const int itsWars = Map::CountriesAtWarY();
    if (itsWars == 0) return;
    game.getPlayingCountryDataY(friendly);

    const int percent = itsWars <= 4 ? roll(5) : 5;
    IntArray sent(1 + std::size(kGifts));
    sent[0] = game.X.PlayerID;
    bool any = false;
    for (std::size_t n = 0; n < std::size(kGifts); ++n) {
        const int have = game.X.*kGifts[n].units;
        if (have <= kGifts[n].plenty) continue;
        sent[n + 1] = roll(have / 100 * percent);
        moveUnits(game.X, game.Y, kGifts[n].units, sent[n + 1]);
        any = true;
    }
    if (!any) return;
    storeBoth();
    game.addDiplomacyNews(game.X.PlayerID, friendly, kAssistanceSent, 0, sent);
}

namespace {

/// What a friend gives who is asked for help.
struct Help {
    enum Kind { kRefused, kMoney, kAPCs, kTanks, kArtillery, kJoinsTheWar } kind = kRefused;
    int amount = 0;
    int enemy = 0;
};

constexpr int C::*kHelp[] = {nullptr, &C::Money, &C::APCs, &C::Tanks, &C::Artillery};

/// Of a kind, by how much the friend has of it.
int helpFrom(int have, Help::Kind kind)
{
    const auto between = [](int least, int most) { return Functions::generateNum(most, least); };
    switch (kind) {
    case Help::kMoney:
        return have >= 5000 ? between(100, 5000) : have >= 1500 ? 250 : have >= 1000 ? 100 : have >= 500 ? 50 : 0;
    case Help::kAPCs: return have >= 3500 ? between(100, 750) : have >= 1500 ? 75 : 0;
    case Help::kTanks: return have >= 2500 ? between(50, 500) : have >= 1000 ? 50 : 0;
    case Help::kArtillery: return have >= 2000 ? between(50, 600) : have >= 1000 ? 50 : 0;
    default: return 0;
    }
}

/// Does the country of the Y block help the one of the X block?
Help answerTheCall()
{
    if (roll(100) > 55 || game.attackerPower >= 2 * game.defenderPower) return {};
    const int chance = roll(100);
    if (chance >= 90) {
        const int enemy = Map::selectTargetCountryJoinWarXY(game.X.PlayerID, game.Y.PlayerID);
        return enemy > 0 ? Help{Help::kJoinsTheWar, 0, enemy} : Help{};
    }
    const Help::Kind kind = chance <= 44   ? Help::kMoney
                            : chance <= 59 ? Help::kAPCs
                            : chance <= 74 ? Help::kTanks
                                           : Help::kArtillery;
    const int amount = helpFrom(game.Y.*kHelp[kind], kind);
    return amount > 0 ? Help{kind, amount} : Help{};
}

}  // namespace

/// Asks a friend that no person plays, each one once a month.
void askForHelp()
{
    const int country = game.X.PlayerID;
    const int friendly = Map::selectRandomTargetCountryX(country, 8, 11, PassTurnFunctions::getHumanPlayerNumber());
    if (friendly == 0 || PassTurnFunctions::verifyHumanPlayer(friendly)) return;
    game.getPlayerRelationsActions(country);
    if (game.relationsAID[friendly] != 0) return;
    game.getPlayerRelationDataY(friendly);
    game.getPlayingCountryDataY(friendly);

    const Help help = answerTheCall();
    if (help.kind == Help::kJoinsTheWar) {
        game.getPlayerRelationDataZ(help.enemy);
        game.relationsY.ID[help.enemy] = kWar;
        game.relationsZ.ID[friendly] = kWar;
        game.updatePlayerDiplomacyY(RelationsFrom::ID);
        game.updatePlayerDiplomacyZ(RelationsFrom::ID);
    }
    game.addDiplomacyNews(country, friendly, kHelpAnswered, 0, {0, help.enemy, help.kind, help.amount});
    if (help.amount > 0) {
        moveUnits(game.Y, game.X, kHelp[help.kind], help.amount);
        storeBoth();
    }
    game.relationsAID[friendly] = 1;
    game.updatePlayerRelationsActionsData();
}

namespace {

/// The part of the people who go home to a country that is freed.
std::int64_t whoLeave(const CountryBlock& owner, int freed)
{
    const std::int64_t startPopulation = Map::CountryBaseCivilians(freed);
    if (owner.Civilians > startPopulation) return startPopulation / 100 * 70;
    return owner.Civilians > 9'999'999 ? 1'000'000 : owner.Civilians > 4'999'999 ? 500'000 : 100'000;
}

/// A new country: a small army, hardly any technology, and nothing of what was there before it was conquered.
CountryBlock startAfresh(const CountryBlock& before)
{
    CountryBlock country{};
    country.PlayerID = before.PlayerID;
    country.Difficulty = before.Difficulty;
    country.Land = before.Land;
    country.Rank = before.Rank;
    country.PositionAndStatus = before.PositionAndStatus;
    country.IsPlayer = before.IsPlayer;
    country.TurnPass = before.TurnPass;
    for (int C::*level : {&C::TechEducation, &C::TechAgriculture, &C::TechScience, &C::TechIndustry, &C::TechWelfare,
                          &C::TechMilitaryIndustry, &C::TechTroops, &C::TechAPCs, &C::TechTanks, &C::TechAntiAir,
                          &C::TechArtillery, &C::TechJets, &C::TechHelicopters, &C::TechUAVs, &C::TechShips,
                          &C::TechSubmarines, &C::TechEspionage, &C::TechCounterEspionage}) {
        country.*level = 1;
    }
    return country;
}

}  // namespace

/// A country at peace may set one free that it owns, with money, an army and most of its people.
void giveIndependence()
{
    constexpr int kMoney = 750, kTroops = 20000, kAPCs = 250;
    const CountryBlock& owner = game.X;
    if (owner.Difficulty == DifficultyLevel::kZombies || owner.Troops < kTroops || owner.APCs < kAPCs ||
        owner.Money < kMoney || owner.Civilians < 1'000'000) {
        return;
    }
    const int freed = Map::selectRandomTargetCountryGiveIndependence(owner.PlayerID);
    if (freed == 0) return;
    game.getPlayingCountryDataY(freed);
    game.Y = startAfresh(game.Y);
    moveUnits(game.X, game.Y, &C::Money, kMoney);
    moveUnits(game.X, game.Y, &C::Troops, std::int64_t{kTroops});
    moveUnits(game.X, game.Y, &C::APCs, kAPCs);
    const std::int64_t people = whoLeave(owner, freed);
    moveUnits(game.X, game.Y, &C::Civilians, people);
    game.X.Rebels = std::max<std::int64_t>(game.X.Rebels - people, 0);
    storeBoth();

    game.getPlayerRelationDataY(freed);
    game.relationsY.ID[owner.PlayerID] = kAlliance;
    game.relationsY.ID[freed] = kIndependent;
    game.relationsX.ID[freed] = kAlliance;
    game.updatePlayerDiplomacyX(RelationsFrom::ID);
    game.updatePlayerDiplomacyY(RelationsFrom::ID);
    game.giveIndependence(owner.PlayerID, freed);
    game.CheckActivePlayer[freed] = 1;
    game.addDiplomacyNews(owner.PlayerID, freed, kIndependenceGiven, 0, IntArray(4));
}
