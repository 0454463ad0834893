#pragma once

#include <string>

/// Plays the game's sounds, one at a time, as long as the player wants to hear them.
class SoundManager {
public:
    /// `fileName` ends in ".ogg". Takes the place of what was playing.
    static void PlaySoundThread(const std::string& fileName, bool looping);
    static void StopSound();
};

/// Which sound belongs to what happens; the names are in assets/data/sounds.csv.
class Sound {
public:
    static std::string GetOthersSoundByOP(int OtherOPID);
    static std::string GetRelationsSoundByOP(int RelationsOPID);
    static std::string getUNSoundByOP(int unOPID);
    static std::string getSpySoundByOP(int SpyOPID);
    static std::string GetWarSoundByOP(int WarOPID, int WarWin);

    /// The number for `GetRelationsSoundByOP` that fits a diplomacy action and its answer.
    static int GetDiplomacySound(int relationsSelected, int opCeaseFireData, int opThreatenData);
};
