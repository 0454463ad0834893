#include "localisation/Text.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/news/Animations.h"
#include "screens/news/WarSides.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/WarOperationCode.h"
#include "world/Map.h"

#include <algorithm>

using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Which operations can cost which units; wars across a border or from the sea cost all but drones.
constexpr struct {
    Node units;
    int War::Report::*lostX;
    int War::Report::*lostY;
    int operations[5];
} kLosses[] = {
    {Node::apcs, &War::Report::APCsLostX, &War::Report::APCsLostY, {kBombForces, kSeekAndDestroy, kSwarmOfDrones}},
    {Node::tanks, &War::Report::TanksLostX, &War::Report::TanksLostY, {kBombForces, kSeekAndDestroy}},
    {Node::GAMEDETX578, &War::Report::RobotsLostX, &War::Report::RobotsLostY, {kBombForces, kSeekAndDestroy}},
    {Node::artillery, &War::Report::ArtilleryLostX, &War::Report::ArtilleryLostY, {kArtilleryBarrage, kSeekAndDestroy}},
    {Node::antiair,
     &War::Report::AntiAirLostX,
     &War::Report::AntiAirLostY,
     {kBombForces, kBombIndustry, kBombCities, kBombWeaponProgrammes}},
    {Node::helicopter, &War::Report::HelicoptersLostX, &War::Report::HelicoptersLostY, {kSeekAndDestroy}},
    {Node::uavs, &War::Report::UAVsLostX, &War::Report::UAVsLostY, {kSwarmOfDrones}},
    {Node::jets,
     &War::Report::JetsLostX,
     &War::Report::JetsLostY,
     {kBombForces, kBombIndustry, kBombCities, kBombWeaponProgrammes, kAirSuperiority}},
    {Node::ships, &War::Report::ShipsLostX, &War::Report::ShipsLostY, {kNavalAttack, kDeepSeaRaid, kSeaPowerBattle}},
    {Node::submarine, &War::Report::SubmarinesLostX, &War::Report::SubmarinesLostY, {kStealthAttack, kSeaPowerBattle}},
    {Node::GAMEDETX582, &War::Report::AircraftCarriersLostX, &War::Report::AircraftCarriersLostY, {kSeaPowerBattle}},
};
constexpr int kCostTroops[] = {kMissilesOnTroops, kBombForces,   kArtilleryBarrage, kNavalAttack,
                               kDeepSeaRaid,      kRebelsAttack, kCommandoAttack,   kSwarmOfDrones};
constexpr int kCostCivilians[] = {kMissiles,   kChemicalMissiles, kBiologicalMissiles, kNuclearMissiles,
                                  kBombCities, kRebelsAttack,     kHurricane};

template <std::size_t kSize>
bool isOneOf(const int (&operations)[kSize], int operation)
{
    return std::ranges::find(operations, operation) != std::end(operations);
}

bool firesMissiles(int operation) { return operation >= kMissiles && operation <= kMissilesOnTroops; }

bool isFullScale(int operation) { return operation == kLandWar || operation == kSeaInvasion; }

/// With bars that compare the two.
Row lossOf(Node units, std::int64_t attacker, std::int64_t target)
{
    const double most = static_cast<double>(std::max<std::int64_t>({attacker, target, 1}));
    const auto figure = [most](std::int64_t lost) {
        return Figure{.value = Functions::getFormatedAmountLong(lost), .share = static_cast<double>(lost) / most};
    };
    return {.text = shown(units), .figures = {figure(attacker), figure(target)}};
}

/// People who went over to the rebels or left them, which is no loss of one side alone.
Row changedSides(Node who, int people, Tone tone)
{
    return {.text = shown(who), .figures = {{.value = Functions::getFormatedAmount(people), .tone = tone}}};
}

/// All that is known of one operation or war.
class showGameNewsWarResults : public ReportScreen {
    void opened() override
    {
        const RowOf<TblWarNews> news = game.db->getWarNewsID(game.newID);
        news_ = news ? *news : TblWarNews();
        report_ = War::reportOf(news_);
        clip.picture = Animations::GetWarGifByOP_Large(news_.WarType, news_.WarWin);
        SoundManager::PlaySoundThread(Sound::GetWarSoundByOP(news_.WarType, news_.WarWin), false);
    }

    void refresh() override
    {
        showPlayer();
        game.getZombiesData();
        title.text = shown(Node::war_news_title);
        subtitle.text = shown(labelled(Node::GAMEDETX345, Functions::showGameDate(game.X.TurnPass)));
        tell(shown(
            words({News::TitleTextWarShow(storyOf(news_, report_)), outcome(), missiles(), damage(), superpowers()})));
        fillSides();
        fillLosses();
        options.rows = {
            {.text = shown(Node::war_news_title), .icon = "list", .onPick = back.onClick},
            {.text = shown(Node::news), .icon = "news", .onPick = [] { switchScreen(ScreenName::menuSelectNews); }}};
    }

    /// Headlines of wars, of moves and of what needs no luck say it already.
    std::string outcome() const
    {
        const int type = news_.WarType;
        const std::string status = "\n" + News::AttackTextStatus(news_.WarWin);
        const bool byStealth = type == kStealthAttack || type == kCommandoAttack;
        if (type == kDeepSeaRaid || type == kCyberAttack || (byStealth && news_.WarWin == 1)) {
            return status + '\n' + text(Node::new_update25);
        }
        const bool told = firesMissiles(type) || (type >= kBombForces && type <= kBombWeaponProgrammes) ||
                          (type >= kArtilleryBarrage && type <= kAirSuperiority) || type == kSeaPowerBattle;
        return told || byStealth ? status : std::string();
    }

    std::string missiles() const
    {
        if (!firesMissiles(news_.WarType)) return {};
        const auto amount = Functions::getFormatedAmount;
        const int lasers = report_.InterceptedByLasers;
        // Those that lasers shot down are no longer counted among the launched.
        return words({"\n", labelled(Node::war_text7, amount(report_.HowManyBallisticMissilesLaunched + lasers)), "\n",
                      labelled(Node::attack_results7, News::WarHeadText(report_.BallisticWarHead)), "\n",
                      labelled(Node::attack_results9, amount(report_.HowManyBallisticMissilesHit)),
                      lasers > 0 ? "\n" + labelled(Node::GAMEDETX698, amount(lasers)) : std::string(), "\n",
                      labelled(Node::war_text10, amount(report_.HowManyAntiBallisticMissilesUsed))});
    }

    std::string damage() const
    {
        if (news_.WarType == kHurricane && report_.MoneyLostY > 0) {
            return "\n" + labelled(Node::spy_actionnews2_13, money(report_.MoneyLostY));
        }
        const int target = report_.BanksLostY > 0              ? 6
                           : report_.MilitaryIndustryLostY > 0 ? 5
                           : report_.IndustryLostY > 0         ? 4
                                                               : 0;
        if (news_.WarType != kBombIndustry || target == 0) return {};
        return "\n" + labelled(Node::GAMEDETX304, News::targetText(target));
    }

    std::string superpowers() const
    {
        if (news_.WarType == kHurricane) return {};
        if (news_.WarType == kRebelsAttack && report_.SuperPowerSelect > 0) {
            return words({"\n", Map::CountryText(report_.SuperPowerSelect), Node::GAMEDETX552});
        }
        std::string reaction = targetOf(news_).zombies ? "" : "\n" + News::SuperPowersNewsText(report_.CiviliansLostY);
        if (news_.WarStatus == 1 && news_.WarType != kRebelsAttack) reaction += '\n' + text(Node::GAMEDETX249);
        return reaction;
    }

    void fillSides()
    {
        sides.rows.clear();
        for (const WarSide& side : {attackerOf(news_), targetOf(news_)}) {
            sides.rows.push_back({.text = shown(side.name), .picture = side.flag});
        }
        if (news_.WarType == kCyberAttack) return;  // costs nobody forces
        sides.rows[0].detail = shown(Node::attack_results23);
        sides.rows[1].detail = shown(Node::attack_results3);
    }

    void fillLosses()
    {
        const int type = news_.WarType;
        const War::Report& lost = report_;
        losses.rows.clear();
        if (isFullScale(type) || isOneOf(kCostTroops, type)) {
            losses.rows.push_back(lossOf(Node::troops, lost.TroopsLostX, lost.TroopsLostY));
        }
        for (const auto& [units, lostX, lostY, operations] : kLosses) {
            const bool drones = units == Node::uavs;
            if ((isFullScale(type) && !drones) || isOneOf(operations, type)) {
                losses.rows.push_back(lossOf(units, lost.*lostX, lost.*lostY));
            }
        }
        if (type == kAirSuperiority) losses.rows.push_back(lossOf(Node::GAMEDETX62, 0, lost.BallisticMissilesLostY));
        if (type == kStealthAttack) losses.rows.push_back(lossOf(Node::GAMEDETX63, 0, lost.AntiBallisticMissilesLostY));
        if (isOneOf(kCostCivilians, type)) losses.rows.push_back(people());
    }

    Row people() const
    {
        if (report_.RebelsLeaving > 0) return changedSides(Node::rebelsWentHome, report_.RebelsLeaving, Tone::Good);
        if (report_.RebelsJoin > 0) return changedSides(Node::GAMEUPDATE1192, report_.RebelsJoin, Tone::Bad);
        return lossOf(targetOf(news_).zombies ? Node::new_update38 : Node::GAMEDETX2, 0, report_.CiviliansLostY);
    }

    void goBack() override { switchScreen(ScreenName::showGameNewsWar); }

    TblWarNews news_;
    War::Report report_{};
};

void fightABattle()
{
    constexpr int kAlgeria = 3, kMorocco = 108, kVictory = 1;
    War::tellNews({.selectedMission = kLandWar,
                   .attackerID = kAlgeria,
                   .defenderID = kMorocco,
                   .WarWin = kVictory,
                   .LevelWinning = 4,
                   .TroopsLostX = 27'717,
                   .TroopsLostY = 74'396,
                   .TanksLostX = 31,
                   .TanksLostY = 405});
    game.newID = game.db->countWarNews();
}

const ScreenOf<showGameNewsWarResults> known{ScreenName::showGameNewsWarResults, fightABattle};

}  // namespace
