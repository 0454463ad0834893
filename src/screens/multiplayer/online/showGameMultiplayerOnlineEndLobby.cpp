/*
 * Shows how an online world has ended, with a row for each seat in play and one for the figures of
 * the game. The two showStandings() overloads are the ways in, and loadEndData tells them apart:
 * the world at hand still has a game to take figures from, while one of the history has just its
 * record. The flag also decides where goBack() leads, so both overloads set it before they switch.
 */
#include "screens/multiplayer/online/showGameMultiplayerOnlineEndLobby.h"

#include "online/Labels.h"
#include "online/Multiplayer.h"
#include "screens/Counts.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/online/WorldRows.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr auto kEndLobby = ScreenName::showGameMultiplayerOnlineEndLobby;

/// The final standings of an online world.
class showGameMultiplayerOnlineEndLobby : public ListScreen {
public:
    bool loadEndData = false;  ///< the world is one of the history
    int winnerConquests = 0;   ///< all that the history knows of its game; without the own country

private:
    void opened() override
    {
        game.typeOfGamePlaying = GameType::kOnline;
        SoundManager::loop(Tune::EndLobby);
    }

    void refresh() override
    {
        title.text = shown(labelled(Node::GAMEUPDATE1272, Node::MULTIPL2), "-", Node::GAMEUPDATE1398);
        subtitle.text = shown(Node::GAMEDETX400);
        rows.rows.clear();
        for (int seat = 1; seat <= std::min(game.playersPlaying, kSeats); ++seat) rows.rows.push_back(seatRow(seat));
        rows.rows.push_back(worldInformation(gameFigures()));
    }

    Row seatRow(int seat) const
    {
        const Seat& player = game.seat[seat];
        Row row = seatedPlayer(seat, kEndLobby);
        // An empty seat has no country, result or rank to add, so its row stays as it is.
        if (player.playerID < 1) return row;

        row.detail = shown(labelled(Node::GAMEUPDATE1264, Map::CountryText(player.countrySelect)), "-",
                           Multiplayer::getFinalGameStatusText(player.playerStatus));
        row.light = lightOf(player.playerStatus);
        if (!loadEndData) {
            const Multiplayer::Standing standing = Multiplayer::getEndGamePlayerData(seat);
            row.figures = {{Functions::getFormatedAmount(standing.playerFinalScore), shown(Node::MULTIPL185)},
                           {Functions::getFormatedAmount(standing.playerConquests), shown(Node::MULTIPL170)},
                           {area(standing.playerLand), shown(Node::rpland)},
                           {Functions::getFormatedAmountLong(standing.playerCivilians), shown(Node::GAMEDETX2)}};
        } else if (player.playerStatus == SeatStatus::kWinner) {
            // The one added is the winner's own country, and the minimum keeps the sum within
            // kCountries: 12 conquests are shown as 13, and a number of kCountries or more as
            // kCountries.
            row.figures = {
                {Functions::getFormatedAmount(std::min(winnerConquests, kCountries - 1) + 1), shown(Node::MULTIPL170)}};
        }
        // Appended to the figures above; for a player of the history who did not win, nothing else
        // is added here.
        row.figures.push_back({shown(Multiplayer::getSkills(player.playerScore)), shown(Node::GAMEUPDATE1400)});
        row.figures.push_back({Functions::getFormatedAmount(player.playerRank), shown(Node::GAMEUPDATE1399)});
        return row;
    }

    void goBack() override
    {
        switchScreen(loadEndData ? ScreenName::showGameMultiplayerOnlineHistoryLobby
                                 : ScreenName::showGameStartMultiPlayerOnlineScreen);
    }
};

const ScreenOf<showGameMultiplayerOnlineEndLobby> known{kEndLobby};

}  // namespace

void showStandings()
{
    // The flag outlasts a visit, so an earlier look at the history has to be undone.
    known.screen().loadEndData = false;
    switchScreen(kEndLobby);
}

void showStandings(const WorldRecord& world)
{
    Online::takeWorld(world);
    game.gameTurnNumber = world.worldLastTurnNum;
    // The record tells results by player and not by seat, so takeWorld() has to fill the seats
    // first; before it, their ids could be those of another world.
    for (Seat& seat : game.seat) seat.playerStatus = Multiplayer::resultIn(world, seat.playerID);
    known.screen().loadEndData = true;
    known.screen().winnerConquests = world.winnerConquests;
    switchScreen(kEndLobby);
}
