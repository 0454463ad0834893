/*
 * Owns the one SaveData in memory and moves it to and from the file. The first use loads it, and
 * game() gives the draft while there is one, else the saved game. A draft lets a new game be set
 * up and then kept or dropped without harm to the old one. If the first claim of the data folder
 * fails, a barrier stays up and Save writes nothing. Games for other players pass as text through
 * gameData of the handler.
 */
#include "state/SaveManager.h"

#include "platform/DataFolder.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveLimits.h"
#include "state/SaveText.h"

#include <iostream>
#include <utility>

std::unique_ptr<SaveData> SaveManager::saveData_;
std::optional<GameStateData> SaveManager::draft_;
std::filesystem::path SaveManager::damagedFile_;
// barrier_ is set by Load and bars all saving; failure_ tells of the last attempt to save and is
// handed out once.
std::optional<SaveTrouble> SaveManager::barrier_, SaveManager::failure_;

namespace {

/// Does something to the file once the data folder is ours. Empty when that went well.
template <class Work>
std::optional<SaveTrouble> tryInDataFolder(Work work)
{
    SaveTrouble trouble;
    try {
        if (claimDataFolder()) {
            work();
            return std::nullopt;
        }
        trouble = {dataFolder(), "the game is already running", true};
    } catch (const std::filesystem::filesystem_error& problem) {
        trouble = {problem.path1(), problem.code().message()};
    } catch (const std::exception& problem) {
        trouble = {SaveManager::pathProd(), problem.what()};
    }
    std::clog << trouble.place.string() << ": " << trouble.cause << '\n';
    return trouble;
}

/// A copy of the game that may not begin still says so in the player's language.
PlayerSettingsData peekAtSettings()
{
    try {
        // With no file, value() throws as well, so that case also ends in the default settings.
        return readSave(readWholeFile(SaveManager::pathProd()).value()).playerSettings;
    } catch (const std::exception&) {
        return {};
    }
}

/// Leaves in each list as many rows as its readers take, the newest.
struct KeepNewest {
    template <class Record>
    void operator()(std::string_view, Table<Record>& table) const
    {
        int tooMany = table.count() - kMostRows<Record>;
        // The count runs down as rows are visited from the front: with 1003 rows and room for
        // 1000, the first 3 go.
        if (tooMany > 0) table.removeIf([&tooMany](const Record&) { return tooMany-- > 0; });
    }
};

}  // namespace

SaveData& SaveManager::SaveData()
{
    if (!saveData_) Load();
    return *saveData_;
}

PlayerSettingsData& SaveManager::PlayerSettings() { return SaveData().playerSettings; }
GameStateData& SaveManager::game() { return draft_ ? *draft_ : SaveData().gameState; }
std::filesystem::path SaveManager::pathProd() { return dataFolder() / "Save.json"; }

void SaveManager::beginDraft()
{
    if (!draft_) {
        // Noted before the choice of a new game changes the handler's scenario, so that dropDraft
        // can bring it back.
        SaveData().gameScenario = CV_Handler::Instance->gameScenario;
        // There is no draft yet, so game() still means the saved game and this copies it.
        draft_ = game();
    }
    CV_Handler::Instance->db->emptyPlayersData();
}

void SaveManager::keepDraft()
{
    if (draft_) SaveData().gameState = std::move(*draft_);
    // Must come before Save, which leaves the old scenario in place as long as a draft exists.
    draft_.reset();
    Save();
}

void SaveManager::dropDraft()
{
    if (!draft_) return;
    draft_.reset();
    CV_Handler::Instance->gameScenario = SaveData().gameScenario;
}

void SaveManager::Load()
{
    draft_.reset();
    // Set before anything else, because Save below asks for SaveData() and would otherwise load
    // again.
    saveData_ = std::make_unique<::SaveData>();
    bool read = false;
    barrier_ = tryInDataFolder([&read] {
        std::optional<std::string> text = readWholeFile(pathProd());
        // No file yet is no trouble: read stays false and a fresh one is written below.
        if (!text) return;
        try {
            *saveData_ = readSave(std::move(*text));
            read = true;
        } catch (const BadSaveText& problem) {
            // The damaged file is moved away first, since the Save that follows writes a new one
            // at its path.
            damagedFile_ = putAside(pathProd());
            std::clog << pathProd() << ": " << problem.what() << " (put aside as " << damagedFile_ << ")\n";
        }
    });
    if (barrier_) {
        saveData_->playerSettings = peekAtSettings();
    } else if (read) {
        CV_Handler::Instance->uID = saveData_->uID;
        CV_Handler::Instance->gameScenario = saveData_->gameScenario;
    } else {
        Save();
    }
}

bool SaveManager::Save()
{
    ::SaveData& save = SaveData();
    if (barrier_) return false;
    save.uID = CV_Handler::Instance->uID;
    // With a draft open, the file still gets the old game, so it has to get the old scenario too.
    if (!draft_) save.gameScenario = CV_Handler::Instance->gameScenario;
    failure_ = tryInDataFolder([&save] { writeWholeFile(pathProd(), writeSave(save)); });
    return !failure_;
}

const std::optional<SaveTrouble>& SaveManager::barrier() { return barrier_; }
std::optional<SaveTrouble> SaveManager::takeFailure() { return std::exchange(failure_, {}); }
std::filesystem::path SaveManager::takeDamagedFile() { return std::exchange(damagedFile_, {}); }

void SaveManager::SaveOnline()
{
    // What the server told this player holds addresses of others, which are not for sending on.
    GameStateData sent = game(), kept;
    // The copy gives up its lists to an empty game that is thrown away; the game in play keeps its
    // own.
    sent.swapServerLists(kept);
    KeepNewest keepNewest;
    GameStateData::columns(sent, keepNewest);
    CV_Handler::Instance->gameData = writeGame(sent);
}

bool SaveManager::LoadOnline()
{
    try {
        // Throws on bad text before anything has changed, so a refused game leaves the current one
        // as it was.
        GameStateData received = readGame(CV_Handler::Instance->gameData);
        received.swapServerLists(game());
        received.tblCountriesOrder.clear();  // each device has its own, and these could be megabytes
        // Before the assignment, or game() would mean the draft and the saved game would not be
        // replaced.
        draft_.reset();
        game() = std::move(received);
    } catch (const BadSaveText& problem) {
        std::clog << "received game: " << problem.what() << '\n';
        return false;
    }
    Save();
    return true;
}
