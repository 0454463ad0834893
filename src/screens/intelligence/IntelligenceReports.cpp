/*
 * Turns the result of a spy mission into rows about the target country. intelligenceReport() loads
 * the target into game.Y and picks one of three builders: forces, technologies or economy. The
 * first two read that block and both end with the warhead programs, while the economy is estimated
 * from the country's number. All rows are made by fact(), mostly with a tone from toneOf().
 */
#include "screens/intelligence/IntelligenceReports.h"

#include "localisation/Text.h"
#include "rules/Spy.h"
#include "rules/Technology.h"
#include "rules/Units.h"
#include "screens/Money.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "turn/Income.h"

#include <ranges>

namespace {

Row fact(Node label, const char* picture, const std::string& value, Tone tone)
{
    return {.text = shown(label), .picture = picture, .figures = {{.value = shown(value), .tone = tone}}};
}

// For example -5 is Bad, 0 is Faint and 12 is Plain, so what a country lacks steps back and a loss
// stands out.
Tone toneOf(std::int64_t number) { return number < 0 ? Tone::Bad : number == 0 ? Tone::Faint : Tone::Plain; }

/// How far each program has come.
void addWarheads(std::vector<Row>& rows, const CountryBlock& country)
{
    // Runs through kWarheads backwards, so the last one in the table comes first in the report.
    for (const Technology::Id id : std::views::reverse(Technology::kWarheads)) {
        const Technology::Facts& warhead = Technology::kAll[id];
        const int level = country.*warhead.level;
        const std::string reached = words({Node::level, std::to_string(level) + '/' + std::to_string(warhead.cap)});
        // A finished program shows a word in a warning tone in place of its level; an unfinished
        // one at level 3 with a cap of 10 shows "3/10".
        rows.push_back(warhead.isComplete(country)
                           ? fact(warhead.name, warhead.picture, text(Node::completed), Tone::Caution)
                           : fact(warhead.name, warhead.picture, reached, toneOf(level)));
    }
}

std::vector<Row> forces(const CountryBlock& country)
{
    std::vector<Row> rows;
    for (const Units::Kind kind : Units::kInOrder) {
        const Units::Unit& unit = Units::kAll[kind];
        const std::int64_t count = unit.count(country);
        rows.push_back(fact(unit.label, unit.picture, Functions::getFormatedAmountLong(count), toneOf(count)));
    }
    addWarheads(rows, country);
    return rows;
}

std::vector<Row> technologies(const CountryBlock& country)
{
    std::vector<Row> rows;
    for (const Units::Kind kind : Units::kInOrder) {
        if (kind == Units::kReserves) continue;  // they have the technology of the troops
        const Units::Unit& unit = Units::kAll[kind];
        const int level = unit.level(country);
        // The label names the unit, but the picture is that of the technology behind it, found
        // through unit.technology.
        rows.push_back(
            fact(unit.label, Technology::kAll[unit.technology].picture, words({Node::level, level}), toneOf(level)));
    }
    addWarheads(rows, country);
    return rows;
}

std::vector<Row> economy(int country)
{
    // A single estimate feeds all three rows, so the figures belong together.
    const Income income = estimatedIncome(country);
    const auto amount = [](Node label, const char* picture, int millions) {
        return fact(label, picture, money(millions), toneOf(millions));
    };
    return {amount(Node::GAMEDETX65, "icon_economy", income.domestic),
            amount(Node::GAMEDETX70, "moneyicon", income.trade()), amount(Node::GAMEDETX72, "m_money", income.total)};
}

}  // namespace

std::vector<Row> intelligenceReport(int spyResult, int target)
{
    CV_Handler& game = *CV_Handler::Instance;
    // Overwrites whatever country game.Y held before, even for results that bring no report. A
    // caller that still needs the former one has to load it again.
    game.getPlayingCountryDataY(target);
    switch (spyResult) {
    case Spy::kForcesKnown:
    // A satellite in orbit brings the same report as a mission against the forces.
    case Spy::kSatelliteInOrbit: return forces(game.Y);
    case Spy::kTechnologyKnown: return technologies(game.Y);
    case Spy::kEconomyKnown: return economy(target);
    default: return {};
    }
}
