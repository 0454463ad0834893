#pragma once

#include "state/GameKinds.h"

/// The places of the sandbox's values in `custom`.
namespace Sandbox {

enum Value : int {
    kAggressiveness = 1,  ///< of the computer players, 1 to 6
    kDefenseShare,        ///< this and the next four: their budgets, in percent
    kEconomyShare,
    kResearchShare,
    kRelationsShare,
    kSpiesShare,
    kUnlimitedMoney,  ///< for nobody, `kForEverybody` or `kForPeople`
    kWarheads,        ///< `kKept` or `kRemoved`
    kUnitedNations,   ///< the same
    kValues = 15,     ///< so many are stored
};

enum : int { kForEverybody = 1, kForPeople };
enum : int { kKept = 1, kRemoved };

}  // namespace Sandbox

/// The game in play and the choices for a new one.
struct GameSetup {
    int typeOfGamePlaying;  ///< one of `GameType`
    int gameScenario;
    int actualTurnNumber;  ///< the month under which news are stored
    int initiateTurn;      ///< 1 lets the world have its month whoever passed the turn
    int GameEndStatus;     ///< one of `Ending`
    int GameEndType;       ///< how it was lost: one of `RelationsValue`

    int selectedCountryDone;
    int selectedDifficultyDone;
    int AIPlayersSelect;  ///< computer players
    int playerIDSelect;   ///< the seat for which a country is being picked

    int custom[Sandbox::kValues + 1];  ///< by `Sandbox::Value`; 0 where nothing was chosen

    bool severalPeople() const
    {
        return typeOfGamePlaying == GameType::kHotSeat || typeOfGamePlaying == GameType::kOnline;
    }
    bool hasWarheads() const { return custom[Sandbox::kWarheads] < Sandbox::kRemoved; }
    bool hasUnitedNations() const { return custom[Sandbox::kUnitedNations] < Sandbox::kRemoved; }
};
