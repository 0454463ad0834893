#include "screens/news/WarSides.h"

#include "localisation/Text.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/WarOperationCode.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

#include <algorithm>

using namespace WarOperationCode;

namespace {

constexpr int kNobody = 1000;

/// The zombies of the game are at hand.
WarSide sideOf(int country)
{
    if (CV_Handler::Instance->X.Difficulty == DifficultyLevel::kZombies && Map::checkZombie(country)) {
        return {text(Node::new_update38), "leader_zombies", "leader_zombies", true};
    }
    return {Map::CountryText(country), Map::CountryImageSprite(country), Map::CountryLeaderImageSprite(country)};
}

bool staysUnknown(const TblWarNews& news)
{
    switch (news.WarType) {
    case kHurricane:
    case kDeepSeaRaid:
    case kCyberAttack: return true;
    case kCommandoAttack:
    case kStealthAttack: return news.WarWin == 1;
    default: return false;
    }
}

std::string hitBy(const TblWarNews& news, const War::Report& report)
{
    if (news.WarType != kCyberAttack) return News::targetText(report.TechnologyType);
    if (report.RandomIndustrialTarget < 1 || report.IndustryLostY < 1) return {};
    return News::technologyDestroyedText(report.RandomIndustrialTarget, report.IndustryLostY);
}

/// A battle has no grade when it broke an army whose country goes on. Then the troops lost tell how clear it was.
/// Grades go by the difference of the losses, so small armies never pass the narrow ones, however lopsided the battle.
int gradeOf(const TblWarNews& news, const War::Report& report)
{
    enum { kNarrow = 1, kPlain = 3, kClear = 5, kRout = 7 };
    const std::int64_t winner = news.WarWin > 0 ? report.TroopsLostX : report.TroopsLostY;
    const std::int64_t loser = news.WarWin > 0 ? report.TroopsLostY : report.TroopsLostX;
    const int byLosses = loser <= winner       ? kNarrow
                         : loser / 4 >= winner ? kRout
                         : loser / 2 >= winner ? kClear
                                               : kPlain;
    if (report.LevelWinning == 0) return byLosses;
    return byLosses > kPlain ? std::max<int>(report.LevelWinning, kPlain) : report.LevelWinning;
}

}  // namespace

WarSide attackerOf(const TblWarNews& news)
{
    WarSide side = sideOf(news.PrimaryWPlayerID);
    if (side.zombies || !staysUnknown(news)) return side;
    return {"???", Map::CountryImageSprite(kNobody), Map::CountryLeaderImageSprite(kNobody)};
}

WarSide targetOf(const TblWarNews& news)
{
    if (news.WarType != kRebelsAttack) return sideOf(news.TargetWPlayerID);
    return {text(Node::GAMEDETX3), Map::CountryImageSprite(kNobody), Map::CountryLeaderImageSprite(kNobody)};
}

News::WarStory storyOf(const TblWarNews& news, const War::Report& report)
{
    return {.MissionType = news.WarType,
            .CountryNameX = Map::CountryText(news.PrimaryWPlayerID),
            .CountryNameY = Map::CountryText(news.TargetWPlayerID),
            .TargetCapital = Map::CapitalText(news.TargetWPlayerID),
            .WarWin = news.WarWin,
            .BlockadeX = report.BlockadeX,
            .BlockadeY = report.BlockadeY,
            .targetCountryFrame = report.targetCountryFrame,
            .LevelWinning = gradeOf(news, report),
            .hit = hitBy(news, report)};
}
