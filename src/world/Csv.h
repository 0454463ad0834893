#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

/// A table under assets/data, read cell after cell: plain text without quotes, commas between the cells, a header line
/// first. Whatever does not fit throws and names the file and the line.
class Csv {
public:
    /// `header` is the header line that the reader was written for.
    Csv(std::string_view file, std::string_view header);
    /// For tables whose own header says what they hold.
    explicit Csv(std::string_view file);

    const std::vector<std::string_view>& header() const { return header_; }

    /// Goes on to the next line; false after the last one.
    bool next();

    std::string_view text();
    std::int64_t number(std::int64_t low, std::int64_t high);
    /// 0 for an empty cell.
    std::int64_t numberIfAny(std::int64_t low, std::int64_t high);
    double fraction(double low, double high);
    bool flag() { return number(0, 1) == 1; }

    /// The words of a cell, with blanks between them.
    std::vector<std::string_view> words();
    std::vector<int> numbers(int low, int high);

    [[noreturn]] void fail(const std::string& why) const;

private:
    std::int64_t parse(std::string_view cell, std::int64_t low, std::int64_t high) const;

    std::string name_;
    std::string file_;
    std::string_view rest_;  // lines not yet begun
    std::string_view line_;  // what is left of the current one
    bool lineEnded_ = true;
    int lineNumber_ = 0;
    std::vector<std::string_view> header_;
};
