#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <initializer_list>
#include <memory>

/// A row of numbers that stored records and the central state share: copying the handle shares the numbers, `copy()`
/// makes new ones. Places outside the row read as 0 and swallow what is written there, because ids that come from a
/// received game must never reach other memory.
template <class Number>
class SharedArray {
public:
    SharedArray() = default;
    explicit SharedArray(std::size_t size) : numbers_(std::make_shared<Number[]>(size)), size_(size) {}
    SharedArray(std::initializer_list<Number> numbers) : SharedArray(numbers.size())
    {
        std::copy(numbers.begin(), numbers.end(), begin());
    }

    /// False for the row that a load did not find.
    explicit operator bool() const { return numbers_ != nullptr; }
    std::size_t size() const { return size_; }

    Number& operator[](std::int64_t place) const
    {
        if (static_cast<std::uint64_t>(place) < size_) return numbers_[place];
        static Number nowhere;
        return nowhere = 0;
    }

    Number* begin() const { return numbers_.get(); }
    Number* end() const { return numbers_.get() + size_; }

    SharedArray copy() const { return copy(size_); }

    /// A copy of another length: what is missing is 0, what is too much is left out.
    SharedArray copy(std::size_t size) const
    {
        SharedArray result(size);
        std::copy_n(begin(), std::min(size, size_), result.begin());
        return result;
    }

    void fill(Number number) const { std::fill(begin(), end(), number); }

    /// Whether both are the very same row, not only equal ones.
    bool sharesWith(const SharedArray& other) const { return numbers_ == other.numbers_; }

private:
    std::shared_ptr<Number[]> numbers_;
    std::size_t size_ = 0;
};

using IntArray = SharedArray<int>;
using LongArray = SharedArray<std::int64_t>;

inline constexpr int kCountries = 180;

/// Countries have the ids 1 to 180. A row with one number per country keeps its place 0 empty.
inline constexpr std::size_t kCountrySlots = kCountries + 1;

constexpr bool isCountry(int id) { return id >= 1 && id <= kCountries; }

inline IntArray newCountryRow() { return IntArray(kCountrySlots); }
