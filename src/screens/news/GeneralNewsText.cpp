/*
 * Turns the number of a general news item and its one figure into a text and a picture. The text
 * is sought in a fixed order: ends of world missions, then the ranges for units gained, lost and
 * destroyed, where the distance from the start of the range picks the kind, and last the rows of
 * single events. A number that fits nowhere gives an empty text but still the general picture.
 * Text and picture recognise a mission through the same function, so they agree on what counts as
 * one.
 */
#include "localisation/Text.h"
#include "rules/WorldMissions.h"
#include "screens/Money.h"
#include "screens/news/News.h"
#include "state/Functions.h"
#include "turn/CountryEvents.h"

#include <algorithm>
#include <array>

namespace {

using namespace News::Event;

/// As the events count them.
constexpr std::array kUnits{Node::troops,    Node::apcs,      Node::tanks,        Node::artillery,
                            Node::antiair,   Node::jets,      Node::helicopter,   Node::ships,
                            Node::submarine, Node::ballistic, Node::antiballistic};
constexpr int kKinds = kUnits.size();

/// No event brings those without a name, but a received game may hold them.
constexpr struct {
    // The type is the key of the lookup; the flag decides whether the figure is written as money
    // or as a plain amount.
    int type;
    Node text;
    bool money = false;
} kEvents[] = {
    {kSomeMoneyFound, Node::multiplayer486, true},
    {kSomeMoneyLost, Node::multiplayer493, true},
    {kMoreMoneyFound, Node::multiplayer487, true},
    {kMoreMoneyLost, Node::multiplayer494, true},
    {1005, Node::multiplayer488},
    {1006, Node::multiplayer495},
    {1007, Node::multiplayer496},
    {kRecruits, Node::multiplayer489},
    {kDeserters, Node::multiplayer497},
    {kTroopsLost, Node::multiplayer498},
    {1061, Node::multiplayer492},
};

constexpr int kBetterRelations = 1459;  // a line that several missions end with

/// Consecutive texts, a line each.
constexpr struct {
    // The row is the mission number less one. Mission 3 tells 1456 to 1458 and then 1459, the
    // shared line, which is why mission 4 starts at 1460.
    int firstText, lines;
    bool betterRelations;
} kMissions[] = {
    {1451, 2, false}, {1453, 3, false}, {1456, 3, true},  {1460, 3, true}, {1463, 3, false}, {1466, 3, false},
    {1469, 3, false}, {1472, 2, false}, {1474, 2, false}, {1476, 3, true}, {1479, 3, false}, {1482, 3, false},
};
constexpr int kTreasures = 9;  // the mission that brings money

/// The mission that the news is about, 0 for none.
int missionOf(int newsType)
{
    // The remainder is the mission and the rest tells how it ended. This needs kMissionDone to be
    // a multiple of kMissionFailed, and kMissionFailed to be greater than the number of missions.
    const int mission = newsType % kMissionFailed;
    const bool ended = newsType - mission == kMissionFailed || newsType - mission == kMissionDone;
    return ended && mission >= 1 && mission <= static_cast<int>(std::size(kMissions)) ? mission : 0;
}

std::string missionText(int mission, bool done, int amount)
{
    if (!done) {
        // A failure has two texts per mission: 1485 and 1486 for mission 1, 1507 and 1508 for
        // mission 12.
        const int headline = 1485 + 2 * (mission - 1);
        return text(Family::GAMEUPDATE, headline) + '\n' + text(Family::GAMEUPDATE, headline + 1);
    }
    const auto& [firstText, lines, betterRelations] = kMissions[mission - 1];
    std::string told = text(Family::GAMEUPDATE, firstText);
    for (int line = 1; line < lines; ++line) told += '\n' + text(Family::GAMEUPDATE, firstText + line);
    if (mission == kTreasures) told = words({told, money(amount)});
    if (betterRelations) told += '\n' + text(Family::GAMEUPDATE, kBetterRelations);
    return told;
}

}  // namespace

std::string News::generalNewsText(int newsType, int newsData)
{
    if (const int mission = missionOf(newsType)) return missionText(mission, newsType > kMissionDone, newsData);

    const std::string amount = Functions::getFormatedAmount(newsData);
    const auto unit = [&](int first) { return newsType - first >= 0 && newsType - first < kKinds; };
    // The start itself is left out and kUnitsLost still counts as a gain. The index is not
    // compared with kKinds here, so the two constants may lie at most 10 apart.
    if (newsType > kUnitsGained && newsType <= kUnitsLost) {
        return words(
            {Node::multiplayer491, "\n", Node::unitsGained, labelled(kUnits[newsType - kUnitsGained], amount)});
    }
    if (newsType > kUnitsLost && unit(kUnitsLost)) {
        return words({Node::multiplayer500, "\n", unitsLost(kUnits[newsType - kUnitsLost], newsData)});
    }
    // Unlike the two ranges above, this one includes its start, so distance 0 tells of troops.
    if (unit(kRebelsDestroyed)) {
        return words({Node::multiplayer539, "\n", unitsLost(kUnits[newsType - kRebelsDestroyed], newsData)});
    }
    const auto* found =
        std::find_if(std::begin(kEvents), std::end(kEvents), [=](const auto& row) { return row.type == newsType; });
    if (found == std::end(kEvents)) return {};
    return words({inTwoLines(text(found->text)), found->money ? money(newsData) : amount});
}

std::string News::generalNewsImage(int newsType)
{
    const int mission = missionOf(newsType);
    return mission > 0 ? WorldMissions::mission(mission).picture : "news_general";
}
