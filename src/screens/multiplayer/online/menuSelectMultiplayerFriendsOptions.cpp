#include "screens/multiplayer/online/menuSelectMultiplayerFriendsOptions.h"

#include "online/Account.h"
#include "online/Labels.h"
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/OnlineScreen.h"

namespace {

using namespace FriendStatus;
constexpr ScreenName kList = ScreenName::showGameMultiplayerOnlineFriendsLobby;

TblMultiplayerFriends selectedFriend;

/// Accepts, turns down or withdraws a friend request, or ends a friendship.
class menuSelectMultiplayerFriendsOptions : public OnlineScreen<ChoiceMenu> {
    void refresh() override
    {
        const int status = selectedFriend.friendStatus;
        title.text = shown(labelled(Node::MULTIPL187, Node::GAMEUPDATE1309));
        subtitle.text = shown(typed(selectedFriend.friendNickname));
        leader = {.picture = Multiplayer::CountryLeaderImageOnline(selectedFriend.friendFromCountry)};
        choices.rows.clear();
        if (status == kAsksThePlayer) offer(Node::MULTIPL220, "user-check", Online::approveFriend);
        if (status == kRequested) offer(Node::GAMEUPDATE1352, "user-x", Online::removeFriend);
        if (status == kFriends || status == kAsksThePlayer) offer(Node::MULTIPL217, "user-minus", Online::removeFriend);
    }

    void offer(Node what, const char* icon, Request<> (*request)(int playerID))
    {
        choices.rows.push_back({.text = shown(what), .icon = icon, .onPick = [this, request] {
                                    // Whatever comes of it, also unseen, the list shows what the server knows.
                                    flagsOf(kList).updateData = true;
                                    ask(request(selectedFriend.friendID), [this](Done) { goBack(); });
                                }});
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override { return unlessCutOff(failed, kList); }
    void goBack() override { switchScreen(kList, Sounding::GoesOn); }
};

const ScreenOf<menuSelectMultiplayerFriendsOptions> known{ScreenName::menuSelectMultiplayerFriendsOptions, [] {
                                                              selectedFriend = {.friendID = 102,
                                                                                .friendStatus = kAsksThePlayer,
                                                                                .friendNickname = "Bruno",
                                                                                .friendFromCountry = 22};
                                                          }};

}  // namespace

void showFriendOptions(const TblMultiplayerFriends& row)
{
    selectedFriend = row;
    switchScreen(ScreenName::menuSelectMultiplayerFriendsOptions, Sounding::GoesOn);
}
