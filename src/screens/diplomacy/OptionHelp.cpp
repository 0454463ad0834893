/*
 * Looks up the help to an option in a table that is read once, at the first request. Titles and
 * messages are kept as patterns of words and only filled in when asked for, so they follow the
 * target country of that moment.
 */
#include "screens/diplomacy/OptionHelp.h"

#include "localisation/Text.h"
#include "state/CV_Handler.h"
#include "world/Csv.h"
#include "world/Map.h"

#include <map>
#include <set>
#include <utility>

namespace {

constexpr std::string_view kTarget = "target", kLineEnds = ";";

/// Names of texts, signs between them, the target of an action and the ends of lines.
using Pattern = std::vector<std::string>;

struct Entry {
    Pattern title;
    std::string picture;
    Pattern message;
};

Pattern pattern(Csv& csv)
{
    // The words that may stand in a pattern though no text bears their name.
    static const std::set<std::string_view> kSigns{kTarget, kLineEnds, ":", "-", "•"};
    Pattern words;
    for (const std::string_view word : csv.words()) {
        // A misspelt text name is reported while the table is read, instead of turning up as a raw
        // word in the help.
        if (nodeNamed(word) == Node::noText && !kSigns.contains(word))
            csv.fail("no text is called " + std::string(word));
        words.emplace_back(word);
    }
    return words;
}

/// By the name of the screen and the option.
const auto& catalogue()
{
    static const auto entries = [] {
        std::map<std::pair<std::string, int>, Entry> read;
        for (Csv csv("option_help.csv", "screen,option,title,picture,message"); csv.next();) {
            std::string screen(csv.text());
            // Each call takes the next column, so the calls must keep the order of the header. The
            // upper limit of 200 still admits the highest help number of the diplomacy menu, 100 +
            // 100 for sending money. A second row with the same screen and option would overwrite
            // the first.
            Entry& entry = read[{std::move(screen), static_cast<int>(csv.number(0, 200))}];
            entry.title = pattern(csv);
            entry.picture = csv.text();
            entry.message = pattern(csv);
        }
        return read;
    }();
    return entries;
}

// The two special words are tested before the names of texts, and what is neither is a sign and is
// copied as it stands. A space follows every piece, also a line end.
std::string filledIn(const Pattern& pattern)
{
    std::string joined;
    for (const std::string& word : pattern) {
        if (word == kTarget)
            joined += Map::CountryText(CV_Handler::Instance->DCountryID);
        else if (word == kLineEnds)
            joined += '\n';
        else if (const Node node = nodeNamed(word); node != Node::noText)
            joined += text(node);
        else
            joined += word;
        joined += ' ';
    }
    return shown(joined);
}

}  // namespace

std::optional<OptionHelp> optionHelp(ScreenName screen, int option)
{
    const auto found = catalogue().find({std::string(toString(screen)), option});
    if (found == catalogue().end()) return {};
    const Entry& entry = found->second;
    return OptionHelp{filledIn(entry.title), entry.picture, filledIn(entry.message)};
}
