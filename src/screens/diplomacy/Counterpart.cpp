/*
 * Puts the country that a screen deals with into its column. One relations value gives both the
 * words and the meter level, so the two agree.
 */
#include "screens/diplomacy/Counterpart.h"

#include "actions/SetRelation.h"
#include "rules/Diplomacy.h"
#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

void showCounterpart(StageScreen& screen, int player, int country)
{
    CV_Handler::Instance->getZombiesData();
    const int relation = relationOf(player, country);
    screen.outline.country = country;
    screen.leader = {.picture = leaderPicture(country)};
    screen.relation = {.text = shown(Diplomacy::DiplomacyLevelText(relation)), .relation = meterLevel(relation)};
}

// The value of kAlliance itself still counts as a level; whatever lies above it becomes 0, which
// callers can test for.
int meterLevel(int relation) { return relation <= RelationsValue::kAlliance ? relation : 0; }

std::string leaderPicture(int country)
{
    return Map::checkZombie(country) ? "leader_zombies" : Map::CountryLeaderImageSprite(country);
}
