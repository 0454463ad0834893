#include "SimWorld.h"
#include "platform/DataFolder.h"
#include "state/HostileGames.h"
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
        SCOPED_TRACE(games.changes());
        if (!taken) {
            ASSERT_TRUE(writeSave(SaveManager::SaveData()) == before);
            continue;
        }
        for (int month = 0; month < 3; ++month) sim::passTurn();
        ASSERT_TRUE(SaveManager::Save());
        const std::string file = readWholeFile(SaveManager::pathProd()).value();
        ASSERT_TRUE(writeSave(readSave(file)) == file);
        ASSERT_LT(file.size(), kMostGameBytes);
    }
}
