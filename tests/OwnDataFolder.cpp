#include "platform/DataFolder.h"

#include <gtest/gtest.h>

#include <cstdlib>

namespace {

/// No test touches what the player has: each run keeps its files in a folder of its own, which is gone at the end.
class OwnDataFolder : public testing::Environment {
    void SetUp() override
    {
        // In memory where there is such a folder, as the game waits for the disk with each save.
        const std::filesystem::path memory = "/dev/shm";
        folder = (is_directory(memory) ? memory : std::filesystem::temp_directory_path()) / "corvanth-tests-XXXXXX";
        ASSERT_TRUE(mkdtemp(folder.data()));
        setDataFolder(folder);
    }
    void TearDown() override { std::filesystem::remove_all(folder); }

    std::string folder;
};

const auto* const kRegistered = testing::AddGlobalTestEnvironment(new OwnDataFolder);

}  // namespace
