/*
 * Turns one War::Report into a clip with its sound, a told story and a table of losses. tellBattle
 * joins headline, outcome, missiles, damage and the reaction of the superpowers into one text, to
 * which a part that does not apply adds an empty string. The kind of operation alone decides which
 * weapons get a row, so a row can stand there with zeros on both sides. play touches only clip and
 * sound and does not depend on tellBattle.
 */
#include "screens/news/BattleReport.h"

#include "actions/SetRelation.h"
#include "localisation/Text.h"
#include "screens/Money.h"
#include "screens/SoundManager.h"
#include "screens/news/Animations.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "world/Map.h"

#include <algorithm>
#include <span>

using namespace WarOperationCode;

namespace {

// Operations that get a row for troops. Full-scale wars get one too without being listed, because
// lossesOf asks for them separately.
constexpr int kCostTroops[] = {kMissilesOnTroops, kBombForces,   kArtilleryBarrage, kNavalAttack,
                               kDeepSeaRaid,      kRebelsAttack, kCommandoAttack,   kSwarmOfDrones};
// Operations that end with the row made by people(). A rebel attack stands in both lists and so
// shows troops as well.
constexpr int kCostCivilians[] = {kMissiles,   kChemicalMissiles, kBiologicalMissiles, kNuclearMissiles,
                                  kBombCities, kRebelsAttack,     kHurricane};

bool isOneOf(std::span<const int> operations, int operation) { return std::ranges::count(operations, operation) > 0; }

/// Wars across a border or from the sea cost all weapons but drones.
bool canCost(int operation, Units::Kind kind)
{
    if (isFullScale(operation)) return kind != Units::kUAVs;
    // Relies on the codes of the bombing operations lying next to each other, from kBombForces to
    // kBombWeaponProgrammes. kBombForces belongs to both groups here, so it can cost jets and
    // anti-air as well as armour.
    const bool bombs = operation >= kBombForces && operation <= kBombWeaponProgrammes;
    const bool huntsArmour = operation == kBombForces || operation == kSeekAndDestroy;
    switch (kind) {
    case Units::kAPCs: return huntsArmour || operation == kSwarmOfDrones;
    case Units::kTanks:
    case Units::kRobots: return huntsArmour;
    case Units::kArtillery: return operation == kArtilleryBarrage || operation == kSeekAndDestroy;
    case Units::kAntiAir: return bombs;
    case Units::kHelicopters: return operation == kSeekAndDestroy;
    case Units::kUAVs: return operation == kSwarmOfDrones;
    case Units::kJets: return bombs || operation == kAirSuperiority;
    case Units::kShips: return operation == kNavalAttack || operation == kDeepSeaRaid || operation == kSeaPowerBattle;
    case Units::kSubmarines: return operation == kStealthAttack || operation == kSeaPowerBattle;
    case Units::kAircraftCarriers: return operation == kSeaPowerBattle;
    default: return false;
    }
}

// Another range of neighbouring codes: a new missile operation has to lie between these two to get
// its figures and its outcome.
bool firesMissiles(int operation) { return operation >= kMissiles && operation <= kMissilesOnTroops; }

/// With bars that compare the two.
Row lossOf(Node units, std::int64_t attacker, std::int64_t target)
{
    // The larger loss fills its bar, and the other is measured against it: 31 and 405 give shares
    // of about 0.08 and 1. The 1 in the list keeps the divisor above zero when neither side lost
    // anything.
    const double most = static_cast<double>(std::max<std::int64_t>({attacker, target, 1}));
    const auto figure = [most](std::int64_t lost) {
        return Figure{.value = Functions::getFormatedAmountLong(lost), .share = static_cast<double>(lost) / most};
    };
    return {.text = shown(units), .figures = {figure(attacker), figure(target)}};
}

/// People who went over to the rebels or left them, which is no loss of one side alone.
Row changedSides(Node who, int people, Tone tone)
{
    // One figure instead of two, by which spokenLoss recognises such a row.
    return {.text = shown(who), .figures = {{.value = Functions::getFormatedAmount(people), .tone = tone}}};
}

/// Headlines of wars, of moves and of what needs no luck say it already. How fleets fared, only their losses tell; and
/// nothing has failed that cost the target forces, unless it was after something else.
std::string outcome(const War::Report& report, Reader reader)
{
    const int type = report.selectedMission;
    const std::string status = "\n" + News::AttackTextStatus(report.WarWin);
    const bool byStealth = type == kStealthAttack || type == kCommandoAttack;
    const std::string unknown = "\n" + text(reader == Reader::Sender ? Node::attack_results17 : Node::new_update25);
    // The sender reads only that the result is unknown, without the status. A cyber attack in the
    // news passes this test and gets both from the next one.
    if (reader == Reader::Sender && (type == kCyberAttack || type == kHurricane)) return unknown;
    // For stealth and commando attacks the doubt is added only to a success; with any other WarWin
    // they go on to the tests below.
    if (type == kDeepSeaRaid || type == kCyberAttack || (byStealth && report.WarWin == 1)) {
        return status + unknown;
    }
    const bool told = firesMissiles(type) || (type >= kBombForces && type <= kBombWeaponProgrammes) ||
                      (type >= kArtilleryBarrage && type <= kAirSuperiority) || byStealth;
    const bool isAfterForces = type != kCommandoAttack && type != kAirSuperiority;
    // A missile strike with WarWin 0 that still cost the target forces gets no status at all,
    // rather than a failure that the table of losses would contradict. Commando attacks and air
    // superiority are after something else, so their failure is told whatever the target lost.
    const bool belied = report.WarWin != 1 && isAfterForces && costTheTarget(report);
    return told && !belied ? status : std::string();
}

std::string missiles(const War::Report& report)
{
    if (!firesMissiles(report.selectedMission)) return {};
    const auto amount = Functions::getFormatedAmount;
    // With 8 missiles in the report and 2 shot down by lasers, the text says 10 launched and gives
    // the 2 a line of their own. Without lasers that line is left out.
    const int lasers = report.InterceptedByLasers;
    // Those that lasers shot down are no longer counted among the launched.
    return words({"\n", labelled(Node::war_text7, amount(report.HowManyBallisticMissilesLaunched + lasers)), "\n",
                  labelled(Node::attack_results7, News::WarHeadText(report.BallisticWarHead)), "\n",
                  labelled(Node::attack_results9, amount(report.HowManyBallisticMissilesHit)),
                  lasers > 0 ? "\n" + labelled(Node::GAMEDETX698, amount(lasers)) : std::string(), "\n",
                  labelled(Node::war_text10, amount(report.HowManyAntiBallisticMissilesUsed))});
}

std::string damage(const War::Report& report)
{
    // A hurricane that cost no money goes on to the lines below, where it yields an empty string,
    // as only the bombing of industry has a hit to name.
    if (report.selectedMission == kHurricane && report.MoneyLostY > 0) {
        return "\n" + labelled(Node::spy_actionnews2_13, money(report.MoneyLostY));
    }
    const std::string hit = report.selectedMission == kBombIndustry ? storyOf(report).hit : std::string();
    return hit.empty() ? hit : "\n" + labelled(Node::GAMEDETX304, hit);
}

std::string superpowers(const War::Report& report, bool wipedOut)
{
    if (report.selectedMission == kHurricane) return {};
    // Rebels with a superpower behind them get just the sentence that names it. Without one, with
    // SuperPowerSelect 0, they go on to the general reaction.
    if (report.selectedMission == kRebelsAttack && report.SuperPowerSelect > 0) {
        return words({"\n", Map::CountryText(report.SuperPowerSelect), Node::GAMEDETX552});
    }
    // Nobody reacts on behalf of zombies. The sentence for WarStatus 1 is added independently of
    // this, but not for rebels or for a target that has just been wiped out.
    std::string reaction = targetOf(report).zombies ? "" : "\n" + News::SuperPowersNewsText(report.CiviliansLostY);
    if (report.WarStatus == 1 && report.selectedMission != kRebelsAttack && !wipedOut)
        reaction += '\n' + text(Node::GAMEDETX249);
    return reaction;
}

Row people(const War::Report& report)
{
    // People who left the rebels come first: if both numbers were above 0, only those leaving
    // would show. With neither, the row gives civilian losses, which only the target can have, so
    // the attacker's side is a fixed 0.
    if (report.RebelsLeaving > 0) return changedSides(Node::rebelsWentHome, report.RebelsLeaving, Tone::Good);
    if (report.RebelsJoin > 0) return changedSides(Node::GAMEUPDATE1192, report.RebelsJoin, Tone::Bad);
    return lossOf(targetOf(report).zombies ? Node::new_update38 : Node::GAMEDETX2, 0, report.CiviliansLostY);
}

std::vector<Row> lossesOf(const War::Report& report)
{
    const int type = report.selectedMission;
    std::vector<Row> rows;
    if (isFullScale(type) || isOneOf(kCostTroops, type)) {
        rows.push_back(lossOf(Node::troops, report.TroopsLostX, report.TroopsLostY));
    }
    // lostX and lostY are pointers to members of the report, for the attacker's and the target's
    // losses of that kind. The order of War::kLosses is the order of the rows.
    for (const auto& [kind, lostX, lostY] : War::kLosses) {
        if (canCost(type, kind)) rows.push_back(lossOf(Units::kAll[kind].label, report.*lostX, report.*lostY));
    }
    // Stocks of missiles are destroyed on the target's side alone, so the attacker's figure is 0.
    if (type == kAirSuperiority) rows.push_back(lossOf(Node::ballistic, 0, report.BallisticMissilesLostY));
    if (type == kStealthAttack) rows.push_back(lossOf(Node::antiballistic, 0, report.AntiBallisticMissilesLostY));
    if (isOneOf(kCostCivilians, type)) rows.push_back(people(report));
    return rows;
}

/// "Tanks, losses, France: 31, Spain: 405"
std::string spokenLoss(const Row& loss, const WarSide& attacker, const WarSide& target)
{
    // People who changed sides belong to neither country's losses, so the single figure is read
    // out without a country's name. This also keeps figures[1] below from being read where it does
    // not exist.
    if (loss.figures.size() < 2) return shown(labelled(loss.text, loss.figures.front().value));
    return shown(listed({loss.text, text(Node::attack_results23), labelled(attacker.name, loss.figures[0].value),
                         labelled(target.name, loss.figures[1].value)}));
}

}  // namespace

void BattleReport::play(const War::Report& report)
{
    // Clip and sound are chosen by the same two values, so a change to either call has to keep
    // them in step.
    clip.picture = Animations::GetWarGifByOP_Large(report.selectedMission, report.WarWin);
    SoundManager::PlaySoundThread(Sound::GetWarSoundByOP(report.selectedMission, report.WarWin), false);
}

void BattleReport::tellBattle(const War::Report& report, Reader reader)
{
    showPlayer();
    CV_Handler::Instance->getZombiesData();
    title.text = shown(Node::war_news_title);
    const auto titleText = reader == Reader::Sender ? News::TitleTextAttacker : News::TitleTextWarShow;
    // In the news the target may have fallen to somebody else since.
    const bool wipedOut =
        reader == Reader::Sender && relationOf(report.attackerID, report.defenderID) == RelationsValue::kFallenInWar;
    // Stays empty in the news, where wipedOut is false for any reader but the sender.
    const std::string end = wipedOut ? '\n' + text(Node::targetWipedOut) : std::string();
    tell(shown(words({titleText(storyOf(report)), outcome(report, reader), end, missiles(report), damage(report),
                      superpowers(report, wipedOut)})));

    // Only the attacker's side depends on who reads. Both sides are needed below for the names in
    // the spoken rows and for the flags.
    const WarSide attacker = attackerOf(report, reader), target = targetOf(report);
    losses.rows = lossesOf(report);
    // Added after the rows are built, since lossesOf does not know what the two sides are called.
    for (Row& loss : losses.rows) loss.spoken = spokenLoss(loss, attacker, target);
    sides.rows = {{.text = shown(attacker.name), .picture = attacker.flag},
                  {.text = shown(target.name), .picture = target.flag}};
    // The rows of sides were assigned afresh above, so leaving here shows both names and flags
    // without the captions for losses.
    if (report.selectedMission == kCyberAttack) return;  // costs nobody forces
    sides.rows[0].detail = shown(Node::attack_results23);
    sides.rows[1].detail = shown(Node::attack_results3);
}
