/*
 * Copies hot seat, achievement and mission rows between the database and the plain fields of
 * CV_Handler, and appends messages and high scores. An update builds a whole new row from the
 * fields, not just the changed part, so the matching get has to run first or old values are stored
 * along with the new ones.
 */
#include "state/CV_Handler.h"
#include "state/Database.h"

#include <algorithm>

void CV_Handler::getTblHotSeatPlayersData()
{
    const RowOf<TblHotSeatPlayers> row = db->getHotSeatPlayersData();
    // Without a row all these fields keep what they held.
    if (!row) return;
    playersPlaying = row->playersPlaying;
    playerTurn = row->playerTurn;
    gameTurnNumber = row->gameTurnNumber;
    gameTurnTime = row->gameTurnTime;
    gamePlayTime = row->gamePlayTime;
    initiateTurn = 0;  // only the server of an online world asks for a month
    // Seats count from 1 in the handler and in the row alike.
    for (int n = 1; n <= kSeats; ++n) {
        seat[n].countrySelect = row->seat[n].playerCountry;
        seat[n].playerStatus = row->seat[n].playerStatus;
        seat[n].playerScore = row->seat[n].playerScore;
    }
}

void CV_Handler::updateHotSeatPlayersDataDone()
{
    TblHotSeatPlayers row{1, playersPlaying, playerTurn, gameTurnNumber, gameTurnTime, gamePlayTime, {}};
    for (int n = 1; n <= kSeats; ++n) {
        row.seat[n] = {seat[n].countrySelect, seat[n].playerStatus, seat[n].playerScore};
    }
    db->updateHotSeatPlayersData(row);
}

void CV_Handler::addMultiplayerMessageData()
{
    // The new row is numbered one past the count: with 3 messages stored it gets 4.
    db->addHotSeatMessagesData({db->countHotSeatMessagesTable() + 1, mSenderID, mReceiverID, mMessage, mCountry, 0});
}

void CV_Handler::addHighScoreData(int countryID, int landMass, int CountryOwned, int Difficulty, int TurnPass,
                                  int Score)
{
    db->addHighScore({db->countHighScore() + 1, countryID, landMass, CountryOwned, Difficulty, TurnPass, Score});
}

void CV_Handler::getAchievementsInformation()
{
    const RowsOf<TblAchievements> rows = db->getAchievementsData();
    // The last row counts if there are several. With none, a default record fills the fields.
    const TblAchievements row = rows.empty() ? TblAchievements() : *rows.back();
    AUser = row.AUser;
    std::copy(row.Achievement.begin(), row.Achievement.end(), achievement);
}

void CV_Handler::addAchievementsTbl(int userID) { db->addAchievementsData({userID, {}}); }

void CV_Handler::updateAchievementsInformation()
{
    TblAchievements row{AUser, {}};
    std::copy(std::begin(achievement), std::end(achievement), row.Achievement.begin());
    db->updateAchievementsData(row);
}

void CV_Handler::getWorldMissionsByID(int playerID)
{
    TblWorldMissions row;
    // These ones last only when no row is found, since a found row replaces the whole record.
    row.missionCompleted.fill(1);
    if (const RowOf<TblWorldMissions> found = db->getWorldMissionsByID(playerID)) row = *found;
    missionPlayerID = row.playerID;
    missionSelected = row.missionSelected;
    std::copy(row.missionStatus.begin(), row.missionStatus.end(), missionStatus);
    std::copy(row.missionCompleted.begin(), row.missionCompleted.end(), missionCompleted);
}

void CV_Handler::addWorldMissions(int userID)
{
    TblWorldMissions row{userID, 0, {}, {}};
    // The same start as getWorldMissionsByID assumes for a player without a row.
    row.missionCompleted.fill(1);
    db->addWorldMissionsData(row);
}

// missionPlayerID is the key of the row, so it has to be the player whose missions are in the
// arrays.
void CV_Handler::updateWorldMissions()
{
    TblWorldMissions row{missionPlayerID, missionSelected, {}, {}};
    std::copy(std::begin(missionStatus), std::end(missionStatus), row.missionStatus.begin());
    std::copy(std::begin(missionCompleted), std::end(missionCompleted), row.missionCompleted.begin());
    db->updateWorldMissionsData(row);
}
