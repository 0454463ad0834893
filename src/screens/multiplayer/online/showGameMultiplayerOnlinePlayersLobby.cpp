/*
 * Lists the server's players page by page, ordered by a measure that the player picks in a filter
 * menu. The filter holds the number of the measure, which filtered passes to the server and
 * topPlayersBy turns into words. Each row is built from a converted copy of the player, and
 * picking it opens that player's details.
 */
#include "online/Labels.h"
#include "online/ListedPlayer.h"
#include "screens/multiplayer/online/FilteredList.h"
#include "screens/multiplayer/online/PlayerFacts.h"
#include "screens/multiplayer/online/popMultiplayerCheckPlayerInfo.h"

namespace {

std::string topPlayersBy(int n)
{
    // Numbers 2 and 3 have measures of their own, and any other number, such as 1, takes the last
    // one.
    const Node measure = n == 2 ? Node::GAMEUPDATE1332 : n == 3 ? Node::by_activity : Node::GAMEUPDATE1399;
    return labelled(Node::top_players, measure);
}

ListFilter filter{.list = ScreenName::showGameMultiplayerOnlinePlayersLobby,
                  .menu = ScreenName::menuSelectMultiplayerPlayersFilters,
                  .title = [] { return labelled(Node::MULTIPL158, Node::MULTIPL85); },
                  .label = topPlayersBy};

/// All players of the server, the best first.
class showGameMultiplayerOnlinePlayersLobby : public FilteredList<TblMultiplayerPlayersList> {
public:
    showGameMultiplayerOnlinePlayersLobby()
        : FilteredList(filter, ScreenName::showGameStartMultiPlayerOnlineScreen, Node::MULTIPL85, Tune::Players)
    {
    }

    bool keepsPlaceAfter(ScreenName screen) const override
    {
        // Closing a player's details brings the reader back to the same place in the list, not to
        // its start.
        return screen == ScreenName::popMultiplayerCheckPlayerInfo || FilteredList::keepsPlaceAfter(screen);
    }

private:
    Request<Page<TblMultiplayerPlayersList>> filtered(int by, int number) override
    {
        return Online::players(by, number);
    }

    void describe() override
    {
        title.text = shown(labelled(Node::MULTIPL85, Node::achievements5));
        subtitle.text = counted(text(Node::MULTIPL214));
        empty.text = shown(labelled(Node::MULTIPL85, 0));
        offerFilters();
    }

    Row rowOf(const TblMultiplayerPlayersList& one) override
    {
        // Converted once, so the row and the details opened from it show the same data.
        const OnlinePlayer player = playerOf(one);
        Row row = playerRow(player);
        // This replaces whatever detail playerRow set, where the other fields of the row are kept.
        row.detail = shown(listed({Multiplayer::CountryTextOnline(player.playerFromCountry),
                                   Language::getLanguageText(player.playerLanguage),
                                   labelled(Node::MULTIPL187, Functions::getFormatedAmount(player.playerNumFriends))}));
        // The player is copied into the callback, since the local one is gone when the row is
        // picked.
        row.onPick = [this, player] { showPlayerInfo(player, name()); };
        return row;
    }
};

const ScreenOf<showGameMultiplayerOnlinePlayersLobby> known{filter.list};
const ScreenOf<FilterMenu<filter>> knownMenu{filter.menu};

}  // namespace
