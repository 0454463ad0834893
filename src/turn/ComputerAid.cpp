/*
 * Carries out the gestures of a computer player that move forces or set a country free, one
 * function for each. Each first loads the country's relations into the shared game state, then
 * lets a Map query choose one partner from them, where 0 means that there is none. The rules are
 * asked before anything is changed, and the change itself is left to MilitaryAid or Independence.
 * A gesture that finds no partner or meets a refusal ends quietly.
 */
#include "actions/Dealings.h"
#include "actions/Independence.h"
#include "actions/MilitaryAid.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "turn/ComputerPlayer.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

}  // namespace

/// To the first ally, if it is weaker and has no package yet.
void sendMilitaryAid(int country)
{
    game.getPlayerRelationDataX(country);
    // The bounds are exclusive, so one below and one above leaves the level of alliance alone.
    const int ally = Map::selectTargetCountryByRelationsX(kAlliance - 1, kAlliance + 1);
    if (ally == 0 || MilitaryAid::whyNotLend(country, ally)) return;
    if (forcePower(storedCountry(country)) > forcePower(storedCountry(ally))) MilitaryAid::lend(country, ally);
}

/// Gifts to the first friend, if it is at war, from all that there is plenty of.
void sendMilitaryAssistance(int country)
{
    // In the order of MilitaryAid::kAssistance, since the loop below uses one index for both.
    constexpr MilitaryAid::Assistance kPlenty{1000, 750, 750, 500, 400, 400, 250, 250}, kNothing{};

    game.getPlayerRelationDataX(country);
    const int friendly = Map::selectTargetCountryByRelationsX(kPeace - 1, kAlliance + 1);
    if (friendly == 0) return;
    const int itsWars = Map::CountriesAtWar(friendly);
    if (itsWars == 0) return;

    // A friend with five wars or more gets the full 5 percent as the limit of each gift, one with
    // fewer a rolled percentage.
    const int percent = itsWars <= 4 ? roll(5) : 5;
    const CountryBlock giver = storedCountry(country);
    MilitaryAid::Assistance sent{};
    for (std::size_t kind = 0; kind < sent.size(); ++kind) {
        const int have = giver.*MilitaryAid::kAssistance[kind].stock();
        // The stock is cut to whole hundreds first: 1234 at 5 percent gives 12 * 5 = 60 as the
        // limit of the roll. A stock that only equals its threshold gives nothing.
        if (have > kPlenty[kind]) sent[kind] = roll(have / 100 * percent);
    }
    if (sent != kNothing) MilitaryAid::assist(country, friendly, sent);
}

/// Asks a friend that no person plays.
void askForHelp(int country)
{
    game.getPlayerRelationDataX(country);
    const int friendly =
        Map::selectRandomTargetCountryX(country, kPeace - 1, kAlliance + 1, PassTurnFunctions::getHumanPlayerNumber());
    // One candidate is drawn; if a person plays it, no other is tried this time.
    if (friendly == 0 || PassTurnFunctions::verifyHumanPlayer(friendly)) return;
    if (!MilitaryAid::whyNotAskForHelp(country, friendly)) MilitaryAid::askForHelp(country, friendly);
}

/// A country at peace may set one free that it owns.
void giveIndependence(int country)
{
    constexpr auto kHow = Independence::FreedBy::ComputerOwner;
    constexpr int kLeastPeople = 1'000'000;
    const CountryBlock owner = storedCountry(country);
    // These checks need only the owner's own block, so they come before the relations are loaded
    // and a country is drawn.
    if (owner.Difficulty == DifficultyLevel::kZombies || owner.Civilians < kLeastPeople ||
        !Independence::canEquip(owner, kHow)) {
        return;
    }
    game.getPlayerRelationDataX(country);
    const int freed = Map::selectRandomTargetCountryGiveIndependence(country);
    if (freed == 0) return;
    Independence::freeCountry(country, freed, kHow);
    Diplomacy::tellNews(country, freed, Diplomacy::kGiveIndependence);
}
