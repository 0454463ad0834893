#pragma once

#include "online/Request.h"
#include "state/Table.h"
#include "state/records/OnlineRecords.h"

/// One page of a list. Its rows are also the ones that the `Database` hands out until the next page of that kind.
template <class Record>
struct Page {
    int total = 0;  ///< rows of all pages
    RowsOf<Record> rows;
};

enum class SearchBy { Nothing, World, Player, Players, Scenario, TurnTime, WinCondition };

/// Pages count from 1; `filter` is the row of the list's filter menu, 1 to 3.
namespace Online {

inline constexpr int kRowsOfPage = 10;
inline constexpr int kRowsOfHistoryPage = 5;

// All at once, the newest first.
Request<Page<TblMultiplayerWorlds>> searchWorlds(SearchBy by = SearchBy::Nothing, int value = 0);
Request<Page<TblMultiplayerWorlds>> ownWorlds();

Request<Page<TblMultiplayerHistory>> history(int page);
Request<Page<TblMultiplayerFriends>> friends(int filter, int page);
Request<Page<TblMultiplayerPlayersList>> players(int filter, int page);
Request<Page<TblMultiplayerMessages>> messages(int worldID, int filter, int page);

}  // namespace Online
