/*
 * Words a battle's news as headlines. Two tables give, for a range of operations, the parts in
 * order, either localisation nodes or placeholders; find picks the row, headline takes its won or
 * lost wording, and joined strings the parts together while nameOf fills the placeholders from the
 * story. TitleTextAttacker tries the sender's table and falls back to TitleTextWarShow, which
 * answers full-scale wars through fullScale before it turns to the news table. The functions at
 * the end turn codes into texts, and the three with lists give an empty string for a code outside
 * them.
 */
#include "localisation/Text.h"
#include "screens/news/News.h"
#include "state/WarOperationCode.h"
#include "world/Map.h"

#include <algorithm>
#include <array>
#include <span>
#include <variant>

using namespace WarOperationCode;

namespace {

/// What stands in a headline besides its own words.
enum Name { kAttacker, kTarget, kCapital, kTargetWithCapital, kHit, kBlockade, kBlamed, kFailure, kNewLine };
using Part = std::variant<std::monostate, Node, Name>;
using Parts = std::array<Part, 7>;

// A row covers the codes from first to last, both included, so a range depends on the numeric
// order of the operations. Parts left out stay monostate, which joined skips.
struct Headline {
    int first, last;  // operations
    Parts won;
    Parts lost{};  // empty where both read alike
};

// The first matching row wins, so a range that overlapped an earlier one would lose the shared
// codes. A won kBombWeaponProgrammes fills all seven parts; anything longer needs a larger Parts.
// A won kStealthAttack has GAMEDETX549 where the sender's row names the attacker.
constexpr Headline kForTheNews[] = {
    {kMissiles, kMissilesOnTroops, {kAttacker, Node::GAMEDETX430, kTarget}},
    {kAllToBorder, kSomeToBorder, {Node::GAMEDETX419, kNewLine, kAttacker, Node::GAMEDETX418, kTarget}},
    {kBombForces,
     kBombForces,
     {Node::GAMEDETX243, kAttacker, Node::GAMEDETX310, kCapital},
     {Node::GAMEDETX243, kAttacker, Node::GAMEDETX311, kCapital, kFailure}},
    {kBombIndustry,
     kBombIndustry,
     {Node::GAMEDETX243, kAttacker, Node::GAMEDETX423, kCapital},
     {Node::GAMEDETX243, kAttacker, Node::GAMEDETX424, kCapital, kFailure}},
    {kBombCities,
     kBombCities,
     {Node::GAMEDETX243, kAttacker, Node::GAMEDETX244, kCapital},
     {Node::GAMEDETX243, kAttacker, Node::GAMEDETX421, kCapital, kFailure}},
    {kBombWeaponProgrammes,
     kBombWeaponProgrammes,
     {Node::GAMEDETX243, kAttacker, Node::GAMEDETX315, kHit, Node::GAMEDETX316, kCapital, Node::GAMEDETX320},
     {Node::GAMEDETX243, kAttacker, Node::GAMEDETX317, kCapital, Node::GAMEDETX318}},
    {kAllBack, kAllBack, {kAttacker, Node::GAMEDETX417, kTarget}},
    {kDeepSeaRaid, kDeepSeaRaid, {Node::harborRaidOn, kTarget}},
    {kArtilleryBarrage, kArtilleryBarrage, {kAttacker, Node::attack_results13, kTarget}},
    {kSeekAndDestroy, kSeekAndDestroy, {kAttacker, Node::sentHelicoptersAgainst, kTarget}},
    {kNavalAttack, kNavalAttack, {kAttacker, Node::sentShipsAgainst, kTarget}},
    {kAirSuperiority, kAirSuperiority, {kAttacker, Node::sentJetsAgainst, kTarget}},
    {kCyberAttack, kCyberAttack, {Node::new_update21, kTarget, kNewLine, kHit}},
    {kRebelsAttack,
     kRebelsAttack,
     {Node::GAMEDETX546, kAttacker, kNewLine, Node::war_text2},
     {Node::GAMEDETX546, kAttacker, kNewLine, Node::war_text1}},
    {kStealthAttack,
     kStealthAttack,
     {Node::GAMEDETX547, Node::GAMEDETX549, Node::GAMEDETX548, kCapital, Node::GAMEDETX550},
     {Node::GAMEDETX547, kAttacker, Node::GAMEDETX548, kCapital, kFailure}},
    {kSeaPowerBattle, kSeaPowerBattle, {Node::GAMEDETX551, kTarget, kBlockade}},
    {kCommandoAttack, kCommandoAttack, {Node::attack_results15, kTarget, kBlamed}},
    {kTenthToBorder, kNineTenthsToBorder, {Node::GAMEDETX419, kNewLine, kAttacker, Node::GAMEDETX418, kTarget}},
    {kHurricane, kHurricane, {Node::GAMEDETX685, kTarget, kNewLine, Node::GAMEDETX704}},
    {kEndSeaInvasion, kEndSeaInvasion, {kAttacker, Node::GAMEDETX724, kTarget}},
    {kTenthBack, kThreeQuartersBack, {kAttacker, Node::GAMEDETX417, kTarget}},
    {kSwarmOfDrones,
     kSwarmOfDrones,
     {Node::GAMEUPDATE1198, kAttacker, Node::GAMEUPDATE1199, kTarget, kNewLine, Node::GAMEUPDATE1201},
     {Node::GAMEUPDATE1198, kAttacker, Node::GAMEUPDATE1199, kTarget, kNewLine, Node::GAMEUPDATE1200}},
};

/// Where who sent it reads something else.
constexpr Headline kForTheSender[] = {
    {kLandWar, kLandWar, {Node::attack_results4, kTarget}},
    {kSeaInvasion, kSeaInvasion, {Node::attack_results4, kTarget}},
    {kMissiles, kMissilesOnTroops, {Node::attack_results5, kTarget}},
    {kAllToBorder, kSomeToBorder, {Node::GAMEDETX298, kTarget}},
    {kTenthToBorder, kNineTenthsToBorder, {Node::GAMEDETX298, kTarget}},
    {kAllBack, kAllBack, {Node::withdraw_forces, kTarget}},
    {kTenthBack, kThreeQuartersBack, {Node::withdraw_forces, kTarget}},
    {kArtilleryBarrage, kNavalAttack, {Node::attack_results1, kTargetWithCapital}},
    {kDeepSeaRaid, kDeepSeaRaid, {Node::harborRaidOn, kTargetWithCapital}},
    {kAirSuperiority, kAirSuperiority, {Node::attack_results1, kTargetWithCapital}},
    {kCyberAttack,
     kCyberAttack,
     {Node::new_update21, kTarget, kNewLine, kHit},
     {Node::new_update21, kTarget, kNewLine, Node::war_text1}},
    {kStealthAttack,
     kStealthAttack,
     {Node::GAMEDETX547, kAttacker, Node::GAMEDETX548, kCapital, Node::GAMEDETX550},
     {Node::GAMEDETX547, kAttacker, Node::GAMEDETX548, kCapital, kFailure}},
    {kSeaPowerBattle, kSeaPowerBattle, {Node::GAMEDETX551, kTarget, kBlockade}},
    {kCommandoAttack, kCommandoAttack, {Node::attack_results15, kTargetWithCapital, kBlamed}},
    {kAllBackFromEverywhere, kAllBackFromEverywhere, {Node::bring_forces1}},
};

// Speaks up when exactly one of the two values is above zero. With both set, or neither, the
// result is empty. The leading line break sets the text below the headline it is added to.
std::string blockade(const News::WarStory& story)
{
    const bool attacker = story.BlockadeX > 0, target = story.BlockadeY > 0;
    if (attacker == target) return {};
    return words({"\n", labelled(Node::GAMEDETX431, attacker ? story.CountryNameX : story.CountryNameY), "\n",
                  Node::GAMEDETX432});
}

// Names the country in targetCountryFrame for a commando attack that was won. In other cases it is
// empty and the headline ends with the target.
std::string blamed(const News::WarStory& story)
{
    const bool somebody = story.MissionType == kCommandoAttack && story.WarWin > 0 && story.targetCountryFrame > 0;
    return somebody ? words({"\n", Node::GAMEDETX553, Map::CountryText(story.targetCountryFrame)}) : std::string();
}

// What kHit, kBlockade and kBlamed give may be empty, so rows put them where a gap does no harm,
// or leave the trimming to joined.
std::string nameOf(Name name, const News::WarStory& story)
{
    switch (name) {
    case kAttacker: return story.CountryNameX;
    case kTarget: return story.CountryNameY;
    case kCapital: return story.TargetCapital;
    case kTargetWithCapital:
        // A capital that shares its country's name would otherwise stand twice, the second time in
        // brackets.
        if (story.TargetCapital == story.CountryNameY) return story.CountryNameY;
        return words({story.CountryNameY, "(", story.TargetCapital, ")"});
    case kHit: return story.hit;
    case kBlockade: return blockade(story);
    case kBlamed: return blamed(story);
    // storyOf sets unharmed when the attacker lost no jets or submarines and the target lost
    // nothing.
    case kFailure: return text(story.unharmed ? Node::GAMEDETX422 : Node::GAMEDETX309);
    case kNewLine: return "\n";
    }
    return {};
}

// Adds the parts from left to right, passing the line so far through words again with each node or
// name. An unused part matches neither get_if and adds nothing.
std::string joined(const Parts& parts, const News::WarStory& story)
{
    std::string headline;
    for (const Part& part : parts) {
        if (const Node* node = std::get_if<Node>(&part)) headline = words({headline, *node});
        if (const Name* name = std::get_if<Name>(&part)) headline = words({headline, nameOf(*name, story)});
    }
    // A won or lost cyber attack with an empty hit would end in a bare line break. For a line of
    // nothing but blanks find_last_not_of gives npos, and npos + 1 wraps to 0, so the result is
    // empty.
    return headline.substr(0, headline.find_last_not_of(" \n") + 1);  // a name at the end may be empty
}

// The pointer leads into the table that was passed in, so that table has to outlive it; both
// tables here last as long as the program. An operation without a row gives nullptr.
const Headline* find(std::span<const Headline> headlines, int operation)
{
    const auto found = std::ranges::find_if(
        headlines, [=](const Headline& row) { return operation >= row.first && operation <= row.last; });
    return found == headlines.end() ? nullptr : &*found;
}

std::string headline(const Headline& headline, const News::WarStory& story)
{
    // A row without a lost wording has monostate, index 0, in its first part. A defeat then reads
    // the same as a victory, as with kAllBack.
    const bool differs = headline.lost[0].index() != 0;
    return joined(story.WarWin > 0 || !differs ? headline.won : headline.lost, story);
}

/// The winner stands first, by how clearly it won.
std::string fullScale(const News::WarStory& story)
{
    using Grades = std::array<Node, 10>;
    // Entry 0 belongs to grade 1 and entry 9 to grade 10. The four lists must keep the same
    // length, since they share one type and one index.
    constexpr Grades kWon{Node::GAMEDETX437, Node::GAMEDETX437, Node::GAMEDETX434, Node::GAMEDETX434,
                          Node::GAMEDETX436, Node::GAMEDETX436, Node::GAMEDETX433, Node::GAMEDETX440,
                          Node::GAMEDETX441, Node::GAMEDETX429};
    constexpr Grades kHeld{Node::GAMEDETX437, Node::GAMEDETX434, Node::GAMEDETX434, Node::GAMEDETX435,
                           Node::GAMEDETX436, Node::GAMEDETX436, Node::GAMEDETX433, Node::GAMEDETX440,
                           Node::GAMEDETX441, Node::GAMEDETX429};
    constexpr Grades kLanded{Node::GAMEDETX717, Node::GAMEDETX717, Node::GAMEDETX718, Node::GAMEDETX718,
                             Node::GAMEDETX436, Node::GAMEDETX436, Node::GAMEDETX433, Node::GAMEDETX440,
                             Node::GAMEDETX441, Node::GAMEDETX429};
    // Read with the defender in front. A sea invasion lost at grade 4 gives CountryNameY,
    // GAMEDETX720, CountryNameX.
    constexpr Grades kBeatenOff{Node::GAMEDETX719, Node::GAMEDETX719, Node::GAMEDETX719, Node::GAMEDETX720,
                                Node::GAMEDETX721, Node::GAMEDETX721, Node::GAMEDETX721, Node::GAMEDETX722,
                                Node::GAMEDETX722, Node::GAMEDETX722};
    const bool fromSea = story.MissionType == kSeaInvasion, won = story.WarWin > 0;
    // The attacker's victories use kLanded or kWon, its defeats kBeatenOff or kHeld, with the sea
    // deciding between the two.
    const Grades& grades = won ? fromSea ? kLanded : kWon : fromSea ? kBeatenOff : kHeld;
    // Keeps the index inside the list: a grade of 0 becomes 1 and one of 12 becomes 10.
    const int grade = std::clamp<int>(story.LevelWinning, 1, grades.size());
    // Grade 10 leaves the blockade out; the lower grades add it if there is one to tell of.
    const std::string conquered = grade == static_cast<int>(grades.size()) ? std::string() : blockade(story);
    return words({won ? story.CountryNameX : story.CountryNameY, grades[grade - 1],
                  won ? story.CountryNameY : story.CountryNameX, conquered});
}

}  // namespace

// Full-scale wars are taken out first, as their wording depends on the grade and on who won, which
// a table row can't express.
std::string News::TitleTextWarShow(const WarStory& story)
{
    if (isFullScale(story.MissionType)) return fullScale(story);
    // Has no target to name, so it is answered here and needs no row in kForTheNews.
    if (story.MissionType == kAllBackFromEverywhere) return labelled(story.CountryNameX, Node::bring_forces1);
    const Headline* const found = find(kForTheNews, story.MissionType);
    if (!found) return {};
    const std::string told = headline(*found, story);
    // The row for this battle names the target alone, so the attacker is put in front as a label.
    // The sender's headline goes without it.
    return story.MissionType == kSeaPowerBattle ? labelled(story.CountryNameX, told) : told;
}

// kBombForces, for one, has no row for the sender, who then reads the same as the world. kLandWar
// and kSeaInvasion do have one, so their sender gets a short line without a grade.
std::string News::TitleTextAttacker(const WarStory& story)
{
    const Headline* const found = find(kForTheSender, story.MissionType);
    return found ? headline(*found, story) : TitleTextWarShow(story);
}

// Tests for exactly 1, unlike the headlines, which take any value above zero as won.
std::string News::AttackTextStatus(int WarWin) { return text(WarWin == 1 ? Node::war_text2 : Node::war_text1); }

std::string News::SuperPowersNewsText(int CiviliansLost)
{
    return text(CiviliansLost < 1 ? Node::GAMEDETX306 : Node::GAMEDETX246);
}

// Counts from 1, in the order of the losses in damaged, whose result hitBy passes on to here. A
// change to one list needs the same change in the other. The 0 for no damage gives an empty
// string.
std::string News::targetText(int target)
{
    constexpr std::array kTargets{Node::GAMEDETX226, Node::GAMEDETX20, Node::GAMEDETX22,
                                  Node::GAMEDETX8,   Node::GAMEDETX16, Node::GAMEDETX14};
    return target >= 1 && target <= static_cast<int>(kTargets.size()) ? text(kTargets[target - 1]) : std::string();
}

std::string News::technologyDestroyedText(int TechnologyType, int destroyData)
{
    constexpr std::array kUnits{
        Node::troops,       Node::apcs,       Node::tanks, Node::robots,    Node::antiair,           Node::artillery,
        Node::jets,         Node::helicopter, Node::ships, Node::submarine, Node::aircraft_carriers, Node::ballistic,
        Node::antiballistic};
    // Codes run from 1 for troops to 13 for antiballistic. The check comes before the lookup, as 0
    // would reach in front of the list.
    const bool known = TechnologyType >= 1 && TechnologyType <= static_cast<int>(kUnits.size());
    return known ? levelsLost(Node::technologyLost, kUnits[TechnologyType - 1], destroyData) : std::string();
}

std::string News::WarHeadText(int WarHeadType)
{
    constexpr std::array kWarheads{Node::warhead_type1, Node::chemical, Node::biological, Node::emp,
                                   Node::warhead_type2};
    // Codes run from 1 to 5, so 5 reads entry 4, warhead_type2.
    const bool known = WarHeadType >= 1 && WarHeadType <= static_cast<int>(kWarheads.size());
    return known ? text(kWarheads[WarHeadType - 1]) : std::string();
}
