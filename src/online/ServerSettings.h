#pragma once

#include <optional>
#include <string>

/// What a game and its server must both know. The sizes are in bytes.
struct ServerKeys {
    std::string secretKey;       ///< 16; of the request cipher
    std::string IV;              ///< 16; of the request cipher
    std::string serverPassword;  ///< its digest is the key of the response cipher
    std::string responseIV;      ///< 16
    std::string clientCode;      ///< tells the server that it is the game that asks
};

struct ServerSettings {
    std::string address;  ///< scheme, host and port, without a slash at the end
    ServerKeys keys;
};

/// From the settings SERVER_KEY, SERVER_IV, SERVER_PASSWORD, SERVER_RESPONSE_IV (32 hex digits) and CLIENT_CODE. Empty
/// when one is missing or has the wrong size.
std::optional<ServerKeys> serverKeys();

/// The keys and the setting SERVER. Empty when this copy of the game has no server that it may talk to.
std::optional<ServerSettings> serverSettings();
