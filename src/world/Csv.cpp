/*
 * Reads a data table from memory, one cell at a time. The constructor loads the file and takes its
 * first line as the header. After that, callers alternate next() with exactly as many reads as the
 * line has cells, because next() refuses a line with cells left and text() refuses to go past the
 * end. Cells and header names are views into file_, so they must not outlive the reader.
 */
#include "world/Csv.h"

#include "platform/Assets.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

Csv::Csv(std::string_view file) : name_("data/" + std::string(file)), file_(readAsset(name_)), rest_(file_)
{
    if (!next()) fail("the table is empty");
    while (!lineEnded_) header_.push_back(text());
}

Csv::Csv(std::string_view file, std::string_view header) : Csv(file)
{
    // The line break test keeps a longer header that merely begins with the expected one from
    // passing.
    if (!file_.starts_with(header) || file_[header.size()] != '\n') {
        fail("the header is not " + std::string(header));
    }
}

bool Csv::next()
{
    if (!lineEnded_) fail("more cells than the header names");
    if (rest_.empty()) return false;
    const std::size_t end = std::min(rest_.find('\n'), rest_.size());
    line_ = rest_.substr(0, end);
    // Skips the line break too, but is capped because a last line may have none.
    rest_.remove_prefix(std::min(end + 1, rest_.size()));
    lineEnded_ = false;
    ++lineNumber_;
    return true;
}

std::string_view Csv::text()
{
    if (lineEnded_) fail("cells are missing");
    const std::size_t comma = line_.find(',');
    const std::string_view cell = line_.substr(0, comma);
    // The cell after the last comma ends the line, even an empty one: "5," has two cells.
    lineEnded_ = comma == std::string_view::npos;
    if (!lineEnded_) line_.remove_prefix(comma + 1);
    if (cell.find('"') != std::string_view::npos) fail("cells have no quotes here");
    return cell;
}

std::int64_t Csv::parse(std::string_view cell, std::int64_t low, std::int64_t high) const
{
    std::int64_t number = 0;
    const auto [end, error] = std::from_chars(cell.data(), cell.data() + cell.size(), number);
    // Comparing the end refuses trailing characters: "12x" yields 12 but stops before the x. An
    // empty cell is an error as well.
    if (error != std::errc() || end != cell.data() + cell.size() || number < low || number > high) {
        fail("\"" + std::string(cell) + "\" is no number from " + std::to_string(low) + " to " + std::to_string(high));
    }
    return number;
}

std::int64_t Csv::number(std::int64_t low, std::int64_t high) { return parse(text(), low, high); }

std::int64_t Csv::numberIfAny(std::int64_t low, std::int64_t high)
{
    const std::string_view cell = text();
    return cell.empty() ? 0 : parse(cell, low, high);
}

double Csv::fraction(double low, double high)
{
    const std::string_view cell = text();
    double number = 0;
    const auto [end, error] = std::from_chars(cell.data(), cell.data() + cell.size(), number);
    // Written as a negated range so that NaN, which from_chars can read, fails too.
    if (error != std::errc() || end != cell.data() + cell.size() || !(number >= low && number <= high)) {
        fail("\"" + std::string(cell) + "\" is no number from " + std::to_string(low) + " to " + std::to_string(high));
    }
    return number;
}

std::vector<std::string_view> Csv::words()
{
    std::vector<std::string_view> words;
    std::string_view cell = text();
    while (!cell.empty()) {
        const std::size_t blank = std::min(cell.find(' '), cell.size());
        // Several blanks in a row, or one at the start, yield no empty words.
        if (blank > 0) words.push_back(cell.substr(0, blank));
        cell.remove_prefix(std::min(blank + 1, cell.size()));
    }
    return words;
}

std::vector<int> Csv::numbers(int low, int high)
{
    std::vector<int> numbers;
    // The cast loses nothing, since both limits are ints.
    for (const std::string_view word : words()) numbers.push_back(static_cast<int>(parse(word, low, high)));
    return numbers;
}

void Csv::fail(const std::string& why) const
{
    throw std::runtime_error(name_ + ", line " + std::to_string(lineNumber_) + ": " + why);
}
