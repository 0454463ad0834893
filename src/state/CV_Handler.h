#pragma once

#include "state/central/ComputerSettings.h"
#include "state/central/CountryBlocks.h"
#include "state/central/GameSetup.h"
#include "state/central/ListFilters.h"
#include "state/central/OnlineAccount.h"
#include "state/central/OnlineSelections.h"
#include "state/central/OperationRows.h"
#include "state/central/PlayerChoices.h"
#include "state/central/ProfileMirrors.h"
#include "state/central/RelationSlots.h"
#include "state/central/ScenarioEditor.h"
#include "state/central/ScreenState.h"
#include "state/central/Seats.h"

#include <cstdint>

class Database;
struct TblUnitedNationsResolutions;

/// The plain values of the central state, a struct for each subject. They all start at 0, false or empty.
struct CentralValues : ScreenState,
                       GameSetup,
                       CountryBlocks,
                       RelationSlots,
                       OperationRows,
                       ComputerSettings,
                       PlayerChoices,
                       ListFilters,
                       ProfileMirrors,
                       ScenarioEditor,
                       Seats,
                       OnlineAccount,
                       OnlineSelections {};

/// The central state: what screens, rules and the steps of a turn have at hand, and the way from there to the stored
/// rows and back. A rule loads rows, reads and changes them here, and stores them. A load that finds no row clears the
/// id and the stored row and keeps the copy of the load before; a store without an id does nothing.
class CV_Handler : public CentralValues {
    static CV_Handler* create();

public:
    /// Made before anything that a file keeps from it at the start, as it is defined in this header.
    inline static CV_Handler* const Instance = create();

    Database* const db;

    /// Forgets all that is not stored, as a new start of the program does.
    void reset();

    /// When the turn passes on or another game is taken up. Who plays alone goes on buying as many levels at a time.
    void forgetChoices();

    // A country's row and its block.
    void getPlayingCountryDataX(int PID);  // sets attackerPower as well
    void getPlayingCountryDataY(int PID);  // sets defenderPower as well
    void getPlayingCountryDataT(int PID);
    void updatePlayerCountryDataX();
    void updatePlayerCountryDataY();
    void updatePlayerCountryDataT();
    void getPlayingCountryData();  // the country of the human whose turn it is, into X

    // A relations row and its slot.
    void getPlayerRelationDataX(int PID);
    void getPlayerRelationDataY(int PID);
    void updatePlayerDiplomacyX();  // stores the copy
    void updatePlayerDiplomacyY();

    // What goes on between countries.
    void getWarOPData(int PID);
    void updateWarOPData();
    void getSpyOPData(int PID);
    void updateSpyOPData();
    void getPlayerRelationsActions(int OPID);
    void updatePlayerRelationsActionsData();
    void getPlayerRelationsOPX(int OPID);
    void updatePlayerOpDataX();
    void getSeaInvadeDataX(int PID);
    void getSeaInvadeDataY(int PID);
    void updateSeaInvadeDataX();
    void getBlockadeData();      // the stored row, for changes in place
    void getBlockadeDataOpen();  // and a copy
    void updateBlockadeData();   // stores the copy
    void getBordersData(int PID);
    void getBordersDataY(int PID);
    void updateBordersDataX();
    void updateBordersDataAfterWar(int countryID, const IntArray& borderData);
    void getZombiesData();  // counts them only when the difficulty in X is that of zombies
    void addZombiesData();
    void updateZombiesData();

    // News of this turn.
    void addEconomyNews(int EconomyPlayerID, int EconomyType, int EconomyUnitType, int EconomyTotalPrice,
                        int EconomyUnitsBought, int EconomySupplier);
    void addDiplomacyNews(int PrimaryRPlayerID, int TargetRPlayerID, int RelationsOP, int RelationsBeforeOP,
                          const IntArray& RelationsData);
    void updateRelationsNewsByID(int rNewsID, int rIDX, int rIDY, int rRelationsOP, int rRelationsBefore,
                                 const IntArray& rNewsData, int turnNumber);
    void addSpyNews(int attackerIDX, int defenderIDY, int selectedMissionX, int SpyIndexX, const std::string& SpyData);
    void addWarNews(int attackerIDX, int defenderIDY, int warTypeX, int warWinX, int warStatusX,
                    const LongArray& WarData);
    void addGeneralNews(int newsCountryIDRecord, int newsTypeRecord, int newsDataRecord);
    void addPowerData(int PPlayerID, int PLand, std::int64_t PCivilians, std::int64_t PRebels, int PConquered);

    // The people who play.
    void getTblHotSeatPlayersData();
    void updateHotSeatPlayersDataDone();
    void addMultiplayerMessageData();
    void addHighScoreData(int countryID, int landMass, int CountryOwned, int Difficulty, int TurnPass, int Score);
    void getAchievementsInformation();
    void addAchievementsTbl(int userID);
    void updateAchievementsInformation();

    // The United Nations and world missions.
    int addUNResolutionData(TblUnitedNationsResolutions resolution);  // under a new id, which it gives
    void addUNVoteData(int resolutionIDGet, int countryIDGet, int voteTypeGet, int bribeVoteGet,
                       int bribeGetFromCountryID);
    void getWorldMissionsByID(int playerID);
    void addWorldMissions(int userID);
    void updateWorldMissions();

    // The sandbox.
    void getSandboxInformation();
    void addSandBoxInformation();
    void updateSandBoxInformation();

private:
    CV_Handler();
};
