#include "localisation/Text.h"

#include <utf8proc.h>

#include <algorithm>
#include <array>
#include <string>
#include <string_view>
#include <vector>

namespace {

constexpr std::u32string_view kSigns = U",.:;?!";

/// The signs above as other languages write them.
struct OwnSigns {
    std::string_view code;
    std::u32string_view signs;
};
constexpr std::array kOwnSigns{
    OwnSigns{"ar", U"،.:؛؟!"},
    OwnSigns{"fa", U"،.:؛؟!"},
    OwnSigns{"ur", U"،۔:؛؟!"},
    OwnSigns{"zh-Hans", U"，。：；？！"},
    OwnSigns{"zh-Hant", U"，。：；？！"},
    OwnSigns{"ja", U"、。：；？！"},
    OwnSigns{"hi", U",।:;?!"},
    OwnSigns{"bn", U",।:;?!"},
    OwnSigns{"el", U",.:;;!"},
};

constexpr std::u32string_view kCommas = U",،，、";
constexpr std::u32string_view kColons = U":：";
constexpr std::u32string_view kWideSigns = U"，。：；？！、（）";
constexpr char32_t kFirstBeyondLatin = 0x370;  // where Greek begins

constexpr char32_t kTypedBegins = U'\u2068';     // what stands from here to
constexpr char32_t kTypedEnds = U'\u2069';       // here reads by its own direction and is left alone
constexpr char32_t kTypedPlace = U'\uFFFC';      // stands for it meanwhile
constexpr char32_t kRightToLeft = U'\u200F';     // at the start of a line: it reads from the right
constexpr char32_t kFigureBegins = U'\u2066';    // a figure reads from the left to kTypedEnds
constexpr std::u32string_view kDirectionMarks =  // a name could turn the text around it with these
    U"\u061C\u200E\u200F\u202A\u202B\u202C\u202D\u202E\u2066\u2067\u2068\u2069";
constexpr std::u32string_view kOwnMarks = U"\u2066\u2069\uFFFC\u200F";

bool isOneOf(std::u32string_view letters, char32_t letter) { return letters.find(letter) != letters.npos; }

bool isDigit(char32_t letter) { return letter >= U'0' && letter <= U'9'; }

bool isLetter(char32_t letter)
{
    const auto category = utf8proc_category(static_cast<utf8proc_int32_t>(letter));
    return category >= UTF8PROC_CATEGORY_LU && category <= UTF8PROC_CATEGORY_ME;  // marks on letters included
}

/// Chinese characters, kana and the signs that are as wide.
bool isWide(char32_t letter)
{
    return (letter >= 0x2E80 && letter <= 0x9FFF) || (letter >= 0xF900 && letter <= 0xFAFF) ||
           (letter >= 0xFF00 && letter <= 0xFF60) || letter >= 0x20000;
}

/// Thai ends no sentence with a full stop. One that was joined to it has a blank before it, unlike that of an
/// abbreviation.
std::u32string withoutJoinedStops(std::u32string line)
{
    for (std::size_t at = 0; (at = line.find(U" .", at)) != line.npos;) line.erase(at, 2);
    return line;
}

/// One blank between words, none where signs stand, no comma at either end.
std::u32string tidied(std::u32string_view line)
{
    std::u32string tidy;
    bool blank = false;
    for (const char32_t letter : line) {
        if (letter == U' ') {
            blank = true;
            continue;
        }
        if (tidy.empty() && isOneOf(kCommas, letter)) continue;
        if (!tidy.empty() && letter == U':' && isOneOf(kColons, tidy.back())) continue;
        if (blank && !tidy.empty() && tidy.back() != U'(' && letter != U')' && !isOneOf(kSigns, letter)) tidy += U' ';
        blank = false;
        tidy += letter;
    }
    while (!tidy.empty() && (isOneOf(kCommas, tidy.back()) || tidy.back() == U' ')) tidy.pop_back();
    return tidy;
}

/// Whether the sign at `at` divides words, unlike those in "12:30", "1,000" or "...".
bool dividesWords(std::u32string_view line, std::size_t at)
{
    const char32_t next = at + 1 < line.size() ? line[at + 1] : U' ';
    if (line[at] == U'.' && (next == U'.' || (at > 0 && line[at - 1] == U'.'))) return false;
    return next == U' ' || next == U')' || next == U'"' || isOneOf(kSigns, next);
}

/// Gives the signs beside the language's own letters their own shape. English in between keeps its signs.
std::u32string withOwnSigns(std::u32string_view line, std::u32string_view signs)
{
    const bool wide = isWide(signs.front());
    const auto first = std::ranges::find_if(line, isLetter);
    char32_t neighbour = first == line.end() ? U'\0' : *first;
    bool wideBracket = false;
    std::u32string result;
    for (std::size_t i = 0; i < line.size(); ++i) {
        const char32_t letter = line[i];
        if (isLetter(letter)) neighbour = letter;
        const bool own = neighbour >= kFirstBeyondLatin;
        if (const auto sign = kSigns.find(letter); sign != kSigns.npos && own && dividesWords(line, i)) {
            result += signs[sign];
        } else if (wide && own && letter == U'(') {
            result += U'（';
            wideBracket = true;
        } else if (wideBracket && letter == U')') {
            result += U'）';
            wideBracket = false;
        } else {
            result += letter;
        }
    }
    return result;
}

/// Chinese and Japanese have no blanks between characters, nor beside their wide signs.
std::u32string closedUp(std::u32string_view line)
{
    const auto joins = [](char32_t letter) {
        return isWide(letter) || isLetter(letter) || isDigit(letter) || letter == U'$' || letter == U'%';
    };
    std::u32string result;
    for (std::size_t i = 0; i < line.size(); ++i) {
        if (line[i] == U' ' && i > 0 && i + 1 < line.size()) {
            const char32_t before = line[i - 1], after = line[i + 1];
            if (isOneOf(kWideSigns, before) || isOneOf(kWideSigns, after)) continue;
            if ((isWide(before) || isWide(after)) && joins(before) && joins(after)) continue;
        }
        result += line[i];
    }
    return result;
}

/// French keeps a small distance before its high signs.
std::u32string withFrenchBlanks(std::u32string_view line)
{
    constexpr char32_t kNoBreak = U'\u00A0', kNarrowNoBreak = U'\u202F';
    std::u32string result;
    for (std::size_t i = 0; i < line.size(); ++i) {
        const char32_t before = result.empty() ? kNoBreak : result.back();
        if (isOneOf(U":;?!", line[i]) && !isOneOf(U":;?!(", before) && before != kNoBreak && before != kNarrowNoBreak &&
            dividesWords(line, i))
            result += line[i] == U':' ? kNoBreak : kNarrowNoBreak;
        result += line[i];
    }
    return result;
}

/// Spanish opens a question or a call with its sign upside down.
std::u32string withOpeningSigns(std::u32string_view line)
{
    std::u32string result;
    std::size_t sentence = 0;  // where it begins in the result
    for (const char32_t letter : line) {
        const char32_t opening = letter == U'?' ? U'¿' : letter == U'!' ? U'¡' : U'\0';
        if (opening && sentence < result.size() && result.find_first_of(U"¿¡", sentence) == result.npos) {
            const auto start = std::find_if_not(result.begin() + sentence, result.end(),
                                                [](char32_t c) { return isOneOf(U" •-(\"«", c); });
            result.insert(start, opening);
        }
        result += letter;
        if (isOneOf(U".?!", letter)) sentence = result.size();
    }
    return result;
}

/// Turkish has the sign before the figure: "%12,5".
std::u32string withPercentFirst(std::u32string_view line)
{
    std::u32string result;
    const auto isInFigure = [&result](std::size_t at) {
        const bool between = at > 0 && at + 1 < result.size() && isDigit(result[at - 1]);
        return isDigit(result[at]) || (between && isOneOf(U",.", result[at]));
    };
    for (const char32_t letter : line) {
        std::size_t place = result.size();
        while (letter == U'%' && place > 0 && isInFigure(place - 1)) --place;
        result.insert(place, 1, letter);
    }
    return result;
}

/// French, Czech and Slovak keep the sign a little apart from the figure: "5 %".
std::u32string withPercentApart(std::u32string_view line)
{
    std::u32string result;
    for (const char32_t letter : line) {
        if (letter == U'%' && !result.empty() && isDigit(result.back())) result += U'\u00A0';
        result += letter;
    }
    return result;
}

/// Whether a figure stands by itself among Arabic or Hebrew words, also right after one: "و5%". That of a name stays
/// with it, as in "Leopard 2" or "رعد-2".
bool standsAlone(std::u32string_view line, std::size_t at)
{
    const char32_t before = at > 0 ? line[at - 1] : U' ';
    const char32_t word = at > 1 && before == U' ' ? line[at - 2] : U' ';
    if (isLetter(before)) return before >= kFirstBeyondLatin && line[at] != U'-';
    return isOneOf(U" (:", before) && !(isLetter(word) && word < kFirstBeyondLatin);
}

/// Among Arabic or Hebrew words a figure stays together with its sign and unit, in their order: "$5,000", "-5%", "80
/// km".
std::u32string withWholeFigures(std::u32string_view line)
{
    const auto at = [line](std::size_t place) { return place < line.size() ? line[place] : U' '; };
    std::u32string result;
    for (std::size_t i = 0; i < line.size(); ++i) {
        std::size_t end = i;
        while (isOneOf(U"$+-", at(end))) ++end;
        if (!isDigit(at(end)) || !standsAlone(line, i)) {
            result += line[i];
            continue;
        }
        while (isDigit(at(end)) || isOneOf(U"%‰", at(end)) || (isLetter(at(end)) && at(end) < kFirstBeyondLatin) ||
               (isOneOf(U",./:-٫٬\u00A0\u202F", at(end)) && isDigit(at(end + 1))))
            ++end;
        if (line.substr(end, 4) == U" km²") end += 4;
        result += kFigureBegins;
        result += line.substr(i, end - i);
        result += kTypedEnds;
        i = end - 1;
    }
    return result;
}

/// The first letter becomes a capital. Bullets, brackets and quotes before it do not count; a digit or a sign leaves
/// the line as it is.
void capitalise(std::u32string& line, std::string_view code)
{
    const auto first = line.find_first_not_of(U" •·*–—-([{（「『【«‹\"'“„‘¿¡");
    if (first == line.npos) return;
    char32_t& letter = line[first];
    if (letter == U'i' && (code == "tr" || code == "az")) {
        letter = U'İ';
    } else {
        if (code == "nl" && line.compare(first, 2, U"ij") == 0) line[first + 1] = U'J';
        letter = static_cast<char32_t>(utf8proc_totitle(static_cast<utf8proc_int32_t>(letter)));
    }
}

std::u32string finished(std::u32string_view rawLine, const LanguageTraits& language)
{
    const std::string_view code = language.code;
    std::u32string line = tidied(code == "th" ? withoutJoinedStops(std::u32string(rawLine)) : rawLine);
    if (const auto own = std::ranges::find(kOwnSigns, code, &OwnSigns::code); own != kOwnSigns.end())
        line = withOwnSigns(line, own->signs);
    if (code == "zh-Hans" || code == "zh-Hant" || code == "ja") line = closedUp(line);
    if (code == "fr") line = withFrenchBlanks(line);
    if (code == "es") line = withOpeningSigns(line);
    if (code == "tr") line = withPercentFirst(line);
    if (code == "fr" || code == "cs" || code == "sk") line = withPercentApart(line);
    capitalise(line, code);
    if (language.rightToLeft && !line.empty()) line = kRightToLeft + withWholeFigures(line);
    return line;
}

std::u32string decoded(std::string_view text)
{
    std::u32string letters;
    letters.reserve(text.size());
    const auto* bytes = reinterpret_cast<const utf8proc_uint8_t*>(text.data());
    const auto size = static_cast<utf8proc_ssize_t>(text.size());
    for (utf8proc_ssize_t at = 0; at < size;) {
        utf8proc_int32_t letter;
        const auto length = utf8proc_iterate(bytes + at, size - at, &letter);
        if (length > 0) letters += static_cast<char32_t>(letter);
        at += std::max<utf8proc_ssize_t>(length, 1);  // damaged bytes fall out
    }
    return letters;
}

/// A text with its line breaks, and what people typed set aside.
struct Unpacked {
    std::u32string letters;
    std::vector<std::u32string> typed;
};

Unpacked unpacked(std::u32string_view text)
{
    Unpacked result;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == kTypedBegins) {
            const std::size_t end = std::min(text.find(kTypedEnds, i), text.size());
            result.typed.emplace_back(text.substr(i + 1, end - i - 1));
            result.letters += kTypedPlace;
            i = end;
        } else if (text[i] == U'\\') {
            if (i + 1 < text.size() && text[i + 1] == U'n') {
                result.letters += U'\n';
                ++i;
            }
        } else if (!isOneOf(kOwnMarks, text[i])) {
            result.letters += text[i];
        }
    }
    return result;
}

void append(std::string& text, char32_t letter)
{
    utf8proc_uint8_t bytes[4];
    const auto length = utf8proc_encode_char(static_cast<utf8proc_int32_t>(letter), bytes);
    text.append(reinterpret_cast<const char*>(bytes), static_cast<std::size_t>(length));
}

}  // namespace

std::string Language::checkLanguageDirection(std::string_view text)
{
    const LanguageTraits& language = languageTraits(GlobalLanguageVariable);
    const Unpacked raw = unpacked(decoded(text));
    auto typed = raw.typed.begin();
    std::string result;
    result.reserve(text.size() + 8);
    const std::u32string_view letters = raw.letters;
    for (std::size_t start = 0; start <= letters.size();) {
        const std::size_t end = std::min(letters.find(U'\n', start), letters.size());
        if (start > 0) result += '\n';
        for (const char32_t letter : finished(letters.substr(start, end - start), language)) {
            if (letter != kTypedPlace) {
                append(result, letter);
                continue;
            }
            append(result, kTypedBegins);
            for (const char32_t kept : *typed) append(result, kept);
            append(result, kTypedEnds);
            ++typed;
        }
        start = end + 1;
    }
    return result;
}

std::string typed(std::string_view words)
{
    constexpr std::size_t kMostLetters = 64;
    constexpr std::u32string_view kBreaks = U"\t\n\v\f\r\x85\u2028\u2029";
    std::u32string letters = decoded(words);
    if (letters.size() > kMostLetters) letters.replace(kMostLetters, letters.npos, U"…");

    std::string kept;
    append(kept, kTypedBegins);
    for (const char32_t letter : letters)
        if (!isOneOf(kDirectionMarks, letter)) append(kept, isOneOf(kBreaks, letter) ? U' ' : letter);
    append(kept, kTypedEnds);
    return kept;
}

bool isBlank(std::string_view words)
{
    return std::ranges::all_of(decoded(words), [](char32_t letter) {
        const auto category = utf8proc_category(static_cast<utf8proc_int32_t>(letter));
        return category >= UTF8PROC_CATEGORY_ZS &&
               category <= UTF8PROC_CATEGORY_CF;  // separators, signs without a shape
    });
}
