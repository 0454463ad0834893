#pragma once

#include <string>

/// Which clip belongs to what happened; the names are in assets/data/clips.csv.
class Animations {
public:
    /// What a list shows that has nothing to list.
    static constexpr const char* kNoNews = "nonews_l";

    static std::string GetUNGifByOP_Large(int nsNews);
    static std::string GetSpyGifByOP_Large(int nsNews);
    static std::string GetWarGifByOP_Large(int warOPID, int warWin);
    static std::string GetDiplomacyOP_Large(int relationsSelected, int opCeaseFireData, int opThreatenData);
    static std::string GetEndGameAnim_Large(bool won, int DifficultyX);
};
