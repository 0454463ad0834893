#pragma once

#include <cstddef>
#include <cstdint>
#include <deque>
#include <initializer_list>
#include <random>

/// The game's one source of chance. It starts from the system's own entropy; a test seeds it or feeds it the draws.
class Random {
public:
    static Random& source();

    /// A whole number from `low` up to, but not including, `high`; `low` when the range is empty.
    std::int64_t range(std::int64_t low, std::int64_t high);

    /// A value from 0 to 1.
    float value();

    void seed(std::uint64_t seed);

    /// The next draws of `range`, in order; `value` takes them as thousandths. Once they are used up, chance goes on.
    /// A draw outside the range that is asked for is an error in the test and throws.
    void feed(std::initializer_list<std::int64_t> draws);

    /// Draws fed and not yet taken. A test that feeds draws ends by checking that none is left.
    std::size_t fedDrawsLeft() const { return fed_.size(); }
    void forgetFedDraws() { fed_.clear(); }

private:
    Random();

    std::mt19937_64 engine_;
    std::deque<std::int64_t> fed_;
};
