#pragma once

#include "state/SaveData.h"

#include <filesystem>

/// Keeps the player's profile, the current game and the saved-game slot, and writes them as one file. The file is read
/// at the first use and never again.
class SaveManager {
public:
    static ::SaveData& SaveData();
    static PlayerSettingsData& PlayerSettings();
    static GameStateData& game();

    static std::filesystem::path pathProd();

    /// Reads the file, or begins a new one. A file that cannot be read is put aside and never overwritten.
    static void Load();

    /// Writes the file. False when it could not be written: the old one is then still whole.
    static bool Save();

    /// Where Load put a damaged file, for the player to be told once; empty when all is well.
    static std::filesystem::path takeDamagedFile();

    /// The current game as text in `gameData` of the central state, and back. A text that is no whole and sound world
    /// changes nothing and gives false.
    static void SaveOnline();
    static bool LoadOnline();

private:
    static std::unique_ptr<::SaveData> saveData;
    static std::filesystem::path damagedFile;
};
