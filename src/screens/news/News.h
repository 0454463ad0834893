#pragma once

#include "localisation/Node.h"
#include "rules/Spy.h"
#include "state/records/NewsRecords.h"

#include <cstdint>
#include <string>

namespace Diplomacy {
struct Report;
}

/// News in words, to be finished and shown. A text without words for what it is asked is empty.
namespace News {

/// What a country bought: its technology, or weapons from itself, another country or the black market.
std::string EconomyNewsText(int Type, int Data, int Quantity, int Supplier, int countryID);

/// Strokes of luck, acts of rebels and the ends of world missions.
std::string generalNewsText(int newsType, int newsData);
std::string generalNewsImage(int newsType);

/// What one country did to another stands between their names, how it ended behind them. Of military assistance the
/// numbers are those of the units sent, in the order of `kAssistance`; else see `TblRelationsNews`.
std::string RelationsNewsText1(int relationsTypeText);
std::string RelationsNewsText2(int relationsTypeText, int opCeaseFireData, int opThreatenData, int sendingMoneyAmount,
                               int extraData1 = 0, int extraData2 = 0, int extraData3 = 0, int extraData4 = 0,
                               int extraData5 = 0);

/// All of it with both names, as the relations news tell it.
std::string relationsStory(const TblRelationsNews& news);

/// The same for the player who has just acted.
std::string relationsResult(const Diplomacy::Report& report);

/// How a spy mission ended, in figures. What they mean depends on how it ended.
struct SpyFigures {
    int SpyDataShow = 0;   // an amount, a kind of thing or a country
    int frameCountry = 0;  // a number of levels or the country that is blamed
    std::int64_t TroopsLost = 0;
    int APCsLost = 0, TanksLost = 0, RebelsJoin = 0, RebelsLeft = 0;
};

SpyFigures spyFigures(const Spy::Report& report);

// `nsNews` is how the mission ended, one of `Spy::ResultCode`.
std::string CheckSpyType(int nsNews);        // the mission
std::string CheckSpyNewsStatus(int nsNews);  // succeeded or failed

// For the country that sent the spies: what happened, and what came of it.
std::string GetSpyText1ByOP(int nsNews);
std::string GetSpyText2ByOP(int nsNews, const SpyFigures& figures);

// The same for the one that was spied on.
std::string GetSpyText3ByOP(int nsNews);
std::string GetSpyText4ByOP(int nsNews, const SpyFigures& figures);

/// A war operation to be told. Names are those of the current language.
struct WarStory {
    int MissionType = 0;
    std::string CountryNameX, CountryNameY, TargetCapital;
    int WarWin = 0;
    int BlockadeX = 0, BlockadeY = 0;  // that side is under blockade now
    int targetCountryFrame = 0;        // who is blamed for what commandos did
    int LevelWinning = 0;              // how clearly a full-scale attack was decided, 1 to 10
    std::string hit;                   // what an air raid or a cyber attack was about; empty when it did no damage
    bool unharmed = false;             // neither side lost anything, so nobody drove the attacker off
};

std::string TitleTextAttacker(const WarStory& story);  // for who sent it, just now
std::string TitleTextWarShow(const WarStory& story);   // for the news

std::string AttackTextStatus(int WarWin);
std::string SuperPowersNewsText(int CiviliansLost);

/// What was hit: warhead programs 1 nuclear, 2 biological, 3 chemical; 4 industry, 5 military industry, 6 banks.
std::string targetText(int target);
std::string technologyDestroyedText(int TechnologyType, int destroyData);
std::string WarHeadText(int WarHeadType);

/// A text of the language files with what follows its first sentence on a line of its own.
std::string inTwoLines(const std::string& text);
std::string withoutFullStop(std::string line);

/// "Lost ships: 1": as a label it reads right with any number.
std::string unitsLost(Node units, std::int64_t number);

/// "Technology lost, tanks: 3 levels". The kind may be `Node::noText`.
std::string levelsLost(Node how, Node kind, int number);

}  // namespace News
