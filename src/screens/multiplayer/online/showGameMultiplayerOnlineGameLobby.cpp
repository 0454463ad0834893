#include "screens/multiplayer/online/showGameMultiplayerOnlineGameLobby.h"

#include "online/Game.h"
#include "online/Multiplayer.h"
#include "online/PlayedTurn.h"
#include "online/Worlds.h"
#include "platform/Machine.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/online/WorldRows.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineEndLobby.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineMessageSend.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "world/Map.h"

#include <array>
#include <cmath>
#include <cstdio>
#include <set>

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr auto kLobby = ScreenName::showGameMultiplayerOnlineGameLobby;
constexpr auto kOnlineStart = ScreenName::showGameStartMultiPlayerOnlineScreen;

constexpr double kClockSpeed = 1.1;  // the player is done before the server's time is up
constexpr double kSecondsBetweenTries = 10;

bool plays(int seat) { return seat >= 1 && seat <= kSeats && game.seat[seat].playerStatus == SeatStatus::kPlaying; }

/// Hours, minutes and seconds; whole days are not shown.
std::string clockText(double secondsLeft)
{
    if (secondsLeft <= 0) return "00h:00m:00s";
    constexpr double kDay = 24 * 3600;
    const auto seconds = static_cast<unsigned>(std::fmod(secondsLeft, kDay));
    std::array<char, 16> digits{};
    std::snprintf(digits.data(), digits.size(), "%02u:%02u:%02u", seconds / 3600, seconds / 60 % 60, seconds % 60);
    return digits.data();
}

/// Every turn of an online world passes through here: it sends the one that was played, fetches the game, sees whether
/// somebody has won, and lets in the player whose turn it is.
class showGameMultiplayerOnlineGameLobby : public OnlineScreen<ListScreen> {
public:
    /// What has to happen before the game at hand is the server's.
    enum class Due { Nothing, Upload, Download, AnotherTry };

    void enter(Due due, std::vector<int> seatsLost = {})
    {
        due_ = due;
        seatsLost_ = std::move(seatsLost);
        turnIsKept_ = lookedAgain_ = false;
        switchScreen(kLobby);
    }

private:
    void opened() override
    {
        game.typeOfGamePlaying = GameType::kOnline;
        SoundManager::loop(Tune::OnlineLobby);
        untilNextTry_ = kSecondsBetweenTries;
        switch (due_) {
        case Due::Nothing: return settle();
        case Due::Upload:
            // Whatever the answer: the turn is kept until the server has it, and a download sends it again.
            due_ = Due::Download;
            return askAndTellNothing(Online::uploadTurn(), [this](const Answer<>&) { download(); });
        case Due::Download: return download();
        case Due::AnotherTry:
            if (turnIsKept_ && !keepsTurnOf(worldID())) download();  // it was sent meanwhile
        }
    }

    void left() override
    {
        const int world = worldID();
        if (keepsTurnOf(world) && worldsToTry_.insert(world).second)
            Scene::running().start(trySendingFromElsewhere(world));
    }

    // Keeping in step with the server

    static int worldID() { return game.world.worldID; }
    static bool hasGame() { return worldID() != 0 && game.downloaded.worldID == worldID(); }
    static bool keepsTurnOf(int world) { return PlayedTurn::kept(game.uID, world).has_value(); }

    void download()
    {
        due_ = Due::Download;
        askAndTellNothing(Online::downloadGame(worldID()), [this](const Answer<Download>& answer) {
            if (answer) return downloaded(answer.value);
            due_ = Due::AnotherTry;
            untilNextTry_ = kSecondsBetweenTries;
            turnIsKept_ = answer.failure != Failure::Refused && keepsTurnOf(worldID());
            if (turnIsKept_)
                reload();  // the lobby tells it by itself, as it could not try again behind a pop-up
            else
                tell(answer);
        });
    }

    /// The player has been told once.
    void tryAgain()
    {
        untilNextTry_ = kForEver;
        askInPassing(Online::downloadGame(worldID()), [this](const Answer<Download>& answer) {
            untilNextTry_ = kSecondsBetweenTries;
            if (answer) return downloaded(answer.value);
            const bool wasKept = turnIsKept_;
            turnIsKept_ = wasKept && keepsTurnOf(worldID());
            if (answer.failure == Failure::Refused || turnIsKept_ != wasKept) tell(answer);
        });
    }

    /// Wherever the player is, until the server has the turn or has gone on without it. Which of them, the lobby finds
    /// out and tells.
    Routine trySendingFromElsewhere(int world)
    {
        for (bool useful = true; useful;) {
            co_await seconds(kSecondsBetweenTries);
            Request<> request = sendWhileAway(world);
            const Answer<> sent = co_await request;
            useful = !sent && sent.failure != Failure::Refused;
        }
        worldsToTry_.erase(world);
    }

    /// Once the lobby is open again, it sends the turn itself. An answer to an earlier try could come after the next
    /// turn was played, and would forget that one.
    Request<> sendWhileAway(int world)
    {
        return Request<>([this, world, request = Online::sendKeptTurn(world)](double seconds) mutable {
            std::optional<Answer<>> answer;
            if (active() && worldID() == world)
                answer = {{.failure = Failure::Refused}};
            else if (request.over(seconds))
                answer = request.await_resume();
            return answer;
        });
    }

    void downloaded(const Download& download)
    {
        due_ = Due::Nothing;
        turnIsKept_ = false;
        downloadedAt_ = Scene::running().time();
        std::string trouble;
        if (download.turnWasLost) trouble = shown(Node::online_turn_lost);
        if (download.turnWasPlayedElsewhere) trouble = shown(Node::online_turn_played_elsewhere);
        if (download.turnWasRefused) trouble = errorMessage(ErrorMessageCode::ServerProblem);
        if (trouble.empty()) return settle();
        seatsLost_.clear();
        showNotice(trouble, kLobby);
    }

    /// Does what the game at hand calls for, one thing at a time.
    void settle()
    {
        if (Multiplayer::worldHasEnded(game.seat)) return showStandings();
        reload();
        if (!seatsLost_.empty()) return reportLostSeat();
        if (const auto winner = Multiplayer::checkWinningConditions()) return reportWinner(*winner);
        // Asked once more, the server passes on the turn of a player who is out.
        if (hasGame() && !plays(game.playerTurn) && !std::exchange(lookedAgain_, true)) download();
    }

    /// The upload has told it too, so a report that fails does no harm.
    void reportLostSeat()
    {
        const int playerID = game.seat[seatsLost_.back()].playerID;
        seatsLost_.pop_back();
        askAndTellNothing(Online::reportStatus(worldID(), playerID, SeatStatus::kOut, 0),
                          [this](const Answer<>&) { download(); });
    }

    void reportWinner(const Multiplayer::Winner& winner)
    {
        due_ = Due::AnotherTry;  // nobody plays on meanwhile, and after a failure it is found and reported anew
        reload();
        ask(Online::reportStatus(worldID(), winner.playerID, SeatStatus::kWinner, winner.conquests),
            [this](Done) { ask(Online::downloadGame(worldID()), [](const Download&) { showStandings(); }); });
    }

    /// With a game at hand the player can stay until the server answers again.
    ScreenName screenAfter(const RequestOutcome& failed) const override
    {
        return hasGame() && failed.failure != Failure::Refused ? kLobby : kOnlineStart;
    }

    void frame(double seconds) override
    {
        if (due_ == Due::AnotherTry && !waiting() && (untilNextTry_ -= seconds) <= 0) tryAgain();
        if (!active()) return;
        if (!machine().reader->on()) showTime();  // it would read out every second
        offerReload();
    }

    // What is seen

    bool mayPlay() const { return due_ == Due::Nothing && Online::isOwnTurn(); }

    double secondsLeft() const
    {
        return static_cast<double>(game.gamePlayTime) - (Scene::running().time() - downloadedAt_) * kClockSpeed;
    }

    void refresh() override
    {
        title.text = shown(labelled(Node::GAMEUPDATE1272, Node::MULTIPL2), "-", Node::MULTIPL129);
        showTime();
        offerReload();
        rows.rows.clear();
        options.rows.clear();
        main = {.text = shown(Node::MULTIPL135),
                .icon = "player-play",
                .look = ButtonLook::Main,
                .onClick = [this] { startPlay(); },
                .visible = mayPlay()};
        if (!hasGame()) return;

        for (int seat = 1; seat <= std::min(game.playersPlaying, kSeats); ++seat) rows.rows.push_back(seatRow(seat));
        rows.rows.push_back(worldInformation(gameFigures()));
        options.rows.push_back(wayTo(Node::MULTIPL149, "mail", ScreenName::showGameMultiplayerOnlineMessagesLobby));
        options.rows.back().count = game.totalMessagesShow;
        if (due_ != Due::Nothing) return;
        if (Multiplayer::checkForDrawOption())
            options.rows.push_back(wayTo(Node::GAMEUPDATE1392, "heart-handshake", ScreenName::popMultiplayerCallDraw));
        else if (plays(Multiplayer::ownSeat()))
            options.rows.push_back(wayTo(Node::DIPLOMACYMESSAGE59, "flag-off", ScreenName::popMultiplayerSurrender));
    }

    void showTime()
    {
        subtitle = {.text = shown(Node::MULTIPL130)};
        if (turnIsKept_)
            subtitle = {.text = shown(Node::online_turn_kept), .tone = Tone::Caution};
        else if (hasGame() && due_ == Due::Nothing)
            subtitle.text += '\n' + shown(labelled(Node::MULTIPL11, clockText(secondsLeft())));
    }

    void offerReload()
    {
        second = {.text = shown(Node::MULTIPL173),
                  .icon = "refresh",
                  .onClick = [this] { download(); },
                  .possible = untilNextTry_ < kForEver,  // a try is on its way, perhaps with the turn
                  .visible = !mayPlay() || secondsLeft() <= 0};
    }

    Row seatRow(int seat)
    {
        const Seat& player = game.seat[seat];
        Row row = seatedPlayer(seat, kLobby);
        if (player.playerID < 1) return row;

        const bool own = seat == Multiplayer::ownSeat(), hasTurn = seat == game.playerTurn && due_ == Due::Nothing;
        Node status = Node::MULTIPL133;
        row.light = Light::Orange;
        if (!plays(seat)) {
            status = Node::GAMEUPDATE1396;
            row.light = Light::Red;
        } else if (own ? mayPlay() : hasTurn) {
            status = own ? Node::MULTIPL135 : Node::MULTIPL132;
            row.light = Light::Green;
            row.chosen = own;
            if (own) row.onPick = [this] { startPlay(); };
        }
        row.detail = shown(Map::CountryText(player.countrySelect), "-", status);
        if (plays(seat) && player.playerSkips > 0)
            row.detail += '\n' + shown(labelled(Node::MULTIPL184, player.playerSkips));
        if (plays(seat) && !own) {
            row.action = shown(Node::MULTIPL140);
            row.onAction = [id = player.playerID, country = player.countrySelect] {
                writeMessageTo(id, country, kLobby);
            };
        }
        return row;
    }

    void startPlay()
    {
        if (!mayPlay() || waiting()) return;
        game.forgetChoices();
        switchScreen(ScreenName::popEnterGameMessage);
    }

    void goBack() override { switchScreen(kOnlineStart); }

    Due due_ = Due::Nothing;
    std::vector<int> seatsLost_;  // not yet reported
    bool turnIsKept_ = false;     // on this device, because the server has not got it
    bool lookedAgain_ = false;
    double untilNextTry_ = 0;    // seconds
    std::set<int> worldsToTry_;  // from elsewhere
    double downloadedAt_ = 0;    // the scene's time
};

/// Asks before the player's part in the world ends. Nothing changes here until the server has agreed.
class EndOwnGame : public OnlineScreen<Popup> {
protected:
    void offer(const std::string& question, int status, void (*then)())
    {
        title.text = shown(Node::GAMEUPDATE1392);
        message.text = question;
        const auto report = [this, status, then] {
            const int conquests = Multiplayer::getEndGamePlayerData(Multiplayer::ownSeat()).playerConquests;
            ask(Online::reportStatus(game.world.worldID, game.uID, status, conquests), [then](Done) { then(); });
        };
        askYesOrNo(report, ButtonLook::Danger);
    }

    /// Once the server has been asked it may have done it, so the lobby looks.
    void goBack() override
    {
        if (waiting())
            continueWorld(game.world.worldID);
        else
            switchScreen(kLobby, Sounding::GoesOn);
    }
};

class popMultiplayerSurrender : public EndOwnGame {
    void refresh() override
    {
        offer(shown(Node::MULTIPL181), SeatStatus::kOut, [] { switchScreen(kOnlineStart); });
    }
};

class popMultiplayerCallDraw : public EndOwnGame {
    void refresh() override
    {
        offer(shown(Node::GAMEUPDATE1393, Node::GAMEUPDATE1394), SeatStatus::kDraw, [] {
            for (Seat& seat : game.seat) seat.playerStatus = SeatStatus::kDraw;
            showStandings();
        });
    }
};

using Lobby = showGameMultiplayerOnlineGameLobby;

const ScreenOf<Lobby> known{kLobby};
const ScreenOf<popMultiplayerSurrender> knownSurrender{ScreenName::popMultiplayerSurrender};
const ScreenOf<popMultiplayerCallDraw> knownDraw{ScreenName::popMultiplayerCallDraw};

}  // namespace

void continueWorld(int worldID)
{
    Online::resetWorldParameters();
    game.world.worldID = worldID;
    known.screen().enter(Lobby::Due::Download);
}

void deliverTurn(std::vector<int> seatsLost) { known.screen().enter(Lobby::Due::Upload, std::move(seatsLost)); }
