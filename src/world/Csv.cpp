#include "world/Csv.h"

#include "platform/Assets.h"

#include <charconv>
#include <stdexcept>

Csv::Csv(std::string_view file)
    : csv_name("data/" + std::string(file)), csv_file(readAsset(csv_name)), csv_rest(csv_file)
{
    if (!next()) fail("the table is empty");
    while (!csv_lineEnded) csv_header.push_back(text());
}

Csv::Csv(std::string_view file, std::string_view header) : Csv(file)
{
    if (!csv_file.starts_with(header) || csv_file[header.size()] != '\n') {
        fail("the header is not " + std::string(header));
    }
}

bool Csv::next()
{
    if (!csv_lineEnded) fail("more cells than the header names");
    if (csv_rest.empty()) return false;
    const std::size_t end = std::min(csv_rest.find('\n'), csv_rest.size());
    csv_line = csv_rest.substr(0, end);
    csv_rest.remove_prefix(std::min(end + 1, csv_rest.size()));
    csv_lineEnded = false;
    ++csv_lineNumber;
    return true;
}

std::string_view Csv::text()
{
    if (csv_lineEnded) fail("cells are missing");
    const std::size_t comma = csv_line.find(',');
    const std::string_view cell = csv_line.substr(0, comma);
    csv_lineEnded = comma == std::string_view::npos;
    if (!csv_lineEnded) csv_line.remove_prefix(comma + 1);
    if (cell.find('"') != std::string_view::npos) fail("cells have no quotes here");
    return cell;
}

std::int64_t Csv::parse(std::string_view cell, std::int64_t low, std::int64_t high) const
{
    std::int64_t number = 0;
    const auto [end, error] = std::from_chars(cell.data(), cell.data() + cell.size(), number);
    if (error != std::errc() || end != cell.data() + cell.size() || number < low || number > high) {
        fail("\"" + std::string(cell) + "\" is no number from " + std::to_string(low) + " to " + std::to_string(high));
    }
    return number;
}

std::int64_t Csv::number(std::int64_t low, std::int64_t high)
{
    return parse(text(), low, high);
}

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
        if (blank > 0) words.push_back(cell.substr(0, blank));
        cell.remove_prefix(std::min(blank + 1, cell.size()));
    }
    return words;
}

std::vector<int> Csv::numbers(int low, int high)
{
    std::vector<int> numbers;
    for (const std::string_view word : words()) numbers.push_back(static_cast<int>(parse(word, low, high)));
    return numbers;
}

void Csv::fail(const std::string& why) const
{
    throw std::runtime_error(csv_name + ", line " + std::to_string(csv_lineNumber) + ": " + why);
}
