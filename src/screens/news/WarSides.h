#pragma once

#include "rules/war/WarReport.h"
#include "screens/news/News.h"

/// Who fought whom, as the war news tell it: some attackers stay unknown, and zombies are no country.
struct WarSide {
    std::string name;
    std::string flag;
    std::string portrait;
    bool zombies = false;
};

/// For whom a battle is told.
enum class Reader { World, Sender };

WarSide attackerOf(const War::Report& report, Reader reader = Reader::World);
WarSide targetOf(const War::Report& report);

/// Whether the target lost soldiers or weapons.
bool costTheTarget(const War::Report& report);

News::WarStory storyOf(const War::Report& report);
