/*
 * Checks which countries are offered for a purpose, what is said when none fits, and where the
 * choice is stored. The purpose goes through game.selectScreenForCountryID, which must be set
 * before the list is made; toPick and open do that. toPick returns the bare list, open goes
 * through the screen. The list also depends on other shared state: the relations of France, the
 * window of the war room, the type of resolution, the scenario and operations already ordered.
 */
#include "screens/setup/CountryPicker.h"

#include "screens/ScreenKinds.h"
#include "screens/TouchScreen.h"
#include "state/RelationsValue.h"

#include <algorithm>

namespace {

constexpr int kFrance = 58, kGermany = 62, kItaly = 79, kKosovo = 85, kSpain = 151, kUkraine = 169;
constexpr int kSovietUnion = 14;

class CountryPicker : public TouchScreen {
protected:
    CountryPicker() { newGame(); }

    /// Everybody stands to France at `level`, but for these.
    void relations(int level, const std::vector<std::pair<int, int>>& others = {})
    {
        // The reference is const but the contents are not: these writes go into the table's own
        // row, and no update call is needed.
        const IntArray& row = game.db->getRelationsDataID(kFrance)->RelationsCountryData;
        row.fill(level);
        // fill has overwritten the entry of France itself, so it is set back to independent before
        // the exceptions are written.
        row[kFrance] = RelationsValue::kIndependent;
        for (const auto& [country, relation] : others) row[country] = relation;
    }

    std::vector<int> toPick(PickCountryFor what)
    {
        game.selectScreenForCountryID = what;
        return countriesToPick(game);
    }

    void open(PickCountryFor what)
    {
        game.selectScreenForCountryID = what;
        TouchScreen::open(ScreenName::menuSelectCountry);
    }
};

using Ids = std::vector<int>;

}  // namespace

TEST_F(CountryPicker, ListsSpyTargetsOncePerMonth)
{
    // A level of 6 or less makes a spy target; 7 does not. Spain holds 1000 + 79 = 1079, which
    // means that it belongs to Italy, and is left out.
    relations(7, {{kGermany, 6}, {kItaly, 1}, {kSpain, 1000 + kItaly}});
    EXPECT_EQ(toPick(PickCountryFor::SpyMission), (Ids{kGermany, kItaly}));
    // Any operation entered for Italy this month takes it off the list, once the update has stored
    // it.
    game.SpyCIDX[kItaly] = 3;
    game.updateSpyOPData();
    EXPECT_EQ(toPick(PickCountryFor::SpyMission), Ids{kGermany});
}

TEST_F(CountryPicker, ListsWarTargetsByTheWindowOfTheWarRoom)
{
    relations(10, {{kGermany, 3}, {kItaly, 4}, {kUkraine, 1}});
    struct Case {
        int window;
        Ids before, afterAttackOnGermany;
    };
    // Window 1 takes Germany at 3 and Ukraine at 1; window 2 also takes Italy at 4. A country with
    // an operation entered drops out of both.
    for (const Case& c :
         {Case{1, {kGermany, kUkraine}, {kUkraine}}, Case{2, {kGermany, kItaly, kUkraine}, {kItaly, kUkraine}}}) {
        SCOPED_TRACE(c.window);
        game.warRoom.windowType = c.window;
        EXPECT_EQ(toPick(PickCountryFor::WarOperation), c.before);
        game.WarCIDX[kGermany] = 101;
        game.updateWarOPData();
        EXPECT_EQ(toPick(PickCountryFor::WarOperation), c.afterAttackOnGermany);
        // Set back and stored, or Germany would be missing from the first list of the next case.
        game.WarCIDX[kGermany] = 0;
        game.updateWarOPData();
    }
    // Window 3 goes by common borders, whatever the relation.
    game.warRoom.windowType = 3;
    const Ids neighbours = toPick(PickCountryFor::WarOperation);
    EXPECT_TRUE(std::ranges::count(neighbours, kGermany)) << "at war";
    EXPECT_TRUE(std::ranges::count(neighbours, kSpain)) << "an ally";
    EXPECT_FALSE(std::ranges::count(neighbours, kUkraine)) << "no common border";
}

TEST_F(CountryPicker, ListsWhomAResolutionIsMeantFor)
{
    relations(7, {{kGermany, 6}, {kItaly, 8}, {kSpain, 9}, {kUkraine, 2}, {kKosovo, 1000 + kItaly}});
    const auto targets = [&](int type) {
        game.unitedNations.selectedUNType = type;
        return toPick(PickCountryFor::Resolution);
    };
    // Type 2 takes levels below 7, here 6 and 2. Type 10 takes countries held by another, type 0
    // none. Type 3 takes the rest: 180 less France, Germany, Ukraine and Kosovo is 176.
    EXPECT_EQ(targets(2), (Ids{kGermany, kUkraine}));
    EXPECT_EQ(targets(10), Ids{kKosovo});
    EXPECT_EQ(targets(0), Ids{});
    EXPECT_EQ(targets(3).size(), 176u) << "all friends";

    game.gameScenario = kSovietUnion;
    game.db->addUNResolutionData({.resolutionID = 1, .targetID = kGermany});
    EXPECT_EQ(targets(2), Ids{}) << "Ukraine is Russia's, Germany's case is already heard";
}

TEST_F(CountryPicker, SaysWhenNobodyFits)
{
    struct Case {
        PickCountryFor what;
        int operation;
        ScreenName returnTo;
        const char* message;
    };
    // With everybody at 9 no country can be spied on or attacked, so the message depends on the
    // purpose and the operation alone.
    relations(9);
    game.warRoom.windowType = 1;
    for (const Case& c : {Case{PickCountryFor::SpyMission, 0, ScreenName::showGameSpyCenter, "No country fits"},
                          Case{PickCountryFor::WarOperation, 120, ScreenName::showGameWarRoom, "Rebels need no target"},
                          Case{PickCountryFor::WarOperation, 136, ScreenName::showGameWarRoom, "No country fits"},
                          Case{PickCountryFor::WarOperation, 101, ScreenName::showGameWarRoom, "extremely hostile"}}) {
        SCOPED_TRACE(c.operation);
        game.warRoom.selectedMission = c.operation;
        open(c.what);
        EXPECT_EQ(now(), ScreenName::popErrorShow);
        EXPECT_NE(said().find(c.message), std::string::npos) << said();
        EXPECT_EQ(pickerReturn(game), c.returnTo);
    }
}

TEST_F(CountryPicker, PutsTheChoiceWhereItBelongs)
{
    relations(1, {{kGermany, 1000 + kItaly}});
    game.unitedNations.selectedUNType = 10;
    game.unitedNations.selectedBribePool = 5;
    open(PickCountryFor::Resolution);
    click("Germany");
    // Under type 10 the held country is stored as 1000 + 62 = 1062, not as its bare id.
    EXPECT_EQ(game.unitedNations.targetCountry, 1000 + kGermany);
    game.warRoom.targetCountry = kGermany;
    // Choosing a new target also empties the pool that was picked for the old one.
    EXPECT_EQ(game.unitedNations.selectedBribePool, 0);

    game.warRoom.windowType = 1;
    open(PickCountryFor::WarOperation);
    EXPECT_EQ(game.warRoom.targetCountry, kGermany) << "a war keeps its target until there is another";
    click("Spain");
    EXPECT_EQ(game.warRoom.targetCountry, kSpain);

    game.searchCountryName = "FRAN";
    open(PickCountryFor::EconomyNews);
    EXPECT_EQ(now(), ScreenName::popErrorShow) << "the player's own country is no news";
    // The text may stand anywhere in the name and in any case: "tal" finds Italy, as "FRAN" found
    // only France.
    game.searchCountryName = "tal";
    open(PickCountryFor::EconomyNews);
    click("Italy");
    EXPECT_EQ(game.DCountryID, kItaly);
    EXPECT_EQ(game.selectedRegionDone, 8);
}

TEST_F(CountryPicker, GivesEachSeatItsOwnCountry)
{
    game.typeOfGamePlaying = 2;
    // Italy is taken by seat 3 and so is not offered to seat 5. Seat 5 itself may choose again,
    // and Germany then replaces Spain.
    game.seat[3].countrySelect = kItaly;
    game.playerIDSelect = 5;
    open(PickCountryFor::Seat);
    EXPECT_FALSE(isThere("Italy"));
    click("Spain");
    EXPECT_EQ(game.seat[5].countrySelect, kSpain);
    open(PickCountryFor::Seat);
    click("Germany");
    EXPECT_EQ(game.seat[5].countrySelect, kGermany);
}

TEST_F(CountryPicker, FindsCountriesByAPartOfTheirNameInEveryLanguage)
{
    struct Case {
        int language;
        const char* typed;
        std::size_t found;
    };
    constexpr int kEnglish = 1, kGerman = 11;
    // "ger" is in Algeria, Germany, Niger and Nigeria. Case, a backslash and accents do not count,
    // so "agypt" finds the German name of Egypt. An empty text finds the 180 countries less the
    // player's own.
    for (const Case& c : {Case{kEnglish, "ger", 4}, Case{kEnglish, "G\\ER", 4}, Case{kEnglish, "", 179},
                          Case{kGerman, "deutsch", 1}, Case{kGerman, "agypt", 1}, Case{kEnglish, "atlantis", 0}}) {
        SCOPED_TRACE(c.typed);
        SaveManager::PlayerSettings().langID = c.language;
        game.selectScreenForCountryID = PickCountryFor::RelationsNews;
        TouchScreen::open(ScreenName::popSearchCountry);
        auto& popup = screen<Popup>();
        popup.fields.front().type(c.typed);
        popup.yes.click();
        // Without a match the popup stays open with a refusal, and there is no grid to count.
        if (c.found == 0) {
            EXPECT_NE(popup.fields.front().refused, "");
            continue;
        }
        ASSERT_EQ(now(), ScreenName::menuSelectCountry);
        EXPECT_EQ(screen<CountryGrid>().choices.rows.size(), c.found);
    }
}
