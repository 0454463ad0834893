/*
 * Small helpers for news texts: line breaks, full stops and losses.
 */
#include "localisation/Text.h"
#include "screens/news/News.h"
#include "state/Functions.h"

#include <string_view>

std::string News::inTwoLines(const std::string& text)
{
    // Stops are tried in this order, so ". " wins even where another stands earlier in the text.
    for (const std::string end : {". ", "。", "। ", "۔ "}) {
        const std::size_t place = text.find(end);
        if (place != text.npos) return text.substr(0, place + end.size()) + '\n' + text.substr(place + end.size());
    }
    return text;
}

std::string News::withoutFullStop(std::string line)
{
    for (const std::string_view stop : {".", "。", "।", "۔"}) {
        // Cuts by the stop's length in bytes, since "。" takes three in UTF-8 and removing one
        // would leave a broken character.
        if (line.ends_with(stop)) line.resize(line.size() - stop.size());
    }
    return line;
}

std::string News::unitsLost(Node units, std::int64_t number)
{
    return words({Node::spy_actionnews2_9, labelled(units, Functions::getFormatedAmountLong(number))});
}

std::string News::levelsLost(Node how, Node kind, int number)
{
    return labelled(listed({text(how), text(kind)}), levels(number));
}
