/*
 * Turns a custom scenario into one line of text and back, and checks that damaged text is refused.
 * The line has 312 fields parted by commas, and each field is known by its place alone, so a lost
 * or added comma would move all that follow. example() supplies a valid scenario, and with() puts
 * a wrong value into one of its fields. The same scenario must come back from its own text.
 */
#include "setup/ScenarioText.h"

#include "state/Functions.h"

#include <gtest/gtest.h>

namespace {

// Fills the first and last entry of both lists, and the last member place of each last entry, so
// that a block of the wrong length shows. The names hold quotes, spaces and other scripts, and the
// 0 between 58 and 62 is an empty place that has to be kept.
ScenarioEditor example()
{
    ScenarioEditor scenario{.alliancesNumber = 2, .relationsNumber = 10, .allianceSetup = 5, .relationsSetup = 9};
    scenario.alliances[1] = {1, " \"Nord\" وسلام ", {{58, 0, 62}}};
    scenario.alliances[5] = {2, "南"};
    scenario.alliances[5].members.places.back() = 180;
    scenario.relationGroups[1] = {1012, 12, "", {{3, 4}}};
    scenario.relationGroups[10] = {10, 7};
    scenario.relationGroups[10].members.places.back() = 1;
    return scenario;
}

// at() throws for a place beyond the last field. A comma inside the new value becomes one more
// field once the line is joined.
std::string with(std::size_t place, const char* field)
{
    std::vector<std::string> fields = Functions::convertStringToArray2(scenarioToText(example()));
    fields.at(place) = field;
    return Functions::convertArrayToString2(fields);
}

}  // namespace

TEST(ScenarioText, KeepsEachFieldInItsPlace)
{
    // 312 fields need 311 commas. The 5 + 10 names are empty and the other 297 fields have one
    // digit: 311 + 297 = 608.
    EXPECT_EQ(scenarioToText({}).size(), 608u);

    const std::vector<std::string> fields = Functions::convertStringToArray2(scenarioToText(example()));
    ASSERT_EQ(fields.size(), 312u);
    // Members of alliances take 30 places each from 18 on, so the last of alliance 5 is 18 + 5 *
    // 30 - 1 = 167. Members of relation groups take 10 each from 212 on, which ends at 311.
    const std::pair<int, const char*> expected[] = {{0, "2"},    {1, "1"},   {5, "2"},      {6, "2"},    {10, "1"},
                                                    {11, "5"},   {17, "南"}, {18, "58"},    {20, "62"},  {167, "180"},
                                                    {169, "10"}, {170, "9"}, {172, "1012"}, {181, "10"}, {182, "12"},
                                                    {192, "2"},  {202, ""},  {212, "3"},    {311, "1"}};
    for (const auto& [place, field] : expected) EXPECT_EQ(fields[place], field) << place;
    EXPECT_EQ(scenarioFromText(scenarioToText(example())), example());
}

TEST(ScenarioText, ACommaInANameShiftsNothing)
{
    ScenarioEditor scenario = example();
    scenario.alliances[2].allianceName = "a,b";
    const auto read = scenarioFromText(scenarioToText(scenario));
    // The comma is written as a space, so the name changes but the number of fields does not.
    scenario.alliances[2].allianceName = "a b";
    EXPECT_EQ(read, scenario);
}

TEST(ScenarioText, RefusesWhatTheEditorCannotHaveMade)
{
    const std::string whole = scenarioToText(example());
    // The comma in field 13 is caught by the shift, not by the count, as extra fields at the end
    // are accepted. The name from place 17 moves to 18, where a country number is needed. Type
    // 1013 fails because an owned group has to name its own target, 1000 + 12.
    const std::pair<const char*, std::string> cases[] = {{"nothing", ""},
                                                         {"a field short", whole.substr(0, whole.rfind(','))},
                                                         {"a comma in a name", with(13, "a,b")},
                                                         {"no number", with(18, "5x")},
                                                         {"a country beyond the last", with(18, "181")},
                                                         {"a country below the first", with(212, "-1")},
                                                         {"beyond 32 bits", with(6, "99999999999")},
                                                         {"six alliances", with(0, "6")},
                                                         {"a member twice", with(19, "58")},
                                                         {"no relation", with(181, "11")},
                                                         {"owned by another than the target", with(172, "1013")},
                                                         {"the target among its members", with(214, "12")}};
    for (const auto& [what, text] : cases) EXPECT_FALSE(scenarioFromText(text)) << what;

    // Field 6 has to be a number that fits, but its value is not kept: 29 still gives the scenario
    // with two members.
    EXPECT_EQ(scenarioFromText(with(6, "29")), example()) << "members are counted anew";
    EXPECT_EQ(scenarioFromText(whole + ",more"), example());
}
