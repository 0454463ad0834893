#include "state/SaveManager.h"

#include "platform/DataFolder.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveText.h"

#include <iostream>

std::unique_ptr<SaveData> SaveManager::saveData;
std::filesystem::path SaveManager::damagedFile;

namespace {

/// A free name beside the file, so that an earlier damaged one stays as well.
std::filesystem::path asideOf(const std::filesystem::path& file)
{
    std::filesystem::path aside = file;
    aside += ".bad";
    for (int n = 2; std::filesystem::exists(aside); ++n) {
        aside = file;
        aside += ".bad" + std::to_string(n);
    }
    return aside;
}

}  // namespace

SaveData& SaveManager::SaveData()
{
    if (!saveData) Load();
    return *saveData;
}

PlayerSettingsData& SaveManager::PlayerSettings() { return SaveData().playerSettings; }
GameStateData& SaveManager::game() { return SaveData().gameState; }
std::filesystem::path SaveManager::pathProd() { return dataFolder() / "Save.json"; }

void SaveManager::Load()
{
    CV_Handler& state = *CV_Handler::Instance;
    const std::filesystem::path file = pathProd();
    saveData = std::make_unique<::SaveData>();
    if (std::optional<std::string> text = readWholeFile(file)) {
        try {
            *saveData = readSave(std::move(*text));
            state.uID = saveData->uID;
            state.gameScenario = saveData->gameScenario;
            return;
        } catch (const BadSaveText& problem) {
            damagedFile = asideOf(file);
            std::filesystem::rename(file, damagedFile);
            std::clog << file << ": " << problem.what() << " (put aside as " << damagedFile << ")\n";
        }
    }
    Save();
}

bool SaveManager::Save()
{
    ::SaveData& save = SaveData();
    save.uID = CV_Handler::Instance->uID;
    save.gameScenario = CV_Handler::Instance->gameScenario;
    try {
        writeWholeFile(pathProd(), writeSave(save));
        return true;
    } catch (const std::exception& problem) {
        std::clog << problem.what() << '\n';
        return false;
    }
}

std::filesystem::path SaveManager::takeDamagedFile() { return std::exchange(damagedFile, {}); }

void SaveManager::SaveOnline()
{
    // What the server told this player holds addresses of others, which are not for sending on.
    GameStateData sent = game(), kept;
    sent.swapServerLists(kept);
    CV_Handler::Instance->gameData = writeGame(sent);
}

bool SaveManager::LoadOnline()
{
    try {
        GameStateData received = readGame(CV_Handler::Instance->gameData);
        received.swapServerLists(game());
        game() = std::move(received);
    } catch (const BadSaveText& problem) {
        std::clog << "received game: " << problem.what() << '\n';
        return false;
    }
    CV_Handler::Instance->checkBordersForActions = {};
    Save();
    return true;
}
