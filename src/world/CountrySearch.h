#pragma once

#include "state/Table.h"
#include "state/records/GameRecords.h"

#include <string>

// The search for a country. It finds any part of a name, in small letters or capitals, with or without accents.

int countCountriesFound(int langID, const std::string& countryName);
RowsOf<TblCountriesOrder> getCountriesFoundData(int langID, const std::string& countryName);
