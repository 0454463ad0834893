#pragma once

#include <cstdint>

/// What the error pop-up says: why something cannot be done, or in a few cases that it has been done. The numbers 49,
/// 66, 67 and 88 have their words, but nothing raises them.
enum class ErrorMessageCode {
    None,

    OwnCountryIsOut = 140,  ///< its leader still sees the month in which it fell

    // Diplomacy
    NoMoneyForDiplomacy = 1,
    AidAlreadySent = 2,
    TooWeakToSendAid = 3,
    TooWeakToGiveIndependence = 4,
    HelpAlreadyAsked = 5,
    NotSoManyAPCs = 80,
    NotSoManyTanks = 81,
    NotSoMuchArtillery = 82,
    NotSoMuchAntiAir = 83,
    NotSoManyHelicopters = 84,
    NotSoManyJets = 85,
    NotSoManyShips = 86,
    NotSoManySubmarines = 87,

    // Buying, and the choice of a country
    NotEnoughMoney = 6,
    NoCountryFits = 7,
    NeedsNoTarget = 8,
    RelationsTooGoodWithAll = 9,
    CanOnlyAfford = 15,  ///< about: how many units

    // Setting up and saving a game
    OnlyInSinglePlayer = 11,
    NoDifficultyChosen = 12,
    NoCountryChosen = 13,
    SharesDoNotAddUp = 14,
    WrongNumberOfPlayers = 19,

    // Spies
    NoMissionChosen = 16,
    NoTargetChosen = 17,
    TargetAlreadyHit = 18,
    ProtectedByBlackout = 74,
    ProtectedByGuards = 77,
    ProtectedBySafeBank = 78,
    NoDrone = 112,

    // Messages between players
    MessageNeedsCountry = 20,
    NoMessageChosen = 21,
    NoMessages = 22,

    // War: what an operation takes
    NoWarTargetChosen = 10,
    NoOperationChosen = 23,
    TooFewTroopsToMove = 24,
    TooFewJetsToBombForces = 25,
    TooFewJetsToBombIndustry = 26,
    TooFewJetsToBombCities = 27,
    TooFewJetsToBombProgrammes = 28,
    TooLittleArtillery = 29,
    TooFewHelicopters = 30,
    NoShips = 31,
    TooFewTroopsForRaid = 32,
    TooFewJetsForAirSuperiority = 33,
    TooFewTroopsAgainstRebels = 34,
    NoRebels = 35,
    TooFewSubmarines = 36,
    FleetTooSmall = 37,
    TooFewTroopsForCommandos = 38,
    NoBallisticTechnology = 39,
    NotSoManyMissiles = 40,
    NoChemicalWarheads = 41,
    NoBiologicalWarheads = 42,
    NoNuclearWarheads = 43,
    NoSeaInvasionTechnology = 44,
    TooLittleEnergyTechnology = 45,
    NothingToMove = 46,
    TooFewDrones = 79,

    // War: whom it can reach
    RelationsTooGood = 47,
    InvasionOfNeighbour = 48,
    InvasionUnderWay = 49,
    AlreadyInvaded = 50,
    TargetHasNoCoast = 51,
    NoCommonBorder = 52,
    NoBorderAndNoCarrier = 53,
    NoForcesThere = 54,
    ProtectedByGasMasks = 75,
    ProtectedByShelters = 76,

    // War: what has been done
    ForcesMovedToBorder = 55,  ///< about: the country
    InvasionEnded = 56,        ///< about: the country
    AllForcesCameHome = 57,
    ForcesCameHome = 58,  ///< about: the country
    InvasionBegun = 59,

    // United Nations
    NoResolutionChosen = 60,
    OwnResolutionPending = 61,
    TargetFacesResolution = 62,
    NoResolutionToVoteOn = 63,
    AlreadyVoted = 64,
    VotingNotOpen = 65,

    // World missions
    TooWeakForWorldMission = 110,
    WorldMissionUnderWay = 111,

    // Online
    SignInFailedA = 66,
    SignInFailedB = 67,
    NoConnection = 68,
    NoWebView = 88,
    NoAggressivenessChosen = 89,
    NoTurnTimeChosen = 90,
    NoWinConditionChosen = 91,
    NoWarheadRuleChosen = 92,
    NoUnitedNationsRuleChosen = 93,
    TooManyWorlds = 94,
    NoNewWorldYet = 95,
    WorldNotFound = 96,
    NotTheCreator = 97,
    NotRecognised = 98,
    ServerProblem = 99,
    AlreadyInWorld = 100,
    WrongPassword = 101,
    WorldIsFull = 102,
    WorldHasStarted = 103,
    WorldIsGone = 104,
    CannotLeaveWorld = 105,
    NoAddressGiven = 106,
    AddressNotConfirmed = 107,
    MessageNotDelivered = 108,
    ReputationTooLow = 109,
    NoServer = 130,
};

/// Why a move is not possible. An action answers "why not?" with an empty `std::optional<Refusal>` when it is.
struct Refusal {
    Refusal(ErrorMessageCode code, std::int64_t about = 0) : code(code), about(about) {}
    bool operator==(const Refusal&) const = default;

    ErrorMessageCode code;
    std::int64_t about;  ///< the country or number that the message names, where it names one
};
