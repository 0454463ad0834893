/*
 * Lists the messages of the world at hand, narrowed by a filter that the player picks in a second
 * screen. The filter object ties the two together: it names both screens, supplies the labels and
 * holds the number now shown, which reaches the server through filtered. From a row the player can
 * open the sender's profile or write back.
 */
#include "online/ListedPlayer.h"
#include "online/Multiplayer.h"
#include "screens/multiplayer/MessageComposer.h"
#include "screens/multiplayer/online/FilteredList.h"
#include "screens/multiplayer/online/popMultiplayerCheckPlayerInfo.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineMessageSend.h"
#include "state/CV_Handler.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

ListFilter filter{
    .list = ScreenName::showGameMultiplayerOnlineMessagesLobby,
    .menu = ScreenName::menuSelectMultiplayerMessagesFilters,
    .title = [] { return labelled(Node::MULTIPL158, Node::MULTIPL149); },
    .label =
        [](int n) {
            // Numbers 2 and 3 have words of their own; any other number, such as 0 or 1, falls
            // through to the last label.
            return text(n == 2 ? Node::GAMEUPDATE1388 : n == 3 ? Node::GAMEUPDATE1389 : Node::GAMEUPDATE1387);
        }};

/// What the player and the others of the world at hand have written to each other.
class showGameMultiplayerOnlineMessagesLobby : public FilteredList<TblMultiplayerMessages> {
public:
    showGameMultiplayerOnlineMessagesLobby()
        : FilteredList(filter, ScreenName::showGameMultiplayerOnlineGameLobby, Node::MULTIPL142, Tune::Messages)
    {
    }

    bool keepsPlaceAfter(ScreenName screen) const override
    {
        using enum ScreenName;
        // Writing from a row leads through the message screen and then popMessageSent before it
        // comes back here, so both must be named for the list to keep its place.
        return screen == popMultiplayerCheckPlayerInfo || screen == showGameMultiplayerOnlineMessageSend ||
               screen == popMessageSent || FilteredList::keepsPlaceAfter(screen);
    }

private:
    Request<Page<TblMultiplayerMessages>> filtered(int by, int number) override
    {
        return Online::messages(game.world.worldID, by, number);
    }

    void describe() override
    {
        title.text = shown(Node::MULTIPL149);
        subtitle.text = counted(filter.label(filter.shown));
        offerFilters();
    }

    // Text and action both follow the sender: the action passes the sender's id and country to
    // writeMessageTo, with this screen as the one to return to.
    Row rowOf(const TblMultiplayerMessages& message) override
    {
        const int sender = message.mCountrySelectSender, receiver = message.mCountrySelectReceiver;
        return {.id = message.mID,
                .text =
                    shown(Node::thecountry, Map::CountryText(sender), Node::GAMEUPDATE1391, Map::CountryText(receiver)),
                .detail = shown(messageWords(message.mMessage, message.mCountry)),
                .picture = Map::CountryLeaderImageSprite(sender),
                .tile = Map::CountryLeaderImageSprite(receiver),
                .action = shown(Node::GAMEUPDATE1390),
                .onPick = [this, player = playerOf(message)] { showProfile(player); },
                .onAction = [this, id = message.mSenderID, sender] { writeMessageTo(id, sender, name()); }};
    }

    /// A message does not say whether the two are friends, but a seat does.
    void showProfile(OnlinePlayer player) const
    {
        // Seat 0 stands for no seat found, and the flag then stays as playerOf left it. The player
        // is passed by value, so the change touches only this copy.
        if (const int seat = Multiplayer::seatOf(player.playerID))
            player.playerAreFriends = game.seat[seat].playerAreFriends;
        showPlayerInfo(player, name());
    }
};

// Both screens are registered under the names held in the filter, so a name is changed there and
// nowhere else.
const ScreenOf<showGameMultiplayerOnlineMessagesLobby> known{filter.list};
const ScreenOf<FilterMenu<filter>> knownMenu{filter.menu};

}  // namespace
