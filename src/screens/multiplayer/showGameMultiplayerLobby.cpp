/*
 * Shows the seats of a hot-seat game with one main action, which depends on the state of the game:
 * a new game when nobody plays any more, the turn of the current player, or none when that player
 * is out. In the last case refresh sets passesOn_ and the next frame passes the turn. Rows lead to
 * the turn or to a message for that seat's country, and the option below them opens the mail.
 */
#include "actions/SetRelation.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/HotSeatMail.h"
#include "screens/multiplayer/popMultiplayerContinue.h"
#include "screens/shell/PassTurn.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Between the turns of those who share the device: whose turn it is, and the way to their mail.
class showGameMultiplayerLobby : public ListScreen {
    // Every other status counts as out of the game, whether the seat has won or lost; seatRow
    // tells the two apart by the country.
    static bool plays(int seat) { return game.seat[seat].playerStatus == SeatStatus::kPlaying; }

    void opened() override
    {
        game.typeOfGamePlaying = GameType::kHotSeat;
        SoundManager::loop(Tune::Lobby);
    }

    void refresh() override
    {
        game.getTblHotSeatPlayersData();
        title.text = shown(Node::multiplayer_lobby);
        const bool anyPlays = gameIsRunning();
        subtitle.text = shown(anyPlays ? Node::MULTIPL130 : Node::gameIsOver) + "\n\n" + gameInformation();
        rows.rows.clear();
        for (int seat = 1; seat <= game.playersPlaying; ++seat) rows.rows.push_back(seatRow(seat));
        options.rows = {{.text = shown(Node::MULTIPL149), .icon = "mail", .onPick = [] { readMessages(); }}};

        // Assigning a whole new button drops the icon, the handler and the hidden state that an
        // earlier refresh may have left.
        main = {.look = ButtonLook::Main};
        if (!anyPlays) {
            main.text = shown(Node::hot_seat_game2);
            main.onClick = [] { chooseHotSeat(); };
        } else if (plays(game.playerTurn)) {
            main.icon = "player-play";
            main.text = shown(Node::MULTIPL135);
            main.onClick = [] { startPlay(); };
        } else {
            main.visible = false;
        }
        // Refresh only notes that the turn should pass, and frame does it. Without the test of
        // anyPlays, a game that is over would pass the turn on instead of offering a new one.
        passesOn_ = anyPlays && !plays(game.playerTurn);
    }

    static std::string gameInformation()
    {
        const int people = game.playersPlaying;
        // Counts for the country whose turn it is, not for all who share the device.
        const int messages = game.db->checkHotSeatMessagesTable(game.seat[game.playerTurn].countrySelect);
        const auto line = [](Node label, int number) {
            return shown(labelled(label, Functions::getFormatedAmount(number)));
        };
        // Whoever is not a person counts as a country played by the computer: with 4 people the
        // third line shows kCountries less 4.
        return line(Node::MULTIPL137, game.gameTurnNumber) + '\n' + line(Node::MULTIPL8, people) + '\n' +
               line(Node::MULTIPL9, kCountries - people) + '\n' + line(Node::MULTIPL143, messages);
    }

    /// Who has left the game with a country that still stands has won it.
    static bool stillStands(int country) { return isIndependent(country) && storedCountry(country).Civilians > 0; }

    static Row seatRow(int seat)
    {
        const int country = game.seat[seat].countrySelect;
        Row row{.id = seat,
                .text = shown(Map::CountryText(country)),
                .picture = Map::CountryLeaderImageSprite(country),
                .tile = Map::CountryImageSprite(country)};
        // Who has just passed the turn may still be pressing Enter. That must neither play the next one's nor open the
        // messages.
        row.begins = seat != game.playerTurn;
        // Being out is tested before whose turn it is. A seat that is out therefore gets no way to
        // startPlay, even while playerTurn still points to it.
        if (!plays(seat)) {
            const bool won = stillStands(country);
            row.detail = shown(won ? Node::GAMEUPDATE1395 : Node::GAMEUPDATE1396);
            row.light = won ? Light::Green : Light::Red;
        } else if (seat == game.playerTurn) {
            row.detail = shown(Node::MULTIPL135);
            row.light = Light::Green;
            row.chosen = true;
            row.onPick = [] { startPlay(); };
        } else {
            row.detail = shown(Node::MULTIPL133);
            row.light = Light::Orange;
            row.action = shown(Node::MULTIPL140);
            // The country is captured by value, because the row and its handler outlive this call.
            row.onAction = [country] { writeMessageTo(country); };
        }
        return row;
    }

    static void startPlay() { switchScreen(ScreenName::popEnterGameMessage); }

    /// The turn of a player who is out passes by itself.
    void frame(double) override
    {
        // The exchange clears the flag in the same step that reads it, so one refresh leads to one
        // switch at most, however many frames follow.
        if (std::exchange(passesOn_, false)) switchScreen(ScreenName::showGamePassTurn, Sounding::GoesOn);
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }

    bool passesOn_ = false;
};

// Four seats with the countries 22, 44, 66 and 88, and the turn at seat 2. The comparison gives
// status 1 to seat 4 and 0 to the other three.
const ScreenOf<showGameMultiplayerLobby> known{ScreenName::showGameMultiplayerLobby, [] {
                                                   game.playersPlaying = 4;
                                                   game.playerTurn = 2;
                                                   for (int seat = 1; seat <= 4; ++seat) {
                                                       game.seat[seat].countrySelect = seat * 22;
                                                       game.seat[seat].playerStatus = seat == 4;
                                                   }
                                               }};

}  // namespace
