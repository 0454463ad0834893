/*
 * Plays the game without a player at the screen and reports on its state. build() starts a new
 * game from a choice and a seed, and passTurn() runs one turn. lookAround() then adds up the world
 * into a Month, brokenRules() lists contradictions between the tables, and line() writes both as
 * one line of JSON. All of them work on the one game held by CV_Handler and SaveManager, so
 * build() has to come first and two games cannot run side by side.
 */
#include "SimWorld.h"

#include "platform/Random.h"
#include "platform/Scene.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "state/SaveCheck.h"
#include "state/SaveManager.h"
#include "turn/PassTurnProcess.h"
#include "world/Borders.h"
#include "world/WorldData.h"

#include <algorithm>
#include <sstream>

using namespace RelationsValue;

namespace {

const IntArray& relationsOf(int country)
{
    return SaveManager::game().tblRelations.find(country)->RelationsCountryData;
}

// A country's cell in its own row tells its fate; the other cells of the row tell how it stands
// with the rest.
bool isAlive(int country) { return relationsOf(country)[country] == kIndependent; }

std::string named(const std::string& what, int country, int other = 0)
{
    return what + " " + std::to_string(country) + (other > 0 ? ", " + std::to_string(other) : "");
}

class Inspection {
public:
    std::vector<std::string> broken;

    void relations(int country)
    {
        const IntArray& row = relationsOf(country);
        for (int other = 1; other <= kCountries; ++other) {
            const int status = relationsOf(other)[other];
            // Once a country is lost, its own cell must be repeated in everybody's row. If country
            // 9 holds a 4 about itself, each row must hold 4 at position 9.
            if (status != kIndependent && row[other] != status) {
                broken.push_back(named("rows disagree on how a country was lost:", country, other));
            }
            const bool level = row[other] >= kWar && row[other] <= kAlliance;
            // Looks only at higher numbers, so a pair is reported once and not from both sides.
            if (level && other > country && isAlive(country) && relationsOf(other)[country] != row[other]) {
                broken.push_back(named("two that see their relations differently:", country, other));
            }
            // Two living countries need a level from kWar to kAlliance. This looks at one row at a
            // time, so a pair with both cells wrong is reported twice.
            if (other != country && status == kIndependent && !level && isAlive(country)) {
                broken.push_back(named("no level of relations between", country, other));
            }
        }
    }

    void counts(int country)
    {
        const LongArray& values = SaveManager::game().tblCountry.find(country)->PlayerData;
        const IntArray& borders = SaveManager::game().tblBorders.find(country)->BorderData;
        const auto below = [](auto count) { return count < 0; };
        if (std::any_of(values.begin(), values.end(), below) || std::any_of(borders.begin(), borders.end(), below)) {
            broken.push_back(named("a count below zero in", country));
        }
        // Zero is fine for other counts and for a lost country, but not for the people of a living
        // one.
        if (isAlive(country) && values[Value::kCivilians] == 0) {
            broken.push_back(named("nobody lives in", country));
        }
    }

    void power(int country)
    {
        const int rows =
            SaveManager::game().tblPower.countIf([=](const TblPower& row) { return row.PPlayerID == country; });
        if (rows != 1) broken.push_back(named(std::to_string(rows) + " rows of power for", country));
    }

    /// Forces whose enemy has just been lost to somebody else are still on their way home.
    void borders(int country)
    {
        if (!isAlive(country)) return;
        const IntArray& stored = SaveManager::game().tblBorders.find(country)->BorderData;
        const IntArray right = Borders::fixBordersData(country, relationsOf(country), stored);
        const IntArray& landings = SaveManager::game().tblSeaInvade.find(country)->InvadeData;
        for (int other = 1; other <= kCountries; ++other) {
            // Each country has a group of kGroup cells: the first marks a border, the rest count
            // forces. The group of country 3 starts at 3 * kGroup.
            const int* border = stored.begin() + other * TblBorders::kGroup;
            const bool neighbour = right[other * TblBorders::kGroup] == 1;
            if ((border[0] == 1) != neighbour)
                broken.push_back(named("wrong mark of a border between", country, other));
            const bool forces = std::any_of(border + 1, border + TblBorders::kGroup, [](int n) { return n > 0; });
            const bool attacked =
                SaveManager::game().tblBorders.find(other)->BorderData[country * TblBorders::kGroup] == 1;
            // Forces may stand against a country without a common border if that country has a
            // border marked in this direction, if there is a landing, or if the country has been
            // lost.
            if (forces && !neighbour && !attacked && landings[other] == 0 && isAlive(other)) {
                broken.push_back(named("forces where there is no border:", country, other));
            }
        }
    }
};

}  // namespace

void sim::build(const Game& choice)
{
    CV_Handler& game = *CV_Handler::Instance;
    game.reset();
    game.db->emptyPlayersData();
    game.typeOfGamePlaying = GameType::kSinglePlayer;
    game.selectedCountryDone = choice.country;
    game.selectedDifficultyDone = choice.difficulty;
    game.gameScenario = choice.scenario;
    // Seeded after the clearing and just before the build, so that its draws from this source
    // begin at the same point for the same seed. StartNewGame::build() takes no arguments, so the
    // choices above must already be in the shared state.
    Random::source().seed(choice.seed);
    StartNewGame::build();
}

int sim::passTurn()
{
    Scene scene;
    PassTurnProcess turn;
    turn.setActive(true);
    // The limit of three frames keeps a turn that does not finish from looping for ever. The
    // caller has to compare the result with kDone to learn whether it did.
    for (int frame = 0; frame < 3 && turn.progress() != PassTurnProcess::kDone; ++frame) scene.frame(0);
    turn.setActive(false);
    return turn.progress();
}

sim::Month sim::lookAround()
{
    const GameStateData& state = SaveManager::game();
    Month month;
    month.number = CV_Handler::Instance->actualTurnNumber;
    for (int country = 1; country <= kCountries; ++country) {
        const IntArray& relations = relationsOf(country);
        switch (relations[country]) {
        case kIndependent: ++month.alive; break;
        case kLeaderAssassinated: ++month.assassinated; break;
        case kFallenInWar: ++month.fallen; break;
        case kCollapsed: ++month.collapsed; break;
        // What is none of the named fates counts as owned by another country.
        default: ++month.owned;
        }
        if (!isAlive(country)) continue;
        // Counts a war once, at the lower number: if 1 fights 2 and 3, both are counted at 1 and
        // neither again later.
        for (int other = country + 1; other <= kCountries; ++other) month.wars += relations[other] == kWar;
        // Fills the shared block T, which the next call overwrites, so the values are added up at
        // once. Afterwards T holds the last living country.
        CV_Handler::Instance->getPlayingCountryDataT(country);
        const CountryBlock& values = CV_Handler::Instance->T;
        month.people += values.Civilians;
        month.money += values.Money;
        month.troops += values.Troops;
    }
    month.economyNews = state.tblEconomyNews.count();
    month.relationsNews = state.tblRelationsNews.count();
    month.spyNews = state.tblSpyNews.count();
    month.warNews = state.tblWarNews.count();
    month.generalNews = state.tblGeneralNews.count();
    return month;
}

std::vector<std::string> sim::brokenRules()
{
    try {
        // Goes first because the inspection uses the rows it finds without testing that they
        // exist. If this throws, its message is the only one returned.
        checkWholeWorld(SaveManager::game());
    } catch (const BadSaveText& problem) {
        return {problem.what()};
    }
    Inspection inspection;
    for (int country = 1; country <= kCountries; ++country) {
        inspection.relations(country);
        inspection.counts(country);
        inspection.power(country);
        inspection.borders(country);
    }
    return inspection.broken;
}

std::string sim::line(const Month& month, const std::vector<std::string>& broken)
{
    std::ostringstream line;
    line << "{\"month\":" << month.number << ",\"alive\":" << month.alive << ",\"owned\":" << month.owned
         << ",\"assassinated\":" << month.assassinated << ",\"fallen\":" << month.fallen
         << ",\"collapsed\":" << month.collapsed << ",\"wars\":" << month.wars << ",\"people\":" << month.people
         << ",\"money\":" << month.money << ",\"troops\":" << month.troops
         << ",\"news\":{\"economy\":" << month.economyNews << ",\"relations\":" << month.relationsNews
         << ",\"spies\":" << month.spyNews << ",\"war\":" << month.warNews << ",\"general\":" << month.generalNews
         << "},\"broken\":[";
    // The texts go in without escaping, so the wording of a broken rule must contain no quotes,
    // backslashes or line breaks.
    for (std::size_t n = 0; n < broken.size(); ++n) line << (n > 0 ? "," : "") << '"' << broken[n] << '"';
    line << "]}";
    return line.str();
}
