/*
 * Prepares a war report for the news. attackerOf and targetOf give the name and pictures of a
 * side, replacing them for zombies, rebels and attackers that stay unknown. storyOf collects what
 * the headlines need and works out the grade, the thing hit and whether the attack did any harm.
 * The report is only read, while names and pictures come from Map and the difficulty from the game
 * state.
 */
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

// Goes to the picture lookups in place of a country for an unknown attacker and for rebels.
constexpr int kNobody = 1000;

/// The zombies of the game are at hand.
WarSide sideOf(int country)
{
    if (CV_Handler::Instance->X.Difficulty == DifficultyLevel::kZombies && Map::checkZombie(country)) {
        return {text(Node::new_update38), "leader_zombies", "leader_zombies", true};
    }
    return {Map::CountryText(country), Map::CountryImageSprite(country), Map::CountryLeaderImageSprite(country)};
}

// A commando or stealth attack gives its sender away when it fails; the first three stay unknown
// however they end.
bool staysUnknown(const War::Report& report)
{
    switch (report.selectedMission) {
    case kHurricane:
    case kDeepSeaRaid:
    case kCyberAttack: return true;
    case kCommandoAttack:
    case kStealthAttack: return report.WarWin == 1;
    default: return false;
    }
}

/// The first of them that was damaged, from 1.
int damaged(const War::Report& report)
{
    // The order is that of News::targetText. With ChemicalLostY 2 and BanksLostY 1 the first hit
    // is entry 2, which gives 3.
    const int hit[] = {report.NuclearLostY,  report.BiologicalLostY,       report.ChemicalLostY,
                       report.IndustryLostY, report.MilitaryIndustryLostY, report.BanksLostY};
    const auto* first = std::ranges::find_if(hit, [](int lost) { return lost > 0; });
    return first == std::end(hit) ? 0 : static_cast<int>(first - hit) + 1;
}

std::string hitBy(const War::Report& report)
{
    // A target named in the report goes before one worked out from the losses.
    if (report.selectedMission != kCyberAttack)
        return News::targetText(report.TechnologyType > 0 ? report.TechnologyType : damaged(report));
    if (report.RandomIndustrialTarget < 1 || report.IndustryLostY < 1) return {};
    return News::technologyDestroyedText(report.RandomIndustrialTarget, report.IndustryLostY);
}

/// A battle has no grade when it broke an army whose country goes on. Then the troops lost tell how clear it was.
/// Grades go by the difference of the losses, so small armies never pass the narrow ones, however lopsided the battle.
int gradeOf(const War::Report& report)
{
    enum { kNarrow = 1, kPlain = 3, kClear = 5, kRout = 7 };
    const std::int64_t winner = report.WarWin > 0 ? report.TroopsLostX : report.TroopsLostY;
    const std::int64_t loser = report.WarWin > 0 ? report.TroopsLostY : report.TroopsLostX;
    // With 100 lost by the winner, 100 lost by the loser is narrow, 150 plain, 250 clear and 450 a
    // rout, as 450 / 4 is 112. A winner without losses makes it a rout once the loser has lost
    // anybody.
    const int byLosses = loser <= winner       ? kNarrow
                         : loser / 4 >= winner ? kRout
                         : loser / 2 >= winner ? kClear
                                               : kPlain;
    if (report.LevelWinning == 0) return byLosses;
    // Lifts a low grade but never lowers one: grade 2 with losses of 100 to 450 becomes 3, while
    // grade 6 stays.
    return byLosses > kPlain ? std::max<int>(report.LevelWinning, kPlain) : report.LevelWinning;
}

}  // namespace

WarSide attackerOf(const War::Report& report, Reader reader)
{
    WarSide side = sideOf(report.attackerID);
    // Zombies are shown to everybody, even after an attack that would hide a country.
    if (reader == Reader::Sender || side.zombies || !staysUnknown(report)) return side;
    return {"???", Map::CountryImageSprite(kNobody), Map::CountryLeaderImageSprite(kNobody)};
}

WarSide targetOf(const War::Report& report)
{
    if (report.selectedMission != kRebelsAttack) return sideOf(report.defenderID);
    return {text(Node::GAMEDETX3), Map::CountryImageSprite(kNobody), Map::CountryLeaderImageSprite(kNobody)};
}

bool costTheTarget(const War::Report& report)
{
    return report.TroopsLostY > 0 ||
           std::ranges::any_of(War::kLosses, [&](const War::Losses& kind) { return report.*kind.lostY > 0; });
}

News::WarStory storyOf(const War::Report& report)
{
    // The names come straight from Map, without the disguises of attackerOf, so the headline's own
    // parts decide whether the attacker is named.
    return {.MissionType = report.selectedMission,
            .CountryNameX = Map::CountryText(report.attackerID),
            .CountryNameY = Map::CountryText(report.defenderID),
            .TargetCapital = Map::CapitalText(report.defenderID),
            .WarWin = report.WarWin,
            .BlockadeX = report.BlockadeX,
            .BlockadeY = report.BlockadeY,
            .targetCountryFrame = report.targetCountryFrame,
            .LevelWinning = gradeOf(report),
            .hit = hitBy(report),
            .unharmed = report.JetsLostX == 0 && report.SubmarinesLostX == 0 && !costTheTarget(report)};
}
