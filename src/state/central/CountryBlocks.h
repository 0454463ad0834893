#pragma once

#include "state/SharedArray.h"

#include <algorithm>
#include <cstdint>

/// The working copy of a country's row: load it, change it, store it. Nobody sees a change before it is stored.
struct CountryBlock {
    int PlayerID;  // 0 while none is loaded
    int Difficulty, Land, Rank, Score, PositionAndStatus, IsPlayer;

    int Money;  // millions
    std::int64_t Civilians, Rebels;
    int Reserves;
    int TurnPass;  // months played, the first is 1
    std::int64_t Troops;
    int APCs, Tanks, Robots, AntiAir, Artillery, Jets, Helicopters, UAVs, Ships, Submarines, AircraftCarriers,
        BallisticMissiles, AntiBallisticMissiles;
    int TechEducation, TechAgriculture, TechEnergy, TechRobotics, TechSpace, TechScience, TechIndustry, TechArmyUpkeep,
        TechWelfare, TechBanks, TechMilitaryIndustry, TechSeaInvasionOption;
    int TechNuclearWarHead, TechBiologicalWarHead, TechChemicalWarHead;  // usable from 50, 35 and 25 on
    int TechTroops, TechAPCs, TechTanks, TechRobots, TechAntiAir, TechArtillery, TechJets, TechHelicopters, TechUAVs,
        TechShips, TechSubmarines, TechAircraftCarriers, TechBallistic, TechAntiBallistic;
    int TechEspionage, TechCounterEspionage;
    int TechFactories, TechSearch, TechBlackout, TechGasMasks, TechNuclearShelters, TechUzbekGuards, TechSafeBank;
    int Generals;            // the chosen one, 0 for none
    int GeneralsSelectTime;  // months until another may be chosen

    LongArray PlayerData;  // the stored values themselves; null while none is loaded

    static constexpr int kMostMoney = 999'999'999;

    static constexpr int kValues = 59;       // stored values that mean something
    static constexpr int kStartValues = 50;  // of a new game; the others start at 0

    std::int64_t soldiers() const { return Troops + Reserves; }

    /// What the treasury cannot hold is lost.
    void receiveMoney(std::int64_t millions)
    {
        Money = static_cast<int>(std::min<std::int64_t>(Money + millions, kMostMoney));
    }

    /// Every stored value in its stored order.
    template <class Self, class Visit>
    static void values(Self& c, Visit visit)
    {
        const auto all = [&visit](auto&... value) { (visit(value), ...); };
        all(c.Money, c.Civilians, c.Rebels, c.Reserves, c.TurnPass, c.Troops, c.APCs, c.Tanks, c.Robots, c.AntiAir);
        all(c.Artillery, c.Jets, c.Helicopters, c.UAVs, c.Ships, c.Submarines, c.AircraftCarriers);
        all(c.BallisticMissiles, c.AntiBallisticMissiles);
        all(c.TechEducation, c.TechAgriculture, c.TechEnergy, c.TechRobotics, c.TechSpace, c.TechScience);
        all(c.TechIndustry, c.TechArmyUpkeep, c.TechWelfare, c.TechBanks, c.TechMilitaryIndustry);
        all(c.TechSeaInvasionOption, c.TechNuclearWarHead, c.TechBiologicalWarHead, c.TechChemicalWarHead);
        all(c.TechTroops, c.TechAPCs, c.TechTanks, c.TechRobots, c.TechAntiAir, c.TechArtillery, c.TechJets);
        all(c.TechHelicopters, c.TechUAVs, c.TechShips, c.TechSubmarines, c.TechAircraftCarriers, c.TechBallistic);
        all(c.TechAntiBallistic, c.TechEspionage, c.TechCounterEspionage);
        all(c.TechFactories, c.TechSearch, c.TechBlackout, c.TechGasMasks, c.TechNuclearShelters, c.TechUzbekGuards);
        all(c.TechSafeBank, c.Generals, c.GeneralsSelectTime);
    }
};

/// The force power sum: a weighted count of what a country can fight with. Drones and what is below 0 do not count.
std::int64_t forcePower(const CountryBlock& country);

/// A copy of what is stored of a country, all zeros where there is none. X, Y and T stay as they are.
CountryBlock storedCountry(int id);

/// Stores the block as its country's row; one that was not found is not stored.
void storeCountry(const CountryBlock& country);

struct CountryBlocks {
    CountryBlock X, Y, T;  // the acting country, its target, a third one

    std::int64_t attackerPower, defenderPower;  // of X and Y when they were loaded
};
