#pragma once

#include "online/ServerSettings.h"

#include <optional>
#include <string>
#include <string_view>

/// The two ciphers between game and server, both AES in CBC mode.
namespace MCrypt {

inline constexpr std::size_t kBlock = 16;

/// The request cipher: the text is filled up with zero bytes to whole blocks. Gives bytes.
std::string Encrypt(std::string_view text, const ServerKeys& keys);

/// Two hex digits for each byte, but three for one below 0x10: so the server expects it.
std::string bytesToHex(std::string_view bytes);

/// What every request carries as "cSecretKey".
std::string clientProof(const ServerKeys& keys);

/// The response cipher, from Base64. The fill stays at the end, and what is not ASCII becomes "?". Throws `BadReply`.
std::string DecryptString(std::string_view cipherText, const ServerKeys& keys);

/// The server's side of it. The text is filled up with blanks to whole blocks.
std::string EncryptString(std::string_view plainText, const ServerKeys& keys);

/// Two hex digits to a byte; an odd number of them gets a 0 in front. Empty when there is another character.
std::optional<std::string> StringToByteArray(std::string hex);

std::string sha256(std::string_view bytes);

/// Overwrites a password or the like, which `clear` would leave standing in memory.
void wipe(std::string& secret);

}  // namespace MCrypt
