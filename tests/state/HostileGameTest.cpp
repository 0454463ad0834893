/*
 * Plays on with games whose data is wrong or incomplete. One test lets HostileGames damage a sound
 * file round after round; the other takes rows out of a running game and has a write and a read
 * make them again. Both then pass turns, so that the rules run over whatever was let in.
 */
#include "NewGame.h"
#include "SimWorld.h"
#include "actions/Independence.h"
#include "platform/DataFolder.h"
#include "state/HostileGames.h"
#include "state/RelationsValue.h"
#include "state/SaveLimits.h"
#include "state/SaveManager.h"
#include "state/SaveText.h"

#include <gtest/gtest.h>

/// Whatever comes in is refused with nothing changed, or taken in, played for three months, saved and read back.
TEST(HostileGame, IsRefusedOrPlayedSavedAndReadBack)
{
    HostileGames games(12);
    for (int round = 0; round < games.rounds(); ++round) {
        const std::string before = writeSave(SaveManager::SaveData());
        const bool taken = games.takeInNext();
        // takeInNext() fills changes(), so the trace can only be set after it.
        SCOPED_TRACE(games.changes());
        if (!taken) {
            ASSERT_TRUE(writeSave(SaveManager::SaveData()) == before);
            continue;
        }
        for (int month = 0; month < 3; ++month) sim::passTurn();
        ASSERT_TRUE(SaveManager::Save());
        const std::string file = readWholeFile(SaveManager::pathProd()).value();
        // Reading the file and writing it again must give the same text, or each load and save
        // would alter the game a little more.
        ASSERT_TRUE(writeSave(readSave(file)) == file);
        ASSERT_LT(file.size(), kMostGameBytes);
    }
}

TEST(HostileGame, MissingRowsAreMadeFromWhatTheOthersSay)
{
    constexpr int kFrance = 58, kItaly = 79, kSpain = 151;
    newGame({.country = kFrance});
    const auto levels = [](int country) {
        const IntArray row = SaveManager::game().tblRelations.find(country)->RelationsCountryData;
        return std::vector(row.begin() + 1, row.end());
    };
    // A copied IntArray shares its values with the stored row, so these writes change the game
    // itself. The other rows take over Italy's levels, and so they hold what is needed to make its
    // row again.
    for (int country = 1; country <= kCountries; ++country) {
        const IntArray row = SaveManager::game().tblRelations.find(country)->RelationsCountryData;
        row[kSpain] = RelationsValue::kOwned + kFrance;
        if (country != kItaly) row[kItaly] = levels(kItaly)[country - 1];
    }
    const std::vector<int> ofItaly = levels(kItaly);

    const auto isMissing = [](const auto& row) { return row.key() == kItaly || row.key() == kSpain; };
    SaveManager::game().tblRelations.removeIf(isMissing);
    SaveManager::game().tblBorders.removeIf([](const TblBorders& row) { return row.CID > kFrance; });
    SaveManager::SaveData() = readSave(writeSave(SaveManager::SaveData()));
    EXPECT_EQ(levels(kItaly), ofItaly);
    EXPECT_EQ(levels(kSpain)[kSpain - 1], RelationsValue::kOwned + kFrance);
    // No result is checked from here on: the rows made above only have to carry the freeing and
    // three turns.
    Independence::freeCountry(kFrance, kSpain, Independence::FreedBy::UnitedNations);
    for (int month = 0; month < 3; ++month) sim::passTurn();
}
