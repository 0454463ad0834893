/*
 * Gathers the server's address and keys from the settings and hands them out only as a complete
 * set, so a caller has one empty result to handle and never a half-filled one.
 */
#include "online/ServerSettings.h"

#include "online/MCrypt.h"
#include "platform/SafeAddress.h"
#include "platform/Settings.h"

std::optional<ServerKeys> serverKeys()
{
    const ServerKeys keys{.secretKey = setting("SERVER_KEY"),
                          .IV = setting("SERVER_IV"),
                          .serverPassword = setting("SERVER_PASSWORD"),
                          .responseIV = MCrypt::StringToByteArray(setting("SERVER_RESPONSE_IV")).value_or(""),
                          .clientCode = setting("CLIENT_CODE")};
    // A response IV that could not be converted has become empty text above, so the size test
    // refuses it too.
    const bool blocksFit = keys.secretKey.size() == MCrypt::kBlock && keys.IV.size() == MCrypt::kBlock &&
                           keys.responseIV.size() == MCrypt::kBlock;
    if (!blocksFit || keys.serverPassword.empty() || keys.clientCode.empty()) return std::nullopt;
    return keys;
}

std::optional<ServerSettings> serverSettings()
{
    std::string address = setting("SERVER");
    // Only one slash is taken off; the paths of the operations bring their own at the front.
    if (address.ends_with('/')) address.pop_back();
    const std::optional<ServerKeys> keys = serverKeys();
    if (!keys || !isSafeAddress(address)) return std::nullopt;
    return ServerSettings{address, *keys};
}
