#pragma once

#include <cstdint>
#include <string>

/// What is known of the countries. This header has who they are and what they start with; others add what they ask of
/// the running game. No id is an error: what is no country gets the answer for nobody.
namespace Map {

// Texts of the current language, to be joined and shown.

const std::string& CountryText(int CountryID);
const std::string& OwnerCountryText(int ownerID);  // 1000 and the owner's id, as relations have it
const std::string& CapitalText(int CountryID);

/// Pictures are named as their files are, without the ending.
std::string CountryImageSprite(int CountryID);
std::string CountryLeaderImageSprite(int CountryID);
std::string CountryBaseColor(int CountryID);

// Start values. Any id that is no country gives what all countries start with in an equal start.

int CountryBaseLand(int CountryID);   // km²
int CountryBaseMoney(int CountryID);  // millions
std::int64_t CountryBaseCivilians(int CountryID);
double CountryBaseBirthRate(int CountryID);  // births per 1,000 people and year
int CountryBaseTroops(int CountryID);
int CountryBaseReserves(int CountryID);
int CountryBaseAPCs(int CountryID);
int CountryBaseTanks(int CountryID);
int CountryBaseAntiAir(int CountryID);
int CountryBaseArtillery(int CountryID);
int CountryBaseHelicopters(int CountryID);
int CountryBaseJets(int CountryID);
int CountryBaseShips(int CountryID);
int CountryBaseSubmarines(int CountryID);
int CountryBaseBallisticMissiles(int CountryID);

}  // namespace Map
