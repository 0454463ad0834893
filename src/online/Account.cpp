#include "online/Account.h"

#include "online/BadReply.h"
#include "online/Exchange.h"
#include "online/Multiplayer.h"
#include "online/Replies.h"
#include "platform/GameVersion.h"
#include "state/CV_Handler.h"
#include "state/SaveManager.h"

using namespace ServerOperations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr int kDeviceType = 4;

Done takeSignIn(const ServerReply& reply)
{
    const JsonObject user = reply.user();
    OnlinePlayer own = Replies::ownProfile(user);
    const int players = user.integer("totalPlayers");
    const int games = user.integer("totalActiveGames");
    if (own.playerID < 1) own.playerID = game.profile.playerID;  // of the last sign-in of this run
    if (own.playerID < 1) throw BadReply("uID is nobody");

    game.uID = own.playerID;
    game.profile = own;
    game.totalPlayersInGame = players;
    game.totalActiveGames = games;
    game.signedIn = true;
    return {};
}

void noteAccount(const std::string& email)
{
    game.connectedEmail = email;
    SaveManager::PlayerSettings().win = 1;
    SaveManager::Save();
}

}  // namespace

Request<> Online::signIn()
{
    const Screenful screen = machine().device->screen();
    const std::string size = screen.mode();
    const std::string system = machine().device->system();
    return requestOf(kSignIn,
                     {SaveManager::PlayerSettings().langID, kGameVersion, screen.height, screen.width, size, system,
                      kDeviceType, game.profile.nickname},
                     takeSignIn);
}

Request<bool> Online::checkVersion()
{
    return requestOf(kVersion, {}, [](const ServerReply& reply) {
        game.countryCode = reply.members.text("countryCode");
        if (reply.members.has("countryCode") && game.uID > 0)
            SaveManager::PlayerSettings().referrerData = game.countryCode;
        return reply.members.has("gameVersion") && reply.members.raw("gameVersion") != kGameVersion;
    });
}

std::string Online::cleanNickname(std::string typed)
{
    std::erase_if(typed, [](char c) {
        const bool letter = (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
        return !letter && !(c >= '0' && c <= '9') && c != ' ' && c != '-';
    });
    return typed;
}

Request<> Online::changeNickname(const std::string& nickname)
{
    const std::string clean = cleanNickname(nickname);
    return plainRequest(kNickname, {clean}, [clean] { game.profile.nickname = clean; });
}

Request<> Online::giveContactAddress(const std::string& address)
{
    return plainRequest(kContactAddress, {address}, [address] {
        game.profile.playerContactOption = address;
        game.profile.playerContactAllow = ContactAllow::kUnconfirmed;
    });
}

Request<> Online::chooseContactOption(int contactAllow)
{
    return plainRequest(kContactAllow, {contactAllow},
                        [contactAllow] { game.profile.playerContactAllow = contactAllow; });
}

bool Online::hasAccount() { return SaveManager::PlayerSettings().win == 1; }

Request<> Online::connectAccount(const std::string& email, std::string_view password)
{
    return plainRequest(kConnectAccount, {email, password}, [email] { noteAccount(email); });
}

Request<> Online::loadAccount(const std::string& email, std::string_view password)
{
    const auto takeAccount = [email] {
        game.profile = {};
        noteAccount(email);
    };
    const bool wasSignedIn = std::exchange(game.signedIn, false);
    return plainRequest(kLoadAccount, {email, password}, takeAccount).then([wasSignedIn](const Answer<>& answer) {
        if (answer.failure == Failure::Refused) game.signedIn = wasSignedIn;
        return Request<>(answer);
    });
}

Request<> Online::forgotPassword(const std::string& email) { return plainRequest(kForgotPassword, {email}); }

Request<> Online::confirmCode(const std::string& email, std::string_view code)
{
    return plainRequest(kConfirmCode, {email, code});
}

Request<> Online::inviteFriend(int playerID)
{
    return plainRequest(kInviteFriend, {playerID}, [playerID] {
        if (const int seat = Multiplayer::seatOf(playerID)) game.seat[seat].playerAreFriends = FriendStatus::kRequested;
    });
}

Request<> Online::approveFriend(int playerID) { return plainRequest(kApproveFriend, {playerID}); }
Request<> Online::removeFriend(int playerID) { return plainRequest(kRemoveFriend, {playerID}); }

Request<> Online::sendMessage(int worldID, int receiverID, int message, int country)
{
    return plainRequest(kSendMessage, {worldID, game.uID, receiverID, message, country});
}
