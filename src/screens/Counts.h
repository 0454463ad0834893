#pragma once

#include "rules/Units.h"

#include <cstdint>
#include <string>

// Numbers with what they count, to be joined and shown. Money has `Money.h`.

/// "1,500 tanks". One of a kind stands as a label, "tanks: 1", since units are named in the plural.
std::string counted(std::int64_t number, Units::Kind kind);

/// "551,500 km²"
std::string area(int squareKilometres);
