/*
 * Answers who plays a country and whose start values it uses, for games of one person and of
 * several alike.
 */
#include "turn/PassTurnFunctions.h"

#include "rules/Player.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

}  // namespace

bool PassTurnFunctions::verifyHumanPlayer(int checkPlayerID)
{
    return game.severalPeople() ? Player::checkIfHuman(checkPlayerID, game) : checkPlayerID == game.vPlayerID;
}

int PassTurnFunctions::getHumanPlayerNumber()
{
    if (!game.severalPeople()) return game.vPlayerID;
    // A turn number outside the seats gives 0, which is no country.
    return game.playerTurn >= 1 && game.playerTurn <= kSeats ? game.seat[game.playerTurn].countrySelect : 0;
}

int PassTurnFunctions::baseCountry(const CountryBlock& country)
{
    constexpr int kNobody = 10000;
    return country.Difficulty == DifficultyLevel::kEqualStart ? kNobody : country.PlayerID;
}
