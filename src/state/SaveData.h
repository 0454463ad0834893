/*
 * Holds all that is saved: the settings, the player's achievements and scores, the current game
 * and a second one in the slot. Each struct has a static columns() that hands its members to a
 * visitor one by one, together with the name of each. Code that treats all tables alike, such as
 * the trimming in SaveManager, goes through it and need not know the list. A new member therefore
 * needs a line in columns() as well, or the visitors pass it by without a word.
 */
#pragma once

#include "state/Table.h"
#include "state/records/GameRecords.h"
#include "state/records/NewsRecords.h"
#include "state/records/OnlineRecords.h"
#include "state/records/ProfileRecords.h"

#include <string>

/// One game. Players send each other this as text, so names and order of the members stay.
struct GameStateData {
    // No rows here means that there is no game; addMissingRows then adds nothing to the other
    // tables.
    Table<TblCountry> tblCountry;
    Table<TblHotSeatPlayers> tblHotSeatPlayers;
    Table<TblHotSeatMessages> tblHotSeatMessages;
    // One row for each country, with its relation to each of the others at the place of the
    // other's id.
    Table<TblRelations> tblRelations;
    // One row, under key 1, for the whole world.
    Table<TblBlockade> tblBlockade;
    // One row for each country, in which the numbers about one neighbour lie side by side.
    Table<TblBorders> tblBorders;
    Table<TblRelationsOP> tblRelationsOP;
    Table<TblSpyOP> tblSpyOP;
    Table<TblWarOP> tblWarOP;
    Table<TblEconomyNews> tblEconomyNews;
    Table<TblRelationsNews> tblRelationsNews;
    Table<TblSpyNews> tblSpyNews;
    Table<TblWarNews> tblWarNews;
    Table<TblPower> tblPower;
    Table<TblSandbox> tblSandbox;
    Table<TblSeaInvade> tblSeaInvade;
    Table<TblRelationsActions> tblRelationsActions;
    Table<TblUnitedNationsResolutions> tblUnitedNationsResolutions;
    Table<TblUnitedNationsVotes> tblUnitedNationsVotes;
    Table<TblLosers> tblLosers;
    Table<TblRegion> tblRegion;
    // Dropped from a received game, so it is empty after one was taken over.
    Table<TblCountriesOrder> tblCountriesOrder;
    Table<TblGeneralNews> tblGeneralNews;
    Table<TblZombies> tblZombies;
    Table<TblWorldMissions> tblWorldMissions;
    // From here on come the lists that swapServerLists moves. They do not go out with a game that
    // is sent.
    Table<TblMultiplayerFriends> tblMultiplayerFriends;
    Table<TblMultiplayerHistory> tblMultiplayerHistory;
    Table<TblMultiplayerMessages> tblMultiplayerMessages;
    Table<TblMultiplayerPlayersList> tblMultiplayerPlayersList;
    Table<TblMultiplayerWorlds> tblMultiplayerWorlds;

    /// What the game server last told this player. It lies beside the game and stays when another one takes its place.
    void swapServerLists(GameStateData& other)
    {
        // A swap serves both ways. Against an empty game it strips the lists from a copy that is
        // to be sent; against the current game it carries them over into a received one. A new
        // list of the server has to be added here, or it would travel with the game.
        std::swap(tblMultiplayerFriends, other.tblMultiplayerFriends);
        std::swap(tblMultiplayerHistory, other.tblMultiplayerHistory);
        std::swap(tblMultiplayerMessages, other.tblMultiplayerMessages);
        std::swap(tblMultiplayerPlayersList, other.tblMultiplayerPlayersList);
        std::swap(tblMultiplayerWorlds, other.tblMultiplayerWorlds);
    }

    // Self is deduced, so the one list serves a const game that is read and a game that the
    // visitor changes. The visitor has to accept each type of table, which a template call
    // operator does.
    template <class Self, class Visit>
    static void columns(Self& game, Visit& visit)
    {
        visit("tblCountry", game.tblCountry);
        visit("tblHotSeatPlayers", game.tblHotSeatPlayers);
        visit("tblHotSeatMessages", game.tblHotSeatMessages);
        visit("tblRelations", game.tblRelations);
        visit("tblBlockade", game.tblBlockade);
        visit("tblBorders", game.tblBorders);
        visit("tblRelationsOP", game.tblRelationsOP);
        visit("tblSpyOP", game.tblSpyOP);
        visit("tblWarOP", game.tblWarOP);
        visit("tblEconomyNews", game.tblEconomyNews);
        visit("tblRelationsNews", game.tblRelationsNews);
        visit("tblSpyNews", game.tblSpyNews);
        visit("tblWarNews", game.tblWarNews);
        visit("tblPower", game.tblPower);
        visit("tblSandbox", game.tblSandbox);
        visit("tblSeaInvade", game.tblSeaInvade);
        visit("tblRelationsActions", game.tblRelationsActions);
        visit("tblUnitedNationsResolutions", game.tblUnitedNationsResolutions);
        visit("tblUnitedNationsVotes", game.tblUnitedNationsVotes);
        visit("tblLosers", game.tblLosers);
        visit("tblRegion", game.tblRegion);
        visit("tblCountriesOrder", game.tblCountriesOrder);
        visit("tblGeneralNews", game.tblGeneralNews);
        visit("tblZombies", game.tblZombies);
        visit("tblWorldMissions", game.tblWorldMissions);
        visit("tblMultiplayerFriends", game.tblMultiplayerFriends);
        visit("tblMultiplayerHistory", game.tblMultiplayerHistory);
        visit("tblMultiplayerMessages", game.tblMultiplayerMessages);
        visit("tblMultiplayerPlayersList", game.tblMultiplayerPlayersList);
        visit("tblMultiplayerWorlds", game.tblMultiplayerWorlds);
    }
};

// The values given here are what a player starts with, and also what is used when the file cannot
// be read.
struct PlayerSettingsData {
    bool sound = true;
    int langID = 1;
    int login = 1;  // how often the start screen was shown
    int win = 0;    // 1 once an account is connected
    std::string referrerID = "0";
    std::string referrerData = "Corvanth";
    int gameParametersAdded = 9;  // kept in the file, but decides nothing
    bool gameHelp = false;
    bool runOnceForGeneralNews = false;  // kept in the file, but decides nothing

    // Here the visitor meets members of several plain types, not tables, and has to take them all.
    template <class Self, class Visit>
    static void columns(Self& settings, Visit& visit)
    {
        visit("sound", settings.sound);
        visit("langID", settings.langID);
        visit("login", settings.login);
        visit("win", settings.win);
        visit("referrerID", settings.referrerID);
        visit("referrerData", settings.referrerData);
        visit("gameParametersAdded", settings.gameParametersAdded);
        visit("gameHelp", settings.gameHelp);
        visit("runOnceForGeneralNews", settings.runOnceForGeneralNews);
    }
};

/// All that the save file holds.
struct SaveData {
    // A copy of the game that is barred from the data folder still tries to read this part, for
    // the language.
    PlayerSettingsData playerSettings;
    Table<TblAchievements> tblAchievements;
    Table<TblHighScore> tblHighScore;
    // While a draft is open, changes go to the draft and this stays as it was.
    GameStateData gameState;
    GameStateData backupGameState;  // the saved-game slot
    Table<TblCustomScenario> tblCustomScenario;
    // In play the handler holds the value; Load copies it there and Save fetches it back.
    int uID = 0;                 // the online user
    // Also held by the handler in play, but not fetched while a draft is open, so that it goes on
    // matching gameState.
    int gameScenario = 0;        // of the current game
    int backupGameScenario = 0;  // of the game in the slot
    std::string deviceID;

    // The two games are visited as single members, so a visitor that wants their tables has to
    // call GameStateData::columns itself.
    template <class Self, class Visit>
    static void columns(Self& save, Visit& visit)
    {
        visit("playerSettings", save.playerSettings);
        visit("tblAchievements", save.tblAchievements);
        visit("tblHighScore", save.tblHighScore);
        visit("gameState", save.gameState);
        visit("backupGameState", save.backupGameState);
        visit("tblCustomScenario", save.tblCustomScenario);
        visit("uID", save.uID);
        visit("gameScenario", save.gameScenario);
        visit("backupGameScenario", save.backupGameScenario);
        visit("deviceID", save.deviceID);
    }
};
