#pragma once

#include "actions/WarNews.h"
#include "screens/news/News.h"

/// Who fought whom, as the war news tell it: some attackers stay unknown, and zombies are no country.
struct WarSide {
    std::string name;
    std::string flag;
    std::string portrait;
    bool zombies = false;
};

WarSide attackerOf(const TblWarNews& news);
WarSide targetOf(const TblWarNews& news);

News::WarStory storyOf(const TblWarNews& news, const War::Report& report);
