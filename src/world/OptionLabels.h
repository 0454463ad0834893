#pragma once

#include <string>

/// Texts of what a game was set up with, and of messages between players. Each has one for a number that means nothing.
namespace Map {

const std::string& selectedDifficulty(int selectedDifficultyDone);
const std::string& selectedGameScenario(int gameScenario);
const std::string& selectedAIAggressiveness(int aggressiveness);
const std::string& selectedAllianceType(int type);
const std::string& messageText(int messageID);

}  // namespace Map
