#include "turn/PassTurnUN.h"

#include "actions/FileResolution.h"
#include "rules/Diplomacy.h"
#include "rules/UnitedNations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

using namespace RelationsValue;
using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// How the sender stands to the target of a resolution, and what it may then ask for: up to each roll a type, and
/// another one where there are no weapons of mass destruction.
struct Occasion {
    Diplomacy::Levels levels;  // of relations with the target
    struct Choice {
        int highestRoll, type, otherwise = type;
    } choices[6];
};

constexpr Occasion kAtWar{{kWar, kWar},
                          {{15, kArmsEmbargo},
                           {30, kAttack},
                           {45, kSpying},
                           {60, kTradeBan},
                           {80, kLeaderInCourt},
                           {100, kDisarmament, kArmsEmbargo}}};
constexpr Occasion kAmongFriends{{kVeryFriendly, kAlliance}, {{45, kMakePeace}, {100, kEconomicHelp}}};
constexpr Occasion kOnCoolTerms{
    {kHostile, kNeutral},
    {{25, kArmsEmbargo}, {50, kLowerRelations}, {75, kSpying}, {100, kDisarmament, kLowerRelations}}};
constexpr Occasion kOnBadTerms{
    {kCeaseFire, kVeryHostile},
    {{20, kArmsEmbargo}, {40, kLowerRelations}, {60, kSpying}, {80, kTradeBan}, {100, kDisarmament, kArmsEmbargo}}};
constexpr Occasion kOccupied{{kOwned + 1, kOwned + kCountries}, {{100, kFreedom}}};

const Occasion& occasion(int wars, int chance)
{
    if (wars > 0) return kAtWar;
    return chance <= 33 ? kAmongFriends : chance <= 65 ? kOnCoolTerms : chance <= 90 ? kOnBadTerms : kOccupied;
}

int typeFor(const Occasion& occasion, int chance)
{
    const Occasion::Choice* choice = occasion.choices;
    while (chance > choice->highestRoll) ++choice;
    return game.hasWarheads() ? choice->type : choice->otherwise;
}

void resolutionsAge()
{
    for (const RowOf<TblUnitedNationsResolutions>& row : game.db->getAllUNResolutionsData()) {
        if (--row->resolutionTurnsLeft < 1) game.db->deleteRequestFromUN(row->resolutionID);
    }
}

/// What a scenario gave away is not debated in it. Scenario 19 lets its countries be freed.
bool isProtected(int target)
{
    constexpr int kMayBeFreed = 19;
    if (target > kOwned && game.gameScenario == kMayBeFreed) return false;
    return Map::isGivenAway(countryOf(target));
}

/// The country to talk about, and 1000 more for one that is to be freed. 0 for none.
int chooseTarget(int country, const Occasion& occasion)
{
    game.getPlayerRelationDataX(country);
    int target = Map::selectRandomTargetCountry(game.relationsX.Data, country, occasion.levels.low - 1,
                                                occasion.levels.high + 1, PassTurnFunctions::getHumanPlayerNumber());
    if (target > 0 && &occasion == &kOccupied) target = Map::ConquerCountry(target);
    game.getZombiesData();
    const bool open = target > 0 && game.db->checkTargetUNResolutions(target) == 0;
    return open && !Map::checkZombie(target) && !isProtected(target) ? target : 0;
}

/// To ask for a country's freedom costs a computer player nothing, and one that has just the fee keeps it.
void request(int country, int type, int target, int money)
{
    constexpr int kMostPercent = 30;
    const bool pays = type != kFreedom && money > kFee;
    const Bribe bribe = pays ? setAside(money, kMostPercent) : Bribe{};
    fileResolution({country, type, target, bribe}, pays ? kFee + bribe.pool : 0);
}

void mayRequest(int country)
{
    const int wars = Map::CountriesAtWar(country);
    const bool feelsLikeIt = roll(100) <= 2;
    if (wars <= 2 && !feelsLikeIt) return;
    const CountryBlock sender = storedCountry(country);
    if (sender.Money < kFee || sender.IsPlayer == kFirstZombie || game.db->checkSentUNResolutions(country) > 0) return;
    const int occasionChance = roll(100), typeChance = roll(100);
    const Occasion& about = occasion(wars, occasionChance);
    const int target = chooseTarget(country, about);
    if (target > 0) request(country, typeFor(about, typeChance), target, sender.Money);
}

}  // namespace

void PassTurnUN::run(int country)
{
    if (country == 1) resolutionsAge();
    const bool busy = game.db->checkUNResolutionsTable() > 1;
    if (game.CheckActivePlayer[country] == 1 && !PassTurnFunctions::verifyHumanPlayer(country) && !busy) {
        mayRequest(country);
    }
}
