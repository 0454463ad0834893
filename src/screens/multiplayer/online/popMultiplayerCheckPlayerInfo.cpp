/*
 * Shows the profile of an online player and lets the user send a friend request from it.
 * `showPlayerInfo` stores the player's record and the screen to return to before it opens the
 * pop-up; the variant that takes an id first finds the record among the seats of the current
 * world. `refresh` decides whether the main button invites or goes back. After an invitation the
 * stored record is updated and the screen behind is marked for reloading.
 */
#include "screens/multiplayer/online/popMultiplayerCheckPlayerInfo.h"

#include "online/Account.h"
#include "online/Labels.h"
#include "online/Multiplayer.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/online/PlayerFacts.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What everybody may know of a player, who can be asked here to be a friend.
class popMultiplayerCheckPlayerInfo : public OnlineScreen<Popup> {
public:
    // A copy, so marking the request here does not touch the record of the list or seat it came
    // from.
    OnlinePlayer viewed;
    ScreenName returnTo = ScreenName::showGameMultiplayerOnlinePlayersLobby;

private:
    void opened() override { SoundManager::loop(Tune::Profile); }

    void refresh() override
    {
        using enum Fact;
        picture.picture = Multiplayer::CountryFlagImageOnline(viewed.playerFromCountry);
        title.text = shown(labelled(Node::MULTIPL206, typed(viewed.nickname)));
        rows.rows = {{.figures = factsOf(viewed, {ID, Home, Language, Wins, Draws, Losses, Rank, Skill,
                                                  ReputationInPoints, AwayFor, Friends, Friendship})}};

        no = {.text = shown(Node::information), .icon = "help-circle", .onClick = [this] {
                  openOptionInformation(name());
              }};
        // Inviting is offered only where nothing stands between the two yet. With a request
        // pending in either direction, an existing friendship or the user's own profile, the
        // button goes back instead.
        const bool stranger = viewed.playerAreFriends == FriendStatus::kNone && viewed.playerID != game.uID;
        yes.text = shown(stranger ? Node::MULTIPL203 : Node::BACK);
        yes.onClick = stranger ? Action<>([this] { sendFriendship(); }) : back.onClick;
    }

    void sendFriendship()
    {
        ask(Online::inviteFriend(viewed.playerID), [this](Done) {
            // Makes the reload below turn the button from inviting to going back, so the same
            // player is not invited twice.
            viewed.playerAreFriends = FriendStatus::kRequested;
            // The screen behind may still hold the old status.
            flagsOf(returnTo).updateData = true;
            reload();
        });
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override { return unlessCutOff(failed, name()); }
    void goBack() override { switchScreen(returnTo, Sounding::GoesOn); }
};

const ScreenOf<popMultiplayerCheckPlayerInfo> known{ScreenName::popMultiplayerCheckPlayerInfo, [] {
                                                        known.screen().viewed = game.profile;
                                                        // A sample made from the user's own profile, with
                                                        // another id so that it does not count as the user.
                                                        known.screen().viewed.playerID = game.uID - 1;
                                                    }};

}  // namespace

void showPlayerInfo(const OnlinePlayer& player, ScreenName returnTo)
{
    known.screen().viewed = player;
    known.screen().returnTo = returnTo;
    switchScreen(ScreenName::popMultiplayerCheckPlayerInfo, Sounding::GoesOn);
}

void showPlayerInfo(int playerID, ScreenName returnTo)
{
    // Seat 0 means that the player was not found, and then nothing opens. Otherwise the seat's
    // record goes to the overload above.
    if (const int seat = Multiplayer::seatOf(playerID)) showPlayerInfo(game.seat[seat], returnTo);
}
