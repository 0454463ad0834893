/*
 * Writes the text that tells what a technology does for a country at its present level.
 * technologyEffect() first sorts out protections and warheads, which have their own wording, and
 * then adds figures for the technologies that have some. The helpers take these figures from the
 * rules of growth, armament and landing, so the text follows the same calculations as those
 * modules. The birth rate and the army limits are available on their own too.
 */
#include "screens/intelligence/TechnologyEffects.h"

#include "localisation/Text.h"
#include "rules/Units.h"
#include "screens/Counts.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "turn/Armament.h"
#include "turn/Income.h"

#include <cmath>
#include <vector>

using namespace Technology;

namespace {

std::string grouped(std::int64_t number) { return Functions::getFormatedAmountLong(number); }

std::string growth(const CountryBlock& country) { return labelled(Node::GAMEDETX703, grouped(monthlyGrowth(country))); }

std::string production(const CountryBlock& country)
{
    const int troops = Armament::conscripts(country);
    std::vector<std::string> made{counted(troops, Units::kTroops)};
    // Troops are listed even at 0, with the reason in brackets, so the list is never empty; the
    // other kinds appear only when something is made.
    if (troops == 0) made.front() = words({made.front(), "(", Node::tooFewCivilians, ")"});
    for (const Units::Kind kind : Units::kInOrder) {
        // Relies on the order of Units::Kind: everything from kAPCs to kSubmarines counts as made
        // in factories. A kind placed outside that range would not be listed.
        const bool fromFactories = kind >= Units::kAPCs && kind <= Units::kSubmarines;
        const int units = Armament::monthlyOutput(country, kind);
        if (fromFactories && units > 0) made.push_back(counted(units, kind));
    }
    return labelled(Node::GAMEDETX672, listed(made));
}

std::string landing(const CountryBlock& country)
{
    std::vector<std::string> force;
    for (const Units::Kind kind : Units::kInOrder) {
        // Kinds without room at the current level are dropped, so a level that carries none of
        // them leaves the list empty.
        const std::int64_t room = Units::landingRoom(kind, country.TechSeaInvasionOption);
        if (room > 0) force.push_back(counted(room, kind));
    }
    return labelled(Node::GAMEDETX589, listed(force));
}

std::string missiles(const CountryBlock& country, Units::Kind kind)
{
    return labelled(Node::GAMEDETX64, grouped(Armament::monthlyOutput(country, kind)));
}

std::string protection(Id technology, int months)
{
    const bool blackout = technology == kBlackout;
    std::string told = text(kAll[technology].effect);
    if (blackout) told += '\n' + labelled(Node::GAMEUPDATE1026, Node::GAMEDETX586);
    // For these technologies the level is a number of turns: 3 is told as three turns, and below 1
    // another sentence takes its place, which differs for kBlackout.
    if (months >= 1) return words({told, "\n", Node::GAMEUPDATE1025, turns(months)});
    return words({told, "\n", blackout ? Node::GAMEUPDATE1018 : Node::GAMEUPDATE1017, Node::GAMEUPDATE1016});
}

std::string warhead(const CountryBlock& country, const Facts& facts)
{
    const std::string told =
        facts.isComplete(country) ? words({facts.effect, "(", Node::completed, ")"}) : text(facts.effect);
    // The ban is added on a line of its own, whether the program is complete or not.
    return warheadsAreBanned() ? words({told, "\n", labelled(Node::GAMEUPDATE1213, Node::GAMEUPDATE1215)}) : told;
}

}  // namespace

bool warheadsAreBanned()
{
    // The sandbox settings are fetched before hasWarheads() is asked, so the answer does not rest
    // on settings loaded earlier.
    CV_Handler::Instance->getSandboxInformation();
    return !CV_Handler::Instance->hasWarheads();
}

std::string birthRate(const CountryBlock& country)
{
    // Times 12 turns the monthly rate into a yearly one, and times 10 gives the tenths that the
    // formatter expects. A rate of 1.04 gives 124.8, is rounded to 125 and reads as 12.5; a plain
    // cast would cut it to 124.
    return Functions::getFormatedTenths(static_cast<int>(std::lround(growthPerThousand(country) * 12 * 10))) + "‰";
}

std::string armyLimits(const CountryBlock& country)
{
    // The limit for reserves is derived from the limit for troops, so the two lines change
    // together.
    const std::int64_t troops = Armament::activeDuty(country);
    return words({labelled(Node::GAMENEW12, grouped(troops)), "\n",
                  labelled(Node::max_reserves, grouped(troops * Armament::kReservesPerTroop))});
}

std::string technologyEffect(const CountryBlock& country, Id technology)
{
    const Facts& facts = kAll[technology];
    const int level = country.*facts.level;
    const std::string& effect = text(facts.effect);
    // Below level 1 the figures are left out. They are arguments and so are worked out before this
    // check, which means that the functions making them must cope with level 0 as well.
    const auto fromLevelOne = [&](const std::string& figures) { return level < 1 ? effect : effect + '\n' + figures; };

    // Both tests come before the switch, so a case added there for a protection or a warhead would
    // never be reached.
    if (facts.protects()) return protection(technology, level);
    if (isWarhead(technology)) return warhead(country, facts);
    switch (technology) {
    case kAgriculture:
        return words({effect, "\n", labelled(Node::GAMEDETX702, birthRate(country)), "\n", growth(country)});
    case kRobotics: return facts.isComplete(country) ? text(Node::GAMEDETX587) : effect;
    case kSpace: return facts.isComplete(country) ? text(Node::GAMEDETX588) : effect;
    // Depends on another technology: the usual effect is told only once kRobotics is complete,
    // whatever the level of kRobots itself.
    case kRobots: return kAll[kRobotics].isComplete(country) ? effect : text(Node::GAMEDETX687);
    case kArmyUpkeep: return fromLevelOne(armyLimits(country));
    case kWelfare: return words({effect, ".", "\n", labelled(Node::GAMEDETX3, grouped(country.Rebels))});
    case kMilitaryIndustry: return fromLevelOne(production(country));
    case kSeaInvasion: return fromLevelOne(landing(country));
    case kBallistic: return fromLevelOne(missiles(country, Units::kBallisticMissiles));
    case kAntiBallistic: return fromLevelOne(missiles(country, Units::kAntiBallisticMissiles));
    default: return effect;
    }
}
