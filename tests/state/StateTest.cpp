/*
 * Checks the state that the rules work on: CV_Handler with its working copies, the Database behind
 * it and the save file below both. The tests follow one pattern: a get call loads a row into X, Y,
 * relationsX or bordersX, the test changes it, and an update call stores it. Others cover news,
 * resolutions, the backup slot, saving and loading, and the texts that Functions makes. Handler
 * and database are shared by the whole program, so each test adds the rows it needs.
 */
#include "platform/DataFolder.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/SaveManager.h"
#include "state/SaveText.h"
#include "state/WarOperationCode.h"

#include <gmock/gmock.h>

#include <utility>

using testing::ElementsAre;

namespace {

/// An empty game, as a new player has it.
class State : public testing::Test {
protected:
    // Makes a country with all amounts at zero, a level of 8 towards everyone and 100 towards
    // itself. With isPlayer above 0 it belongs to that human player.
    void addCountry(int id, int isPlayer = 0)
    {
        db.addPlayerData({id, 3, 1000, LongArray(CountryBlock::kValues), id, 0, id, isPlayer});
        IntArray relations = newCountryRow();
        relations.fill(8);
        relations[id] = 100;
        db.addRelationsData({id, relations});
    }

    CV_Handler& state = *CV_Handler::Instance;
    Database& db = *state.db;
};

}  // namespace

TEST_F(State, ACountryIsChangedOnlyByItsStore)
{
    addCountry(5);
    LongArray values = db.getPlayerDataID(5)->PlayerData;
    // The array shares its values with the stored row, so this changes the database without a
    // store.
    values[0] = 700;
    values[57] = 3;  // a general counts only in a row that was stored before

    state.getPlayingCountryDataX(5);
    EXPECT_EQ(state.X.Money, 700);
    EXPECT_EQ(state.X.Generals, 0);
    state.X.Money = 900;
    state.X.Generals = 2;
    // Five billion does not fit into 32 bits, so it shows that amounts stay 64 bits wide on the
    // way to the row and back.
    state.X.Civilians = 5'000'000'000;
    // X is a working copy: its new money reaches the row only through updatePlayerCountryDataX().
    EXPECT_EQ(db.getPlayerDataID(5)->PlayerData[0], 700);

    state.updatePlayerCountryDataX();
    state.getPlayingCountryDataY(5);
    EXPECT_EQ(state.Y.Money, 900);
    EXPECT_EQ(state.Y.Generals, 2);
    EXPECT_EQ(state.Y.Civilians, 5'000'000'000);
    EXPECT_EQ(db.getPlayerDataID(5)->PlayerData.size(), 60U);

    // Loading a country that does not exist empties X, so nothing of country 5 can be taken for
    // country 6.
    state.getPlayingCountryDataX(6);
    EXPECT_EQ(state.X.PlayerID, 0);
    EXPECT_FALSE(state.X.PlayerData);
}

TEST_F(State, ForcePowerWeighsWhatCanFight)
{
    CountryBlock country{};
    country.Troops = 1000;
    country.Reserves = 500;
    country.APCs = 10;
    country.Tanks = 5;
    country.Robots = 1;
    country.AntiAir = 2;
    country.Artillery = 3;
    country.Jets = country.Helicopters = country.Ships = country.Submarines = country.AircraftCarriers = 1;
    country.BallisticMissiles = 2;
    country.AntiBallisticMissiles = 1;
    country.UAVs = 50;
    EXPECT_EQ(forcePower(country), 5871);
    country = {};
    // Negative troops must give a force of 0, not a negative one.
    country.Troops = -10;
    EXPECT_EQ(forcePower(country), 0);
}

TEST_F(State, ARelationsRowIsWorkedOnInPlaceOrOnACopy)
{
    addCountry(5);
    state.getPlayerRelationDataX(5);
    // Data is the stored row itself, so a write counts at once. ID is a copy and needs
    // updatePlayerDiplomacyX().
    state.relationsX.Data[9] = 1;
    EXPECT_EQ(db.getRelationsDataID(5)->RelationsCountryData[9], 1);

    state.relationsX.ID[10] = 2;
    EXPECT_EQ(db.getRelationsDataID(5)->RelationsCountryData[10], 8);
    state.updatePlayerDiplomacyX();
    EXPECT_EQ(db.getRelationsDataID(5)->RelationsCountryData[10], 2);
    // The store must not keep the memory of ID, or later work on the copy would change the row
    // unasked.
    EXPECT_FALSE(db.getRelationsDataID(5)->RelationsCountryData.sharesWith(state.relationsX.ID));

    state.getPlayerRelationDataX(6);
    EXPECT_EQ(state.relationsX.RPlayerID, 0);
    EXPECT_EQ(state.relationsX.ID[10], 2) << "the copy of the last row stays";
    // ID still holds the levels of country 5, and storing them now must not create a row for
    // country 6.
    state.updatePlayerDiplomacyX();
    EXPECT_FALSE(db.getRelationsDataID(6));
}

TEST_F(State, ABorderRowIsSplitAndJoined)
{
    IntArray row(TblBorders::kGroup * kCountrySlots);
    // Each country has six values in a row, so those of country 12 start at place 72. Here 1 is
    // the border country, 5000 the troops, 40 the APCs and 2 the robots.
    std::copy_n(std::begin({1, 5000, 20, 30, 40, 2}), 6, row.begin() + 6 * 12);
    db.addBorders({3, row});
    state.getBordersData(3);
    EXPECT_EQ(state.bordersX.BorderCountryID[12], 1);
    EXPECT_EQ(state.bordersX.BTroopsCountry[12], 5000);
    EXPECT_EQ(state.bordersX.BAPCCountry[12], 40);
    EXPECT_EQ(state.bordersX.BRobotsCountry[12], 2);
    state.updateBordersDataX();
    const IntArray joined = db.getBorderDataByPlayerID(3)->BorderData;
    // Joining makes a new array with equal values instead of writing into the one that was loaded.
    EXPECT_FALSE(joined.sharesWith(row));
    EXPECT_TRUE(std::equal(row.begin(), row.end(), joined.begin(), joined.end()));
}

TEST_F(State, NewsIsNumberedStampedAndFoundByCountry)
{
    state.actualTurnNumber = 9;
    state.addWarNews(12, 40, TblWarNews::kTotalWar, 1, 0, LongArray(25));
    state.addWarNews(12, 40, 110, 1, 0, LongArray(49));
    // News without an acting country is dropped, so the count below stays at 2.
    state.addWarNews(0, 40, 110, 1, 0, LongArray(49));
    EXPECT_EQ(db.countWarNews(), 2);
    EXPECT_EQ(db.getWarNewsID(2)->WarTurnNumber, 9);
    EXPECT_EQ(db.countTotalWarNews(40, 12), 1) << "either way";
    EXPECT_EQ(db.countAttackNews(12, 40), 1);
    EXPECT_EQ(db.countAttackNews(40, 12), 0) << "only one way";
    // Country 40 is the target of both items, the total war and the battle. Country 12 started
    // both and is counted only for the battle.
    EXPECT_EQ(db.countWarNewsPlayer(40), 2);
    EXPECT_EQ(db.countWarNewsPlayer(12), 1) << "a battle at a border is an attack on both sides";

    state.actualTurnNumber = 10;
    state.addWarNews(3, 40, 110, 1, 0, LongArray(49));
    // Clears the news of turn 9 and leaves the item of turn 10, which keeps its id 3.
    db.readyPassTurnMultiplayer2(9);
    EXPECT_EQ(db.countWarNewsPlayer(40), 1);
    EXPECT_EQ(db.countWarNews(), 3) << "ids go on from the largest one left";
    EXPECT_EQ(db.getWarNewsID(3)->PrimaryWPlayerID, 3);
    state.addWarNews(3, 40, WarOperationCode::kAllBack, 1, 0, LongArray(2));
    EXPECT_EQ(db.countWarNewsPlayer(40), 1) << "who goes home attacks nobody";

    for (const int acting : {9, 4, 9}) state.addDiplomacyNews(acting, 12, 2, 5, IntArray(4));
    std::vector<int> countries, ids;
    for (const auto& row : db.getRelationsNews()) countries.push_back(row->PrimaryRPlayerID), ids.push_back(row->key());
    // Rows come sorted by acting country and then by id. Country 4 was added second, so its id 2
    // stands before 1 and 3.
    EXPECT_THAT(countries, ElementsAre(4, 9, 9));
    EXPECT_THAT(ids, ElementsAre(2, 1, 3));
}

TEST_F(State, AResolutionTakesTheNextIdOrAFreeDrawnOne)
{
    EXPECT_EQ(state.addUNResolutionData({.senderID = 5, .targetID = 7, .resolutionType = 3}), 1);
    EXPECT_EQ(state.addUNResolutionData({.senderID = 5, .targetID = 7, .resolutionType = 3}), 2);
    db.getUNResolutionData(2)->resolutionStatus = 1;
    EXPECT_EQ(db.checkIfTargetHaveUNResolution(7, 3), 1);
    EXPECT_EQ(db.checkSentUNResolutions(5), 1) << "only the undecided one";

    state.addUNVoteData(1, 9, 2, 0, 0);
    state.addUNVoteData(2, 9, 1, 30, 5);
    // Deleting a resolution takes its votes along, while the vote of the same country on
    // resolution 2 stays.
    db.deleteRequestFromUN(1);
    EXPECT_EQ(db.checkIfVotedToRequest(1, 9), 0);
    EXPECT_EQ(db.checkIfVotedToRequest(2, 9), 1);
}

TEST_F(State, TheSlotKeepsAWholeGameWithItsScenario)
{
    addCountry(5, 1);
    state.gameScenario = 13;
    db.copyDataToBackupTables();
    // Changes the running game after the copy. The slot must still give 0 below, which shows that
    // it does not share its arrays with the game.
    db.getPlayerDataID(5)->PlayerData[0] = 77;
    db.emptyPlayersData();
    state.gameScenario = 0;
    // Puts the emptied game on the disk. If loadDataFromBackupTables() did not save what it brings
    // back, the Load() below would find no game.
    SaveManager::Save();

    EXPECT_TRUE(db.loadDataFromBackupTables());
    EXPECT_EQ(state.gameScenario, 13);
    EXPECT_EQ(db.getPlayingPlayerData(1)->PlayerData[0], 0);
    SaveManager::Load();
    EXPECT_EQ(db.verifyPlayingGame(), 1) << "the game that goes on is on the disk";

    db.loadDataFromBackupTables();
    // The same check the other way round: the game brought back must not share its arrays with the
    // slot either.
    db.getPlayingPlayerData(1)->PlayerData[0] = 88;
    db.loadDataFromBackupTables();
    EXPECT_EQ(db.getPlayingPlayerData(1)->PlayerData[0], 0) << "playing on leaves the slot alone";

    SaveManager::SaveData().backupGameState = {};
    EXPECT_FALSE(db.loadDataFromBackupTables());
    EXPECT_EQ(db.verifyPlayingGame(), 1) << "an empty slot replaces nothing";
}

TEST_F(State, EmptyingTheGameKeepsSandboxAndWhatTheServerSent)
{
    addCountry(5);
    state.custom[Sandbox::kUnlimitedMoney] = 2;
    state.addSandBoxInformation();
    db.addMultiplayerFriendsData({.id = 1, .friendNickname = "Ann"});
    db.emptyPlayersData();
    EXPECT_EQ(db.verifyPlayingGame(), 0);
    EXPECT_EQ(db.getMultiplayerFriendsData().size(), 1U);
    // Clears the value in memory, so that the 2 expected below can only come from the stored row.
    state.custom[Sandbox::kUnlimitedMoney] = 0;
    state.getSandboxInformation();
    EXPECT_EQ(state.custom[Sandbox::kUnlimitedMoney], 2);
}

TEST_F(State, ASandboxRowWithAForeignIdGivesWay)
{
    db.addSandBoxData({7, IntArray(16)});
    state.updateSandBoxInformation();
    EXPECT_TRUE(db.getSandboxData());
    EXPECT_EQ(db.checkForSandbox(), 1);
}

TEST_F(State, SavedScenariosOutliveASignIn)
{
    db.updateCustomScenarioSlot(0, 3, {1, "North and \"south\"\n"});
    db.updateCustomScenarioSlot(4711, 4, {1, "East"});

    SaveManager::Load();
    // Slots are found by number alone, although the two were stored with different first
    // arguments.
    EXPECT_EQ(db.getCustomScenarioSlot(3).SaveName, "North and \"south\"\n");
    EXPECT_EQ(db.getCustomScenarioSlot(4).SaveName, "East");
}

TEST_F(State, TheHumanWhoseTurnItIsIsLoaded)
{
    addCountry(5, 1);
    addCountry(6, 2);
    state.typeOfGamePlaying = GameType::kSinglePlayer;
    // A single player game ignores the turn and loads the country of player 1.
    state.playerTurn = 3;
    state.getPlayingCountryData();
    EXPECT_EQ(state.X.PlayerID, 5);

    state.typeOfGamePlaying = 2;
    state.playersPlaying = 2;
    state.playerTurn = 2;
    db.addHotSeatPlayersData({.hotSeatID = 1});
    state.updateHotSeatPlayersDataDone();
    // The turn is stored as 2 and then cleared in memory, so finding country 6 shows that it is
    // read back from the hot seat row.
    state.playerTurn = 0;
    state.getPlayingCountryData();
    EXPECT_EQ(state.X.PlayerID, 6);

    state.typeOfGamePlaying = 3;
    // With this type the hot seat row is not asked, and turn 0 belongs to nobody, so X stays
    // empty.
    state.playerTurn = 0;
    state.getPlayingCountryData();
    EXPECT_EQ(state.X.PlayerID, 0);
}

TEST_F(State, WhatIsSavedComesBackAsItWas)
{
    addCountry(5);
    state.addWarNews(5, 6, 110, 1, 2, {1, -9'000'000'000, 3});
    db.addMultiplayerHistoryData({{.worldID = 3}, 120, 8});
    db.addHighScore({.HSID = 1, .HSScore = 999});
    SaveManager::PlayerSettings().sound = false;
    // Reading adds the rows a whole world needs. They are made beforehand, or the text written
    // after reading would be longer than the first.
    addMissingRows(SaveManager::game());
    const std::string text = writeSave(SaveManager::SaveData());
    EXPECT_EQ(writeSave(readSave(text)), text);
    // The names and order of the columns are part of the file format, so a changed start would
    // show here.
    EXPECT_THAT(text, testing::StartsWith(R"({"playerSettings":{"sound":false,"langID":1,"login":1,"win":0,)"
                                          R"("referrerID":"0","referrerData":"Corvanth","gameParametersAdded":9,)"));
    EXPECT_THAT(text,
                testing::HasSubstr(R"("tblCountry":[{"_PlayerID":5,"_Difficulty":3,"_Land":1000,"_PlayerData":[0,)"));

    state.uID = 4711;
    state.gameScenario = 13;
    SaveManager::Save();
    // Clears the handler, so that the id and the scenario can only come from the file.
    state.reset();
    SaveManager::Load();
    EXPECT_EQ(state.uID, 4711);
    EXPECT_EQ(state.gameScenario, 13);
}

TEST_F(State, ADamagedFileIsPutAsideAndNeverOverwritten)
{
    const std::string damaged = R"({"playerSettings":{"sound":tr)";
    writeWholeFile(SaveManager::pathProd(), damaged);
    SaveManager::Load();
    const std::filesystem::path aside = SaveManager::takeDamagedFile();
    EXPECT_EQ(readWholeFile(aside), damaged);
    EXPECT_TRUE(readWholeFile(SaveManager::pathProd())) << "a new profile stands in its place";

    // Both texts are valid JSON but no save, and they are put aside like a file that was cut off.
    for (const char* foreign : {"[]", R"({"windows":[]})"}) {
        writeWholeFile(SaveManager::pathProd(), foreign);
        SaveManager::Load();
        EXPECT_EQ(readWholeFile(SaveManager::takeDamagedFile()), foreign);
    }
    // Two more files have been put aside since, and the first must still be there under its own
    // name.
    EXPECT_EQ(readWholeFile(aside), damaged);

    // A relations row of three values is too short, and the check covers the backup slot as well
    // as the running game.
    SaveManager::SaveData().backupGameState.tblRelations.add({5, IntArray(3)});
    EXPECT_FALSE(SaveManager::Save()) << "what would be a damaged file is not written";
}

TEST_F(State, AmountsDatesAndListsReadWell)
{
    EXPECT_EQ(Functions::getFormatedAmount(1234567), "1,234,567");
    EXPECT_EQ(Functions::getFormatedAmount(-1500), "-1,500");
    EXPECT_EQ(Functions::getFormatedAmount(-500), "-500");
    // Dividing -3 by 10 gives 0 and loses the sign, so it has to be written separately.
    EXPECT_EQ(Functions::getFormatedTenths(-3), "-0.3");
    // The sign is shared by the whole program and is put back below, so that other tests see the
    // old one.
    const std::string point = std::exchange(Functions::decimalSign, ",");
    EXPECT_EQ(Functions::getFormatedTenths(143), "14,3");
    Functions::decimalSign = point;
    // Turn 1 is January 2031 and twelve turns make a year: turn 24 is still December 2032, turn 25
    // is January 2033.
    const std::pair<int, const char*> kDates[] = {{1, "1/2031"},   {12, "12/2031"}, {13, "1/2032"},
                                                  {23, "11/2032"}, {24, "12/2032"}, {25, "1/2033"}};
    for (const auto& [turn, date] : kDates) EXPECT_EQ(Functions::showGameDate(turn), date);
    // Empty parts count, even the one after the last comma, so joining the list gives back the
    // same text.
    EXPECT_THAT(Functions::convertStringToArray2("a,,b,"), ElementsAre("a", "", "b", ""));
    EXPECT_EQ(Functions::convertArrayToString2({"a", "", "b", ""}), "a,,b,");
}

TEST_F(State, LinksKnowThePlayer)
{
    setenv("CORVANTH_INSTRUCTIONS", "https://example.org/help/", 1);
    // Languages 24 and 42 have no page of their own here and get the English one.
    const std::pair<int, const char*> kPages[] = {{1, "eng"},  {2, "arb"},    {16, "ban"},   {23, "georgian"},
                                                  {24, "eng"}, {28, "czech"}, {37, "hindi"}, {42, "eng"}};
    for (const auto& [language, page] : kPages) {
        SaveManager::PlayerSettings().langID = language;
        EXPECT_EQ(Functions::gameInformationURL(),
                  "https://example.org/help/instructions_mobile_" + std::string(page) + ".html");
    }
    // The environment belongs to the whole process, so the value is removed before other tests
    // run.
    unsetenv("CORVANTH_INSTRUCTIONS");

    setenv("CORVANTH_HOME_PAGE", "https://example.org/", 1);
    // Without a user id the link is the plain home page; with one, the id is added as the source.
    EXPECT_EQ(Functions::buildReferralURL(), "https://example.org/");
    state.uID = 1234;
    EXPECT_EQ(Functions::buildReferralURL(),
              "https://example.org/?utm_source=1234&utm_campaign=referralInvite&gameID=1");
    unsetenv("CORVANTH_HOME_PAGE");
    EXPECT_EQ(Functions::buildReferralURL(), "") << "without a page there is nothing to link to";
}
