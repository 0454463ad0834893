/*
 * Checks that option and message numbers lead to their texts, and that a number without a text of
 * its own gets a fallback, as message 62 gets the text of message 0.
 */
#include "world/OptionLabels.h"

#include "localisation/Text.h"
#include "state/CV_Handler.h"

#include <gtest/gtest.h>

TEST(OptionLabels, EveryNumberHasAText)
{
    const struct {
        const std::string& label;
        Node node;
    } cases[] = {
        {Map::selectedDifficulty(1), Node::difficulty_easy},   {Map::selectedDifficulty(8), Node::new_update26},
        {Map::selectedDifficulty(9), Node::choose_difficulty}, {Map::selectedGameScenario(0), Node::none},
        {Map::selectedGameScenario(28), Node::SCENARIO28},     {Map::selectedGameScenario(29), Node::GAMEUPDATE1224},
        {Map::selectedGameScenario(30), Node::SCENARIO},       {Map::selectedGameScenario(100), Node::GAMEUPDATE1532},
        {Map::selectedAIAggressiveness(6), Node::sandbox_13},  {Map::selectedAIAggressiveness(7), Node::sandbox_7},
        {Map::selectedAllianceType(2), Node::GAMEUPDATE1527},  {Map::selectedAllianceType(3), Node::noText},
        {Map::messageText(61), Node::DIPLOMACYMESSAGE61},      {Map::messageText(62), Node::DIPLOMACYMESSAGE0},
        {Map::messageText(7000), Node::DIPLOMACYMESSAGE7000},  {Map::messageText(8000), Node::DIPLOMACYMESSAGE0},
    };
    // The texts are compared and not the nodes, so two nodes with equal wording would not be told
    // apart.
    for (const auto& c : cases) EXPECT_EQ(c.label, text(c.node)) << nodeName(c.node);

    // A custom scenario that has been set changes the label of number 100.
    CV_Handler::Instance->customScenarioSet = 1;
    EXPECT_EQ(Map::selectedGameScenario(100), text(Node::GAMEUPDATE1570));
    // The handler is shared, so the flag would otherwise carry over into later tests.
    CV_Handler::Instance->reset();
}
