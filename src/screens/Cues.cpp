/*
 * Loads a table of cues once and then looks them up by kind and number, with `none_` for what is
 * not in it.
 */
#include "screens/Cues.h"

#include "world/Csv.h"

#include <random>

Cues::Cues(const std::string& file, const std::string& column, std::string none) : none_(std::move(none))
{
    for (Csv csv(file, "kind,id," + column + ",failed"); csv.next();) {
        const std::string kind(csv.text());
        const int id = static_cast<int>(csv.number(1, 1000));
        const std::string name(csv.text());
        // The fields are read in the order of the header, and a later line with the same kind and
        // id replaces the earlier one.
        table_[{kind, id}] = {name, std::string(csv.text())};
    }
}

const std::string& Cues::of(const std::string& kind, int id, bool succeeded) const
{
    const auto found = table_.find({kind, id});
    if (found == table_.end()) return none_;
    return succeeded ? found->second.name : found->second.failed;
}

const std::string& Cues::spy(int SpyOPID) const { return of("spy", SpyOPID, tossCoin()); }

const std::string& Cues::war(int WarOPID, int WarWin) const
{
    const std::string &won = of("war", WarOPID, true), &lost = of("war", WarOPID, false);
    // With -1 and two different cues the answer is `none_`; with equal ones it falls through to
    // `lost`, which is then the same. 0 counts as a failure.
    return WarWin < 0 && won != lost ? none_ : WarWin > 0 ? won : lost;
}

bool tossCoin()
{
    static std::minstd_rand coin(std::random_device{}());
    return coin() % 2 == 0;
}
