/*
 * Keeps the outcome of a spy mission as a row of news and rebuilds a report from such a row.
 * Writing picks the figures by the way the mission ended, turns them into text and joins them into
 * one string. Reading sorts the stored ending with the same function, which tells it what each
 * place in the string means. The places written and the places read therefore have to change
 * together.
 */
#include "actions/SpyNews.h"

#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"

#include <cstdlib>
#include <vector>

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The news keeps its figures as text, by their place. Which they are depends on how the mission ended.
enum class Figures { Amount, Technologies, Losses };

Figures figuresOf(int result)
{
    switch (result) {
    case Spy::kForcesKnown:
    case Spy::kEconomyKnown:
    case Spy::kTechnologyKnown:
    case Spy::kWarheadsSabotaged: return Figures::Technologies;
    case Spy::kRevolution:
    case Spy::kNoRevolution: return Figures::Losses;
    default: return Figures::Amount;
    }
}

std::vector<std::int64_t> figures(const Spy::Outcome& outcome)
{
    switch (figuresOf(outcome.SpyIndex)) {
    case Figures::Technologies:
        // Only places 1 and 4, the amount and the technology that was hit, are read back by
        // readSpyNews. Inserting a figure before them would shift both.
        return {
            outcome.chance,         outcome.amount,          outcome.TechEspionageXSuccessRate, outcome.CompareSpyTech,
            outcome.spyHitTechType, outcome.X.TechEspionage, outcome.Y.TechCounterEspionage};
    case Figures::Losses:
        return {outcome.TroopsLostY, outcome.APCsLostY, outcome.TanksLostY, outcome.RebelsJoin, outcome.RebelsLeaving};
    case Figures::Amount: break;
    }
    return {outcome.amount};
}

}  // namespace

void writeSpyNews(const Spy::Outcome& outcome)
{
    std::vector<std::string> items;
    for (const std::int64_t figure : figures(outcome)) items.push_back(std::to_string(figure));
    game.addSpyNews(outcome.attackerID, outcome.defenderID, outcome.mission, outcome.SpyIndex,
                    Functions::convertArrayToString2(items));
}

std::optional<Spy::Report> readSpyNews(int SpyID)
{
    const RowOf<TblSpyNews> row = game.db->getSpyNewsID(SpyID);
    if (!row) return {};
    Spy::Report report{.attackerID = row->PrimarySPlayerID,
                       .defenderID = row->TargetSPlayerID,
                       .mission = row->SpyOP,
                       .SpyIndex = row->SpyOPData};

    std::string written = row->SpyArray;
    // The quotation marks have to go before the numbers are read: strtoll stops at a leading one
    // and gives 0.
    std::erase(written, '"');
    const std::vector<std::string> items = Functions::convertStringToArray2(written);
    // A place beyond the end of the list reads as 0, so a text with only three losses still gives
    // a report, with no rebels in it.
    const auto figure = [&items](std::size_t place) {
        return place < items.size() ? std::strtoll(items[place].c_str(), nullptr, 10) : 0;
    };
    switch (figuresOf(report.SpyIndex)) {
    case Figures::Amount: report.amount = figure(0); break;
    case Figures::Technologies:
        report.amount = figure(1);
        report.spyHitTechType = static_cast<int>(figure(4));
        break;
    case Figures::Losses:
        report.TroopsLostY = figure(0);
        report.APCsLostY = static_cast<int>(figure(1));
        report.TanksLostY = static_cast<int>(figure(2));
        report.RebelsJoin = figure(3);
        report.RebelsLeaving = figure(4);
        break;
    }
    return report;
}
