/*
 * Encrypts and decrypts what game and server exchange, and converts between bytes and text.
 * Requests use AES-128 with `secretKey` and `IV`; responses use AES-256 with the SHA-256 digest of
 * `serverPassword` as key, and travel as Base64. Both go through `run`, which handles whole blocks
 * only, so its callers fill up or check the length first.
 */
#include "online/MCrypt.h"

#include "online/BadReply.h"
#include "online/Base64.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/sha.h>

#include <algorithm>
#include <charconv>
#include <memory>

namespace {

// The values go straight to `EVP_CipherInit_ex`, where 0 decrypts and 1 encrypts, so the order
// matters.
enum Direction { kDecipher, kEncipher };

const unsigned char* bytesOf(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }
unsigned char* roomOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

std::string filledUp(std::string_view text, char fill)
{
    std::string blocks(text);
    // Rounds up to a multiple of 16: 17 bytes become 32, while 16 stay 16 and an empty text stays
    // empty.
    blocks.resize((text.size() + MCrypt::kBlock - 1) / MCrypt::kBlock * MCrypt::kBlock, fill);
    return blocks;
}

std::string run(const EVP_CIPHER* cipher, Direction direction, std::string_view key, std::string_view iv,
                std::string_view blocks)
{
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  EVP_CIPHER_CTX_free);
    // OpenSSL asks for room of up to one block beyond the input; `size` later cuts the string to
    // what was written.
    std::string result(blocks.size() + MCrypt::kBlock, '\0');
    int size = 0;
    // With padding off and whole blocks, the update yields everything and no final step is needed.
    // Key and IV go in as bare pointers, so they must have the full length the cipher reads: 16 or
    // 32 bytes of key, 16 of IV.
    const bool done =
        context && EVP_CipherInit_ex(context.get(), cipher, nullptr, bytesOf(key), bytesOf(iv), direction) &&
        EVP_CIPHER_CTX_set_padding(context.get(), 0) &&
        EVP_CipherUpdate(context.get(), roomOf(result), &size, bytesOf(blocks), static_cast<int>(blocks.size()));
    if (!done) throw std::runtime_error("AES is not to be had");
    result.resize(size);
    return result;
}

}  // namespace

std::string MCrypt::Encrypt(std::string_view text, const ServerKeys& keys)
{
    return run(EVP_aes_128_cbc(), kEncipher, keys.secretKey, keys.IV, filledUp(text, '\0'));
}

std::string MCrypt::bytesToHex(std::string_view bytes)
{
    constexpr std::string_view kDigits = "0123456789abcdef";
    std::string hex;
    for (const unsigned char byte : bytes) {
        // The division below already yields a leading 0 for such a byte, so this one is a third
        // digit: 0x0a becomes "00a", 0x1f stays "1f".
        if (byte < 0x10) hex += '0';
        hex += kDigits[byte / 16];
        hex += kDigits[byte % 16];
    }
    return hex;
}

std::string MCrypt::clientProof(const ServerKeys& keys) { return bytesToHex(Encrypt(keys.clientCode, keys)); }

std::string MCrypt::DecryptString(std::string_view cipherText, const ServerKeys& keys)
{
    const std::string blocks = fromBase64(cipherText);
    // Without this check the cipher would hold back an incomplete last block, and the end of the
    // text would be missing without an error.
    if (blocks.size() % kBlock != 0) throw BadReply("not whole cipher blocks");
    std::string text = run(EVP_aes_256_cbc(), kDecipher, sha256(keys.serverPassword), keys.responseIV, blocks);
    // The parameter is unsigned because a plain `char` may be signed; bytes above 0x7f would then
    // be negative and slip through.
    std::ranges::replace_if(
        text, [](unsigned char byte) { return byte > 0x7f; }, '?');
    return text;
}

std::string MCrypt::EncryptString(std::string_view plainText, const ServerKeys& keys)
{
    return toBase64(
        run(EVP_aes_256_cbc(), kEncipher, sha256(keys.serverPassword), keys.responseIV, filledUp(plainText, ' ')));
}

std::optional<std::string> MCrypt::StringToByteArray(std::string hex)
{
    if (hex.size() % 2 != 0) hex.insert(hex.begin(), '0');
    std::string bytes;
    for (const char* pair = hex.data(); pair != hex.data() + hex.size(); pair += 2) {
        unsigned char byte = 0;
        // Both characters must be consumed: "1g" stops after the 1 and gives no result.
        if (std::from_chars(pair, pair + 2, byte, 16).ptr != pair + 2) return std::nullopt;
        bytes += static_cast<char>(byte);
    }
    return bytes;
}

std::string MCrypt::sha256(std::string_view bytes)
{
    std::string digest(SHA256_DIGEST_LENGTH, '\0');
    SHA256(bytesOf(bytes), bytes.size(), roomOf(digest));
    return digest;
}

void MCrypt::wipe(std::string& secret)
{
    // Growing to the full capacity first also covers remains of a longer earlier value behind the
    // current end, and it does not reallocate. `OPENSSL_cleanse` is not optimised away as a plain
    // fill could be.
    secret.resize(secret.capacity());
    OPENSSL_cleanse(secret.data(), secret.size());
    secret.clear();
}
