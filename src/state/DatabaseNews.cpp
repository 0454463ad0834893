/*
 * Stores the news of the running game, in five tables by subject, and the power ranking, and
 * answers questions about them. Queries for one country go through ofCountry or countOfCountry
 * with a condition that narrows the rows further; kAny adds no condition, and between accepts both
 * directions of a pair. The count methods without arguments return the largest id in use, from
 * which CV_Handler derives the id of the next row. Lists that need an order are sorted as copies,
 * so the tables keep theirs.
 */
#include "state/Database.h"

#include "state/SaveManager.h"
#include "state/WarOperationCode.h"

namespace {

GameStateData& game() { return SaveManager::game(); }

/// Rows with a real id, ordered by one of their numbers.
template <class Record>
RowsOf<Record> ordered(const Table<Record>& table, int Record::*by)
{
    // Rows with id 0 or less are left out. The result is a separate list, so sorting it does not
    // disturb the table.
    RowsOf<Record> rows = table.where([](const Record& row) { return row.key() > 0; });
    // The member pointer picks the field to compare, which lets one function serve several record
    // types. Equal values keep their table order: rows 1, 2 and 3 with the values 7, 4 and 7 come
    // out as 2, 1, 3.
    std::stable_sort(rows.begin(), rows.end(), [by](const auto& a, const auto& b) { return (*a).*by < (*b).*by; });
    return rows;
}

/// Whether a row is between the two countries, whoever began.
template <class Record>
auto between(int first, int second)
{
    return [first, second](const Record& row) {
        // Every record used with this function offers countries(), so the field names, which
        // differ from table to table, do not matter here.
        const auto [acting, target] = row.countries();
        // For the pair 3 and 8, a row from 3 to 8 matches and so does one from 8 to 3, but a row
        // from 3 to 5 does not.
        return (acting == first && target == second) || (acting == second && target == first);
    };
}

// For queries in which the country alone decides.
constexpr auto kAny = [](const auto&) { return true; };

}  // namespace

void Database::addEconomyNews(TblEconomyNews row) { game().tblEconomyNews.add(std::move(row)); }
// The largest id, not the number of rows. If only row 5 is left after others were removed, this
// gives 5, so the next row gets the unused id 6; a plain count would lead to 2 and could in time
// repeat an id.
int Database::countEconomyNews() const { return game().tblEconomyNews.largestKey(); }
int Database::countEconomyNewsByCountryID(int countryID) const
{
    return game().tblEconomyNews.countOfCountry(countryID, kAny);
}
RowsOf<TblEconomyNews> Database::getEconomyNewsByCountryID(int countryID) const
{
    return game().tblEconomyNews.ofCountry(countryID, kAny);
}

void Database::addRelationsNews(TblRelationsNews row) { game().tblRelationsNews.add(std::move(row)); }
void Database::updateRelationsNews(TblRelationsNews row) { game().tblRelationsNews.replace(std::move(row)); }
int Database::countRelationsNews() const { return game().tblRelationsNews.largestKey(); }
int Database::checkRelationsNews(int MainCountryID, int SelectCountry) const
{
    return game().tblRelationsNews.countOfCountry(MainCountryID,
                                                  between<TblRelationsNews>(MainCountryID, SelectCountry));
}
int Database::checkRelationsNewsByCountryID(int SelectCountry) const
{
    return game().tblRelationsNews.countOfCountry(SelectCountry, kAny);
}
int Database::checkPlayerRelationsNews(int countryID) const
{
    // Counts just the rows aimed at the country. News that it caused itself is left out, unlike in
    // checkRelationsNewsByCountryID.
    return game().tblRelationsNews.countOfCountry(
        countryID, [=](const TblRelationsNews& row) { return row.TargetRPlayerID == countryID; });
}
RowsOf<TblRelationsNews> Database::getRelationsNews() const
{
    return ordered(game().tblRelationsNews, &TblRelationsNews::PrimaryRPlayerID);
}
RowOf<TblRelationsNews> Database::getRelationsNewsID(int NID) const { return game().tblRelationsNews.find(NID); }
RowsOf<TblRelationsNews> Database::getRelationsNewsByCountryID(int SelectCountry) const
{
    return game().tblRelationsNews.ofCountry(SelectCountry, kAny);
}

void Database::addSpyNews(TblSpyNews row) { game().tblSpyNews.add(std::move(row)); }
int Database::countSpyNews() const { return game().tblSpyNews.largestKey(); }
// Measures the list itself, so the number always agrees with what getSpyNews returns.
int Database::checkSpyNews(int SelectCountryID) const { return static_cast<int>(getSpyNews(SelectCountryID).size()); }
RowsOf<TblSpyNews> Database::getSpyNews(int PID) const
{
    // Only rows in which the country is the target; its own missions against others are not
    // listed. checkSpyNewsAction, in contrast, accepts either direction.
    return game().tblSpyNews.ofCountry(PID, [=](const TblSpyNews& row) { return row.TargetSPlayerID == PID; });
}
RowOf<TblSpyNews> Database::getSpyNewsID(int NID) const { return game().tblSpyNews.find(NID); }
int Database::checkSpyNewsAction(int MainCountryID, int SelectCountry) const
{
    return game().tblSpyNews.countOfCountry(MainCountryID, between<TblSpyNews>(MainCountryID, SelectCountry));
}
void Database::deleteAfterSpyInvestigation(int NID)
{
    // An id that matches no row changes nothing, and the remaining rows keep their ids.
    game().tblSpyNews.removeIf([=](const TblSpyNews& row) { return row.SpyID == NID; });
}

void Database::addWarNews(TblWarNews row) { game().tblWarNews.add(std::move(row)); }
int Database::countWarNews() const { return game().tblWarNews.largestKey(); }
int Database::countTotalWarNews(int PrimaryWPlayerID, int TargetWPlayerID) const
{
    const auto areThey = between<TblWarNews>(PrimaryWPlayerID, TargetWPlayerID);
    // A total war belongs to both sides, so it counts no matter which of the two began it.
    return game().tblWarNews.countOfCountry(
        PrimaryWPlayerID, [&](const TblWarNews& row) { return row.WarType == TblWarNews::kTotalWar && areThey(row); });
}
int Database::countAttackNews(int PrimaryWPlayerID, int TargetWPlayerID) const
{
    // Here the direction matters: an attack by 3 on 8 counts for the arguments 3 and 8, but not
    // for 8 and 3. Total war is left to countTotalWarNews.
    return game().tblWarNews.countOfCountry(PrimaryWPlayerID, [=](const TblWarNews& row) {
        return row.WarType != TblWarNews::kTotalWar && row.PrimaryWPlayerID == PrimaryWPlayerID &&
               row.TargetWPlayerID == TargetWPlayerID;
    });
}
int Database::countWarNewsPlayer(int countryID) const
{
    return game().tblWarNews.countOfCountry(countryID, [=](const TblWarNews& row) {
        // Has to come first, because a row of this type aimed at the country would otherwise pass
        // the last test below.
        if (row.WarType == WarOperationCode::kAllBack) return false;
        // Total war counts whichever side the country is on; any other operation counts only when
        // the country is its target.
        return row.WarType == TblWarNews::kTotalWar || row.TargetWPlayerID == countryID;
    });
}
RowOf<TblWarNews> Database::getWarNewsID(int NID) const { return game().tblWarNews.find(NID); }
RowsOf<TblWarNews> Database::getWarNews() const { return ordered(game().tblWarNews, &TblWarNews::PrimaryWPlayerID); }

void Database::addGeneralNews(TblGeneralNews row) { game().tblGeneralNews.add(std::move(row)); }
int Database::countGeneralNews() const { return game().tblGeneralNews.largestKey(); }
int Database::checkGeneralNews(int SelectCountryID) const
{
    return game().tblGeneralNews.countOfCountry(SelectCountryID, kAny);
}
RowsOf<TblGeneralNews> Database::getGeneralNewsID(int SelectCountryID) const
{
    return game().tblGeneralNews.ofCountry(SelectCountryID, kAny);
}

void Database::addPower(TblPower row) { game().tblPower.add(std::move(row)); }
RowsOf<TblPower> Database::getPowerList() const
{
    RowsOf<TblPower> ranking = game().tblPower.rows();
    // Most land first. Countries with equal land keep their table order, so 40, 75, 40 becomes 75,
    // then the two rows with 40 as they stood.
    std::stable_sort(ranking.begin(), ranking.end(), [](const auto& a, const auto& b) { return a->PLand > b->PLand; });
    return ranking;
}
