#pragma once

#include "state/central/WarValues.h"
#include "state/records/NewsRecords.h"

/// What the war news keep of a battle, written and read by one list of its figures for each kind.
namespace War {

/// The figures as they are read back. It has the names of the central state, where those of the next battle stand.
using Report = WarValues;

/// Of the battle in the central state: an operation, or a war across a border or from the sea.
LongArray operationNews();
LongArray fullScaleNews();

/// All zeros for news that keep no battle. `TechnologyType` is what was hit, see `News::targetText`.
Report reportOf(const TblWarNews& news);

/// Whether the news keep enough for a report.
bool hasReport(const TblWarNews& news);

}  // namespace War
