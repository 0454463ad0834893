#include "actions/Independence.h"

#include "actions/Handover.h"
#include "rules/Diplomacy.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "world/Borders.h"
#include "world/Map.h"

#include <algorithm>

using namespace RelationsValue;
using Independence::FreedBy;

namespace {

CV_Handler& game = *CV_Handler::Instance;

using C = CountryBlock;

/// What a new country starts with.
struct Dowry {
    int money, troops, APCs, tanks = 0, artillery = 0;
    std::int64_t settlers = 0;  // without them its own people come home
};

Dowry dowryOf(FreedBy how)
{
    return how == FreedBy::Founder ? Dowry{1000, 20000, 500, 250, 250, 1'000'000} : Dowry{750, 20000, 250};
}

int priceOf(FreedBy how)
{
    return Diplomacy::price(how == FreedBy::Founder ? Diplomacy::kFoundState : Diplomacy::kGiveIndependence);
}

/// The part of the people who go home to a country that is freed.
std::int64_t whoLeave(const CountryBlock& owner, int freed)
{
    const std::int64_t startPopulation = Map::CountryBaseCivilians(freed);
    if (owner.Civilians > startPopulation) return startPopulation / 100 * 70;
    for (const std::int64_t people : {10'000'000, 5'000'000, 1'000'000}) {
        if (owner.Civilians >= people) return people / 10;
    }
    return 0;
}

/// Nothing is left of what was there before it fell. Only a computer player also takes the factories, the protections
/// and the general away.
CountryBlock startAfresh(const CountryBlock& before, FreedBy how)
{
    CountryBlock country{};
    const auto keep = [&](std::initializer_list<int C::*> values) {
        for (int C::*value : values) country.*value = before.*value;
    };
    keep({&C::PlayerID, &C::Difficulty, &C::Land, &C::Rank, &C::PositionAndStatus, &C::IsPlayer, &C::TurnPass});
    if (how != FreedBy::ComputerOwner) {
        keep({&C::TechFactories, &C::TechSearch, &C::TechBlackout, &C::TechGasMasks, &C::TechNuclearShelters,
              &C::TechUzbekGuards, &C::TechSafeBank, &C::Generals, &C::GeneralsSelectTime});
    }
    for (int C::*level : {&C::TechEducation, &C::TechAgriculture, &C::TechScience, &C::TechIndustry, &C::TechWelfare,
                          &C::TechMilitaryIndustry, &C::TechTroops, &C::TechAPCs, &C::TechTanks, &C::TechAntiAir,
                          &C::TechArtillery, &C::TechJets, &C::TechHelicopters, &C::TechUAVs, &C::TechShips,
                          &C::TechSubmarines, &C::TechEspionage, &C::TechCounterEspionage}) {
        country.*level = 1;
    }
    if (how == FreedBy::UnitedNations) {
        country.TechNuclearWarHead = country.TechBiologicalWarHead = country.TechChemicalWarHead = 1;
    }
    return country;
}

void addForces(CountryBlock& country, const Dowry& dowry, int times)
{
    country.Troops += times * dowry.troops;
    country.APCs += times * dowry.APCs;
    country.Tanks += times * dowry.tanks;
    country.Artillery += times * dowry.artillery;
}

void equip(CountryBlock& patron, CountryBlock& country, FreedBy how)
{
    const Dowry dowry = dowryOf(how);
    country = startAfresh(country, how);
    country.Money = dowry.money;
    addForces(country, dowry, 1);
    if (how != FreedBy::UnitedNations) {
        patron.Money -= priceOf(how);
        addForces(patron, dowry, -1);
    }
    const std::int64_t people = dowry.settlers > 0 ? dowry.settlers : whoLeave(patron, country.PlayerID);
    moveUnits(patron, country, &C::Civilians, people);
    patron.Rebels = std::max<std::int64_t>(patron.Rebels - people, 0);
}

/// A country that is owned itself keeps its own relations, but no row goes on calling the freed country owned.
void giveIndependence(int patron, int country)
{
    const IntArray own = game.db->getRelationsDataID(country)->RelationsCountryData;
    for (int& level : own) {
        if (level <= kAlliance) level = kNeutral;
    }
    for (int id = 1; id <= kCountries; ++id) {
        const IntArray row = game.db->getRelationsDataID(id)->RelationsCountryData;
        if (row[id] == kIndependent || row[country] > kIndependent) row[country] = id == patron ? kAlliance : kNeutral;
    }
    own[patron] = kAlliance;
    own[country] = kIndependent;
}

/// A person who led the country is back in the game.
void giveSeatBack(int country)
{
    Seat* const seat = std::ranges::find(game.seat, country, &Seat::countrySelect);
    if (!game.severalPeople() || seat == std::end(game.seat)) return;
    seat->playerStatus = SeatStatus::kPlaying;
    if (game.typeOfGamePlaying == GameType::kHotSeat) game.updateHotSeatPlayersDataDone();
}

}  // namespace

bool Independence::canEquip(const CountryBlock& patron, FreedBy how)
{
    const Dowry dowry = dowryOf(how);
    return patron.Money >= priceOf(how) && patron.Troops >= dowry.troops && patron.APCs >= dowry.APCs &&
           patron.Tanks >= dowry.tanks && patron.Artillery >= dowry.artillery && patron.Civilians >= dowry.settlers;
}

void Independence::freeCountry(int patron, int country, FreedBy how)
{
    changeCountries(patron, country, [how](CountryBlock& from, CountryBlock& to) { equip(from, to, how); });
    giveIndependence(patron, country);
    giveSeatBack(country);
    // Else the forces that stood on its borders when it fell would come home.
    game.db->updateBorders({country, IntArray(TblBorders::kGroup * kCountrySlots)});
    Borders::fixAllBorders();
    game.CheckActivePlayer[country] = 1;
    game.updateMapUI = true;
}
