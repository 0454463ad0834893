/*
 * Turns battle reports into the arrays of numbers that the war news store, and back. Two
 * templates, operation and fullScale, each visit the figures of a report in a fixed order; writing
 * passes a visitor that copies out of the report, reading one that copies into it. This keeps both
 * directions in step. Which of the two lists a stored row follows is told by its size and, for a
 * full-scale war, also by its type.
 */
#include "actions/WarNews.h"

#include "state/CV_Handler.h"
#include "state/WarOperationCode.h"

#include <algorithm>

using WarOperationCode::isFullScale;

namespace {

// Each has to equal the number of figures that its template visits. The arrays are made this long
// and filled through an iterator that does not check for the end.
constexpr std::size_t kFullScale = 25, kOperation = 49;
constexpr std::size_t kOlderOperations[] = {46, 47};  // without drones, and without the technology that hackers hit

// The order of the figures is the stored format: TroopsLostX, for example, is at place 4. Changing
// the order would give stored rows another meaning. Battle is a parameter so that a constant
// report can be written and a mutable one read.
template <class Battle, class Visit>
void operation(Battle& b, Visit visit)
{
    // Holds the visitor by reference, so its position carries on from one call to the next. A copy
    // for each call would start again at the first figure. The fold visits the arguments from left
    // to right.
    const auto all = [&visit](auto&... figure) { (visit(figure), ...); };
    all(b.ChanceForWar, b.BallisticWarHead, b.HowManyBallisticMissilesHit, b.HowManyAntiBallisticMissilesUsed);
    all(b.TroopsLostX, b.TroopsLostY, b.TanksLostX, b.TanksLostY, b.ArtilleryLostX, b.ArtilleryLostY);
    all(b.HelicoptersLostX, b.HelicoptersLostY, b.JetsLostX, b.JetsLostY, b.ShipsLostX, b.ShipsLostY);
    all(b.AntiAirLostX, b.AntiAirLostY, b.BallisticMissilesLostY, b.CiviliansLostY, b.IndustryLostY);
    all(b.MilitaryIndustryLostY, b.BanksLostY, b.NuclearLostY, b.BiologicalLostY, b.ChemicalLostY, b.TechnologyType);
    all(b.HowManyBallisticMissilesLaunched, b.AntiBallisticMissilesLostY, b.BlockadeX, b.BlockadeY);
    all(b.RandomChanceForDecreaseRelations, b.SuperPowerSelect, b.targetCountryFrame, b.SubmarinesLostX);
    all(b.SubmarinesLostY, b.RebelsLeaving, b.RebelsJoin, b.APCsLostX, b.APCsLostY, b.RobotsLostX, b.RobotsLostY);
    all(b.AircraftCarriersLostX, b.AircraftCarriersLostY, b.MoneyLostY, b.InterceptedByLasers);
    all(b.RandomIndustrialTarget, b.UAVsLostX, b.UAVsLostY);
}

template <class Battle, class Visit>
void fullScale(Battle& b, Visit visit)
{
    const auto all = [&visit](auto&... figure) { (visit(figure), ...); };
    all(b.TroopsLostX, b.TroopsLostY, b.TanksLostX, b.TanksLostY, b.JetsLostX, b.JetsLostY, b.AntiAirLostX);
    all(b.AntiAirLostY, b.SubmarinesLostX, b.SubmarinesLostY, b.ShipsLostX, b.ShipsLostY, b.ArtilleryLostX);
    all(b.ArtilleryLostY, b.HelicoptersLostX, b.HelicoptersLostY, b.BlockadeX, b.BlockadeY, b.LevelWinning);
    all(b.APCsLostX, b.APCsLostY, b.RobotsLostX, b.RobotsLostY, b.AircraftCarriersLostX, b.AircraftCarriersLostY);
}

bool keepsFullScale(const TblWarNews& news)
{
    // The type alone is not enough: a row of a full-scale type with 49 figures is read as an
    // operation.
    return isFullScale(news.WarType) && news.WarBattleData.size() == kFullScale;
}

bool keepsOperation(const TblWarNews& news)
{
    const std::size_t size = news.WarBattleData.size();
    return size == kOperation || std::ranges::find(kOlderOperations, size) != std::end(kOlderOperations);
}

}  // namespace

LongArray War::operationNews(const Report& report)
{
    LongArray figures(kOperation);
    operation(report, [at = figures.begin()](const auto& figure) mutable { *at++ = figure; });
    return figures;
}

LongArray War::fullScaleNews(const Report& report)
{
    LongArray figures(kFullScale);
    fullScale(report, [at = figures.begin()](const auto& figure) mutable { *at++ = figure; });
    return figures;
}

void War::tellNews(const Report& report)
{
    CV_Handler::Instance->addWarNews(
        report.attackerID, report.defenderID, report.selectedMission, report.WarWin, report.WarStatus,
        isFullScale(report.selectedMission) ? fullScaleNews(report) : operationNews(report));
}

War::Report War::reportOf(const TblWarNews& news)
{
    Report battle{.selectedMission = news.WarType,
                  .attackerID = news.PrimaryWPlayerID,
                  .defenderID = news.TargetWPlayerID,
                  .WarWin = news.WarWin,
                  .WarStatus = news.WarStatus};
    const auto read = [&news, place = 0](auto& figure) mutable {
        figure = static_cast<std::remove_reference_t<decltype(figure)>>(news.WarBattleData[place++]);
    };
    if (keepsFullScale(news))
        fullScale(battle, read);
    else if (keepsOperation(news))
        operation(battle, read);
    // Negative troop losses are shown as none: -20 becomes 0.
    battle.TroopsLostX = std::max<std::int64_t>(battle.TroopsLostX, 0);
    battle.TroopsLostY = std::max<std::int64_t>(battle.TroopsLostY, 0);
    return battle;
}

bool War::hasReport(const TblWarNews& news) { return keepsFullScale(news) || keepsOperation(news); }
