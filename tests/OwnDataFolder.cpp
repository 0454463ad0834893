#include "platform/DataFolder.h"

#include <gtest/gtest.h>

#include <unistd.h>

namespace {

/// No test touches what the player has: each run keeps its files in a folder of its own, which is gone at the end.
class OwnDataFolder : public testing::Environment {
    void SetUp() override { setDataFolder(folder); }
    void TearDown() override { std::filesystem::remove_all(folder); }

    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("corvanth-tests-" + std::to_string(getpid()));
};

const auto* const kRegistered = testing::AddGlobalTestEnvironment(new OwnDataFolder);

}  // namespace
