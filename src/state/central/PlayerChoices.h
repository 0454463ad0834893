#pragma once

struct WarRoomChoice {
    enum : int { kAttackWindow = 1, kMissileWindow, kForcesWindow };

    int windowType = kAttackWindow;
    int selectedMission = 0;  ///< one of `WarOperationCode`
    int targetCountry = 0;
    int selectedQuantity = 0;  ///< missiles to launch
};

struct SpyCenterChoice {
    int selectedMission = 0;
    int targetCountry = 0;
};

struct UnitedNationsChoice {
    int selectedUNType = 0;
    int targetCountry = 0;      ///< of a resolution that frees a country: 1000 and its id
    int selectedBribePool = 0;  ///< millions; 1 when the choice was to do without
    int selectedBribePoolPerCiv = 0;

    int resolutionIDGet = 0;  ///< the resolution to vote on or to look at
    bool addBribe = false;    ///< the bribe menus are for a bribe against that one
    int counterBribePool = 0;
};

struct TechnologyChoice {
    int quantityTechnologyBuy = 1;  ///< levels at a time
};

struct WeaponsChoice {
    int SupplierID = 0;         ///< a country, the own industry or the black market
    int weaponTypeCheckID = 0;  ///< what is to be bought there
};

/// What the person whose turn it is has chosen on the screens and not yet carried out. Each screen has its own, 0
/// stands for nothing, and no rule or step of the turn reads any of it.
struct PlayerChoices {
    WarRoomChoice warRoom;

    SpyCenterChoice spyCenter;

    UnitedNationsChoice unitedNations;

    TechnologyChoice technology;

    WeaponsChoice weapons;
};
