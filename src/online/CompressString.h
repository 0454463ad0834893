#pragma once

#include <string>
#include <string_view>

/// A game on its way: Base64 of the length of its text, in four bytes with the lowest first, and the text as gzip.
namespace CompressString {

std::string Compress(std::string_view text);

/// Never gives more than the stated length. Throws `BadReply` for a damaged payload and one longer than any game.
std::string Decompress(std::string_view compressedText);

}  // namespace CompressString
