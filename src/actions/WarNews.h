#pragma once

#include "rules/war/WarReport.h"
#include "state/records/NewsRecords.h"

/// What the war news keep of a battle, written and read by one list of its figures for each kind.
namespace War {

/// The figures of an operation, and those of a war across a border or from the sea.
LongArray operationNews(const Report& report);
LongArray fullScaleNews(const Report& report);

/// Adds a battle to the news of the month.
void tellNews(const Report& report);

/// The figures are all zeros for news that keep no battle.
Report reportOf(const TblWarNews& news);

/// Whether the news keep enough for a report.
bool hasReport(const TblWarNews& news);

}  // namespace War
