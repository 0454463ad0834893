#pragma once

#include "state/SharedArray.h"

#include <algorithm>
#include <cstdint>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

template <class Record>
using RowOf = std::shared_ptr<Record>;

template <class Record>
using RowsOf = std::vector<RowOf<Record>>;

template <class Record>
concept NamesCountries = requires(const Record& row)
{
    row.countries();
};

/// The rows of one kind, in the order in which they came. What a query hands out are the stored rows themselves: a
/// change of one is a change of the table.
template <class Record>
class Table {
public:
    const RowsOf<Record>& rows() const { return rows_; }
    int count() const { return static_cast<int>(rows_.size()); }

    void add(Record row) { add(std::make_shared<Record>(std::move(row))); }
    void add(RowOf<Record> row)
    {
        largestKey_ = std::max(largestKey_, row->key());
        rows_.push_back(std::move(row));
    }

    /// The first row with this key, or null.
    RowOf<Record> find(int key) const
    {
        const int place = placeOf(key);
        return place < 0 ? nullptr : rows_[place];
    }

    /// Puts the row in the place of the first one with its key. Without such a one nothing changes.
    bool replace(Record row)
    {
        const int place = placeOf(row.key());
        if (place < 0) return false;
        rows_[place] = std::make_shared<Record>(std::move(row));
        indexed_ = 0;
        return true;
    }

    template <class Test>
    void removeIf(Test test)
    {
        std::erase_if(rows_, [&](const RowOf<Record>& row) { return test(std::as_const(*row)); });
        largestKey_ = 0;
        for (const RowOf<Record>& row : rows_) largestKey_ = std::max(largestKey_, row->key());
        indexed_ = 0;
    }

    void clear()
    {
        rows_.clear();
        largestKey_ = 0;
        indexed_ = 0;
    }

    /// 0 for an empty table. A new row gets this and one.
    int largestKey() const { return largestKey_; }

    template <class Test>
    int countIf(Test test) const
    {
        return static_cast<int>(
            std::count_if(rows_.begin(), rows_.end(), [&](const RowOf<Record>& row) { return test(*row); }));
    }

    template <class Test>
    RowsOf<Record> where(Test test) const
    {
        RowsOf<Record> found;
        for (const RowOf<Record>& row : rows_) {
            if (test(std::as_const(*row))) found.push_back(row);
        }
        return found;
    }

    /// The rows that name the country, by their place in `rows()`. A turn asks this thousands of times.
    const std::vector<int>& placesOfCountry(int country) const requires NamesCountries<Record>
    {
        if (indexed_ == 0) places_.assign(kCountrySlots, {});
        for (; indexed_ < rows_.size(); ++indexed_) {
            const auto countries = rows_[indexed_]->countries();
            for (std::size_t n = 0; n < countries.size(); ++n) {
                const bool known = countries[n] >= 0 && countries[n] <= kCountries;
                if (known && (n == 0 || countries[n] != countries[0])) {
                    places_[countries[n]].push_back(static_cast<int>(indexed_));
                }
            }
        }
        static const std::vector<int> none;
        return country >= 0 && country <= kCountries ? places_[country] : none;
    }

    template <class Test>
    int countOfCountry(int country, Test test) const
    {
        const std::vector<int>& places = placesOfCountry(country);
        return static_cast<int>(
            std::count_if(places.begin(), places.end(), [&](int place) { return test(*rows_[place]); }));
    }

    template <class Test>
    RowsOf<Record> ofCountry(int country, Test test) const
    {
        RowsOf<Record> found;
        for (const int place : placesOfCountry(country)) {
            if (test(std::as_const(*rows_[place]))) found.push_back(rows_[place]);
        }
        return found;
    }

private:
    /// Keys nearly always run on without a gap from the first row's, so the place follows from the key.
    int placeOf(int key) const
    {
        if (rows_.empty()) return -1;
        const std::int64_t likely = std::int64_t{key} - rows_.front()->key();
        if (likely >= 0 && likely < count() && rows_[likely]->key() == key) return static_cast<int>(likely);
        const auto found =
            std::find_if(rows_.begin(), rows_.end(), [key](const RowOf<Record>& row) { return row->key() == key; });
        return found == rows_.end() ? -1 : static_cast<int>(found - rows_.begin());
    }

    RowsOf<Record> rows_;
    int largestKey_ = 0;
    mutable std::size_t indexed_ = 0;  // rows that stand in places_
    mutable std::vector<std::vector<int>> places_;
};
