/*
 * Words the end of a spy mission for the country that sent the spies and for the one spied on. The
 * number of the end drives everything: a table gives the mission and tells success from failure,
 * headlines come from numbered texts or from that table, and a switch per side words the details.
 * The details rely on figures packed beforehand from the spy report, whose first two fields change
 * meaning with the end. The same end must therefore be used for packing and for telling.
 */
#include "localisation/Text.h"
#include "rules/Spy.h"
#include "screens/Money.h"
#include "screens/news/News.h"
#include "state/Functions.h"
#include "world/Map.h"

#include <algorithm>
#include <array>

namespace {

using namespace Spy;

// Ends from 1 to this one take their headline by number, so their rows below leave the headlines
// out. Later ends depend on the table.
constexpr int kLastNumbered = kNoMissilesDestroyed;  // up to here each end has headlines of its number

// Both default to noText, so a row may leave out one side or both.
struct Headlines {
    Node succeeded = Node::noText;
    Node failed = Node::noText;
};

constexpr struct {
    // A row covers this number and the one after it, so two rows must not start on neighbouring
    // numbers; the first match would hide the other.
    int succeeded;  // the end; the next number is that of failure
    Node mission;
    Headlines forSender, forTarget;
} kMissions[] = {
    {kForcesKnown, Node::spy_mission1},
    {kEconomyKnown, Node::spy_mission2},
    {kTechnologyKnown, Node::spy_mission3},
    {kJetsDestroyed, Node::spy_mission4},
    {kWarheadsSabotaged, Node::spy_mission5},
    {kTreasuryDestroyed, Node::spy_mission6},
    {kMoneyStolen, Node::spy_mission7},
    {kDesertions, Node::spy_mission8},
    {kFramed, Node::GAMEDETX528},
    {kMissilesDestroyed, Node::spy_mission10},
    {kLeaderKilled,
     Node::spy_mission11,
     {Node::GAMEDETX227, Node::spy_multi_actiontext1_22},
     {Node::new_window5, Node::new_window6}},
    {kSatelliteInOrbit,
     Node::launch_satellite,
     {Node::spy_multi_actiontext1_23, Node::spy_multi_actiontext1_24},
     {Node::new_window7, Node::new_window7}},
    {kUnrest, Node::GAMEDETX194, {Node::GAMEDETX230, Node::GAMEDETX229}},
    {kDroneBack, Node::noText, {Node::GAMEDETX677, Node::GAMEDETX675}},
    {kElectionsRigged,
     Node::GAMEDETX881,
     {Node::GAMEDETX884, Node::GAMEDETX885},
     {Node::GAMEDETX886, Node::GAMEDETX887}},
    {kRebelsDisarmed,
     Node::GAMEDETX889,
     {Node::GAMEDETX892, Node::GAMEDETX893},
     {Node::GAMEDETX894, Node::GAMEDETX895}},
    {kComputersHit,
     Node::new_update11,
     {Node::new_update14, Node::new_update15},
     {Node::new_update19, Node::new_update20}},
    {kSpiesTraced, Node::new_update5},
    {kRevolution,
     Node::GAMEUPDATE1029,
     {Node::GAMEUPDATE1187, Node::GAMEUPDATE1188},
     {Node::GAMEUPDATE1193, Node::GAMEUPDATE1194}},
};

using MissionTexts = std::remove_reference_t<decltype(kMissions[0])>;

// Matches either end of a mission and gives nullptr for a number in no row, which callers have to
// test. The pointer leads into the constant table and stays valid.
const MissionTexts* missionOf(int end)
{
    const auto* found = std::find_if(std::begin(kMissions), std::end(kMissions), [=](const auto& mission) {
        return mission.succeeded == end || mission.succeeded + 1 == end;
    });
    return found == std::end(kMissions) ? nullptr : found;
}

// The member pointer chooses the side, so sender and target share one lookup. Numbered ends are
// answered before the table is searched; an end that is neither numbered nor in the table gives an
// empty string.
std::string headline(int end, Family numbered, Headlines MissionTexts::*side)
{
    if (end >= 1 && end <= kLastNumbered) return text(numbered, end);
    const MissionTexts* const mission = missionOf(end);
    if (!mission) return {};
    const Headlines& headlines = mission->*side;
    return text(end == mission->succeeded ? headlines.succeeded : headlines.failed);
}

/// Counted from 1. News do not always keep the kind.
template <std::size_t kKinds>
Node kindOf(const std::array<Node, kKinds>& kinds, int kind)
{
    // Kind 1 is the first entry. With three kinds, 3 gives the last one, while 0 and 4 give
    // noText, which levelsLost() accepts.
    return kind >= 1 && kind <= static_cast<int>(kKinds) ? kinds[kind - 1] : Node::noText;
}

// Three lines of losses and one of rebels who joined. Zeros are told too, unlike in rebelsLeft().
std::string revolution(const News::SpyFigures& figures)
{
    return words({News::unitsLost(Node::troops, figures.TroopsLost), "\n",
                  News::unitsLost(Node::apcs, figures.APCsLost), "\n", News::unitsLost(Node::tanks, figures.TanksLost),
                  "\n", labelled(Node::GAMEUPDATE1192, Functions::getFormatedAmount(figures.RebelsJoin))});
}

/// Of a revolution that failed, where there were any rebels.
std::string rebelsLeft(Node why, int rebels)
{
    // Otherwise the text ends with a line break, because both callers append a closing sentence
    // that has to start on a new line.
    if (rebels < 1) return {};
    return words({why, "\n", labelled(Node::GAMEDETX896, Functions::getFormatedAmount(rebels)), "\n"});
}

std::string treasury(Node label, int millions)
{
    // With nothing taken or destroyed, a sentence of its own replaces the label and a sum of 0.
    return millions > 0 ? labelled(label, money(millions)) : text(Node::treasuryWasEmpty);
}

/// What both sides read alike.
std::string sharedDetails(int end, const News::SpyFigures& figures)
{
    static constexpr std::array kWarheads{Node::GAMEDETX226, Node::biological, Node::chemical};
    static constexpr std::array kIndustries{Node::GAMEDETX4,  Node::GAMEDETX6,  Node::GAMEDETX8,
                                            Node::GAMEDETX16, Node::GAMEDETX44, Node::GAMEDETX46};
    // For the first two ends SpyDataShow is a kind and frameCountry a number of levels. Figures of
    // 2 and 3 for kWarheadsSabotaged tell of the biological program set back by 3 levels.
    switch (end) {
    case kWarheadsSabotaged:
        return News::levelsLost(Node::programSetBack, kindOf(kWarheads, figures.SpyDataShow), figures.frameCountry);
    case kComputersHit:
        return News::levelsLost(Node::technologyLost, kindOf(kIndustries, figures.SpyDataShow), figures.frameCountry);
    case kRevolution: return revolution(figures);
    default: return {};
    }
}

}  // namespace

News::SpyFigures News::spyFigures(const Spy::Report& report)
{
    // The amount is narrowed to int once here, as the fields it goes into are int.
    const int end = report.SpyIndex, amount = static_cast<int>(report.amount);
    // The amount moves to the second field, since the first holds what was hit. The losses and
    // rebels left out stay 0.
    if (end == kWarheadsSabotaged || end == kComputersHit) return {report.spyHitTechType, amount};
    // Here the amount is the country that gets the blame. With defender 7 and amount 12 the sender
    // later reads 7 as the target and 12 as the one blamed.
    if (end == kFramed) return {report.defenderID, amount};
    // The values are matched to the fields by position, so this list has to follow the order in
    // which SpyFigures declares them.
    return {amount,
            0,
            report.TroopsLostY,
            report.APCsLostY,
            report.TanksLostY,
            static_cast<int>(report.RebelsJoin),
            static_cast<int>(report.RebelsLeaving)};
}

std::string News::CheckSpyType(int nsNews)
{
    const MissionTexts* const mission = missionOf(nsNews);
    return mission ? text(mission->mission) : std::string();
}

std::string News::CheckSpyNewsStatus(int nsNews)
{
    const MissionTexts* const mission = missionOf(nsNews);
    // A mission without a name, such as the one of kDroneBack, gets no status either, although it
    // has headlines.
    if (!mission || mission->mission == Node::noText) return {};
    return text(nsNews == mission->succeeded ? Node::new_window2 : Node::new_window3);
}

std::string News::GetSpyText1ByOP(int nsNews)
{
    const std::string told = headline(nsNews, Family::spy_multi_actiontext1_, &MissionTexts::forSender);
    // A successful revolution has a second line for both sides; a failed one, kNoRevolution, keeps
    // the headline alone.
    if (nsNews == kRevolution) return told + '\n' + text(Node::GAMEUPDATE1189);
    return told;
}

std::string News::GetSpyText3ByOP(int nsNews)
{
    const std::string told = headline(nsNews, Family::spy_actiontext1_, &MissionTexts::forTarget);
    if (nsNews == kRevolution) return told + '\n' + text(Node::GAMEUPDATE1189);
    return told;
}

std::string News::GetSpyText2ByOP(int nsNews, const SpyFigures& figures)
{
    const std::string amount = Functions::getFormatedAmount(figures.SpyDataShow);
    switch (nsNews) {
    case kWarheadsSabotaged:
    case kComputersHit:
    case kRevolution: return sharedDetails(nsNews, figures);
    case kJetsDestroyed: return words({amount, Node::spy_multi_actiontext2_7});
    case kTreasuryDestroyed: return treasury(Node::spy_multi_actiontext2_11, figures.SpyDataShow);
    case kMoneyStolen: return labelled(Node::spy_multi_actiontext2_13, money(figures.SpyDataShow));
    case kDesertions:
    // The numbered text of the end serves as the label here, so these two ends share a line yet
    // read differently.
    case kMissilesDestroyed: return labelled(text(Family::spy_multi_actiontext2_, nsNews), amount);
    case kFramed:
        // Both figures are countries here, so the amount formatted above is not used.
        return words({labelled(Node::target_country, Map::CountryText(figures.SpyDataShow)), "-",
                      labelled(Node::GAMEDETX543, Map::CountryText(figures.frameCountry)), "\n", Node::GAMEDETX544});
    case kUnrest: return labelled(Node::GAMEDETX231, amount);
    case kDroneLost: return text(Node::GAMEDETX676);
    case kRebelsDisarmed: return labelled(Node::GAMEDETX896, amount);
    // The count of rebels comes first where there were any; the closing text follows in either
    // case.
    case kNoRevolution: return rebelsLeft(Node::GAMEUPDATE1190, figures.RebelsLeft) + text(Node::GAMEDETX897);
    // Other ends take the text of their own number. An end whose figures are to be shown needs a
    // case above.
    default: return text(Family::spy_multi_actiontext2_, nsNews);
    }
}

// Works like GetSpyText2ByOP() with the texts for the target. Some failures that fall to the
// numbered texts there have cases of their own here, so a change to one switch does not carry over
// to the other.
std::string News::GetSpyText4ByOP(int nsNews, const SpyFigures& figures)
{
    const std::string amount = Functions::getFormatedAmount(figures.SpyDataShow);
    switch (nsNews) {
    case kWarheadsSabotaged:
    case kComputersHit:
    case kRevolution: return sharedDetails(nsNews, figures);
    case kJetsDestroyed: return words({amount, Node::spy_actionnews2_7});
    case kTreasuryDestroyed: return treasury(Node::spy_actionnews2_11, figures.SpyDataShow);
    case kMoneyStolen: return labelled(Node::spy_actionnews2_13, money(figures.SpyDataShow));
    case kDesertions:
    case kMissilesDestroyed: return labelled(text(Family::spy_actionnews2_, nsNews), amount);
    // The target learns neither the figures nor the country that was blamed, just that its
    // relations suffered.
    case kFramed: return text(Node::yourRelationsGotWorse);
    // The same figure as for the sender, but labelled as rebels who joined and placed below a
    // sentence of its own.
    case kUnrest: return words({Node::GAMEDETX236, "\n", labelled(Node::GAMEUPDATE1192, amount)});
    case kNoUnrest: return inTwoLines(text(Node::GAMEDETX398));
    case kElectionsNotRigged: return text(Node::GAMEDETX888);
    case kRebelsDisarmed: return labelled(Node::GAMEDETX896, amount);
    case kRebelsNotDisarmed: return text(Node::GAMEDETX897);
    case kNoRevolution: return rebelsLeft(Node::GAMEUPDATE1195, figures.RebelsLeft) + text(Node::spy_actionnews2_22);
    default: return text(Family::spy_actionnews2_, nsNews);
    }
}
