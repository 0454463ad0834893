#pragma once

#include "online/Request.h"

#include <string>
#include <string_view>

/// What the game asks of its server: here about the player, in `Worlds.h`, `Game.h` and `Lists.h` about the rest.
namespace Online {

/// Fills `uID`, `profile` and the server's totals, and sets `signedIn`.
Request<> signIn();

/// Whether the server names another version of the game than this one. Also learns the `countryCode`.
Request<bool> checkVersion();

/// Without the characters that a nickname cannot have: all but a to z, A to Z, digits, blank and hyphen.
std::string cleanNickname(std::string typed);

// These change `profile` once the server has agreed.
Request<> changeNickname(const std::string& nickname);
Request<> giveContactAddress(const std::string& address);  ///< also has its confirmation sent again
Request<> chooseContactOption(int contactAllow);

/// Whether an account was connected or loaded on this device.
bool hasAccount();

// A password or code is copied only into the form, which is wiped when it is sent. The caller wipes its own.
Request<> connectAccount(const std::string& email, std::string_view password);
Request<> forgotPassword(const std::string& email);
Request<> confirmCode(const std::string& email, std::string_view code);

/// Clears `signedIn` at once, and only a refusal gives it back: also where no answer comes, the device may now be that
/// of the account's player.
Request<> loadAccount(const std::string& email, std::string_view password);

Request<> inviteFriend(int playerID);
Request<> approveFriend(int playerID);
Request<> removeFriend(int playerID);  ///< also withdraws or turns down a request

/// One of the ready-made messages; `country` is the one that it names, or 0.
Request<> sendMessage(int worldID, int receiverID, int message, int country);

}  // namespace Online
