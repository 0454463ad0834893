/*
 * Checks on the real file system that a new data folder is the owner's alone while an existing one
 * keeps its rights, and that a file is swapped as a whole. Both tests work below the current data
 * folder, and the first puts that setting back at its end because later tests share it.
 */
#include "platform/DataFolder.h"

#include <gtest/gtest.h>

TEST(DataFolder, ANewOneIsThePlayersAloneAndAnOldOneStaysAsItIs)
{
    const std::filesystem::path before = dataFolder(), folder = before / "a/new/";
    setDataFolder(folder);
    EXPECT_EQ(status(folder).permissions(), std::filesystem::perms::owner_all);
    permissions(folder, std::filesystem::perms(0755));
    setDataFolder(folder);
    EXPECT_EQ(status(folder).permissions(), std::filesystem::perms(0755));
    setDataFolder(before);
}

TEST(DataFolder, AFileIsReplacedWholeOrNotAtAll)
{
    const auto folder = dataFolder() / "whole-files";
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    const auto file = folder / "Save.json";

    EXPECT_FALSE(readWholeFile(file));
    writeWholeFile(file, "first");
    // The zero byte inside shows that the length counts, not the first terminator.
    writeWholeFile(file, std::string("a\0b", 3));
    EXPECT_EQ(readWholeFile(file), std::string("a\0b", 3));

    std::filesystem::create_directory(folder / "Save.json.new");  // stands where the new file would go
    EXPECT_THROW(writeWholeFile(file, "lost"), std::system_error);
    // The failed write must leave the earlier contents readable.
    EXPECT_EQ(readWholeFile(file), std::string("a\0b", 3));

    std::filesystem::remove(folder / "Save.json.new");
    writeWholeFile(file, "last");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder), {}), 1) << "nothing is left beside it";
}
