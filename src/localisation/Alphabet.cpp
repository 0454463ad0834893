#include "localisation/Alphabet.h"

#include <utf8proc.h>

#include <cstdlib>

std::string alphabetKey(std::string_view name)
{
    constexpr auto kHow = static_cast<utf8proc_option_t>(UTF8PROC_STABLE | UTF8PROC_DECOMPOSE | UTF8PROC_CASEFOLD);
    utf8proc_uint8_t* folded = nullptr;
    const auto length = utf8proc_map(reinterpret_cast<const utf8proc_uint8_t*>(name.data()),
                                     static_cast<utf8proc_ssize_t>(name.size()), &folded, kHow);
    if (length < 0) return std::string(name);

    // Only the accents of European scripts, U+0300 to U+036F, go: the marks of other scripts are letters.
    std::string key;
    for (utf8proc_ssize_t at = 0; at < length; ++at) {
        const bool accent = folded[at] == 0xCC || (folded[at] == 0xCD && folded[at + 1] <= 0xAF);
        if (accent)
            ++at;
        else
            key += static_cast<char>(folded[at]);
    }
    std::free(folded);
    return key;
}
