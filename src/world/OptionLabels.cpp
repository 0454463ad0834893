/*
 * Turns the numbers of game settings and player messages into texts, with a default where a number
 * is not known. Only the custom scenario also depends on the central state.
 */
#include "world/OptionLabels.h"

#include "localisation/Text.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"

#include <array>

const std::string& Map::selectedDifficulty(int selectedDifficultyDone)
{
    // The position is the difficulty number, so the order must stay. Entry 0 doubles as the answer
    // for unknown numbers, and the upper limit follows the array's size.
    constexpr std::array kNames{
        Node::choose_difficulty,    Node::difficulty_easy,       Node::difficulty_normal, Node::difficulty_hard,
        Node::difficulty_very_hard, Node::difficulty_impossible, Node::GAMEDETX725,       Node::sandbox_3,
        Node::new_update26};
    const bool known = selectedDifficultyDone > 0 && selectedDifficultyDone < static_cast<int>(kNames.size());
    return text(kNames[known ? selectedDifficultyDone : 0]);
}

const std::string& Map::selectedGameScenario(int gameScenario)
{
    if (gameScenario == 0) return text(Node::none);
    if (gameScenario >= 1 && gameScenario <= 28) return text(Family::SCENARIO, gameScenario);
    if (gameScenario == 29) return text(Node::GAMEUPDATE1224);
    if (gameScenario != kCustomScenario) return text(Node::SCENARIO);
    return text(CV_Handler::Instance->customScenarioSet == 1 ? Node::GAMEUPDATE1570 : Node::GAMEUPDATE1532);
}

const std::string& Map::selectedAIAggressiveness(int aggressiveness)
{
    // Levels 1 to 6 use texts 8 to 13; anything else gets text 7.
    return text(Family::sandbox_, aggressiveness >= 1 && aggressiveness <= 6 ? 7 + aggressiveness : 7);
}

const std::string& Map::selectedAllianceType(int type)
{
    return text(type == 1 ? Node::GAMEUPDATE1526 : type == 2 ? Node::GAMEUPDATE1527 : Node::noText);
}

const std::string& Map::messageText(int messageID)
{
    // Accepts 1000, 2000 and so on up to 7000. Both 1500 and 62 fall back to message 0.
    const bool special = messageID >= 1000 && messageID <= 7000 && messageID % 1000 == 0;
    return text(Family::DIPLOMACYMESSAGE, (messageID >= 1 && messageID <= 61) || special ? messageID : 0);
}
