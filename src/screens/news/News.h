#pragma once

#include <string>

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
inline constexpr int kMilitaryAssistance = 34;

}  // namespace News
