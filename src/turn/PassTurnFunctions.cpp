#include "turn/PassTurnFunctions.h"

#include "rules/Diplomacy.h"
#include "rules/Player.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

bool severalPeople()
{
    return game.typeOfGamePlaying == GameType::kHotSeat || game.typeOfGamePlaying == GameType::kOnline;
}

}  // namespace

bool PassTurnFunctions::verifyHumanPlayer(int checkPlayerID)
{
    return severalPeople() ? Player::checkIfHuman(checkPlayerID, game) : checkPlayerID == game.vPlayerID;
}

int PassTurnFunctions::getHumanPlayerNumber()
{
    if (!severalPeople()) return game.vPlayerID;
    return game.playerTurn >= 1 && game.playerTurn <= kSeats ? game.seat[game.playerTurn].countrySelect : 0;
}

int PassTurnFunctions::baseCountry(const CountryBlock& country)
{
    constexpr int kNobody = 10000;
    return country.Difficulty == DifficultyLevel::kEqualStart ? kNobody : country.PlayerID;
}

void PassTurnFunctions::RelationsUpdateSent(int country, int target, const DiplomacyAction& action)
{
    if (country == target || game.db->checkRelationsNews(country, target) > 0) return;
    game.getPlayerRelationDataT(country);
    game.getPlayerRelationDataY(target);
    const int before = game.relationsY.Data[country];
    if (before <= 0 || (action.RelationsOP == Diplomacy::kDeclareWar && before == kWar)) return;

    game.getPlayingCountryDataT(country);
    game.getPlayingCountryDataY(target);
    game.getBlockadeData();
    const Diplomacy::Outcome outcome =
        Diplomacy::RelationsUpdate(country, game.T.Money, target, game.Y.Money, action.RelationsOP, 0,
                                   action.CeaseFireData, action.ThreatenData, action.MoneySent, false, 2);
    game.Y.Money = outcome.MoneyY;
    game.updatePlayerCountryDataY();
    if (outcome.updateDB == 1) {
        game.updatePlayerDiplomacyT(RelationsFrom::Data);
        game.updatePlayerDiplomacyY(RelationsFrom::Data);
    }
    if (action.RelationsOP == Diplomacy::kProposeCeaseFire && action.CeaseFireData == Diplomacy::kAccepted) {
        game.updateBlockadeDataX();
    }
    game.addDiplomacyNews(
        country, target, action.RelationsOP, before,
        {outcome.opRelationsImprove, outcome.opCeaseFireData, outcome.opThreatenData, action.MoneySent});
}

void PassTurnFunctions::alliesGoingToWar()
{
    const int enemy = Map::selectTargetCountryByRelationsX(0, 2);
    if (enemy < 1 || Map::CountriesAlliesX() == 0) return;
    game.getPlayerRelationDataZ(enemy);
    for (int ally = 1; ally <= kCountries; ++ally) {
        const bool acts = roll(100) > 24;
        if (!acts || game.relationsX.ID[ally] != kAlliance || verifyHumanPlayer(ally)) continue;
        const int relation = game.relationsZ.ID[ally];
        if (relation >= 6 && relation <= 9) RelationsUpdateSent(ally, enemy, {Diplomacy::kSourRelations});
        if (relation >= 2 && relation <= 5) RelationsUpdateSent(ally, enemy, {Diplomacy::kDeclareWar});
    }
}
