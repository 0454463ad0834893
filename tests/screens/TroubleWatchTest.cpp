/*
 * Breaks the folder that the game saves to and checks that the player is told and that nothing
 * already saved is lost. Each case works in a folder of its own inside the usual one, blocks,
 * locks, links or deletes something there, and then saves or loads through SaveManager or the
 * screens. The fixture removes the folder afterwards and loads from the usual place again, because
 * SaveManager's state is shared with other cases.
 */
#include "platform/DataFolder.h"
#include "screens/TouchScreen.h"

#include <gmock/gmock.h>

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace fs = std::filesystem;
using testing::HasSubstr;

namespace {

/// A data folder to break.
class Saving : public TouchScreen {
protected:
    // The members are set before this body runs, so `folder` was still built from the usual data
    // folder, and its parent leads back there.
    Saving() { setDataFolder(folder); }
    ~Saving() override
    {
        fs::remove_all(folder);
        setDataFolder(folder.parent_path());
        SaveManager::Load();
    }

    // A directory stands where the new file would be written, so the save fails while the old file
    // stays untouched.
    void blockWriting() const { fs::create_directory(file.string() + ".new"); }

    void startTheGame()
    {
        SaveManager::Load();
        // The run was built before the case broke the folder, so Loading is shown again to go
        // through the start with it.
        open(ScreenName::Loading);
        frames(8);
    }

    const fs::path folder = dataFolder() / "saving";
    const fs::path file = folder / "Save.json";
};

}  // namespace

TEST_F(Saving, AFailureIsToldWithCauseAndPlaceWhoeverSaved)
{
    newGame();
    open(ScreenName::showGameSettings);
    blockWriting();
    const std::function<void()> kSavers[] = {
        [] { SaveManager::Save(); },
        [this] { game.db->addHighScore({.HSID = 1}); },
        [this] { game.db->updateAchievementsData({}); },
    };
    // None of the savers shows anything itself; the frame after it has to notice the failure and
    // bring up the pop-up.
    for (const auto& save : kSavers) {
        save();
        frames();
        ASSERT_EQ(now(), ScreenName::popErrorShow);
        EXPECT_THAT(said(), HasSubstr("Is a directory"));
        EXPECT_THAT(said(), HasSubstr(file.string()));
        click("Close");
        // Writing is still blocked, but a failure that was told once must not come up again.
        frames(5);
        EXPECT_EQ(now(), ScreenName::showGameSettings);
    }
}

TEST_F(Saving, AScreenThatSavesWhenItIsShownIsNoTrap)
{
    blockWriting();
    // This screen saves when it opens, and it is shown again after Close. Telling the same failure
    // each time would never let the player through.
    open(ScreenName::showGameStartScreen);
    frames(2);
    ASSERT_EQ(now(), ScreenName::popErrorShow);
    click("Close");
    frames(10);
    EXPECT_EQ(now(), ScreenName::showGameStartScreen);
}

TEST_F(Saving, AGameThatCouldNotBeSavedHasNotReplacedTheSlot)
{
    newGame({.scenario = 3});
    game.db->copyDataToBackupTables();
    // A second game with another country and scenario, so that the backup checked below can only
    // be the first one's.
    newGame({.country = 79});
    blockWriting();
    open(ScreenName::popSaveGame);
    touch("Yes");
    EXPECT_EQ(now(), ScreenName::popErrorShow);
    EXPECT_EQ(SaveManager::SaveData().backupGameState.tblCountry.find(58)->IsPlayer, 1);
    EXPECT_EQ(SaveManager::SaveData().backupGameScenario, 3);
}

TEST_F(Saving, ADeletedFolderIsMadeAndClaimedAgain)
{
    ASSERT_TRUE(SaveManager::Save());
    fs::remove_all(folder);
    EXPECT_TRUE(SaveManager::Save());
    // A flock belongs to the opened file, not to the process. The lock on this second descriptor
    // is therefore refused if SaveManager holds the new folder again.
    const int other = ::open(folder.c_str(), O_RDONLY);
    EXPECT_NE(flock(other, LOCK_EX | LOCK_NB), 0);
    close(other);
}

TEST_F(Saving, ALinkStaysOneEvenToADamagedFile)
{
    fs::create_directory(folder / "elsewhere");
    fs::create_symlink("elsewhere/mine.json", file);
    // Goes through the link, so the damaged file is the one in "elsewhere".
    writeWholeFile(file, "{");
    SaveManager::Load();
    // The damaged file is put aside next to the link's target, and a good one takes its place
    // there.
    EXPECT_EQ(SaveManager::takeDamagedFile(), folder / "elsewhere/mine.json.bad");
    EXPECT_TRUE(fs::is_symlink(file));
    EXPECT_THAT(readWholeFile(folder / "elsewhere/mine.json").value(), HasSubstr("playerSettings"));
}

TEST_F(Saving, ASecondCopySaysSoAndLeavesTheFolderAlone)
{
    writeWholeFile(file, "{ the first copy's business");
    const int first = ::open(folder.c_str(), O_RDONLY);
    // Holding the lock through a descriptor of its own plays the part of the first copy.
    ASSERT_EQ(flock(first, LOCK_EX), 0);
    startTheGame();
    EXPECT_THAT(said(), HasSubstr("already running"));
    // This frees the lock, yet the save below must still be refused.
    close(first);

    touch("Close");
    EXPECT_EQ(now(), ScreenName::popErrorShow) << "it leads nowhere";
    EXPECT_FALSE(SaveManager::Save()) << "what it knows is older than the file";
    EXPECT_EQ(readWholeFile(file), "{ the first copy's business");
    // Only the save file itself is there: no copy and nothing half written.
    EXPECT_EQ(std::distance(fs::directory_iterator(folder), {}), 1);
}

TEST_F(Saving, AFolderInPlaceOfTheFileIsNamed)
{
    fs::create_directory(file);
    startTheGame();
    EXPECT_THAT(said(), HasSubstr("Is a directory"));
    EXPECT_THAT(said(), HasSubstr(file.string()));
    EXPECT_TRUE(fs::is_directory(file));
}
