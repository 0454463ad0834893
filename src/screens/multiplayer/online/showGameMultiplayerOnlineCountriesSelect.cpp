/*
 * Runs the room in which the seated players of an online world pick their countries until its
 * creator can start the game, along with the pop-ups for leaving and deleting the world. World
 * data fetched on request or by the timed looks passes through takeIn(), which clears double
 * choices and then decides between a lost seat, a game that has begun and a plain redraw. A picked
 * country comes back through game.checkCountrySelect and game.selectedCountryDone, which opened()
 * hands to sendCountry().
 */
#include "online/Multiplayer.h"
#include "online/Worlds.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/online/WorldRows.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineGameLobby.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "world/Map.h"

#include <set>

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr auto kSeatsScreen = ScreenName::showGameMultiplayerOnlineCountriesSelect;
constexpr auto kOnlineStart = ScreenName::showGameStartMultiPlayerOnlineScreen;

// So often, and so many times at each visit, the screen looks by itself for what the others have done.
constexpr double kSecondsBetweenLooks = 30;
// Eleven looks, 30 seconds apart, cover five and a half minutes of a visit; after that the screen
// no longer fetches by itself.
constexpr int kMostLooks = 11;

// Without the test for a positive uID, two zeros would match and make anybody the creator.
bool isCreator() { return game.uID > 0 && game.world.creatorUID == game.uID; }

/// A country that several have chosen stays with the lowest seat; the others choose again.
void removeDuplicateCountriesSelections()
{
    std::set<int> taken;
    for (Seat& seat : game.seat) {
        // insert() gives false in second for a country that is already in the set. Zeros collide
        // too, which changes nothing: choices of 5, 0, 5, 0 become 5, 0, 0, 0.
        if (!taken.insert(seat.countrySelect).second) seat.countrySelect = 0;
    }
}

/// The seats of a world that has not begun: each player chooses a country, and then its creator starts the game.
class showGameMultiplayerOnlineCountriesSelect : public OnlineScreen<ListScreen> {
    void opened() override
    {
        game.typeOfGamePlaying = GameType::kOnline;
        game.selectScreenForCountryID = PickCountryFor::Seat;
        SoundManager::loop(Tune::Planning);
        looksLeft_ = kMostLooks;
        untilLook_ = kSecondsBetweenLooks;
        // The flag is read and lowered in one step, so one pick is sent once and a later opening
        // merely shows the world.
        if (std::exchange(game.checkCountrySelect, false))
            sendCountry();
        else
            takeIn();
    }

    void refresh() override
    {
        const WorldOptions& world = game.world;
        title.text = shown(labelled(Node::GAMEUPDATE1272, Node::MULTIPL2), "-", Node::MULTIPL84);
        subtitle.text = shown(Node::MULTIPL50);
        rows.rows.clear();
        // The clamp keeps seatRow() within the kSeats seats, whatever total the world's data
        // gives.
        for (int seat = 1; seat <= std::min(world.playersTotal, kSeats); ++seat) rows.rows.push_back(seatRow(seat));
        rows.rows.push_back(worldInformation(
            {{std::to_string(world.playersTotal), shown(Node::MULTIPL214)},
             {std::to_string(world.playersJoined), shown(Node::GAMEUPDATE1316)},
             {shown(world.worldPassword > 0 ? Node::GAMEUPDATE1217 : Node::GAMEUPDATE1218), shown(Node::MULTIPL14)}}));

        const Row remove = wayTo(Node::delete_world, "trash", ScreenName::popMultiplayerDeleteWorld);
        const Row leave = wayTo(Node::MULTIPL5, "door-exit", ScreenName::popMultiplayerLeaveWorld);
        options.rows = {isCreator() ? remove : leave};
        second = {.text = shown(Node::MULTIPL173), .icon = "refresh", .onClick = [this] { reloadWorldData(); }};
        main = {.look = ButtonLook::Main, .visible = false};
        // The own choice goes before the start, so a creator without a country is first sent to
        // pick one. In neither case does the main button show.
        if (hasToChoose()) {
            main = {.text = shown(Node::MULTIPL47), .icon = "flag", .look = ButtonLook::Main, .onClick = chooseCountry};
        } else if (isCreator() && Multiplayer::checkIfAllSelectedCountries()) {
            main = {.text = shown(Node::start_game), .icon = "player-play", .look = ButtonLook::Main};
            main.onClick = [this] { startOnlineGame(); };
        }
    }

    static bool hasToChoose()
    {
        const int own = Multiplayer::ownSeat();
        // Seat 0 means that the player has no seat here, so it is ruled out before it serves as an
        // index.
        return own != 0 && game.seat[own].countrySelect < 1;
    }

    // A chosen country makes the row green, a player without one red, and an empty seat orange.
    // The own row can be picked just while it is red, and the creator gets the kick on the rows of
    // other players.
    Row seatRow(int seat)
    {
        const Seat& player = game.seat[seat];
        const bool own = seat == Multiplayer::ownSeat();
        Row row = seatedPlayer(seat, kSeatsScreen);
        if (player.countrySelect > 0) {
            row.detail = shown(Map::CountryText(player.countrySelect), "-", Node::MULTIPL48);
            row.light = Light::Green;
        } else if (player.playerID > 0) {
            row.detail = shown(own ? Node::MULTIPL47 : Node::MULTIPL86, "-", Node::MULTIPL49);
            row.light = Light::Red;
            if (own) row.onPick = chooseCountry;
        } else {
            row.detail = shown(Node::MULTIPL133);
            row.light = Light::Orange;
        }
        if (isCreator() && !own && player.playerID > 0) {
            row.action = shown(Node::GAMEUPDATE1325);
            // Holds the player's id and not the seat: if the seat changes hands before the press,
            // the kick still names the player whom the row showed.
            row.onAction = [this, id = player.playerID] { kick(id); };
        }
        return row;
    }

    static void chooseCountry()
    {
        // The pick is made for a seat, so playerIDSelect holds a seat number here and not a
        // player's id.
        game.playerIDSelect = Multiplayer::ownSeat();
        game.gameScenario = game.world.worldScenario;  // the picker leaves out what it gives away
        switchScreen(ScreenName::menuSelectCountry);
    }

    /// A refusal means that the world has changed meanwhile, and the player is told how.
    void sendCountry()
    {
        // Copied before asking, because the answer comes later, when the central state may hold
        // other values.
        const int worldID = game.world.worldID, country = game.selectedCountryDone;
        askForYesOrNo(Online::selectCountry(worldID, country), [this, worldID, country](const auto& answer) {
            if (answer) return static_cast<void>(takeIn());
            ask(Online::reloadWorld(worldID), [this, country, error = answer.error](const WorldRecord&) {
                // On false, takeIn() has already taken the player elsewhere, and a second message
                // would get in the way of that.
                if (!takeIn()) return;
                // The fresh seats decide what is told: if one of them holds the country, it is
                // reported as taken, otherwise the error of the first answer is shown.
                if (std::ranges::count(game.seat, country, &Seat::countrySelect) > 0)
                    showNotice(shown(Node::online_country_taken), kSeatsScreen);
                else
                    showError(error, kSeatsScreen);
            });
        });
    }

    void kick(int playerID)
    {
        // The answer to a kick brings no seats, hence the second request for the world.
        ask(Online::kickPlayer(game.world.worldID, playerID), [this](Done) { reloadWorldData(); });
    }

    void reloadWorldData()
    {
        // takeIn() works on the central state and not on the record handed over, so the record
        // goes unused.
        ask(Online::reloadWorld(game.world.worldID), [this](const WorldRecord&) { takeIn(); });
    }

    /// The game is built for the seats as they are now, not as they were last seen.
    void startOnlineGame()
    {
        ask(Online::reloadWorld(game.world.worldID), [this](const WorldRecord&) {
            // Tested again on fresh data, since a player may have come, left or lost a double
            // choice after the button appeared. The start is then dropped, and takeIn() has
            // already redrawn the seats.
            if (!takeIn() || !Multiplayer::checkIfAllSelectedCountries()) return;
            Online::chooseGameOfWorld();
            switchScreen(ScreenName::showGameStartNewLoading);
        });
    }

    /// Shows the world at hand. False when that has led to another screen.
    bool takeIn()
    {
        // Repeated at each intake, because fresh data can bring a double choice back.
        removeDuplicateCountriesSelections();
        // The seat is tested before the world's status, so that a player who has lost it is not
        // led into a game that has begun.
        if (Multiplayer::ownSeat() == 0)
            showNotice(shown(Node::online_seat_lost), kOnlineStart);
        else if (game.world.gameStarted != WorldStatus::kWaiting)
            continueWorld(game.world.worldID);
        else
            reload();
        return active();
    }

    void frame(double seconds) override
    {
        // Once no looks are left, the timer is not even run down. Otherwise 0.01 seconds left and
        // a frame of 0.02 give a negative rest, and a look is due.
        if (looksLeft_ == 0 || (untilLook_ -= seconds) > 0) return;
        // Counted when asked and not when answered, so failed looks use up the number as well.
        --looksLeft_;
        untilLook_ = kSecondsBetweenLooks;
        askInPassing(Online::reloadWorld(game.world.worldID), [this](const Answer<WorldRecord>& answer) {
            if (answer) takeIn();
            // Other failures pass in silence, as the player did not ask for this look and a later
            // one may succeed.
            if (answer.failure == Failure::Refused) tell(answer);
        });
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override
    {
        // A world that the server cannot find has no seats to return to; after other failures the
        // player stays here.
        return failed.error == ErrorMessageCode::WorldNotFound ? kOnlineStart : kSeatsScreen;
    }

    void goBack() override { switchScreen(kOnlineStart); }

    int looksLeft_ = 0;
    double untilLook_ = 0;  // seconds
};

/// Asks before the player's seat, or the whole world, is given up.
class GiveUpWorld : public OnlineScreen<Popup> {
protected:
    void offer(const std::string& what, Node question, Request<> (*request)(int worldID))
    {
        title.text = what;
        message.text = shown(question);
        // The function pointer is copied into the action, which runs after offer() has returned,
        // while the world's number is read at the press.
        askYesOrNo([this, request] { ask(request(game.world.worldID), [](Done) { switchScreen(kOnlineStart); }); },
                   ButtonLook::Danger);
    }

    void goBack() override { switchScreen(kSeatsScreen, Sounding::GoesOn); }
};

class popMultiplayerDeleteWorld : public GiveUpWorld {
    void refresh() override { offer(shown(Node::delete_world), Node::GAMEUPDATE1312, Online::deleteWorld); }
};

class popMultiplayerLeaveWorld : public GiveUpWorld {
    void refresh() override { offer(shown(Node::MULTIPL5), Node::GAMEUPDATE1363, Online::leaveWorld); }
    // A failed attempt to leave leads back to the seats, whatever the error was.
    ScreenName screenAfter(const RequestOutcome&) const override { return kSeatsScreen; }
};

const ScreenOf<showGameMultiplayerOnlineCountriesSelect> known{kSeatsScreen};
const ScreenOf<popMultiplayerDeleteWorld> knownDelete{ScreenName::popMultiplayerDeleteWorld};
const ScreenOf<popMultiplayerLeaveWorld> knownLeave{ScreenName::popMultiplayerLeaveWorld};

}  // namespace
