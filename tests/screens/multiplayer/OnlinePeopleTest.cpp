/*
 * Tests what people do with each other online: friendships, messages, nicknames, accounts and
 * e-mail settings, against a server and a web layer the tests can disturb. tap(), visit() and
 * turn() act and then let frames run so that the answer can come in; a plain click() leaves the
 * request under way. web.meddle rewrites reply bodies until it is cleared, while web.mishaps
 * spoils a request on its way. Checks compare the screen, the player's own profile and the
 * server's records, as a failed request must not make the first two look as if it had worked.
 */
#include "online/OnlineTest.h"
#include "platform/DataFolder.h"
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/online/popMultiplayerCheckPlayerInfo.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineMessageSend.h"
#include "screens/shell/popErrorShow.h"
#include "world/OptionLabels.h"

#include <gmock/gmock.h>

using enum ScreenName;
using testing::HasSubstr;
using testing::Not;

namespace {

class OnlinePeople : public OnlineTest {
protected:
    void settle() { frames(6); }

    void visit(ScreenName screen)
    {
        open(screen);
        settle();
    }

    void tap(const std::string& words)
    {
        click(words);
        settle();
    }

    ListScreen& list() { return screen<ListScreen>(); }
    Popup& popup() { return screen<Popup>(); }

    void turn(Button ListScreen::*button)
    {
        (list().*button).click();
        settle();
    }

    /// The row of the player with this nickname.
    void tapPlayer(const std::string& nickname) { tap(shown(typed(nickname))); }

    void filterBy(const std::string& words)
    {
        list().options.pick(0);
        tap(words);
    }

    /// Fills the fields that are shown, and confirms.
    void submit(std::vector<std::string> texts)
    {
        // Texts go to the visible fields in order. Leftover texts fail the test, while fields
        // without a text keep what they hold, which the account tests use for the password.
        auto next = texts.begin();
        for (InputField& field : popup().fields) {
            if (field.visible && next != texts.end()) field.type(*next++);
        }
        EXPECT_EQ(next, texts.end()) << "too few fields";
        popup().yes.click();
        settle();
    }

    void answerWith(int status)
    {
        // The status is captured by value because the function outlives this call. It replaces the
        // body of each reply until closeError() or a test clears web.meddle.
        web.meddle = [status](const std::string&, const WebFields&, std::string& body) {
            body = R"({"success":)" + std::to_string(status) + "}";
        };
    }

    /// The next request is refused with status 2, or meets the mishap.
    void spoilNext(Mishap mishap)
    {
        // Mishap::None stands for a connection that works and a server that says no.
        if (mishap == Mishap::None) return answerWith(2);
        web.mishaps = {mishap};
    }

    void closeError(ErrorMessageCode code)
    {
        ASSERT_EQ(now(), popErrorShow);
        EXPECT_THAT(said(), HasSubstr(errorMessage(code)));
        // Cleared before closing, so that requests made by the screen underneath get ordinary
        // answers again.
        web.meddle = {};
        tap("Close");
    }
};

}  // namespace

TEST_F(OnlinePeople, BecomeFriendsWriteToEachOtherAndPart)
{
    const int world = online.startWorld({"Ann", "Ben"});
    const int ann = game.seat[1].playerID, ben = game.seat[2].playerID;
    // Plays on as another person: after signing in, the world is downloaded so that the screens
    // show it from that person's side.
    const auto as = [&](const char* name, ScreenName screen) {
        online.signIn(name);
        ASSERT_TRUE(finish(Online::downloadGame(world)));
        visit(screen);
    };

    visit(showGameMultiplayerOnlinePlayersLobby);
    tapPlayer("Ann");
    EXPECT_FALSE(isThere("Send friend request")) << "to oneself";
    tap("Back");
    tapPlayer("Ben");
    tap("Send friend request");
    EXPECT_FALSE(isThere("Send friend request"));
    tap("Back");
    EXPECT_THAT(said(), HasSubstr("Friendship Pending"));
    EXPECT_EQ(game.profile.nickname, "Ann");
    showPlayerInfo(ben, showGameMultiplayerOnlinePlayersLobby);
    EXPECT_FALSE(isThere("Send friend request")) << "his seat knows of it too";

    writeMessageTo(ben, game.seat[2].countrySelect, showGameMultiplayerOnlineMessagesLobby);
    tap("Send message");
    closeError(ErrorMessageCode::NoMessageChosen);
    tap("Choose a message");
    // Message 1000 names a country, so a second choice is asked for; message 3 further down does
    // without.
    tap(shown(Map::messageText(1000)));
    tap("Send message");
    closeError(ErrorMessageCode::MessageNeedsCountry);
    tap("Choose country");
    EXPECT_FALSE(screen<StageScreen>().menu.visible) << "it may be another's turn";
    tap("Canada");
    // A click without waiting, so the next press comes while the first message is still on its
    // way.
    click("Send message");
    tap("Send message");
    EXPECT_EQ(now(), popMessageSent);
    EXPECT_EQ(server.worlds.at(world).messages.size(), 1U) << "a second press sends nothing";

    as("Ben", showGameMultiplayerOnlineSettings);
    tap("My friends");
    tapPlayer("Ann");
    tap("Accept");
    EXPECT_EQ(game.profile.playerNumFriends, 1);
    EXPECT_THAT(said(), HasSubstr("Friendship Confirmed"));
    as("Ben", showGameMultiplayerOnlineMessagesLobby);
    EXPECT_THAT(said(), HasSubstr("France writes to Brazil " + shown(Map::messageText(1000), "Canada")));
    list().rows.pick(0);
    EXPECT_THAT(said(), HasSubstr("Friendship Confirmed"));
    tap("Back");
    list().rows.act(0);
    EXPECT_THAT(said(), HasSubstr("Send message to France"));
    tap("Choose a message");
    tap(shown(Map::messageText(3)));
    tap("Send message");
    tap("Close");
    EXPECT_THAT(said(), HasSubstr("All messages: 2"));

    as("Ann", showGameMultiplayerOnlineMessagesLobby);
    filterBy("Received");
    ASSERT_EQ(list().rows.rows.size(), 1U);
    EXPECT_EQ(list().rows.rows[0].detail, shown(Map::messageText(3)));
    visit(showGameMultiplayerOnlineFriendsLobby);
    tapPlayer("Ben");
    EXPECT_FALSE(isThere("Accept"));
    tap("Remove");
    EXPECT_TRUE(list().rows.rows.empty());
    EXPECT_TRUE(list().empty.visible);
    // Ann removed the friendship, but the entry checked is Ben's: the server has to end it on his
    // side too.
    EXPECT_EQ(server.players.at(ben).friends.at(ann), FriendStatus::kNone);
}

TEST_F(OnlinePeople, AListKeepsItsPageUntilTheFilterChangesOrThePageIsGone)
{
    server.addCrowd();
    online.signIn("Ann");
    visit(showGameMultiplayerOnlineFriendsLobby);
    EXPECT_FALSE(list().pageBack.possible);
    turn(&ListScreen::pageForward);
    turn(&ListScreen::pageForward);
    EXPECT_FALSE(list().pageForward.possible);

    // Opening a player and coming back uses the list already loaded: the number of requests must
    // not grow.
    const int requests = web.requests;
    list().rows.pick(0);
    press(Key::Escape);
    settle();
    EXPECT_EQ(web.requests, requests);
    // The 23 entries fill two pages of ten and leave 3 on the third. Once those are removed there
    // is no page 3, so the list falls back to page 2 of the remaining 20.
    for (const std::size_t rows : {3, 2, 1}) {
        EXPECT_EQ(list().page.text, "3");
        ASSERT_EQ(list().rows.rows.size(), rows);
        list().rows.pick(0);
        tap(isThere("Remove") ? "Remove" : "Withdraw request");
    }
    EXPECT_EQ(list().page.text, "2");
    EXPECT_THAT(said(), HasSubstr("Friends and requests: 20"));

    // A new filter starts at page 1. Its 12 friends need a second page, so there is a page to turn
    // to.
    filterBy("Friends only");
    EXPECT_EQ(list().page.text, "1");
    turn(&ListScreen::pageForward);
    EXPECT_THAT(said(), HasSubstr("Friends only: 12"));
    press(Key::Escape);
    tap("My friends");
    EXPECT_EQ(list().page.text, "1");
    EXPECT_THAT(said(), HasSubstr("Friends and requests: 20"));
}

TEST_F(OnlinePeople, AFailedRequestIsToldAndNeverLooksDone)
{
    server.addCrowd();
    online.signIn("Ann");
    struct Step {
        const char* what;
        std::function<void()> prepare, ask;
    };
    const auto friends = [&] { visit(showGameMultiplayerOnlineFriendsLobby); };
    // Pairs what leads up to a request with what sends it, so that the mishap can be set between
    // the two and hits no earlier request.
    const std::vector<Step> steps{
        {"the first page", [&] { visit(showGameMultiplayerOnlineSettings); }, [&] { tap("My friends"); }},
        {"the next page", friends, [&] { turn(&ListScreen::pageForward); }},
        {"a filter", friends, [&] { filterBy("Requests only"); }},
        {"an invitation", [&] { showPlayerInfo({.playerID = 130}, showGameMultiplayerOnlineSettings); },
         [&] { tap("Send friend request"); }}};
    for (const Step& step : steps) {
        for (const Mishap mishap : {Mishap::None, Mishap::Rubbish, Mishap::Dropped, Mishap::LateReply}) {
            SCOPED_TRACE(step.what + (", mishap " + std::to_string(static_cast<int>(mishap))));
            step.prepare();
            const std::string before = said();
            spoilNext(mishap);
            step.ask();
            if (mishap == Mishap::LateReply) {
                // The player has moved to another screen when the reply arrives; it must not pull
                // them back.
                visit(showGameCreditScreen);
                web.deliverLate();
                settle();
                EXPECT_EQ(now(), showGameCreditScreen);
            } else if (mishap == Mishap::Dropped) {
                ASSERT_EQ(now(), popErrorShow);
                EXPECT_THAT(said(), HasSubstr(errorMessage(ErrorMessageCode::NoConnection)));
            } else {
                closeError(ErrorMessageCode::ServerProblem);
                EXPECT_EQ(said(), before);
            }
        }
    }

    friends();
    list().rows.pick(0);
    web.mishaps = {Mishap::HttpError};
    tap("Remove");
    ASSERT_EQ(now(), popErrorShow);
    EXPECT_EQ(server.players.at(game.uID).friends.at(101), FriendStatus::kFriends);
}

TEST_F(OnlinePeople, ANicknameIsOnesOwnOnlyOnceTheServerAgrees)
{
    // Ben signs in first so that the name is taken by the time Ann asks for it.
    online.signIn("Ben");
    online.signIn("Ann");
    visit(showGameMultiplayerOnlineSettings);
    tap("Set nickname");
    submit({"Ben"});
    EXPECT_THAT(popup().fields[0].refused, HasSubstr("taken"));
    EXPECT_EQ(game.profile.nickname, "Ann");
    // The popup stayed open after the refusal, so this goes into the same field. "An_na!" comes
    // back as "Anna": the underscore and the exclamation mark are dropped.
    submit({"An_na!"});
    EXPECT_THAT(said(), HasSubstr("Your new nickname is set."));
    tap("Close");
    EXPECT_THAT(said(), HasSubstr(shown(labelled("Player", typed("Anna")))));
}

TEST_F(OnlinePeople, AnAccountComesToAnotherDeviceThoughItsPasswordIsForgotten)
{
    std::string mailed;
    // The code is the last word of the mail. Without a space rfind gives npos, and npos + 1 is 0,
    // so the whole text would be taken.
    server.mail = [&](const std::string&, const std::string& words) { mailed = words.substr(words.rfind(' ') + 1); };
    const int ann = online.signIn("Ann");
    visit(showGameMultiplayerOnlineSettings);
    tap("Connect account");
    tap("Connect account");
    submit({"ann@example.org", "forgotten"});
    EXPECT_THAT(said(), HasSubstr("ann@example.org"));
    EXPECT_THAT(*readWholeFile(SaveManager::pathProd()), Not(HasSubstr("forgotten")));
    tap("Close");
    EXPECT_FALSE(isThere("Load account"));

    SaveManager::PlayerSettings().win = 0;
    online.signIn("Tablet");
    visit(menuConnectAccount);
    tap("Forgot password");
    submit({"ann@example.org"});
    submit({"no code"});
    EXPECT_THAT(said(), HasSubstr("This code is wrong"));
    tap("Send code");
    tap("Close");
    tap("Connect account");
    EXPECT_TRUE(isThere("Connect")) << "the code that was sent connects nothing";
    tap("Close");
    tap("Forgot password");
    submit({mailed});
    // The mailed code also goes into field 1, where the connect form takes the password: it opens
    // the account in place of the forgotten one.
    popup().fields[1].type(mailed);
    tap("Load");
    tap("Close");
    press(Key::Escape);
    EXPECT_EQ(game.uID, ann);
    EXPECT_THAT(said(), HasSubstr("Ann"));
    EXPECT_TRUE(isThere("Connected account"));
}

TEST_F(OnlinePeople, AnAccountStepThatFailsSaysSoAndKeepsNoPassword)
{
    for (const char* form : {"Connect account", "Load account", "Forgot password"}) {
        for (const Mishap mishap : {Mishap::None, Mishap::Rubbish, Mishap::Dropped, Mishap::LateReply}) {
            SCOPED_TRACE(form + (", mishap " + std::to_string(static_cast<int>(mishap))));
            web.meddle = {};
            online.signIn("Ann");
            visit(menuConnectAccount);
            tap(form);
            // Kept as a reference, so its fields can be checked after the screen has changed.
            Popup& shownForm = popup();
            const std::string button = shownForm.yes.text;
            // submit() types just the address, so "secret" stays in field 1 until the form itself
            // empties it, whatever becomes of the request.
            shownForm.fields[1].text = "secret";
            spoilNext(mishap);
            submit({"ann@example.org"});
            EXPECT_EQ(shownForm.fields[1].text, "");
            if (mishap == Mishap::LateReply) {
                visit(showGameCreditScreen);
                web.deliverLate();
                settle();
                EXPECT_EQ(now(), showGameCreditScreen);
            } else {
                EXPECT_THAT(said(),
                            HasSubstr(errorMessage(mishap == Mishap::None      ? ErrorMessageCode::NotRecognised
                                                   : mishap == Mishap::Rubbish ? ErrorMessageCode::ServerProblem
                                                                               : ErrorMessageCode::NoConnection)));
                EXPECT_TRUE(isThere(button));
            }
            EXPECT_FALSE(Online::hasAccount());
            // When "Load" is clearly refused the device stays signed in. With a garbled, lost or
            // late reply the server may already have switched accounts, so signedIn has to be
            // false.
            EXPECT_EQ(game.signedIn, button != "Load" || mishap == Mishap::None) << "the device may be another's now";
        }
    }
}

TEST_F(OnlinePeople, EmailsCanBeChosenOnceTheAddressIsConfirmed)
{
    online.signIn("Ann");
    visit(showGameMultiplayerOnlineSettings);
    tap("E-mail: settings");
    tap("Turns only");
    closeError(ErrorMessageCode::NoAddressGiven);

    tap("E-mail address");
    const int requests = web.requests;
    for (int tries = 0; tries < 5; ++tries) submit({"nowhere"});
    // Five tries make four requests: the last is stopped on the device and marked in the field.
    EXPECT_EQ(web.requests, requests + 4);
    EXPECT_THAT(popup().fields[0].refused, HasSubstr("Too many tries"));
    EXPECT_EQ(game.profile.playerContactOption, "");
    tap("Close");
    press(Key::Escape);
    tap("E-mail: settings");
    tap("E-mail address");
    submit({"ann@example.org"});
    tap("Turns only");
    closeError(ErrorMessageCode::AddressNotConfirmed);

    tap("Send e-mail again");
    tap("Close");
    EXPECT_FALSE(isThere("Send e-mail again"));
    tap("Refresh");
    // A refused change leaves the old option marked active; the mark moves after the server
    // accepts the same tap below.
    answerWith(2);
    tap("Turns only");
    closeError(ErrorMessageCode::ServerProblem);
    EXPECT_TRUE(isThere("Turns and messages (active)"));
    tap("Turns only");
    EXPECT_TRUE(isThere("Turns only (active)"));
}
