/*
 * Plays one long game as the United States, from buying a technology and tanks to conquering
 * Mexico and Jamaica, then checks the ranking and the colours on the map. The helpers go through
 * the game menu and the order forms as a player would. The steps build on each other: war is
 * declared before the orders are given, and the orders before conquers passes the turns.
 */
#include "actions/SetRelation.h"
#include "map/GenerateUIMesh.h"
#include "rules/Units.h"
#include "screens/ScreenKinds.h"
#include "screens/TouchScreen.h"
#include "state/RelationsValue.h"

#include <gmock/gmock.h>

#include <algorithm>

using testing::HasSubstr;

namespace {

constexpr int kCanada = 30, kJamaica = 80, kMexico = 104, kUnitedStates = 172;

/// Plays the United States by touches alone: nothing is written into the game from outside.
class Campaign : public TouchScreen {
protected:
    Campaign()
    {
        frames(10);
        newGame({.country = kUnitedStates, .difficulty = 1});
        open(ScreenName::menuSelectMain);
    }

    /// An entry of the game menu, by the leader's portrait.
    void goTo(const std::string& entry)
    {
        // Entries can be touched only in the main menu, so any other stage screen first goes back
        // there through its menu button.
        if (now() != ScreenName::menuSelectMain) screen<StageScreen>().menu.click();
        touch(entry);
    }

    void passTurn()
    {
        goTo("Pass turn");
        frames(5);
    }

    /// The button of the row with this id.
    void buy(int id)
    {
        const RowList& list = screen<ListScreen>().rows;
        list.act(std::ranges::find(list.rows, id, &Row::id) - list.rows.begin());
    }

    void declareWarOn(const std::string& country)
    {
        // Relations sink by one touch a month until the war button appears, so a friend takes
        // several turns and an ally must first lose the alliance. After 24 months without it the
        // test fails.
        for (int month = 0; month < 24; ++month) {
            goTo("Diplomacy");
            touch(country);
            if (isThere("Declare war")) return touch("Declare war");
            touch(isThere("Worsen relations") ? "Worsen relations" : "End alliance");
            passTurn();
        }
        FAIL() << country << " stays a friend";
    }

    void order(const std::string& window, const std::string& operation, const std::string& target)
    {
        goTo("War room");
        touch(window);
        screen<FormScreen>().cards.pick(0);
        touch(operation);
        screen<FormScreen>().cards.pick(1);
        touch(target);
        screen<FormScreen>().main.click();
    }

    // Gives no orders itself; it passes up to 24 turns on those already given and looks at the
    // owner after each. It returns a bool so that the test can assert on it and stop there.
    bool conquers(int country)
    {
        for (int month = 0; month < 24; ++month) {
            passTurn();
            if (RelationsValue::ownerOf(relationOf(kUnitedStates, country)) == kUnitedStates) return true;
        }
        return false;
    }

    static CountryBlock own() { return storedCountry(kUnitedStates); }
};

TEST_F(Campaign, ConquersANeighbourByLandAndAnIslandFromTheSea)
{
    const CountryBlock atFirst = own();
    goTo("Technology");
    buy(Technology::kTanks);
    EXPECT_EQ(own().TechTanks, atFirst.TechTanks + 1);

    goTo("Buy weapons");
    touch("Military industry");
    buy(Units::kTanks);
    touch("500 units");
    EXPECT_EQ(own().Tanks, atFirst.Tanks + 500);

    declareWarOn("Mexico");
    order("Troop movement", "Send 75% to the border", "Mexico");
    touch("Close");
    EXPECT_THAT(said(), testing::Not(HasSubstr("Mexico   0")));
    order("Attack operations", "Air raid on forces", "Mexico");
    EXPECT_THAT(said(), HasSubstr("Jets from United States"));
    // Mexico has to fall to the forces at the border and the air raid, as no other attack was
    // ordered. Jamaica gets a sea invasion instead.
    ASSERT_TRUE(conquers(kMexico));

    declareWarOn("Jamaica");
    order("Attack operations", "Sea invasion", "Jamaica");
    EXPECT_THAT(said(), HasSubstr("Forces set sail at the end of the month"));
    touch("Close");
    ASSERT_TRUE(conquers(kJamaica));

    goTo("World ranking");
    const std::vector<Row>& ranking = screen<TableScreen>().rows.rows;
    const auto ours = std::ranges::find(ranking, "United States", &Row::text);
    ASSERT_NE(ours, ranking.end());
    // The sum is exact, so land won or lost anywhere else during the turns before would fail here.
    EXPECT_EQ(ours->figures[0].value, "11,102,369") << "9,147,593 km², 1,943,945 of Mexico and 10,831 of Jamaica";
    EXPECT_EQ(ours->figures[3].value, "3") << "countries under its flag";

    goTo("Main screen");
    GenerateUIMesh map;
    map.setActive(true);
    // The map is built after the conquests and needs to run before its colours are read.
    frames();
    const auto isOurs = [&map](int country) {
        return std::ranges::find(map.countries(), country, &CountryShape::countryID)->color == map.ownColour();
    };
    EXPECT_TRUE(isOurs(kMexico) && isOurs(kJamaica));
    // The counterexample: without it, a map painted wholly in the player's colour would pass.
    EXPECT_FALSE(isOurs(kCanada));
}

}  // namespace
