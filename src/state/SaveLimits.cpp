/*
 * Makes outside text fit to keep by taking it one code point at a time until it ends or the limit
 * is reached.
 */
#include "state/SaveLimits.h"

#include <utf8proc.h>

std::string fitForSaving(std::string_view text, std::size_t mostBytes)
{
    constexpr std::string_view kReplacement = "\xEF\xBF\xBD";
    std::string fit;
    while (!text.empty()) {
        utf8proc_int32_t code = 0;
        const utf8proc_ssize_t length = utf8proc_iterate(reinterpret_cast<const utf8proc_uint8_t*>(text.data()),
                                                         static_cast<utf8proc_ssize_t>(text.size()), &code);
        const bool valid = length > 0 && code > 0;
        const std::string_view letter = valid ? text.substr(0, static_cast<std::size_t>(length)) : kReplacement;
        // The subtraction cannot wrap, as fit never grows past mostBytes.
        if (letter.size() > mostBytes - fit.size()) break;
        fit += letter;
        // A bad byte costs one byte of input but three of output.
        text.remove_prefix(valid ? letter.size() : 1);
    }
    return fit;
}
