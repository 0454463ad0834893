/*
 * Packs a text as gzip behind a four-byte length and wraps both in Base64; the way back undoes
 * these steps in reverse. The length is read first, because it bounds how much is unpacked.
 * Unusable input ends in `BadReply`, a zlib stream that cannot be set up in `bad_alloc`.
 */
#include "online/CompressString.h"

#include "online/BadReply.h"
#include "online/Base64.h"
#include "state/SaveLimits.h"

#define ZLIB_CONST
#include <zlib.h>

#include <algorithm>
#include <new>

namespace {

constexpr std::size_t kLengthBytes = 4;
// Adding 16 to the window bits makes zlib write and expect a gzip header and trailer.
constexpr int kAsGzip = MAX_WBITS + 16;
constexpr int kLevel = 3;  // the last of the quick ones: a whole game is packed within a frame
constexpr int kMemoryLevel = 8;
constexpr std::size_t kBestRatio = 1032;  // no gzip unpacks to more than so many times its size

void aim(z_stream& stream, std::string_view from, char* to, std::size_t room)
{
    stream.next_in = reinterpret_cast<const Bytef*>(from.data());
    stream.avail_in = static_cast<uInt>(from.size());
    stream.next_out = reinterpret_cast<Bytef*>(to);
    stream.avail_out = static_cast<uInt>(room);
}

}  // namespace

std::string CompressString::Compress(std::string_view text)
{
    z_stream stream{};
    if (deflateInit2(&stream, kLevel, Z_DEFLATED, kAsGzip, kMemoryLevel, Z_DEFAULT_STRATEGY) != Z_OK)
        throw std::bad_alloc();
    std::string bytes(kLengthBytes + deflateBound(&stream, text.size()), '\0');
    // Lowest byte first, whatever the machine's own order: a length of 300 becomes 44, 1, 0, 0.
    for (std::size_t n = 0; n < kLengthBytes; ++n) bytes[n] = static_cast<char>(text.size() >> (8 * n));
    aim(stream, text, bytes.data() + kLengthBytes, bytes.size() - kLengthBytes);
    deflate(&stream, Z_FINISH);  // cannot fail with that much room
    bytes.resize(kLengthBytes + stream.total_out);
    deflateEnd(&stream);
    return toBase64(bytes);
}

std::string CompressString::Decompress(std::string_view compressedText)
{
    const std::string bytes = fromBase64(compressedText);
    if (bytes.size() <= kLengthBytes) throw BadReply("the payload is empty");
    std::size_t length = 0;
    for (std::size_t n = 0; n < kLengthBytes; ++n)
        length |= std::size_t{static_cast<unsigned char>(bytes[n])} << (8 * n);
    if (length > kMostGameBytes) throw BadReply("the payload is too long");

    // The stated length alone does not decide the allocation: 100 bytes that claim millions get
    // room for 103200 at most.
    std::string text(std::min(length, bytes.size() * kBestRatio), '\0');
    z_stream stream{};
    if (inflateInit2(&stream, kAsGzip) != Z_OK) throw std::bad_alloc();
    aim(stream, std::string_view(bytes).substr(kLengthBytes), text.data(), text.size());
    const int result = inflate(&stream, Z_FINISH);
    // A stream that holds more than its stated length fills the room and leaves input over; the
    // text up to there is accepted. One that breaks off early uses up its input and counts as
    // damaged.
    const bool cutAtItsLength = result == Z_BUF_ERROR && stream.avail_out == 0 && stream.avail_in > 0;
    text.resize(stream.total_out);
    inflateEnd(&stream);
    if (result != Z_STREAM_END && !cutAtItsLength) throw BadReply("the payload is damaged");
    return text;
}
