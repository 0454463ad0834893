/*
 * Keeps what surrounds the players: hot-seat and online lists in the running game, and
 * achievements, high scores, custom scenarios and the backup game in the profile. Rows from the
 * server all enter through keepFromServer, which limits their number and fits their texts for
 * saving. Changes to hot-seat and server lists stay in memory here, while new achievements,
 * scores, scenario slots and backups are saved at once. Scenario slots and backups also keep the
 * old value until Save has succeeded, and put it back if it fails.
 */
#include "state/Database.h"

#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/SaveLimits.h"
#include "state/SaveManager.h"
#include "state/SaveText.h"

namespace {

GameStateData& game() { return SaveManager::game(); }
SaveData& profile() { return SaveManager::SaveData(); }

// Treats the larger id as the newer row, so ids 1, 3, 2 come out as 3, 2, 1. The list is taken by
// value, which leaves the table's own order untouched.
template <class Record>
RowsOf<Record> newestFirst(RowsOf<Record> rows)
{
    std::stable_sort(rows.begin(), rows.end(), [](const auto& a, const auto& b) { return a->key() > b->key(); });
    return rows;
}

// Drops rows whose id is 0 or less, so that lists and the counts made from them leave such rows
// out.
template <class Record>
RowsOf<Record> withId(const Table<Record>& table)
{
    return table.where([](const Record& row) { return row.key() > 0; });
}

// Handed to Record::columns, which calls it with the name and value of a column. The type of the
// value picks the overload: texts are fitted in place, numbers pass through unchanged.
struct FitTexts {
    void operator()(std::string_view, std::string& text) const { text = fitForSaving(text); }
    // Does nothing, but has to exist so that records with number columns compile.
    void operator()(std::string_view, int&) const {}
    // Some columns come with an extra number between name and value. It is ignored here, and the
    // value goes to whichever overload above fits its type.
    void operator()(std::string_view name, int, auto& value) const { (*this)(name, value); }
};

/// The server's lists are saved with the game, so there is an end to each, whatever the server sends.
template <class Record>
void keepFromServer(Table<Record>& list, Record row)
{
    // Checked before the row is added, so a full list drops the new row silently and keeps the old
    // ones. With a limit of 100, the row that arrives at a count of 99 is still taken and the next
    // is not.
    if (list.count() >= kMostRows<Record>) return;
    const FitTexts fit;
    // Changes the texts inside row itself, so it has to run before row is moved into the list.
    Record::columns(row, fit);
    list.add(std::move(row));
}

}  // namespace

void Database::addHotSeatPlayersData(TblHotSeatPlayers row) { game().tblHotSeatPlayers.add(std::move(row)); }
void Database::updateHotSeatPlayersData(TblHotSeatPlayers row) { game().tblHotSeatPlayers.replace(std::move(row)); }
RowOf<TblHotSeatPlayers> Database::getHotSeatPlayersData() const { return game().tblHotSeatPlayers.find(1); }
int Database::checkHotSeatPlayersTable() const { return game().tblHotSeatPlayers.count(); }

void Database::addHotSeatMessagesData(TblHotSeatMessages row) { game().tblHotSeatMessages.add(std::move(row)); }
// The largest id rather than a number of rows, in the same way as the news counts.
int Database::countHotSeatMessagesTable() const { return game().tblHotSeatMessages.largestKey(); }
RowsOf<TblHotSeatMessages> Database::getHotSeatMessagesData(int countryID) const
{
    // Only messages addressed to this country, the latest on top.
    return newestFirst(game().tblHotSeatMessages.where(
        [=](const TblHotSeatMessages& row) { return row.hotReceiverCountryID == countryID; }));
}
int Database::checkHotSeatMessagesTable(int countryID) const
{
    return game().tblHotSeatMessages.countIf(
        [=](const TblHotSeatMessages& row) { return row.hotReceiverCountryID == countryID; });
}

void Database::addMultiplayerWorldsData(TblMultiplayerWorlds row)
{
    keepFromServer(game().tblMultiplayerWorlds, std::move(row));
}
RowsOf<TblMultiplayerWorlds> Database::getLobbyWorldsList() const
{
    // Takes all rows, also those with id 0 or less, which the friends, messages, history and
    // players lists leave out.
    return newestFirst(game().tblMultiplayerWorlds.rows());
}
void Database::deleteWorldsLobbyList() { game().tblMultiplayerWorlds.clear(); }

void Database::addMultiplayerFriendsData(TblMultiplayerFriends row)
{
    keepFromServer(game().tblMultiplayerFriends, std::move(row));
}
RowsOf<TblMultiplayerFriends> Database::getMultiplayerFriendsData() const
{
    return withId(game().tblMultiplayerFriends);
}
void Database::deleteMultiplayerFriends() { game().tblMultiplayerFriends.clear(); }

void Database::addMultiplayerMessagesData(TblMultiplayerMessages row)
{
    keepFromServer(game().tblMultiplayerMessages, std::move(row));
}
RowsOf<TblMultiplayerMessages> Database::getMultiplayerMessagesData() const
{
    return withId(game().tblMultiplayerMessages);
}
void Database::deleteMultiplayerMessages() { game().tblMultiplayerMessages.clear(); }

void Database::addMultiplayerHistoryData(TblMultiplayerHistory row)
{
    keepFromServer(game().tblMultiplayerHistory, std::move(row));
}
RowsOf<TblMultiplayerHistory> Database::getMultiplayerHistoryData() const
{
    return withId(game().tblMultiplayerHistory);
}
void Database::deleteMultiplayerHistory() { game().tblMultiplayerHistory.clear(); }

void Database::addMultiplayerPlayersListData(TblMultiplayerPlayersList row)
{
    keepFromServer(game().tblMultiplayerPlayersList, std::move(row));
}
RowsOf<TblMultiplayerPlayersList> Database::getMultiplayerPlayersData() const
{
    return withId(game().tblMultiplayerPlayersList);
}
void Database::deleteMultiplayerPlayers() { game().tblMultiplayerPlayersList.clear(); }

void Database::addAchievementsData(TblAchievements row)
{
    profile().tblAchievements.add(std::move(row));
    SaveManager::Save();
}
void Database::updateAchievementsData(TblAchievements row)
{
    profile().tblAchievements.replace(std::move(row));
    SaveManager::Save();
}
RowsOf<TblAchievements> Database::getAchievementsData() const { return withId(profile().tblAchievements); }
// Uses the filtered list, so rows without a real id do not make the table look filled.
int Database::checkAchievementsTable() const { return static_cast<int>(getAchievementsData().size()); }

void Database::addHighScore(TblHighScore row)
{
    profile().tblHighScore.add(std::move(row));
    SaveManager::Save();
}
int Database::countHighScore() const { return static_cast<int>(withId(profile().tblHighScore).size()); }
int Database::CheckRecordedHighScore(int countryID, int totalLand, int ownedCountries, int totalTurns, int Score) const
{
    // All five numbers have to agree for a score to count as recorded. The same country and score
    // reached in 121 turns instead of 120 is a different entry, and 0 means that this result is
    // not there yet.
    return profile().tblHighScore.countIf([=](const TblHighScore& row) {
        return row.HSCountryID == countryID && row.HSTotalLand == totalLand && row.HSOwnCountries == ownedCountries &&
               row.HSTotalTurns == totalTurns && row.HSScore == Score;
    });
}
RowsOf<TblHighScore> Database::getHighScores() const { return newestFirst(profile().tblHighScore.rows()); }

CustomScenarioSlot Database::getCustomScenarioSlot(int number) const
{
    const auto& rows = profile().tblCustomScenario.rows();
    // The last row holds all the slots. Before anything has been stored, every number gives an
    // empty default slot.
    return rows.empty() ? CustomScenarioSlot{} : rows.back()->slot.at(number);
}

bool Database::updateCustomScenarioSlot(int User, int number, CustomScenarioSlot slot)
{
    Table<TblCustomScenario>& table = profile().tblCustomScenario;
    // Works on a copy of the stored row, so that the other slots are carried over; the first save
    // starts from a default row.
    TblCustomScenario row = table.rows().empty() ? TblCustomScenario{} : *table.rows().back();
    row.User = User;
    slot.SaveName = fitForSaving(slot.SaveName);
    // After the swap row holds the new slot and slot holds the old one, which is needed below if
    // saving fails.
    std::swap(row.slot.at(number), slot);
    // Clearing before adding keeps the table at one row, the one that rows().back() finds.
    table.clear();
    table.add(std::move(row));
    if (SaveManager::Save()) return true;
    // The write failed, so memory gets the previous slot back and does not show a scenario that
    // was not stored.
    table.rows().back()->slot.at(number) = std::move(slot);
    return false;
}

void Database::cleanCustomScenarioTable() { profile().tblCustomScenario.clear(); }

void Database::updateSandBoxData(TblSandbox row)
{
    // If replace reports that it did not take the row, the custom values are set to 0 and the
    // sandbox row is renewed from them; the values passed in are then not used.
    if (!game().tblSandbox.replace(std::move(row))) Functions::resetCustomParameters();
    SaveManager::Save();
}

bool Database::copyDataToBackupTables()
{
    // One write changes slot and scenario. When it fails, the old slot is still the saved game.
    GameStateData before = std::exchange(profile().backupGameState, copyGame(game()));
    // The scenario number lives in CV_Handler and not in the game state, so it needs its own copy
    // next to the backup. The old number is kept for the undo below.
    const int scenarioBefore = std::exchange(profile().backupGameScenario, CV_Handler::Instance->gameScenario);
    if (SaveManager::Save()) return true;
    // Both parts go back together; restoring one alone would pair a game with the wrong scenario.
    profile().backupGameState = std::move(before);
    profile().backupGameScenario = scenarioBefore;
    return false;
}

bool Database::loadDataFromBackupTables()
{
    // Without countries in the backup the running game is left as it is.
    if (verifyIfHaveBackup() == 0) return false;
    // Copied and not moved, so the backup stays in place and can be loaded again.
    game() = copyGame(profile().backupGameState);
    CV_Handler::Instance->gameScenario = profile().backupGameScenario;
    SaveManager::Save();
    // Tells that the backup was loaded; the result of the write above does not enter into it.
    return true;
}
