/*
 * Builds a custom scenario by touch, saves it, loads it and starts a game with it. The scenario is
 * part of the shared game object, so it outlives the editor's screens and some tests write it
 * directly. openEditor leads from the scenario menu to the hub; buildScenario and save both start
 * there. Results are read from the hub's summary, from the fields or from the relations of the
 * started game.
 */
#include "actions/SetRelation.h"
#include "screens/TouchScreen.h"
#include "screens/scenario/GroupCards.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

namespace {

constexpr int kBrazil = 22, kFrance = 58, kGermany = 62, kHungary = 71, kRomania = 132, kSerbia = 140;

class ScenarioEditorTest : public TouchScreen {
protected:
    ScenarioEditorTest()
    {
        chooseGame({.country = kBrazil});
        game.db->cleanCustomScenarioTable();
        SaveManager::PlayerSettings().gameHelp = false;
        open(ScreenName::showGameStartNewSinglePlayer);
    }

    void openEditor()
    {
        open(ScreenName::menuSelectScenario);
        touch("Custom scenario");
    }

    // The same screen type serves alliances and relation groups, so this works after touching
    // either of them.
    GroupCards& editor() { return screen<GroupCards>(); }

    // Adding takes two steps: the card's action opens the list of countries, and touching a name
    // picks from it. Cards count from 0.
    void add(std::size_t card, std::initializer_list<const char*> countries)
    {
        for (const char* country : countries) {
            editor().cards.act(card);
            touch(country);
        }
    }

    // Leaves France and Germany in the first alliance and France and Serbia in the second; Romania
    // belongs to Hungary, and Germany is at war with Brazil. Both halves end with Escape, so the
    // caller is back in the hub and can read the summary.
    void buildScenario()
    {
        touch("Alliances");
        touch("Number of alliances");
        touch("Alliances: 2");
        touch("Alliance name");
        type("West, East");
        EXPECT_FALSE(isThere("Set")) << "a comma";
        // Quotes and a character beyond ASCII have to survive saving and loading, since the
        // summaries before and after are compared.
        type("\"West\" 西");
        touch("Set");
        editor().settings[1].pick(0);
        type("  ");
        touch("Set");
        EXPECT_TRUE(isThere("Alliance 2")) << "blanks are no name";
        touch("Alliance type");
        touch("Full alliance");
        add(0, {"France", "Serbia", "Germany"});
        // Touching a member takes it out again.
        touch("Serbia");
        add(1, {"France", "Serbia"});
        press(Key::Escape);

        touch("Relations");
        touch("Relation groups");
        touch("Relation groups: 2");
        EXPECT_FALSE(editor().settings[0].rows[1].possible) << "no relation without a target";
        touch("Choose target");
        touch("Hungary");
        touch("Relation type");
        touch("Territories of Hungary");
        add(0, {"Romania"});
        touch("Choose target");
        touch("Brazil");
        // settings[1] belongs to the second group; its entry 0 is the target and its entry 1 the
        // relation type.
        editor().settings[1].pick(1);
        touch("At war with Brazil");
        add(1, {"Germany"});
        press(Key::Escape);
    }

    void save(const std::string& name)
    {
        touch("Save scenario");
        touch("Empty slot");
        type(name);
        touch("Save");
    }
};

}  // namespace

TEST_F(ScenarioEditorTest, AScenarioIsBuiltSavedAndPlayedAfterARestartUnderAnotherId)
{
    openEditor();
    buildScenario();
    const std::string summary = said();
    EXPECT_THAT(summary, HasSubstr("Full alliance\nMembers: 2\nFrance, Germany"));
    save("One, two");
    EXPECT_EQ(now(), ScreenName::showGameStartNewSinglePlayer);
    EXPECT_TRUE(isThere("Custom scenario ready"));

    // Loading the file and choosing the game anew under another uID stand for a restart. The slot
    // must still be found.
    SaveManager::Load();
    chooseGame({.country = kBrazil}).uID = 4711;
    openEditor();
    // A name of blanks is accepted here, and the slot is then listed as "Custom scenario".
    save("  ");
    openEditor();
    touch("Load scenario");
    EXPECT_THAT(said(), HasSubstr("One, two"));
    EXPECT_TRUE(isThere("Custom scenario"));
    screen<ChoiceMenu>().choices.pick(0);
    EXPECT_EQ(said(), summary);
    touch("Custom scenario ready");
    touch("Start game");
    frames(3);

    ASSERT_EQ(now(), ScreenName::popEnterGameMessage);
    // A full alliance gives 10, the second alliance 9. A country held by another stores 1000 plus
    // the holder's id, here 1000 + 71 = 1071, and 1 is war.
    EXPECT_EQ(relationOf(kFrance, kGermany), 10);
    EXPECT_EQ(relationOf(kSerbia, kFrance), 9);
    EXPECT_LT(relationOf(kSerbia, kGermany), 10) << "it was taken out again";
    EXPECT_EQ(relationOf(kFrance, kRomania), 1000 + kHungary);
    EXPECT_EQ(relationOf(kBrazil, kGermany), 1);
}

TEST_F(ScenarioEditorTest, AnUnsavedScenarioStaysWhileItIsTheChosenOne)
{
    openEditor();
    buildScenario();
    const std::string summary = said();
    press(Key::Escape);
    openEditor();
    EXPECT_EQ(said(), summary);

    // Choosing another entry, even none, drops the unsaved scenario.
    open(ScreenName::menuSelectScenario);
    touch("None");
    openEditor();
    EXPECT_TRUE(editor().cards.rows.empty());
}

TEST_F(ScenarioEditorTest, ADamagedSlotLeavesTheScenarioAsItIs)
{
    game.db->updateCustomScenarioSlot(0, 1, {1, "", "5,1,1"});
    openEditor();
    buildScenario();
    // Copies only the ScenarioEditor part of the game; the cast below compares that same part.
    const ScenarioEditor before = game;
    touch("Load scenario");
    touch("Custom scenario");
    EXPECT_THAT(said(), HasSubstr("damaged"));
    touch("Close");
    EXPECT_EQ(now(), ScreenName::menuSelectCustomScenarioLoad);
    EXPECT_EQ(static_cast<ScenarioEditor&>(game), before);
}

TEST_F(ScenarioEditorTest, AGroupTakesTenAndNeverItsTargetAndAGapIsFilledFirst)
{
    openEditor();
    game.relationsNumber = 1;
    // All ten places are taken, so nothing can be added until a member leaves. Algeria is number 3
    // at index 2, and Germany must fill that very gap rather than go to the end.
    game.relationGroups[1] = {1, kFrance, "", {{1, 2, 3, 4, 5, 6, 7, 8, 9, 10}}};
    touch("Relations");
    EXPECT_FALSE(editor().cards.rows[0].actionPossible);
    touch("Algeria");
    editor().cards.act(0);
    EXPECT_THAT(said(), Not(HasSubstr("France")));
    EXPECT_THAT(said(), Not(HasSubstr("Albania")));
    touch("Germany");
    EXPECT_EQ(game.relationGroups[1].members.places[2], kGermany);

    // Entry 0 opens the choice of target. Leaving it keeps the group, while a new target clears
    // its relation and members.
    editor().settings[0].pick(0);
    press(Key::Escape);
    EXPECT_EQ(game.relationGroups[1].members.places[2], kGermany) << "a look at the targets changes nothing";
    editor().settings[0].pick(0);
    touch("Germany");
    EXPECT_EQ(game.relationGroups[1], (RelationGroup{.relationsTarget = kGermany}))
        << "a new one begins the group anew";
}

TEST_F(ScenarioEditorTest, TheHubShowsAllThatAGameWouldBeginWith)
{
    game.typeOfGamePlaying = 2;
    openEditor();
    // The number of alliances is 1, yet alliance 4 has a member and must be listed.
    game.alliancesNumber = game.relationsNumber = 1;
    game.alliances[4].members.add(kSerbia);
    game.relationGroups[1] = {0, kFrance, "", {{kGermany}}};
    open(ScreenName::showGameCustomScenarioMain);
    EXPECT_THAT(said(), HasSubstr("Alliance 4 Peace only"));
    EXPECT_THAT(said(), Not(HasSubstr("Germany"))) << "a group without a relation changes nothing";
    press(Key::Escape);
    EXPECT_EQ(now(), ScreenName::showGameStartNewMultiplayer);
}
