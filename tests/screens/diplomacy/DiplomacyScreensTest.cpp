/*
 * Plays the diplomacy screens by their words and checks what each choice does to relations, money,
 * stock and news. Every case begins in a new game with a known treasury and the list of countries
 * open. Relations are numbers set with setRelation and read with relationOf: 1 is war and 10 an
 * alliance.
 */
#include "actions/Dealings.h"
#include "actions/SetRelation.h"
#include "screens/ScreenKinds.h"
#include "screens/TouchScreen.h"

#include <gmock/gmock.h>

namespace {

using testing::HasSubstr;
using enum ScreenName;

constexpr int kFrance = 58, kItaly = 79, kSpain = 151;

class DiplomacyScreens : public TouchScreen {
protected:
    DiplomacyScreens()
    {
        frames(10);
        begin({});
    }

    void begin(const GameChoices& choices)
    {
        newGame(choices);
        // The treaty below costs half of this, which leaves 5,000, too little for the alliance. It
        // is written back before the screen opens.
        game.X.Money = 10'000;
        game.updatePlayerCountryDataX();
        open(menuSelectMain);
        touch("Diplomacy");
    }

    const std::vector<Row>& listed() { return screen<ListScreen>().rows.rows; }
};

TEST_F(DiplomacyScreens, MakeAnAllyWithAndWithoutHelp)
{
    EXPECT_EQ(listed().size(), 179U);
    setRelation(kFrance, kSpain, 7);
    touch("Spain");
    touch("Peace treaty");
    EXPECT_THAT(said(), HasSubstr("Money: $5,000 million"));
    touch("Diplomacy: Spain");
    touch("Form an alliance");
    EXPECT_THAT(said(), HasSubstr("Your money does not cover"));
    touch("Close");
    // With help on, the first touch only explains. The treaty had raised the relation from 7 to 9;
    // it stays 9 until "Choose" lowers it to 8.
    SaveManager::PlayerSettings().gameHelp = true;
    touch("Worsen relations");
    EXPECT_EQ(relationOf(kSpain, kFrance), 9);
    touch("Choose");
    EXPECT_EQ(now(), showGameDiplomacyResults);
    EXPECT_EQ(relationOf(kSpain, kFrance), 8);
}

TEST_F(DiplomacyScreens, AThreatThatFailsInACeaseFireSaysThatItIsWar)
{
    touch("Spain");
    for (const int level : {3, 2}) {
        // A threat may succeed and raise the relation, so each try starts again from `level` until
        // one fails. Only a failure at 2 must speak of war; one at 3 must not.
        do {
            setRelation(kFrance, kSpain, level);
            open(menuSelectDiplomacyAction);
            touch("Threaten");
            ASSERT_EQ(now(), showGameDiplomacyResults);
        } while (relationOf(kFrance, kSpain) > level);
        EXPECT_EQ(said().find("The two countries are at war.") != std::string::npos, level == 2);
    }
}

TEST_F(DiplomacyScreens, AnotherCountrysListOnlyShowsAndIsForgotten)
{
    setRelation(kItaly, kSpain, 1);
    touch("Spain");
    touch("Show wars");
    ASSERT_EQ(listed().size(), 1U);
    // In another country's list a row leads nowhere, so the same screen stays up.
    touch("Italy");
    EXPECT_EQ(now(), showGameDiplomacy);
    press(Key::Escape);
    // Opened afresh, the list has to be the player's own again, not the one of Spain's wars.
    touch("Diplomacy");
    EXPECT_EQ(listed().size(), 179U);
    touch("More choices");
    touch("Show wars");
    EXPECT_THAT(said(), HasSubstr("No wars to show."));

    begin({.scenario = 20});
    EXPECT_EQ(listed().size(), 159U);
}

TEST_F(DiplomacyScreens, WarOnAllNeighboursAsksFirst)
{
    touch("More choices");
    touch("Declare war on neighbors");
    touch("No");
    EXPECT_NE(relationOf(kSpain, kFrance), 1);
    touch("Declare war on neighbors");
    touch("Yes");
    EXPECT_EQ(relationOf(kSpain, kFrance), 1);
    // Country 172 is not among the neighbours, so the declaration must pass it by.
    EXPECT_NE(relationOf(kFrance, 172), 1);
}

TEST_F(DiplomacyScreens, AssistanceTakesOnlyWhatIsThere)
{
    setRelation(kFrance, kSpain, 9);
    const int stock = game.X.APCs;
    touch("Spain");
    touch("Military assistance");
    // None of these may send anything: no number, a negative one, one with a letter behind it, and
    // two beyond 32 bits. The last is a proper number but more than the stock.
    for (const char* harmless : {"", "-5", "1x", "-99999999999", "99999999999"}) {
        type(harmless);
        touch("Send");
    }
    EXPECT_THAT(said(), HasSubstr("Not enough APCs"));
    EXPECT_EQ(game.db->countRelationsNews(), 0);
    touch("Close");
    // Blanks around the number are allowed.
    type(" 12 ");
    touch("Send");
    // The second "Send" must not repeat the first: 12 are gone, not 24, and there is one piece of
    // news.
    touch("Send");
    EXPECT_EQ(game.X.APCs, stock - 12);
    EXPECT_EQ(game.db->countRelationsNews(), 1);
}

TEST_F(DiplomacyScreens, AProposalIsAnsweredFromTheNews)
{
    setRelation(kFrance, kSpain, 9);
    Diplomacy::tellNews(kSpain, kFrance, Diplomacy::kSignAlliance, {.opCeaseFireData = Diplomacy::kAllianceProposed});
    open(showGameNewsRelations);
    frames(2);
    // Presses the action of the newest row, which is the proposal just told.
    screen<ListScreen>().rows.act(0);
    frames(2);
    EXPECT_EQ(screen<ChoiceMenu>().subtitle.text, "Alliance: Spain");
    touch("Accept");
    EXPECT_EQ(relationOf(kSpain, kFrance), 10);
    ASSERT_EQ(now(), showGameNewsRelations);
    // Once answered, the news offers no action any more, so it cannot be accepted twice.
    EXPECT_EQ(listed().at(0).action, "");
}

}  // namespace
