/*
 * Starts a new line after the first sentence, and returns a text without such a stop unchanged.
 */
#include "screens/news/News.h"

std::string News::inTwoLines(const std::string& text)
{
    for (const std::string end : {". ", "。", "। "}) {
        const std::size_t place = text.find(end);
        if (place != text.npos) return text.substr(0, place + end.size()) + '\n' + text.substr(place + end.size());
    }
    return text;
}
