#include "online/MCrypt.h"
#include "online/OnlineTest.h"
#include "platform/DataFolder.h"

#include <gmock/gmock.h>

#include <regex>

using namespace Online;
using testing::ElementsAre;

namespace {

class Requests : public OnlineTest {
protected:
    /// Replaces something in the enciphered part of every reply.
    void changeUser(const std::string& pattern, const std::string& to)
    {
        // Both strings are captured by value, since the function is called long after changeUser
        // has returned.
        web.meddle = [pattern, to](const std::string&, const WebFields&, std::string& body) {
            // The 8 is the length of the searched text, so begin is the first character of the
            // enciphered value and size runs up to its closing quote.
            const std::size_t begin = body.find(R"("user":")") + 8, size = body.find('"', begin) - begin;
            const std::string user = MCrypt::DecryptString(body.substr(begin, size), *serverKeys());
            const std::string changed =
                std::regex_replace(user, std::regex(pattern), to, std::regex_constants::format_first_only);
            // A pattern that matches nothing would leave a good reply and a test that proves
            // nothing, so that counts as a failure.
            EXPECT_NE(changed, user) << pattern;
            // The text is enciphered again with the same keys, so the reply still deciphers and
            // only the changed content can be the reason for a refusal.
            body.replace(begin, size, MCrypt::EncryptString(changed, *serverKeys()));
        };
    }

    void replyWith(const std::string& reply)
    {
        web.meddle = [reply](const std::string&, const WebFields&, std::string& body) { body = reply; };
    }
};

}  // namespace

TEST_F(Requests, GoToTheirPathsWithTheirFieldsInOrder)
{
    online.startWorld({"Ann", "Ben"});
    const std::string proof = "deviceUniqueID=Ann&cSecretKey=" + MCrypt::clientProof(*serverKeys());
    std::string sent;
    // Only the last request stays in sent, because each one overwrites it. That suits an upload,
    // which asks for the stored game first and sends the turn after it.
    web.meddle = [&](const std::string& path, const WebFields& fields, std::string& body) {
        sent = path;
        for (const auto& [name, value] : fields) {
            // The value of these two fields is not fixed, so a star stands for it; an empty one
            // gets no star and fails the comparison.
            const bool varies = (name == "gameData" || name == "deviceOperatingSystem") && !value.empty();
            // The address tells the first field from the others, which works because name refers
            // to the pair inside fields and is no copy.
            sent += (&name == &fields[0].first ? "?" : "&") + name + "=" + (varies ? "*" : value);
        }
        // An empty reply is refused, which keeps the answers from changing the game that later
        // lines rely on. The look before an upload needs its real reply, or the turn would not be
        // sent.
        if (path.find("game_get_data") == path.npos) body.clear();  // at which a turn looks before it is sent
    };
    const auto expect = [&](auto request, const std::string& name, const std::string& own,
                            const std::string& after = "&externalUserID=&externalType=0") {
        // The request has to be finished before sent is compared, as sent is filled on the way.
        finish(std::move(request));
        EXPECT_EQ(sent, "/corvanth/android_" + name + ".php?" + proof + (own.empty() ? "" : "&") + own + after);
    };
    expect(connectAccount("a@b", "p w"), "account_connect_velmo", "email=a@b&password=p w");
    expect(loadAccount("a@b", "pw"), "account_load_velmo", "email=a@b&password=pw");
    expect(forgotPassword("a@b"), "account_forgot_one_velmo", "email=a@b", "");
    expect(confirmCode("a@b", "42"), "account_forgot_two_velmo", "email=a@b&generatedCode=42", "");
    expect(signIn(), "multiplayer_connect",
           "langID=1&gameVersionNum=4.9.7&screenHeight=720&screenWidth=1280&screenSize=1280 x 720 @ 60Hz"
           "&deviceOperatingSystem=*&deviceType=4&nickname=Ann");
    // Letters, digits, the hyphen and the space stay in the name; the underscore, the exclamation
    // mark and the accented letter are dropped.
    expect(changeNickname("A_n-n 2!é"), "multiplayer_edit_nickname", "nickname=An-n 2");
    expect(giveContactAddress("a@b"), "multiplayer_notifications_contact_allow1", "contactOption=a@b");
    expect(chooseContactOption(3), "multiplayer_notifications_contact_allow2", "contactAllow=3");
    // Seven values give eight fields: AIPlayers is worked out as what remains of 180 countries,
    // here 180 - 3 = 177.
    expect(createWorld({3, 4, 5, 6, 7, 1, 2}, "pw"), "multiplayer_world_create",
           "humanPlayers=3&AIPlayers=177&AIAggressiveness=4&turnTime=5&scenario=6&winConditions=7&removeWMD=1"
           "&removeUnitedNations=2&worldPassword=pw");
    expect(joinWorld(9, "pw"), "multiplayer_world_join", "worldID=9&worldPassword=pw");
    expect(reloadWorld(9), "multiplayer_world_reload", "worldID=9");
    expect(selectCountry(9, 58), "multiplayer_world_select_country", "worldID=9&selectedCountry=58");
    // The countries come from the seats of the game in memory, 58 and 22 here, and empty seats are
    // sent as 0.
    expect(repairDuplicates(9), "multiplayer_world_repair_duplicate",
           "worldID=9&countrySelect1=58&countrySelect2=22&countrySelect3=0&countrySelect4=0&countrySelect5=0"
           "&countrySelect6=0&countrySelect7=0&countrySelect8=0");
    expect(leaveWorld(9), "multiplayer_world_leave", "worldID=9");
    expect(kickPlayer(9, 7), "multiplayer_world_kick", "worldID=9&playerIDKick=7");
    expect(deleteWorld(9), "multiplayer_world_delete", "worldID=9");
    // The kind of search picks the one field that carries the value; the others go out as 0.
    expect(searchWorlds(SearchBy::Scenario, 7), "multiplayer_worlds_search",
           "searchOption=4&searchWorldID=0&searchPlayerID=0&searchNumPlayers=0&searchScenario=7&searchTurnTime=0"
           "&searchWinCondition=0");
    expect(ownWorlds(), "multiplayer_worlds_continue_play", "");
    expect(history(2), "multiplayer_game_load_history", "cPage=2");
    expect(checkGame(9), "multiplayer_game_check", "worldID=9");
    expect(createGame(9), "multiplayer_game_create", "worldID=9&gameData=*");
    expect(downloadGame(9), "multiplayer_game_get_data", "worldID=9");
    // The seat is moved on as if Ann had played: an upload names the seat that is due next, not
    // the one that played.
    game.playerTurn = 2;
    game.seat[3].playerStatus = SeatStatus::kOut;
    expect(uploadTurn(), "multiplayer_game_update_data",
           "worldID=1&playerTurn=2&gameTurnNumber=1&playerStatus1=0&playerStatus2=0&playerStatus3=1&playerStatus4=0"
           "&playerStatus5=0&playerStatus6=0&playerStatus7=0&playerStatus8=0&gameData=*");
    expect(reportStatus(9, 7, 3, 5), "multiplayer_game_update_player_status",
           "worldID=9&playerID=7&playerStatus=3&conquestCountry=5");
    expect(inviteFriend(7), "multiplayer_friend_send_invite", "invitePlayerID=7");
    expect(approveFriend(7), "multiplayer_friend_approved", "approvedPlayerID=7");
    expect(removeFriend(7), "multiplayer_friend_remove", "removePlayerID=7");
    expect(friends(3, 2), "multiplayer_friend_list_get", "filterOption=3&cPage=2");
    expect(players(3, 2), "multiplayer_players_list_get", "filterOption=3&cPage=2");
    expect(messages(9, 3, 2), "multiplayer_messages_get", "worldID=9&filterOption=3&cPage=2");
    // The sender is not an argument; the game puts in the player's own ID, 101.
    expect(sendMessage(9, 7, 1000, 58), "multiplayer_message_sent",
           "worldID=9&mSenderID=101&mReceiverID=7&mMessage=1000&mCountry=58");
    // This request carries no proof and no fields, so it is compared without the helper.
    finish(checkVersion());
    EXPECT_EQ(sent, "/corvanth/android_multiplayer_version_check.php");
}

TEST_F(Requests, ABrokenReplyIsAFailureAndChangesNothing)
{
    const int world = online.fillWorld({"Ann", "Ben"});
    // Makes the server differ from the game: a reply that was taken over would turn worldTurnTime
    // from 1 into 9.
    server.worlds.at(world).turnTime = 9;
    const auto expectRefused = [&] {
        const Answer<WorldRecord> answer = finish(reloadWorld(world));
        EXPECT_EQ(answer.failure, Failure::BadReply);
        EXPECT_EQ(answer.error, ErrorMessageCode::ServerProblem);
        EXPECT_EQ(game.world.worldTurnTime, 1);
        EXPECT_EQ(game.seat[2].nickname, "Ben");
    };
    // The bodies fail at successive stages: no JSON object, no success, no usable user part. The
    // 500,000 brackets would nest that deep in a recursive parser, and the last body is
    // well-formed JSON that is longer than kLongestBody.
    for (const std::string& body : std::vector<std::string>{
             "", "1", R"("1")", "[]", "{}", "<html>", R"({"success":0})", R"({"success":"yes"})", R"({"success":1)",
             R"({"success":1})", R"({"success":1,"user":{}})", R"({"success":1,"user":"%%%%"})",
             R"({"success":1,"user":"AAAA"})", R"({"success":1,"user":"AAAAAAAAAAAAAAAAAAAAAA=="})",
             std::string(500'000, '['), R"({"success":2})" + std::string(WebReply::kLongestBody, ' ')}) {
        SCOPED_TRACE(body.substr(0, 60));
        replyWith(body);
        expectRefused();
    }
    // One value at a time is spoilt in a reply that is otherwise good: another world's number,
    // values out of range, a fraction, an empty text, null, and 3,000,000,000, which is more than
    // a 32-bit int holds.
    for (const auto& [member, value] :
         std::vector<std::pair<std::string, std::string>>{{"worldID", "2"},
                                                          {"worldScenario", "-1"},
                                                          {"playersTotal", "9"},
                                                          {"countrySelect2", "181"},
                                                          {"playerID1", "1.0"},
                                                          {"playerReputation8", R"("")"},
                                                          {"worldTime", "null"},
                                                          {"playerWins3", "3000000000"}}) {
        SCOPED_TRACE(member);
        // The quoted number is replaced together with its quotes, so "worldID":"1" becomes
        // "worldID":2. Plain numbers are accepted as such, so it is the value that is refused.
        changeUser('"' + member + R"(":"\d+")", '"' + member + "\":" + value);
        expectRefused();
    }
}

TEST_F(Requests, AListIsTakenWholeOrNotAtAll)
{
    server.addCrowd();
    online.signIn("Ann");
    struct Case {
        const char *pattern, *to;
        int rows;  // -1: refused
    };
    // Page 1 has ten rows. A total of 4 cuts them to four and a negative one to none, a null row
    // is left out, and a row without its rank still counts. A total of 100001, a number in place
    // of a row, a missing list or one bad value in the last row refuses the whole page.
    for (const Case& c :
         {Case{R"("totalFriends":\d+)", R"("totalFriends":"4")", 4},
          Case{R"("totalFriends":\d+)", R"("totalFriends":-4)", 0},
          Case{R"("totalFriends":\d+)", R"("totalFriends":100001)", -1}, Case{R"(\[\{[^}]*\})", "[null", 9},
          Case{R"(\[\{)", "[7,{", -1}, Case{"FriendsData", "friendsData", -1}, Case{R"("rank")", R"("ronk")", 10},
          Case{R"("friendBonus":"0"\}\])", R"("friendBonus":"x"}])", -1}}) {
        SCOPED_TRACE(c.to);
        web.meddle = {};
        // Page 3 with its 3 rows is loaded afresh for each case, so a refused page 1 must leave
        // exactly those 3 behind.
        ASSERT_EQ(finish(friends(1, 3)).value.rows.size(), 3U);
        changeUser(c.pattern, c.to);
        EXPECT_EQ(static_cast<bool>(finish(friends(1, 1))), c.rows >= 0);
        EXPECT_EQ(std::ssize(game.db->getMultiplayerFriendsData()), c.rows >= 0 ? c.rows : 3);
    }
}

TEST_F(Requests, KeepNoAddressOfOthersAndNoNameThatSpoilsTheSaveFile)
{
    const int world = online.fillWorld({"Ann", "Ben"});
    server.players.at(102).contactOption = "ben@example.org";
    server.act(102, "multiplayer_friend_send_invite", {{"invitePlayerID", "101"}});
    // The name starts with a zero character and half of a surrogate pair, which has no valid UTF-8
    // form, and is then far too long. It passes through all three replies below.
    changeUser(R"("Ben")", R"("\u0000\udc00)" + std::string(3000, 'n') + '"');
    ASSERT_TRUE(finish(friends(1, 1)));
    ASSERT_TRUE(finish(players(1, 1)));
    ASSERT_TRUE(finish(reloadWorld(world)));
    EXPECT_EQ(game.seat[2].playerContactOption, "");
    EXPECT_LT(game.seat[2].nickname.size(), 300U);
    ASSERT_TRUE(SaveManager::Save());
    EXPECT_THAT(*readWholeFile(SaveManager::pathProd()), testing::Not(testing::HasSubstr("example.org")));
}

TEST_F(Requests, SignInKnowsTheDeviceAgainFromAFileOfItsOwnerAlone)
{
    // An empty name stands for a device that the server does not know yet, so the player gets a
    // name made from the new ID.
    online.switchTo("");
    ASSERT_TRUE(finish(signIn()));
    EXPECT_EQ(game.profile.nickname, "Player 101");
    using std::filesystem::perms;
    EXPECT_EQ(status(SaveManager::pathProd()).permissions(), perms::owner_read | perms::owner_write);

    // Resetting and loading acts as a restart: the ID can only come back if the saved file holds
    // what identifies the device.
    game.reset();
    SaveManager::Load();
    ASSERT_TRUE(finish(signIn()));
    EXPECT_EQ(game.uID, 101);
    changeUser(R"("uID":"101")", R"("uID":"0")");
    ASSERT_TRUE(finish(signIn()));
    EXPECT_EQ(game.uID, 101) << "nobody does not take the player's place";

    web.meddle = {};
    EXPECT_FALSE(finish(checkVersion()).value);
    // The game sends 4.9.7 as its version, so the answer turns true once the server names 5.0.
    server.gameVersion = "5.0";
    EXPECT_TRUE(finish(checkVersion()).value);
    EXPECT_EQ(SaveManager::PlayerSettings().referrerData, "nz");
}

TEST_F(Requests, AnAccountMovesToAnotherDeviceWithANewPassword)
{
    std::string mailed;
    // Keeps the last word of the newest mail, which is used below first as the code and then as
    // the password.
    server.mail = [&](const std::string&, const std::string& words) { mailed = words.substr(words.rfind(' ') + 1); };
    online.signIn("Ben");
    const int ann = online.signIn("Ann");
    // The name is taken, which is told by status 2, and the old one stays in the profile.
    EXPECT_EQ(finish(changeNickname("Ben")).status, 2);
    EXPECT_EQ(game.profile.nickname, "Ann");
    EXPECT_TRUE(finish(changeNickname("Anna")));
    EXPECT_TRUE(finish(connectAccount("ann@example.org", "forgotten")));
    EXPECT_EQ(SaveManager::PlayerSettings().win, 1);

    online.signIn("Tablet");
    EXPECT_EQ(finish(loadAccount("ann@example.org", "guessed")).status, 3);
    EXPECT_TRUE(finish(forgotPassword("ann@example.org")));
    EXPECT_TRUE(finish(confirmCode("ann@example.org", mailed)));
    EXPECT_TRUE(finish(loadAccount("ann@example.org", mailed)));
    // Loading an account only ties the device to it. The profile is emptied, and the next sign-in
    // brings Ann's ID and her changed name.
    EXPECT_FALSE(game.signedIn);
    EXPECT_EQ(game.profile.nickname, "") << "nothing of the player before";
    EXPECT_TRUE(finish(signIn()));
    EXPECT_EQ(game.uID, ann);
    EXPECT_EQ(game.profile.nickname, "Anna");
}

TEST_F(Requests, AWorldFillsAndSaysWhyNot)
{
    online.signIn("Ann");
    const int world = finish(createWorld({}, "sesame")).value.worldID;
    // The sandbox choice is made for a game of Ann's own and must be gone once the game of the
    // world is chosen.
    game.custom[Sandbox::kUnlimitedMoney] = Sandbox::kForPeople;
    game.addSandBoxInformation();
    chooseGameOfWorld();
    EXPECT_EQ(game.custom[Sandbox::kUnlimitedMoney], 0) << "that was for Ann's own game";
    const int ben = online.signIn("Ben");
    const auto found = finish(searchWorlds(SearchBy::World, world)).value;
    ASSERT_EQ(found.total, 1);
    // The search tells that there is a password, as 1, and not what it is.
    EXPECT_EQ(found.rows[0]->worldPassword, 1);
    EXPECT_EQ(finish(joinWorld(world, "barley")).error, ErrorMessageCode::WrongPassword);
    EXPECT_EQ(finish(joinWorld(world + 1)).error, ErrorMessageCode::WorldIsGone);
    EXPECT_TRUE(finish(joinWorld(world, "sesame")));
    EXPECT_EQ(Multiplayer::ownSeat(), 2);
    EXPECT_EQ(finish(deleteWorld(world)).error, ErrorMessageCode::NotTheCreator);
    online.signIn("Cleo");
    // A world made with the default settings has room for two, and Ann and Ben fill it.
    EXPECT_EQ(finish(joinWorld(world, "sesame")).error, ErrorMessageCode::WorldIsFull);

    online.signIn("Ann");
    EXPECT_FALSE(finish(checkGame(world))) << "no countries yet";
    EXPECT_TRUE(finish(kickPlayer(world, ben)));
    EXPECT_EQ(finish(ownWorlds()).value.rows.at(0)->playersJoined, 1);
    // With the first world these make three for Ann, so the fourth is refused.
    EXPECT_TRUE(finish(createWorld({})));
    EXPECT_TRUE(finish(createWorld({})));
    EXPECT_EQ(finish(createWorld({})).error, ErrorMessageCode::TooManyWorlds);
}

TEST_F(Requests, TwoPlayersBecomeFriendsWriteAndPart)
{
    const int world = online.startWorld({"Ann", "Ben"});
    EXPECT_TRUE(finish(inviteFriend(102)));
    EXPECT_TRUE(finish(sendMessage(world, 102, 1000, 30)));

    online.signIn("Ben");
    EXPECT_EQ(finish(friends(3, 1)).value.rows.at(0)->friendStatus, FriendStatus::kAsksThePlayer);
    EXPECT_TRUE(finish(approveFriend(101)));
    // The download also brings the friendship and the number of messages up to date, which the
    // next two lines read.
    EXPECT_TRUE(finish(downloadGame(world)));
    EXPECT_EQ(game.seat[1].playerAreFriends, FriendStatus::kFriends);
    EXPECT_EQ(game.totalMessagesShow, 1);
    // The row is copied because the answer that holds it is a temporary and ends with this
    // statement.
    const TblMultiplayerMessages letter = *finish(messages(world, 2, 1)).value.rows.at(0);
    // The 30 is the country Ann wrote about, and 58 is her own, which was not given when sending.
    EXPECT_THAT((std::array{letter.mSenderID, letter.mMessage, letter.mCountry, letter.mCountrySelectSender}),
                ElementsAre(101, 1000, 30, 58));
    EXPECT_EQ(letter.mNickname, "Ann");
    EXPECT_TRUE(finish(removeFriend(101)));
    EXPECT_EQ(finish(friends(1, 1)).value.total, 0);
}

TEST_F(Requests, TheRehearsalFillsSeveralPagesOfEveryList)
{
    // Starts out empty and is handed to rehearse(), which sets up the world and the lists asked
    // for below.
    std::optional<standin::Rehearsal> rehearsal;
    rehearse(ScreenName::showGameMultiplayerOnlineEndLobby, rehearsal);
    EXPECT_TRUE(Multiplayer::worldHasEnded(game.seat));
    EXPECT_FALSE(finish(players(2, 3)).value.rows.empty());
    EXPECT_FALSE(finish(friends(1, 3)).value.rows.empty());
    EXPECT_FALSE(finish(history(2)).value.rows.empty());
    EXPECT_FALSE(finish(messages(game.world.worldID, 1, 2)).value.rows.empty());
    EXPECT_EQ(finish(searchWorlds()).value.total, 6);
}
