#pragma once

#include "state/SharedArray.h"

#include <algorithm>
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
    const RowsOf<Record>& rows() const { return table_rows; }
    int count() const { return static_cast<int>(table_rows.size()); }

    void add(Record row) { add(std::make_shared<Record>(std::move(row))); }
    void add(RowOf<Record> row)
    {
        table_largestKey = std::max(table_largestKey, row->key());
        table_rows.push_back(std::move(row));
    }

    /// The first row with this key, or null.
    RowOf<Record> find(int key) const
    {
        const int place = placeOf(key);
        return place < 0 ? nullptr : table_rows[place];
    }

    /// Puts the row in the place of the first one with its key. Without such a one nothing changes.
    bool replace(Record row)
    {
        const int place = placeOf(row.key());
        if (place < 0) return false;
        table_rows[place] = std::make_shared<Record>(std::move(row));
        table_indexed = 0;
        return true;
    }

    template <class Test>
    void removeIf(Test test)
    {
        std::erase_if(table_rows, [&](const RowOf<Record>& row) { return test(std::as_const(*row)); });
        table_largestKey = 0;
        for (const RowOf<Record>& row : table_rows) table_largestKey = std::max(table_largestKey, row->key());
        table_indexed = 0;
    }

    void clear()
    {
        table_rows.clear();
        table_largestKey = 0;
        table_indexed = 0;
    }

    /// 0 for an empty table. A new row gets this and one.
    int largestKey() const { return table_largestKey; }

    template <class Test>
    int countIf(Test test) const
    {
        return static_cast<int>(
            std::count_if(table_rows.begin(), table_rows.end(), [&](const RowOf<Record>& row) { return test(*row); }));
    }

    template <class Test>
    RowsOf<Record> where(Test test) const
    {
        RowsOf<Record> found;
        for (const RowOf<Record>& row : table_rows) {
            if (test(std::as_const(*row))) found.push_back(row);
        }
        return found;
    }

    /// The rows that name the country, by their place in `rows()`. A turn asks this thousands of times.
    const std::vector<int>& placesOfCountry(int country) const requires NamesCountries<Record>
    {
        if (table_indexed == 0) table_places.assign(kCountrySlots, {});
        for (; table_indexed < table_rows.size(); ++table_indexed) {
            const auto countries = table_rows[table_indexed]->countries();
            for (std::size_t n = 0; n < countries.size(); ++n) {
                const bool known = countries[n] >= 0 && countries[n] <= kCountries;
                if (known && (n == 0 || countries[n] != countries[0])) {
                    table_places[countries[n]].push_back(static_cast<int>(table_indexed));
                }
            }
        }
        static const std::vector<int> none;
        return country >= 0 && country <= kCountries ? table_places[country] : none;
    }

    template <class Test>
    int countOfCountry(int country, Test test) const
    {
        const std::vector<int>& places = placesOfCountry(country);
        return static_cast<int>(
            std::count_if(places.begin(), places.end(), [&](int place) { return test(*table_rows[place]); }));
    }

    template <class Test>
    RowsOf<Record> ofCountry(int country, Test test) const
    {
        RowsOf<Record> found;
        for (const int place : placesOfCountry(country)) {
            if (test(std::as_const(*table_rows[place]))) found.push_back(table_rows[place]);
        }
        return found;
    }

private:
    /// Keys nearly always run on without a gap from the first row's, so the place follows from the key.
    int placeOf(int key) const
    {
        if (table_rows.empty()) return -1;
        const std::int64_t likely = std::int64_t{key} - table_rows.front()->key();
        if (likely >= 0 && likely < count() && table_rows[likely]->key() == key) return static_cast<int>(likely);
        const auto found = std::find_if(table_rows.begin(), table_rows.end(),
                                        [key](const RowOf<Record>& row) { return row->key() == key; });
        return found == table_rows.end() ? -1 : static_cast<int>(found - table_rows.begin());
    }

    RowsOf<Record> table_rows;
    int table_largestKey = 0;
    mutable std::size_t table_indexed = 0;  // rows that stand in table_places
    mutable std::vector<std::vector<int>> table_places;
};
