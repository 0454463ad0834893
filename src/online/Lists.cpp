/*
 * Builds the requests for the lists of online play and turns each reply into a page. Every public
 * function joins a server operation and its form values with a `ListKind` and a row reader from
 * `Replies`, and `listRequest` does the rest. When the reply is handled, its rows replace the
 * stored ones in the `Database`, and the page is read back from there. Found worlds and own worlds
 * share one store, so each of these lists displaces the other.
 */
#include "online/Lists.h"

#include "online/Exchange.h"
#include "online/Replies.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

using namespace ServerOperations;

namespace {

/// Where a list stands in a reply, and where it is kept.
template <class Record>
struct ListKind {
    const char* total;
    const char* items;
    // Pointers to members let one template serve all kinds. They must belong to the same table, or
    // a page would show rows other than those just added.
    void (Database::*clear)();
    void (Database::*add)(Record);
    RowsOf<Record> (Database::*rows)() const;
};

constexpr ListKind<TblMultiplayerWorlds> kWorldList{"totalWorlds", "worldsData", &Database::deleteWorldsLobbyList,
                                                    &Database::addMultiplayerWorldsData, &Database::getLobbyWorldsList};
// The name of the items differs from that in `kWorldList` by its capital W, and names in JSON are
// case-sensitive.
constexpr ListKind<TblMultiplayerHistory> kHistoryList{"totalWorlds", "WorldsData", &Database::deleteMultiplayerHistory,
                                                       &Database::addMultiplayerHistoryData,
                                                       &Database::getMultiplayerHistoryData};
constexpr ListKind<TblMultiplayerFriends> kFriendList{
    "totalFriends", "FriendsData", &Database::deleteMultiplayerFriends, &Database::addMultiplayerFriendsData,
    &Database::getMultiplayerFriendsData};
constexpr ListKind<TblMultiplayerPlayersList> kPlayerList{
    "totalPlayers", "PlayersData", &Database::deleteMultiplayerPlayers, &Database::addMultiplayerPlayersListData,
    &Database::getMultiplayerPlayersData};
constexpr ListKind<TblMultiplayerMessages> kMessageList{
    "totalMessages", "MessagesData", &Database::deleteMultiplayerMessages, &Database::addMultiplayerMessagesData,
    &Database::getMultiplayerMessagesData};

template <class Record>
Request<Page<Record>> listRequest(const ServerOperation& operation, const FormValues& values,
                                  const ListKind<Record>& kind, Record (*read)(const JsonObject&))
{
    // `kind` and `read` are captured by copy, so the handler does not depend on the parameters of
    // a call that has returned.
    return requestOf(operation, values, [kind, read](const ServerReply& reply) {
        const Replies::List list = Replies::list(reply.user(), kind.total, kind.items);
        // All items are read before the table is cleared. If a reader throws on a bad item, the
        // rows of the previous page are still there.
        std::vector<Record> rows;
        for (const JsonObject& item : list.items) rows.push_back(read(item));

        Database& db = *CV_Handler::Instance->db;
        (db.*kind.clear)();
        for (Record& row : rows) (db.*kind.add)(std::move(row));
        // `total` is the server's count over all pages, so it can be larger than the number of
        // rows handed out.
        return Page<Record>{list.total, (db.*kind.rows)()};
    });
}

}  // namespace

Request<Page<TblMultiplayerWorlds>> Online::searchWorlds(SearchBy by, int value)
{
    using enum SearchBy;
    FormValues values{static_cast<int>(by)};
    // The form has a fixed shape: the kind of search, then one value for each field in this order,
    // 0 where it is not searched by. `Scenario` with 3 gives 4, 0, 0, 0, 3, 0, 0; `Nothing` gives
    // seven zeros.
    for (const SearchBy field : {World, Player, Players, Scenario, TurnTime, WinCondition})
        values.emplace_back(field == by ? value : 0);
    return listRequest(kSearchWorlds, values, kWorldList, Replies::foundWorld);
}

Request<Page<TblMultiplayerWorlds>> Online::ownWorlds()
{
    return listRequest(kOwnWorlds, {}, kWorldList, Replies::ownWorld);
}

Request<Page<TblMultiplayerHistory>> Online::history(int page)
{
    return listRequest(kHistory, {page}, kHistoryList, Replies::worldRecord);
}

Request<Page<TblMultiplayerFriends>> Online::friends(int filter, int page)
{
    return listRequest(kFriends, {filter, page}, kFriendList, Replies::friendRow);
}

Request<Page<TblMultiplayerPlayersList>> Online::players(int filter, int page)
{
    return listRequest(kPlayers, {filter, page}, kPlayerList, Replies::player);
}

Request<Page<TblMultiplayerMessages>> Online::messages(int worldID, int filter, int page)
{
    return listRequest(kMessages, {worldID, filter, page}, kMessageList, Replies::message);
}
