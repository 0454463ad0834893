/*
 * Turns events into rows and passes them to Database for storing. The add methods for news take
 * the largest id in their table plus 1 and stamp the row with actualTurnNumber. A first country id
 * of 0 or less makes any add method return without storing anything.
 */
#include "state/CV_Handler.h"
#include "state/Database.h"

void CV_Handler::addEconomyNews(int EconomyPlayerID, int EconomyType, int EconomyUnitType, int EconomyTotalPrice,
                                int EconomyUnitsBought, int EconomySupplier)
{
    if (EconomyPlayerID <= 0) return;
    // The values are matched to the row by position. Most are plain ints, so two swapped arguments
    // would still compile; keep the order in step with the row type.
    db->addEconomyNews({db->countEconomyNews() + 1, EconomyPlayerID, EconomyType, EconomyUnitType, EconomyTotalPrice,
                        EconomyUnitsBought, EconomySupplier, actualTurnNumber});
}

void CV_Handler::addDiplomacyNews(int PrimaryRPlayerID, int TargetRPlayerID, int RelationsOP, int RelationsBeforeOP,
                                  const IntArray& RelationsData)
{
    if (PrimaryRPlayerID <= 0) return;
    // If the largest id is 7, this row becomes 8. In an empty table the first id is meant to be 1,
    // as lists made by ordered() leave out ids below that.
    db->addRelationsNews({db->countRelationsNews() + 1, PrimaryRPlayerID, TargetRPlayerID, RelationsOP,
                          RelationsBeforeOP, RelationsData, actualTurnNumber});
}

void CV_Handler::updateRelationsNewsByID(int rNewsID, int rIDX, int rIDY, int rRelationsOP, int rRelationsBefore,
                                         const IntArray& rNewsData, int turnNumber)
{
    // The turn comes from the caller and not from actualTurnNumber, so a row can be changed
    // without moving it to the current turn.
    db->updateRelationsNews({rNewsID, rIDX, rIDY, rRelationsOP, rRelationsBefore, rNewsData, turnNumber});
}

void CV_Handler::addSpyNews(int attackerIDX, int defenderIDY, int selectedMissionX, int SpyIndexX,
                            const std::string& SpyData)
{
    if (attackerIDX <= 0) return;
    db->addSpyNews(
        {db->countSpyNews() + 1, attackerIDX, defenderIDY, selectedMissionX, SpyIndexX, SpyData, actualTurnNumber});
}

void CV_Handler::addWarNews(int attackerIDX, int defenderIDY, int warTypeX, int warWinX, int warStatusX,
                            const LongArray& WarData)
{
    // Only the attacker is checked; the defender's id is stored as it comes.
    if (attackerIDX <= 0) return;
    db->addWarNews(
        {db->countWarNews() + 1, attackerIDX, defenderIDY, warTypeX, warWinX, warStatusX, WarData, actualTurnNumber});
}

void CV_Handler::addGeneralNews(int newsCountryIDRecord, int newsTypeRecord, int newsDataRecord)
{
    if (newsCountryIDRecord <= 0) return;
    db->addGeneralNews(
        {db->countGeneralNews() + 1, newsCountryIDRecord, newsTypeRecord, newsDataRecord, actualTurnNumber});
}

void CV_Handler::addPowerData(int PPlayerID, int PLand, std::int64_t PCivilians, std::int64_t PRebels, int PConquered)
{
    // Power rows carry neither a news id nor a turn; the country's id comes first instead.
    if (PPlayerID > 0) db->addPower({PPlayerID, PLand, PCivilians, PRebels, PConquered});
}
