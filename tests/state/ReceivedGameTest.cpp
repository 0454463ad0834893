/*
 * Checks what happens to a game that arrives as text while another one is running. The fixture
 * writes a game of France into sent, starts one of Italy, and the tests alter the text and pass it
 * through gameData to LoadOnline(). Refused texts must leave memory and disk alone; accepted ones
 * must play, save and read back. Further tests cover sending a game on, the limits on long lists
 * and texts, and the mending of broken letters.
 */
#include "NewGame.h"
#include "SimWorld.h"
#include "platform/DataFolder.h"
#include "state/SaveLimits.h"
#include "state/SaveManager.h"
#include "state/SaveText.h"
#include "world/WorldData.h"

#include <gmock/gmock.h>

namespace {

std::string repeated(const std::string& piece, int times)
{
    std::string all;
    while (times-- > 0) all += piece;
    return all;
}

/// A game of France comes in while one of Italy is running.
class ReceivedGame : public testing::Test {
protected:
    ReceivedGame()
    {
        newGame();
        sent = writeGame(SaveManager::game());
        newGame({.country = 79});
    }

    // Replaces the first match only. If the text is not there, replace() gets npos and throws, so
    // a case that no longer fits the format fails instead of testing an unchanged game.
    std::string changed(const std::string& from, const std::string& to) const
    {
        std::string text = sent;
        return text.replace(text.find(from), from.size(), to);
    }
    // Works only for a table that is empty in the sent game.
    std::string withRows(const std::string& table, const std::string& rows) const
    {
        return changed('"' + table + "\":[]", '"' + table + "\":[" + rows + ']');
    }
    // Renames the key, which keeps the JSON valid while the table can no longer be found.
    std::string without(const std::string& table) const { return changed('"' + table + '"', "\"other\""); }

    bool receive(const std::string& text)
    {
        game.gameData = text;
        return SaveManager::LoadOnline();
    }

    // Reads the disk, not the running game, to show what was really written.
    static SaveData saved() { return readSave(readWholeFile(SaveManager::pathProd()).value()); }

    CV_Handler& game = *CV_Handler::Instance;
    std::string sent;
};

}  // namespace

TEST_F(ReceivedGame, ThatIsNoWholeWorldChangesNothing)
{
    const std::string deep(1'000'000, '[');
    // Ends just before country 1's level towards itself, which is 100. Cutting that value out
    // makes the row one short; replacing it gives a level that must be refused.
    const std::string relations = R"("_RPlayerID":1,"_RelationsCountryData":[0,)";
    const std::pair<const char*, std::string> kCases[] = {
        {"nothing", ""},
        {"no object", "null"},
        {"the answer of a web server", R"({"error":"not found"})"},
        {"cut off", sent.substr(0, sent.size() / 2)},
        {"nested without end", "{\"tblCountry\":" + deep},
        {"a text for a number", changed("\"_PlayerID\":5,", "\"_PlayerID\":\"5\",")},
        {"a number beyond 32 bits", changed("\"_Land\":0", "\"_Land\":99999999999")},
        {"an unknown country", changed("\"_PlayerID\":5,", "\"_PlayerID\":500,")},
        {"a country twice", changed("\"_PlayerID\":5,", "\"_PlayerID\":6,")},
        {"an unknown seat", changed("\"_IsPlayer\":1", "\"_IsPlayer\":9")},
        {"too few values", changed("\"_PlayerData\":[0,", "\"_PlayerData\":[")},
        {"a short row", changed(relations + "100,", relations)},
        {"an unknown relation", changed(relations + "100,", relations + "55,")},
        {"an unknown owner", changed(relations + "100,", relations + "1181,")},
        {"no borders", without("tblBorders")},
        {"no landings", without("tblSeaInvade")},
        {"no blockades", without("tblBlockade")},
        {"an unknown mission", changed("\"_missionSelected\":0", "\"_missionSelected\":99")},
        {"news of an unknown country", withRows("tblWarNews", R"({"_PrimaryWPlayerID":1,"_TargetWPlayerID":-1})")},
        {"a resolution to free nobody", withRows("tblUnitedNationsResolutions", R"({"_senderID":1,"_targetID":1000})")},
        {"rows without end", withRows("tblMultiplayerHistory", repeated("{},", 100'000) + "{}")},
        {"news without end", withRows("tblGeneralNews", repeated(R"({"_NewsCountryID":1},)", 20'000) + "{}")},
        {"a name without end", changed("Afghanistan", std::string(100'000, 'a'))},
    };
    // Saves first, so that memory and disk hold the same known text and both can be compared after
    // the refusals.
    ASSERT_TRUE(SaveManager::Save());
    const std::string before = writeSave(SaveManager::SaveData());
    for (const auto& [what, text] : kCases) EXPECT_FALSE(receive(text)) << what;
    EXPECT_TRUE(writeSave(SaveManager::SaveData()) == before);
    EXPECT_TRUE(readWholeFile(SaveManager::pathProd()) == before);
}

TEST_F(ReceivedGame, ThatIsOddIsPlayedSavedAndReadBack)
{
    const std::pair<const char*, std::string> kCases[] = {
        {"more columns", changed("\"_PlayerID\":5,", R"("_PlayerID":5,"_new":{"a":[1]},)")},
        {"half a letter", changed("Afghanistan", "\\udc00")},
        {"a resolution to free a country",
         withRows("tblUnitedNationsResolutions", R"({"_senderID":1,"_targetID":1180})")},
    };
    for (const auto& [what, text] : kCases) {
        SCOPED_TRACE(what);
        ASSERT_TRUE(receive(text));
        // Save() has not been called yet, so finding France as the human country on the disk shows
        // that receiving a game also writes it.
        EXPECT_EQ(saved().gameState.tblCountry.find(58)->IsPlayer, 1);
        for (int month = 0; month < 3; ++month) sim::passTurn();
        ASSERT_TRUE(SaveManager::Save());
        EXPECT_TRUE(writeGame(saved().gameState) == writeGame(SaveManager::game()));
    }
}

TEST_F(ReceivedGame, MayBeOfAnyScenarioAndDifficulty)
{
    for (int scenario = 0; scenario <= 30; ++scenario) {
        // Scenario 0 is played without looking it up; other numbers that have no scenario are
        // passed over.
        if (scenario > 0 && !worldData().scenario(scenario)) continue;
        // The difficulty runs through 1 to 8: scenario 7 gets 8 and scenario 8 gets 1 again.
        newGame({.country = 22, .difficulty = 1 + scenario % 8, .scenario = scenario});
        EXPECT_NO_THROW(checkWholeWorld(SaveManager::game())) << scenario;
    }
}

TEST_F(ReceivedGame, CanBeSentOnHoweverMuchNewsItHas)
{
    const int most = kMostRows<TblGeneralNews>;
    for (int id = 1; id <= most + 5; ++id) game.db->addGeneralNews({.NewsID = id, .NewsCountryID = 1});
    SaveManager::SaveOnline();
    EXPECT_EQ(game.db->countGeneralNews(), most + 5);
    ASSERT_TRUE(SaveManager::LoadOnline());
    // The five oldest items were left out of the sent text, so the first id is now 6.
    EXPECT_EQ(SaveManager::game().tblGeneralNews.rows().front()->NewsID, 6);
    // Ids 6 to most + 5 are fewer rows than this number, so the count follows the largest id and
    // not the rows.
    EXPECT_EQ(game.db->countGeneralNews(), most + 5);
}

TEST_F(ReceivedGame, NeitherBringsNorTakesWhatTheServerToldThePlayer)
{
    game.db->addMultiplayerFriendsData({.id = 1, .friendContactOption = "ann@example.org"});
    SaveManager::SaveOnline();
    EXPECT_EQ(game.gameData.find("ann@example.org"), std::string::npos);
    // The received text brings two friends, yet the player's own single one must be all there is
    // afterwards.
    EXPECT_TRUE(receive(withRows("tblMultiplayerFriends", R"({"_id":7},{"_id":8})")));
    EXPECT_EQ(game.db->getMultiplayerFriendsData().size(), 1U);
}

TEST_F(ReceivedGame, NoTextAndNoListMakesTheFileUnreadableOrEndless)
{
    for (int id = 1; id <= 1500; ++id) {
        // The byte 0xff never occurs in UTF-8, so this name is both too long and unreadable.
        game.db->addMultiplayerFriendsData({.id = id, .friendNickname = id == 1 ? std::string(5000, '\xff') : ""});
    }
    SaveManager::PlayerSettings().referrerData = "a\xed\xb0\x80";
    ASSERT_TRUE(SaveManager::Save());
    const SaveData file = saved();
    EXPECT_EQ(file.gameState.tblMultiplayerFriends.count(), 1000);
    // Each bad byte becomes a replacement character of three bytes, and the cut falls between
    // them: 341 whole ones make 1023 bytes.
    EXPECT_EQ(file.gameState.tblMultiplayerFriends.find(1)->friendNickname.size(), 1023U);
    // The three bytes encode half of a surrogate pair, which UTF-8 forbids, so each is replaced on
    // its own.
    EXPECT_EQ(file.playerSettings.referrerData, "a���");

    game.db->addHotSeatPlayersData({.hotSeatID = 1, .playerTurn = 77});
    // The refused save must leave the earlier file in place, which the next line reads.
    EXPECT_FALSE(SaveManager::Save());
    EXPECT_NO_THROW(saved());
}

TEST(FitForSaving, MendsAndCutsBetweenLetters)
{
    EXPECT_EQ(fitForSaving("سلام \"x\"\n"), "سلام \"x\"\n");
    // The length is given because the text holds a zero byte. That byte and the unfinished letter
    // at the end are both replaced.
    EXPECT_EQ(fitForSaving(std::string("a\0b\xc3", 4)), "a�b�");
    // The ñ takes bytes two and three, so a limit of 2 would split it and it is dropped whole; a
    // limit of 3 just holds it.
    EXPECT_EQ(fitForSaving("añb", 2), "a");
    EXPECT_EQ(fitForSaving("añb", 3), "añ");
}
