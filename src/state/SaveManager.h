#pragma once

#include "state/SaveData.h"

#include <filesystem>
#include <memory>
#include <optional>
#include <string>

/// Why the file could not be opened or written.
struct SaveTrouble {
    std::filesystem::path place;
    std::string cause;   // in the words of the system
    bool inUse = false;  // by another copy of the game
};

/// Keeps the player's profile, the current game and the saved-game slot, and writes them as one file. The file is read
/// at the first use and never again.
class SaveManager {
public:
    static ::SaveData& SaveData();
    static PlayerSettingsData& PlayerSettings();
    static GameStateData& game();

    static std::filesystem::path pathProd();

    // Another game that is set up, or comes from the server, is a draft until it begins: `game` is the draft then, and
    // the file holds the running game as it was, with its scenario and sandbox rules.
    static void beginDraft();  ///< with what `Database::emptyPlayersData` leaves
    static void keepDraft();   ///< it takes the running game's place, also in the file
    static void dropDraft();   ///< `game` is the running one again

    /// Reads the file, or begins a new one. A file that cannot be read is put aside and never overwritten.
    static void Load();

    /// Why Load could not make the file its own. Nothing is ever written then, and only the settings are known.
    static const std::optional<SaveTrouble>& barrier();

    /// Writes the file. False when it could not be written: the old one is then still whole.
    static bool Save();

    /// Why the last save failed, for the player to be told once. The screens watch this, so whoever saves need not
    /// tell.
    static std::optional<SaveTrouble> takeFailure();

    /// Where Load put a damaged file, for the player to be told once; empty when all is well.
    static std::filesystem::path takeDamagedFile();

    /// The current game as text in `gameData` of the central state, and back. A text that is no whole and sound world
    /// changes nothing and gives false. It comes without names for the country search.
    static void SaveOnline();
    static bool LoadOnline();

private:
    static std::unique_ptr<::SaveData> saveData_;
    static std::optional<GameStateData> draft_;
    static std::filesystem::path damagedFile_;
    static std::optional<SaveTrouble> barrier_, failure_;
};
