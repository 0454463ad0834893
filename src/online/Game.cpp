#include "online/Game.h"

#include "online/BadReply.h"
#include "online/Base64.h"
#include "online/CompressString.h"
#include "online/Exchange.h"
#include "online/MCrypt.h"
#include "online/Multiplayer.h"
#include "online/PlayedTurn.h"
#include "online/Replies.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"

#include <algorithm>

using namespace ServerOperations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

const RequestOutcome kNothingToSend{.failure = Failure::Refused, .error = ErrorMessageCode::ServerProblem};

std::string digestOf(std::string_view text) { return toBase64(MCrypt::sha256(text)); }

std::string packCurrentGame()
{
    SaveManager::SaveOnline();
    return CompressString::Compress(std::exchange(game.gameData, {}));
}

bool loadGame(const std::string& text, int scenario)
{
    game.gameData = text;
    const int scenarioBefore = std::exchange(game.gameScenario, scenario);  // is saved with the game
    const bool loaded = SaveManager::LoadOnline();
    if (loaded)
        addCountryNames(*game.db);
    else
        game.gameScenario = scenarioBefore;
    game.gameData = {};
    return loaded;
}

/// A game as the server has it.
struct ServerGame {
    Replies::GameHead head;
    std::string_view payload;
    std::string text;  ///< what is in the payload, which a server may pack anew each time
    GamePosition position;

    /// Earlier versions have kept turns with the digest of the payload.
    bool isGame(const std::string& digest) const { return digest == position.digest || digest == digestOf(payload); }
    bool standsAt(GamePosition then) const
    {
        if (isGame(then.digest)) then.digest = position.digest;
        return then == position;
    }
};

ServerGame readServerGame(const ServerReply& reply, int worldID)
{
    ServerGame remote{.head = Replies::gameHead(reply.user()), .payload = reply.members.raw("data")};
    const Replies::GameHead& head = remote.head;
    if (head.world.worldID != worldID) throw BadReply("another world");
    remote.text = CompressString::Decompress(remote.payload);
    remote.position = {worldID, head.gameTurnNumber, head.playerTurn, head.initiateTurn, digestOf(remote.text)};

    const bool earlierMonth =
        worldID == game.downloaded.worldID && head.gameTurnNumber < game.downloaded.gameTurnNumber;
    if (earlierMonth || remote.standsAt(game.lastUploadFrom)) throw BadReply("an older game");
    return remote;
}

void takeIn(const ServerGame& remote)
{
    const Replies::GameHead& head = remote.head;
    if (!loadGame(remote.text, head.world.worldScenario)) throw BadReply("no sound game");
    game.typeOfGamePlaying = GameType::kOnline;
    game.world = head.world;
    game.playersPlaying = head.playersPlaying;
    game.playerTurn = head.playerTurn;
    game.gameTurnNumber = head.gameTurnNumber;
    game.initiateTurn = head.initiateTurn;
    game.gamePlayTime = head.gamePlayTime;
    game.totalMessagesShow = head.totalMessages;
    std::ranges::copy(head.seat, game.seat);
    game.downloaded = remote.position;
    game.turnIsPlayed = false;
    game.updateMapUI = true;
}

Request<> send(const PlayedTurn& turn)
{
    FormValues values{turn.from.worldID, turn.playerTurn, turn.gameTurnNumber};
    values.insert(values.end(), turn.playerStatus.begin(), turn.playerStatus.end());
    values.emplace_back(turn.payload);
    return plainRequest(kUpdateGame, values, [turn] {
        game.lastUploadFrom = turn.from;
        turn.forget();
    });
}

/// Takes the server's game in; `turn` has had its chance, whether it got through or not.
Download takeInAfter(const PlayedTurn& turn, const ServerGame& remote)
{
    const bool gotThrough = CompressString::Compress(remote.text) == turn.payload;
    takeIn(remote);
    turn.forget();
    // While nobody plays, skipped turns can bring the world round to where it stood.
    const bool nobodyPlayed = remote.isGame(turn.from.digest);
    if (!nobodyPlayed) game.lastUploadFrom = turn.from;
    const bool wasSkipped = game.seat[Multiplayer::ownSeat()].playerSkips > turn.playerSkips;
    if (remote.standsAt(turn.from) && !wasSkipped) return {.turnWasRefused = true};
    return {.turnWasLost = !gotThrough && (nobodyPlayed || wasSkipped)};
}

Request<Download> sendAgainAndDownload(const PlayedTurn& turn)
{
    return send(turn).then([turn](const Answer<>& sent) {
        if (!sent && sent.failure != Failure::Refused) return Request<Download>(Answer<Download>{sent});
        return requestOf(kGetGame, {turn.from.worldID}, [turn](const ServerReply& reply) {
            return takeInAfter(turn, readServerGame(reply, turn.from.worldID));
        });
    });
}

/// Sent blindly, a turn whose answer alone was lost could pass for this player's next one and undo those in between.
/// So it goes again only while the world stands where it stood.
Request<Download> downloadAfter(const PlayedTurn& turn)
{
    using Look = std::optional<Download>;  // empty: the server still waits for the turn
    const auto look = [turn](const ServerReply& reply) -> Look {
        const ServerGame remote = readServerGame(reply, turn.from.worldID);
        if (remote.standsAt(turn.from)) return std::nullopt;
        return takeInAfter(turn, remote);
    };
    return requestOf(kGetGame, {turn.from.worldID}, look).then([turn](const Answer<Look>& seen) {
        if (seen && !seen.value) return sendAgainAndDownload(turn);
        return Request<Download>(Answer<Download>{seen, seen.value.value_or(Download{})});
    });
}

/// Whether the downloaded game is at hand and waited for this player.
bool wasDownloadedForOwnTurn()
{
    const int ownSeat = Multiplayer::ownSeat();
    return game.typeOfGamePlaying == GameType::kOnline && ownSeat != 0 && game.downloaded.playerTurn == ownSeat &&
           !game.turnIsPlayed && game.db->verifyPlayingGame() > 0;
}

}  // namespace

Request<> Online::checkGame(int worldID) { return plainRequest(kCheckGame, {worldID}); }

Request<> Online::createGame(int worldID)
{
    if (game.db->verifyPlayingGame() == 0) return Request<>(Answer<>{kNothingToSend});
    const std::string payload = packCurrentGame();
    return plainRequest(kCreateGame, {worldID, payload});
}

Request<Download> Online::downloadGame(int worldID)
{
    if (const std::optional<PlayedTurn> turn = PlayedTurn::kept(game.uID, worldID)) return downloadAfter(*turn);
    return requestOf(kGetGame, {worldID}, [worldID](const ServerReply& reply) {
        takeIn(readServerGame(reply, worldID));
        return Download{};
    });
}

Request<> Online::uploadTurn()
{
    if (!wasDownloadedForOwnTurn()) return Request<>(Answer<>{kNothingToSend});
    PlayedTurn turn{.playerID = game.uID,
                    .from = game.downloaded,
                    .playerSkips = game.seat[Multiplayer::ownSeat()].playerSkips,
                    .playerTurn = game.playerTurn,
                    .gameTurnNumber = game.gameTurnNumber,
                    .payload = packCurrentGame()};
    for (int n = 1; n <= kSeats; ++n) turn.playerStatus[n - 1] = game.seat[n].playerStatus;
    turn.keep();
    game.turnIsPlayed = true;
    return send(turn);
}

bool Online::isOwnTurn()
{
    return wasDownloadedForOwnTurn() && game.playerTurn == game.downloaded.playerTurn &&
           game.gameTurnNumber == game.downloaded.gameTurnNumber &&
           game.seat[game.playerTurn].playerStatus == SeatStatus::kPlaying && !Multiplayer::worldHasEnded();
}

Request<> Online::reportStatus(int worldID, int playerID, int status, int conquests)
{
    return plainRequest(kPlayerStatus, {worldID, playerID, status, conquests});
}
