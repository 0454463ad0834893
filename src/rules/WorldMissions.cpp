/*
 * Keeps the table of missions and hands out one row by its number. The table is built at the first
 * call and stays for the whole run, so a returned reference remains valid and callers share the
 * same rows. Each row states what a try costs, how many points make success certain, the texts
 * about the reward and the reward itself.
 */
#include "rules/WorldMissions.h"

#include "state/records/GameRecords.h"

#include <array>

// Throws `std::out_of_range` for a number outside the table.
const WorldMissions::Mission& WorldMissions::mission(int number)
{
    using enum Technology::Id;
    // A row's place is its number, so moving a row changes what every number behind it means.
    // Reward fields that a row leaves out keep their defaults and give nothing. `kTroops` and
    // `kRobots` alone mean the technology, so the units need their `Units::` prefix.
    static const std::array<Mission, TblWorldMissions::kMissions> kMissions{{
        {Node::GAMEUPDATE1414, "icon_mission_quantum", {.money = 50}, 7500, {Node::GAMEUPDATE1415},
         {.levels = {{kScience, 80}, {kCounterEspionage, 90}}}},
        {Node::GAMEUPDATE1053, "icon_mission_moon", {.money = 50, .civilians = 1000, .troops = 1000}, 200'000, {Node::GAMEUPDATE1421, Node::GAMEUPDATE1422},
         {.levels = {{kRobots, 90}, {kRobotics, 25}, {kSpace, 15}}, .forces = {Units::kAntiBallisticMissiles, 100'000}}},
        {Node::GAMEUPDATE1054, "icon_mission_detect_life", {.money = 10}, 1'000'000, {Node::GAMEUPDATE1416, Node::GAMEUPDATE1423},
         {.levels = {{kSpace, 15}, {kBiologicalWarHead, 35}, {kChemicalWarHead, 25}}, .relations = 5}},
        {Node::GAMEUPDATE1055, "icon_mission_ark", {.money = 25, .civilians = 1000}, 1'000'000, {Node::GAMEUPDATE1424, Node::GAMEUPDATE1425, Node::GAMEUPDATE1426},
         {.levels = {{kTroops, 90}}, .forces = {Units::kTroops, 10'000'000}, .civilians = 100'000'000, .relations = 10}},
        {Node::GAMEUPDATE1056, "icon_mission_alien_technology", {.money = 25, .troops = 1000}, 1'000'000, {Node::GAMEUPDATE1427},
         {.levels = {{kEnergy, 3}, {kEducation, 999}, {kMilitaryIndustry, 999}}}},
        {Node::GAMEUPDATE1057, "icon_mission_space_station", {.money = 50, .civilians = 1000}, 15'000, {Node::GAMEUPDATE1428, Node::GAMEUPDATE1429},
         {.levels = {{kIndustry, 90}, {kJets, 90}}, .forces = {Units::kBallisticMissiles, 100'000}}},
        {Node::GAMEUPDATE1430, "icon_mission_human_genome", {.money = 10, .civilians = 500}, 10'000, {Node::GAMEUPDATE1431, Node::GAMEUPDATE1432},
         {.levels = {{kAgriculture, 999}}, .civilians = 50'000'000}},
        {Node::GAMEUPDATE1433, "icon_mission_artificial_intelligence", {.money = 25}, 5000, {Node::GAMEUPDATE1434},
         {.raised = {kEducation, kAgriculture, kScience, kIndustry, kEspionage, kCounterEspionage, kRobotics}}},
        {Node::GAMEUPDATE1435, "icon_mission_ocean_treasures", {.money = 10}, 1000, {Node::GAMEUPDATE1436},
         {.leastMoney = 100, .mostMoney = 50'000}},
        {Node::GAMEUPDATE1437, "icon_mission_holy_artifacts", {.money = 10, .troops = 100}, 100'000, {Node::GAMEUPDATE1438, Node::GAMEUPDATE1439},
         {.relations = 3, .income = 2000}},
        {Node::GAMEUPDATE1440, "icon_mission_teleportation", {.money = 50, .troops = 2500}, 500'000, {Node::GAMEUPDATE1441, Node::GAMEUPDATE1442},
         {.levels = {{kEspionage, 90}, {kSeaInvasion, 90}}, .income = 10'000}},
        {Node::GAMEUPDATE1443, "icon_mission_machines", {.money = 25}, 250'000, {Node::GAMEUPDATE1444, Node::GAMEUPDATE1445},
         {.levels = {{kRobotics, 25}, {kRobots, 90}}, .forces = {Units::kRobots, 100'000}}},
    }};
    // Numbers start at 1 and the array at 0, so 1 gives the quantum mission. A 0 becomes a huge
    // index, which `at` refuses.
    return kMissions.at(number - 1);
}
