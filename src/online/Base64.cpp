/*
 * Turns bytes into Base64 and back through OpenSSL's block functions, which write into buffers
 * that are sized beforehand and then cut to the true length.
 */
#include "online/Base64.h"

#include "online/BadReply.h"

#include <openssl/evp.h>

#include <iterator>

std::string toBase64(std::string_view bytes)
{
    // Four characters for every three bytes begun, and one for the NUL that EVP_EncodeBlock adds:
    // 4 bytes need 9, of which 8 stay.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
    text.resize(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                                reinterpret_cast<const unsigned char*>(bytes.data()), static_cast<int>(bytes.size())));
    return text;
}

std::string fromBase64(std::string_view text)
{
    std::string packed(text);
    std::erase_if(packed, [](char c) { return c == ' ' || c == '\t' || c == '\r' || c == '\n'; });
    const std::size_t fill = packed.ends_with("==") ? 2 : packed.ends_with('=') ? 1 : 0;
    if (packed.size() % 4 != 0 || packed.find('=') < packed.size() - fill) throw BadReply("not Base64");

    std::string bytes(packed.size() / 4 * 3, '\0');
    const int size =
        EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()),
                        reinterpret_cast<const unsigned char*>(packed.data()), static_cast<int>(packed.size()));
    // EVP_DecodeBlock counts the padding as zero bytes: "TQ==" gives 3, of which `fill` takes 2
    // away.
    if (size != std::ssize(bytes)) throw BadReply("not Base64");
    bytes.resize(bytes.size() - fill);
    return bytes;
}
