#pragma once

#include <string>

/// What a screen sounds like: numbers for `Sound::GetOthersSoundByOP`.
enum class Tune {
    Won = 2,
    Lost = 3,
    Welcome = 4,
    AssemblyHall = 5,
    BoughtOne = 7,
    BoughtSeveral = 8,
    WarRoom = 10,
    TurnPasses = 13,
    SpyRoom = 14,
    Map = 15,
    Planning = 16,
    Writing = 18,
    Achievements = 19,
    Ranking = 20,
    Laboratory = 22,
    Profile = 23,
    Market = 24,
    WorldMissions = 26,
    OnlineSettings = 28,
    Friends = 29,
    History = 30,
    OnlineLobby = 31,
    Multiplayer = 32,
    EndLobby = 33,
    Messages = 34,
    OnlineStart = 35,
    NewWorld = 36,
    NewGame = 37,
    Lobby = 38,
    NewHotSeatGame = 39,
    Players = 40,
};

/// What diplomacy sounds like: numbers for `Sound::GetRelationsSoundByOP`.
namespace RelationsSound {
enum : int {
    kWar = 1,
    kBetter,
    kPeace,
    kPeaceBroken,
    kAlliance,
    kAllianceBroken,
    kMoney,
    kWorse,
    kCeaseFire,
    kNoCeaseFire,
    kThreatWorks,
    kThreatFails,
    kAnyNews,
    kForcesLeave,
    kHelp = 16,
    kIndependence,
    kNewState,
};
}

/// Plays the game's sounds, one at a time, as long as the player wants to hear them.
class SoundManager {
public:
    /// `fileName` ends in ".ogg". Takes the place of what was playing.
    static void PlaySoundThread(const std::string& fileName, bool looping);
    static void StopSound();

    static void playOnce(Tune tune);
    static void loop(Tune tune);
    static void loopForEmptyList();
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
