/*
 * Carries out a passed resolution on its target, one way for each type: aid is collected from
 * other countries, a trial turns civilians into rebels, disarmament resets the warheads, freedom
 * parts the target from its owner, and the remaining types change relations in both directions.
 * Money, people and technology are changed in the shared slots X and Y, which are loaded before
 * and stored after.
 */
#include "actions/ApplyResolution.h"

#include "actions/Dealings.h"
#include "actions/Independence.h"
#include "actions/SetRelation.h"
#include "rules/Technology.h"
#include "rules/UnitedNations.h"
#include "rules/WorldVote.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"

#include <algorithm>
#include <limits>

using namespace RelationsValue;
using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Every country that is independent changes its relation to the target, and an independent target its relation to
/// them.
void unRelationsUpdate(int target, int type)
{
    const auto change = [type](int of, int toward) {
        if (!isIndependent(of)) return;
        // A reference into the row in the database, so nothing has to be stored afterwards.
        int& level = game.db->getRelationsDataID(of)->RelationsCountryData[toward];
        level = relationAfter(type, level);
    };
    for (int country = 1; country <= kCountries; ++country) {
        change(country, target);
        change(target, country);
    }
}

int collectAid(int target, int person)
{
    game.getPlayingCountryDataX(target);
    game.actualTurnNumber = game.X.TurnPass;
    int collected = 0;
    for (int giver = 1; giver <= kCountries; ++giver) {
        const int relation = relationOf(target, giver);
        // Levels above `kAlliance` are shut out as well, as they are no warmer friendship.
        if (giver == person || relation < kNeutral || relation > kAlliance) continue;
        game.getPlayingCountryDataY(giver);
        const int gift = aidFrom(game.Y.Money);
        // Whoever has nothing to give is not named in the news either.
        if (gift == 0) continue;
        game.Y.Money -= gift;
        game.updatePlayerCountryDataY();
        Diplomacy::tellNews(giver, target, Diplomacy::kSendMoney, {.sendingMoneyAmount = gift});
        collected += gift;
    }
    game.X.receiveMoney(collected);
    game.updatePlayerCountryDataX();
    return collected;
}

int putLeaderOnTrial(int target)
{
    game.getPlayingCountryDataY(target);
    // Divides first, so civilians count in whole hundreds: 1,050 of them and a draw of 25 give 25
    // * 10 = 250 rebels, and fewer than 100 give none.
    const std::int64_t rebels = Functions::generateRandNum(20, 30) * (game.Y.Civilians / 100);
    game.Y.Civilians -= rebels;
    game.Y.Rebels += rebels;
    game.updatePlayerCountryDataY();
    // Only the number given back is capped; the country keeps the full count.
    return static_cast<int>(std::min<std::int64_t>(rebels, std::numeric_limits<int>::max()));
}

void disarm(int target)
{
    game.getPlayingCountryDataY(target);
    for (const Technology::Id warhead : Technology::kWarheads) game.Y.*Technology::kAll[warhead].level = 1;
    game.updatePlayerCountryDataY();
}

/// It may have been freed since the resolution was filed.
void setFree(int target)
{
    // A country's relation to itself tells who owns it.
    const int owner = ownerOf(relationOf(target, target));
    if (owner > 0) Independence::freeCountry(owner, target, Independence::FreedBy::UnitedNations);
}

}  // namespace

int applyResolution(int type, int target, int person)
{
    switch (type) {
    case kEconomicHelp: return collectAid(target, person);
    case kLeaderInCourt: return putLeaderOnTrial(target);
    case kDisarmament: disarm(target); break;
    case kFreedom: setFree(target); break;
    default: unRelationsUpdate(target, type);
    }
    return 0;
}
