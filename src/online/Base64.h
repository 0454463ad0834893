#pragma once

#include <string>
#include <string_view>

std::string toBase64(std::string_view bytes);

/// Passes over blanks and line breaks; throws `BadReply` for anything else that does not belong.
std::string fromBase64(std::string_view text);
