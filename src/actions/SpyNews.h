#pragma once

#include "rules/Spy.h"

#include <optional>

/// Tells the target what spies did there.
void writeSpyNews(const Spy::Outcome& outcome);

/// As much of a mission as its news has kept; nothing when there is no such news.
std::optional<Spy::Report> readSpyNews(int SpyID);
