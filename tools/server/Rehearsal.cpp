/*
 * Plays the online game through the client's own requests against a server in the same process, to
 * bring the game's state to where a screen needs it. sceneryOf sorts a screen into a stage, and
 * rehearse builds that stage: sign in, fill a world, start its game, end it. As there is one
 * central game state, the players act one after another, and the first one signs in again at the
 * end. A request that fails ends the rehearsal with an exception.
 */
#include "Rehearsal.h"

#include "online/Account.h"
#include "online/Game.h"
#include "online/Multiplayer.h"
#include "platform/DataFolder.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"

#include <cstdlib>
#include <stdexcept>

namespace standin {

namespace {

CV_Handler& game = *CV_Handler::Instance;

// Matched by position with `values` in the constructor, so a change of order or number must be
// made in both.
constexpr std::array kSettings{"CORVANTH_SERVER",          "CORVANTH_SERVER_KEY",         "CORVANTH_SERVER_IV",
                               "CORVANTH_SERVER_PASSWORD", "CORVANTH_SERVER_RESPONSE_IV", "CORVANTH_CLIENT_CODE"};
// One country for each seat, in the order of joining; fillWorld reads it with at(), so more names
// than entries throw.
constexpr std::array<int, kSeats> kCountriesOfSeats{58, 22, 81, 8, 30, 73, 62, 172};

template <class T>
T must(Request<T> request)
{
    const Answer<T> answer = finish(std::move(request));
    if (!answer)
        throw std::runtime_error("a request of the rehearsal has failed with " + std::to_string(answer.status));
    return answer.value;
}

/// Ids begin anew with each server, so what the last one left behind would pass for this one's.
void forgetPlayedTurns()
{
    for (const auto& file : std::filesystem::directory_iterator(dataFolder())) {
        if (file.path().filename().string().starts_with("turn-")) std::filesystem::remove(file);
    }
}

enum class Scenery { Offline, SignedIn, FullWorld, RunningWorld, EndedWorld };

Scenery sceneryOf(ScreenName screen)
{
    using enum ScreenName;
    switch (screen) {
    case showGameMultiplayerOnlineCountriesSelect:
    case popMultiplayerDeleteWorld:
    case popMultiplayerLeaveWorld: return Scenery::FullWorld;
    case showGameMultiplayerOnlineGameLobby:
    case showGameMultiplayerOnlineMessagesLobby:
    case showGameMultiplayerOnlineMessageSend:
    case menuSelectMultiplayerMessagesFilters:
    case popMultiplayerSurrender:
    case popMultiplayerCallDraw: return Scenery::RunningWorld;
    case showGameMultiplayerOnlineEndLobby: return Scenery::EndedWorld;
    case menuConnectAccount:
    case popConnectUser: return Scenery::SignedIn;
    // Listed because its name contains "popMultiplayer" and the search below would take it for
    // SignedIn.
    case popMultiplayerContinue: return Scenery::Offline;
    default: break;
    }
    for (const std::string_view online :
         {"MultiplayerOnline", "MultiPlayerOnline", "SelectMultiplayer", "popMultiplayer"}) {
        if (toString(screen).find(online) != std::string_view::npos) return Scenery::SignedIn;
    }
    return Scenery::Offline;
}

void writeMessages(World& world)
{
    constexpr int kMessages = 14, kAboutCountry = 1000;
    for (int n = 1; n <= kMessages; ++n) {
        // With four seats the partner's index runs 2, 3, 1 and over again; at least two seats are
        // needed, or the remainder would be by zero. Message 12 is sent by the first player and
        // about country 120, message 5 is received and carries the number 20 without a country.
        // Fourteen messages are more than one page of ten.
        const int own = world.seats[0].player, other = world.seats[1 + n % (world.seats.size() - 1)].player;
        const bool sent = n % 3 == 0, aboutCountry = n % 4 == 0;
        world.messages.push_back({n, sent ? own : other, sent ? other : own, aboutCountry ? kAboutCountry : 4 * n,
                                  aboutCountry ? 10 * n : 0});
    }
}

}  // namespace

Rehearsal::Rehearsal()
{
    const std::array<std::string, kSettings.size()> values{
        "http://127.0.0.1", randomText(16), randomText(16), randomText(11), randomText(32, "0123456789abcdef"),
        randomText(12)};
    for (std::size_t n = 0; n < kSettings.size(); ++n) ::setenv(kSettings[n], values[n].c_str(), true);
    // The settings must be in place before this, as the keys are taken from them.
    server_ = std::make_shared<Server>(*serverKeys());
    auto web = std::make_unique<StandInWeb>(server_);
    // The machine owns the web after the move; web_ merely points to it and holds for as long as
    // the machine keeps it.
    web_ = web.get();
    machine().web = std::move(web);
    forgetPlayedTurns();
}

Rehearsal::~Rehearsal()
{
    for (const char* name : kSettings) ::unsetenv(name);
}

void Rehearsal::switchTo(const std::string& name)
{
    game.reset();
    SaveManager::dropDraft();
    game.db->emptyPlayersData();
    game.typeOfGamePlaying = GameType::kOnline;
    game.profile.nickname = name;
    SaveManager::SaveData().deviceID = name;
}

int Rehearsal::signIn(const std::string& name)
{
    switchTo(name);
    must(Online::signIn());
    return game.uID;
}

int Rehearsal::fillWorld(const std::vector<std::string>& names, NewWorld choices)
{
    choices.humanPlayers = static_cast<int>(names.size());
    int worldID = 0;
    for (std::size_t n = 0; n < names.size(); ++n) {
        // Signing in switches the central state to this player, so the create, join and country
        // requests that follow are made in that name. The first player creates the world and the
        // others join by its id. `names` must not be empty.
        signIn(names[n]);
        worldID = must(n == 0 ? Online::createWorld(choices) : Online::joinWorld(worldID)).worldID;
        must(Online::selectCountry(worldID, kCountriesOfSeats.at(n)));
    }
    signIn(names.front());
    return must(Online::reloadWorld(worldID)).worldID;
}

int Rehearsal::startWorld(const std::vector<std::string>& names, const NewWorld& choices)
{
    const int worldID = fillWorld(names, choices);
    // The game is built locally from the world's choices and then uploaded, which the server takes
    // from the world's creator once it is ready to start. The download then brings the turn and
    // seats as the server has them.
    Online::chooseGameOfWorld();
    StartNewGame::build();
    must(Online::checkGame(worldID));
    must(Online::createGame(worldID));
    must(Online::downloadGame(worldID));
    return worldID;
}

void rehearse(ScreenName screen, std::optional<Rehearsal>& rehearsal)
{
    const Scenery scenery = sceneryOf(screen);
    if (scenery == Scenery::Offline) return;
    // emplace destroys an earlier rehearsal before it makes the new one, so the old destructor
    // can't unset the new settings.
    rehearsal.emplace();
    rehearsal->server().addCrowd();
    const std::vector<std::string> names{"Ann", "Benedikt", "Chloe", "Desmond"};
    const NewWorld choices{.AIAggressiveness = 3, .turnTime = 5, .winConditions = OnlineWinCondition::kLastPlayer};
    if (scenery == Scenery::SignedIn) {
        rehearsal->signIn(names.front());
    } else if (scenery == Scenery::FullWorld) {
        rehearsal->fillWorld(names, choices);
    } else {
        const int worldID = rehearsal->startWorld(names, choices);
        writeMessages(rehearsal->server().worlds.at(worldID));
        if (scenery == Scenery::EndedWorld) must(Online::reportStatus(worldID, game.uID, SeatStatus::kWinner, 0));
        // Messages and the end of the world were put on the server after startWorld's download, so
        // the client learns of them through this one.
        must(Online::downloadGame(worldID));
    }
}

}  // namespace standin
