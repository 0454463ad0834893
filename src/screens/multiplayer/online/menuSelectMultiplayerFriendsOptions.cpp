/*
 * Shows what can be done about one row of the friends list and carries out the choice.
 * `showFriendOptions` puts the row into the screen and opens it; `refresh` then derives the
 * choices from the friend's status. A choice goes through `send`, which asks the server, corrects
 * the player's own count of friends and returns to the list.
 */
#include "screens/multiplayer/online/menuSelectMultiplayerFriendsOptions.h"

#include "online/Account.h"
#include "online/Labels.h"
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "state/CV_Handler.h"

#include <algorithm>

namespace {

using namespace FriendStatus;
constexpr ScreenName kList = ScreenName::showGameMultiplayerOnlineFriendsLobby;

/// Accepts, turns down or withdraws a friend request, or ends a friendship.
class menuSelectMultiplayerFriendsOptions : public OnlineScreen<ChoiceMenu> {
public:
    TblMultiplayerFriends selectedFriend;

private:
    void refresh() override
    {
        const int status = selectedFriend.friendStatus;
        title.text = shown(labelled(Node::MULTIPL187, Node::GAMEUPDATE1309));
        subtitle.text = shown(typed(selectedFriend.friendNickname));
        leader = {.picture = Multiplayer::CountryLeaderImageOnline(selectedFriend.friendFromCountry)};
        choices.rows.clear();
        // The last argument is the change in the number of friends. Accepting adds one and ending
        // a friendship takes one away; turning down or withdrawing a request leaves it alone, as
        // no friendship existed yet.
        if (status == kAsksThePlayer) offer(Node::MULTIPL220, "user-check", Online::approveFriend, +1);
        if (status == kAsksThePlayer) offer(Node::MULTIPL217, "user-x", Online::removeFriend, 0);
        if (status == kRequested) offer(Node::GAMEUPDATE1352, "user-x", Online::removeFriend, 0);
        if (status == kFriends) offer(Node::MULTIPL217, "user-minus", Online::removeFriend, -1);
    }

    using Change = Request<> (*)(int playerID);

    void offer(Node what, const char* icon, Change change, int moreFriends)
    {
        choices.rows.push_back({.text = shown(what), .icon = icon, .onPick = [=, this] { send(change, moreFriends); }});
    }

    void send(Change change, int moreFriends)
    {
        flagsOf(kList).updateData = true;  // also where the answer is never seen
        ask(change(selectedFriend.friendID), [this, moreFriends](Done) {
            // A reference into the shared profile, so the new count is there for other screens
            // too. It stops at 0: a count of 0 with -1 stays 0.
            int& friends = CV_Handler::Instance->profile.playerNumFriends;
            friends = std::max(friends + moreFriends, 0);
            goBack();
        });
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override { return unlessCutOff(failed, kList); }
    void goBack() override { switchScreen(kList, Sounding::GoesOn); }
};

const ScreenOf<menuSelectMultiplayerFriendsOptions> known{
    ScreenName::menuSelectMultiplayerFriendsOptions, [] {
        // A sample row; its status makes `refresh` offer both accepting and turning down.
        known.screen().selectedFriend = {
            .friendID = 102, .friendStatus = kAsksThePlayer, .friendNickname = "Bruno", .friendFromCountry = 22};
    }};

}  // namespace

void showFriendOptions(const TblMultiplayerFriends& row)
{
    // The row is copied, and has to be in place before the switch because `refresh` reads it.
    known.screen().selectedFriend = row;
    switchScreen(ScreenName::menuSelectMultiplayerFriendsOptions, Sounding::GoesOn);
}
