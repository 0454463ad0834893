#pragma once

#include "state/SaveData.h"

#include <string>

/// The way to all stored rows. It keeps none itself: every call takes its table from the save data of the moment. What
/// a query hands out is the stored row, so a change of it is a change of the game. Nothing writes the save file but the
/// operations that say so.
class Database {
public:
    // Countries, and what is between them. A query by id gives null when there is no such row.
    void addPlayerData(TblCountry row);
    void updatePlayerData(TblCountry row);
    RowOf<TblCountry> getPlayerDataID(int PID) const;
    RowOf<TblCountry> getPlayingPlayerData(int playerNumber) const;
    int verifyPlayingGame() const;  // countries in the game; 0 without a game

    void addRelationsData(TblRelations row);
    void updateRelationsData(TblRelations row);
    RowOf<TblRelations> getRelationsDataID(int PID) const;

    void addBlockadeData(TblBlockade row);
    void updateBlockadeData(TblBlockade row);
    RowOf<TblBlockade> getBlockadeData() const;

    void addInvadeData(TblSeaInvade row);
    void updateInvadeData(TblSeaInvade row);
    RowOf<TblSeaInvade> getInvadeData(int PID) const;

    void addBorders(TblBorders row);
    void updateBorders(TblBorders row);
    RowOf<TblBorders> getBorderDataByPlayerID(int PID) const;

    void addRelationsOP(TblRelationsOP row);
    void updateRelationsOP(TblRelationsOP row);
    RowOf<TblRelationsOP> getRelationsOPID(int PID) const;

    void addRelationsActions(TblRelationsActions row);
    void updateRelationsActions(TblRelationsActions row);
    RowOf<TblRelationsActions> getRelationsActionsID(int PID) const;

    void addSpyOP(TblSpyOP row);
    void updateSpyOP(TblSpyOP row);
    RowOf<TblSpyOP> getSpyOPID(int PID) const;

    void addWarOP(TblWarOP row);
    void updateWarOP(TblWarOP row);
    RowOf<TblWarOP> getWarOPID(int PID) const;

    void addZombiesData(TblZombies row);
    void updateZombiesData(TblZombies row);
    RowOf<TblZombies> getZombiesData() const;
    void deleteZombiesData();

    void addWorldMissionsData(TblWorldMissions row);
    void updateWorldMissionsData(TblWorldMissions row);
    RowOf<TblWorldMissions> getWorldMissionsByID(int PID) const;

    void addRegionData(TblRegion row);
    int countRegionCountries(int regionID, int countryID) const;
    int checkRegionCountriesAdded() const;
    RowsOf<TblRegion> getRegionData(int regionID) const;  // by country id

    // News. The counts that a new id follows from give the largest id, not a number of rows.
    void addEconomyNews(TblEconomyNews row);
    int countEconomyNews() const;  // the largest id
    int countEconomyNewsByCountryID(int countryID) const;
    RowsOf<TblEconomyNews> getEconomyNewsByCountryID(int countryID) const;

    void addRelationsNews(TblRelationsNews row);
    void updateRelationsNews(TblRelationsNews row);
    int countRelationsNews() const;                                      // the largest id
    int checkRelationsNews(int MainCountryID, int SelectCountry) const;  // between the two, either way
    int checkRelationsNewsByCountryID(int SelectCountry) const;          // from or to the country
    int checkPlayerRelationsNews(int countryID) const;                   // to the country
    RowsOf<TblRelationsNews> getRelationsNews() const;                   // by acting country
    RowOf<TblRelationsNews> getRelationsNewsID(int NID) const;
    RowsOf<TblRelationsNews> getRelationsNewsByCountryID(int SelectCountry) const;

    void addSpyNews(TblSpyNews row);
    int countSpyNews() const;                      // the largest id
    int checkSpyNews(int SelectCountryID) const;   // against the country
    RowsOf<TblSpyNews> getSpyNews(int PID) const;  // against the country
    RowOf<TblSpyNews> getSpyNewsID(int NID) const;
    int checkSpyNewsAction(int MainCountryID, int SelectCountry) const;  // between the two, either way
    void deleteAfterSpyInvestigation(int NID);

    void addWarNews(TblWarNews row);
    int countWarNews() const;                                                // the largest id
    int countTotalWarNews(int PrimaryWPlayerID, int TargetWPlayerID) const;  // total wars between the two, either way
    int countAttackNews(int PrimaryWPlayerID, int TargetWPlayerID) const;  // operations of the first against the second
    int countWarNewsPlayer(int countryID) const;  // attacks on the country; a total war is one on both sides
    RowOf<TblWarNews> getWarNewsID(int NID) const;
    RowsOf<TblWarNews> getWarNews() const;  // by attacker

    void addGeneralNews(TblGeneralNews row);
    int countGeneralNews() const;  // the largest id
    int checkGeneralNews(int SelectCountryID) const;
    RowsOf<TblGeneralNews> getGeneralNewsID(int SelectCountryID) const;

    void addPower(TblPower row);
    RowsOf<TblPower> getPowerList() const;  // by land, the largest first

    // The United Nations.
    void addUNResolutionData(TblUnitedNationsResolutions row);
    void updateUNResolutionData(TblUnitedNationsResolutions row);
    RowOf<TblUnitedNationsResolutions> getUNResolutionData(int resolutionID) const;
    RowsOf<TblUnitedNationsResolutions> getAllUNResolutionsData() const;
    int checkUNResolutionsTable() const;  // the largest id
    int checkUNResolutionID(int resolutionID) const;
    int checkUNResolutionsIfVote() const;                                        // those that nobody has voted on yet
    int checkSentUNResolutions(int countryID) const;                             // of the country and undecided
    int checkTargetUNResolutions(int countryID) const;                           // against the country
    int checkIfTargetHaveUNResolution(int countryID, int resolutionType) const;  // in force against the country
    int checkByUNResolutionType(int resolutionType) const;                       // in force against anyone
    int getRandomTargetCountryByUNResolutionType(int resolutionType) const;      // 0 when none is in force
    void deleteRequestFromUN(int resolutionID);                                  // with its votes

    void addUNVoteData(TblUnitedNationsVotes row);
    RowsOf<TblUnitedNationsVotes> getUNVoteData(int resolutionID, int countryID) const;
    RowsOf<TblUnitedNationsVotes> getUNVotingData(int resolutionID) const;  // yes, no, abstained
    int getLastVotedID() const;                                             // the largest id
    int checkVotedID(int voteID) const;
    int checkIfVotedToRequest(int resolutionID, int countryID) const;

    // The people who play.
    void addHotSeatPlayersData(TblHotSeatPlayers row);
    void updateHotSeatPlayersData(TblHotSeatPlayers row);
    RowOf<TblHotSeatPlayers> getHotSeatPlayersData() const;
    int checkHotSeatPlayersTable() const;  // above 0 in a hot-seat game
    void addHotSeatMessagesData(TblHotSeatMessages row);
    int countHotSeatMessagesTable() const;                                   // the largest id
    RowsOf<TblHotSeatMessages> getHotSeatMessagesData(int countryID) const;  // newest first
    int checkHotSeatMessagesTable(int countryID) const;

    // What the game server last sent.
    void addMultiplayerWorldsData(TblMultiplayerWorlds row);
    RowsOf<TblMultiplayerWorlds> getLobbyWorldsList() const;  // newest first
    void deleteWorldsLobbyList();
    void addMultiplayerFriendsData(TblMultiplayerFriends row);
    RowsOf<TblMultiplayerFriends> getMultiplayerFriendsData() const;
    void deleteMultiplayerFriends();
    void addMultiplayerMessagesData(TblMultiplayerMessages row);
    RowsOf<TblMultiplayerMessages> getMultiplayerMessagesData() const;
    void deleteMultiplayerMessages();
    void addMultiplayerHistoryData(TblMultiplayerHistory row);
    RowsOf<TblMultiplayerHistory> getMultiplayerHistoryData() const;
    void deleteMultiplayerHistory();
    void addMultiplayerPlayersListData(TblMultiplayerPlayersList row);
    RowsOf<TblMultiplayerPlayersList> getMultiplayerPlayersData() const;
    void deleteMultiplayerPlayers();

    // The player's own rows. Adding and updating them writes the save file.
    void addAchievementsData(TblAchievements row);
    void updateAchievementsData(TblAchievements row);
    RowsOf<TblAchievements> getAchievementsData() const;
    int checkAchievementsTable() const;
    void addHighScore(TblHighScore row);
    int countHighScore() const;  // a number of rows
    int CheckRecordedHighScore(int countryID, int totalLand, int ownedCountries, int totalTurns, int Score) const;
    RowsOf<TblHighScore> getHighScores() const;  // newest first
    CustomScenarioSlot getCustomScenarioSlot(int number) const;
    /// A profile has one row of slots, which goes over to who saves last. False, and no change, when it was not
    /// written.
    bool updateCustomScenarioSlot(int User, int number, CustomScenarioSlot slot);
    void cleanCustomScenarioTable();  // writes nothing

    // Sandbox values; an update writes the save file.
    void addSandBoxData(TblSandbox row);
    void updateSandBoxData(TblSandbox row);
    RowOf<TblSandbox> getSandboxData() const;
    int checkForSandbox() const;
    void deleteSandbox();

    // Country names for the search.
    void addCountriesOrderData(TblCountriesOrder row);

    // Whole games.
    void readyPassTurn();                            // single player: forgets the last turn's marks, news and ranking
    void readyPassTurnMultiplayer1();                // only its marks
    void readyPassTurnMultiplayer2(int turnNumber);  // only the news of that turn
    void readyPassTurnMultiplayer3();                // only the ranking
    void emptyPlayersData();                         // all but sandbox values and what the server sent
    bool copyDataToBackupTables();    // saves the game into the slot; false when the file could not be written
    bool loadDataFromBackupTables();  // false, and nothing changes, when the slot is empty
    int verifyIfHaveBackup() const;   // above 0 when a game is saved
};
