/*
 * Lists the player's friends and open requests in pages, together with the menu that filters them.
 * One ListFilter object ties the two screens together: it names both, labels the filters and holds
 * the one shown. FilteredList calls back for pages, headings and rows, and picking a row opens the
 * options for that friend.
 */
#include "online/ListedPlayer.h"
#include "screens/multiplayer/online/FilteredList.h"
#include "screens/multiplayer/online/PlayerFacts.h"
#include "screens/multiplayer/online/menuSelectMultiplayerFriendsOptions.h"

namespace {

// FilterMenu takes this object as a template argument, so it has to keep static storage.
ListFilter filter{
    .list = ScreenName::showGameMultiplayerOnlineFriendsLobby,
    .menu = ScreenName::menuSelectMultiplayerFriendsFilters,
    .title = [] { return labelled(Node::MULTIPL158, Node::MULTIPL187); },
    .label =
        [](int n) {
            // Numbers other than 2 and 3 share the last text.
            return text(n == 2 ? Node::GAMEUPDATE1365 : n == 3 ? Node::GAMEUPDATE1364 : Node::GAMEUPDATE1366);
        }};

/// The player's friends, and the requests that are open either way.
class showGameMultiplayerOnlineFriendsLobby : public FilteredList<TblMultiplayerFriends> {
public:
    showGameMultiplayerOnlineFriendsLobby()
        : FilteredList(filter, ScreenName::showGameMultiplayerOnlineSettings, Node::MULTIPL212, Tune::Friends)
    {
    }

    bool keepsPlaceAfter(ScreenName screen) const override
    {
        return screen == ScreenName::menuSelectMultiplayerFriendsOptions || FilteredList::keepsPlaceAfter(screen);
    }

private:
    Request<Page<TblMultiplayerFriends>> filtered(int by, int number) override { return Online::friends(by, number); }

    void describe() override
    {
        title.text = shown(Node::MULTIPL207);
        subtitle.text = counted(filter.label(filter.shown));
        offerFilters();
    }

    Row rowOf(const TblMultiplayerFriends& one) override
    {
        Row row = playerRow(playerOf(one));
        if (one.friendStatus == FriendStatus::kAsksThePlayer) row.count = 1;  // an answer is awaited
        // Captured by copy, because the action runs long after the reference was handed in.
        row.onPick = [one] { showFriendOptions(one); };
        return row;
    }
};

const ScreenOf<showGameMultiplayerOnlineFriendsLobby> known{filter.list};
const ScreenOf<FilterMenu<filter>> knownMenu{filter.menu};

}  // namespace
