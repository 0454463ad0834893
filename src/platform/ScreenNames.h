/*
 * Holds the list of screens once and lets other code expand it as it needs. `CORVANTH_SCREENS`
 * takes the name of a macro and applies it to each row: SCREEN(popSaveGame, 16) becomes an
 * enumerator here, and the string "popSaveGame" and the number 16 in the tables of
 * ScreenNames.cpp. A new screen therefore needs one new row and nothing else to keep enum and
 * tables in step. The functions below look a screen up by its enum value, and the flags carry
 * requests from whoever changes the data to the screen that shows it.
 */
#pragma once

#include <string_view>

// Every screen, menu and pop-up of the game under the name of its class, with the number that `showScreenNumber` of
// the state takes when it is shown; those with 0 leave that as it was.
#define CORVANTH_SCREENS(SCREEN) \
    SCREEN(Loading, 0) \
    SCREEN(menuBuyWeaponsFromSupplier, 38) \
    SCREEN(menuConnectAccount, 0) \
    SCREEN(menuKeyboard, 0) \
    SCREEN(menuSelectAIAggressiveness, 0) \
    SCREEN(menuSelectAlliancesNumber, 0) \
    SCREEN(menuSelectAllianceType, 0) \
    SCREEN(menuSelectBudgetDefense, 0) \
    SCREEN(menuSelectBudgetDiplomacy, 0) \
    SCREEN(menuSelectBudgetEconomy, 0) \
    SCREEN(menuSelectBudgetSpy, 0) \
    SCREEN(menuSelectBudgetTechnology, 0) \
    SCREEN(menuSelectCountry, 0) \
    SCREEN(menuSelectCustomScenarioLoad, 0) \
    SCREEN(menuSelectCustomScenarioRelationsNumber, 0) \
    SCREEN(menuSelectCustomScenarioRelationsType, 0) \
    SCREEN(menuSelectCustomScenarioSave, 0) \
    SCREEN(menuSelectDifficulty, 0) \
    SCREEN(menuSelectDiplomacyAction, 0) \
    SCREEN(menuSelectDiplomacyMain, 0) \
    SCREEN(menuSelectDiplomacyNews, 0) \
    SCREEN(menuSelectHumanSelection, 0) \
    SCREEN(menuSelectLanguage, 0) \
    SCREEN(menuSelectMain, 0) \
    SCREEN(menuSelectMultiplayerFriendsFilters, 0) \
    SCREEN(menuSelectMultiplayerFriendsOptions, 0) \
    SCREEN(menuSelectMultiplayerMessagesFilters, 0) \
    SCREEN(menuSelectMultiplayerNotifications, 24) \
    SCREEN(menuSelectMultiplayerPlayersFilters, 0) \
    SCREEN(menuSelectMultiplayerSearchWorldsOptions, 0) \
    SCREEN(menuSelectMultiplayerTurnTime, 0) \
    SCREEN(menuSelectMultiplayerWinConditions, 0) \
    SCREEN(menuSelectNews, 0) \
    SCREEN(menuSelectQuantityBallistic, 0) \
    SCREEN(menuSelectRegionScreen, 0) \
    SCREEN(menuSelectRemoveUnitedNations, 0) \
    SCREEN(menuSelectRemoveWMD, 0) \
    SCREEN(menuSelectScenario, 0) \
    SCREEN(menuSelectSpyMission, 0) \
    SCREEN(menuSelectTranslatedMessage, 0) \
    SCREEN(menuSelectUNAction, 0) \
    SCREEN(menuSelectUnlimitedMoney, 0) \
    SCREEN(menuSelectWarAction, 0) \
    SCREEN(menuTechnologyQuantityBuy, 0) \
    SCREEN(menuUnitedNationsBribeCiv, 0) \
    SCREEN(menuUnitedNationsBribePool, 0) \
    SCREEN(popClearGameCache, 0) \
    SCREEN(popConnectUser, 0) \
    SCREEN(popEnterGameMessage, 0) \
    SCREEN(popErrorShow, 0) \
    SCREEN(popExitGame, 0) \
    SCREEN(popFixGameData, 0) \
    SCREEN(popLoadGame, 17) \
    SCREEN(popMessageSent, 0) \
    SCREEN(popMilitaryAssistance, 0) \
    SCREEN(popMultiplayerCallDraw, 0) \
    SCREEN(popMultiplayerCheckPlayerInfo, 0) \
    SCREEN(popMultiplayerContactAllow, 25) \
    SCREEN(popMultiplayerContinue, 0) \
    SCREEN(popMultiplayerDeleteWorld, 0) \
    SCREEN(popMultiplayerJoinWorldWithPassword, 0) \
    SCREEN(popMultiplayerLeaveWorld, 0) \
    SCREEN(popMultiplayerSearchByWorldID, 0) \
    SCREEN(popMultiplayerSearchWorldByPlayerID, 0) \
    SCREEN(popMultiplayerSetWorldPassword, 0) \
    SCREEN(popMultiplayerSurrender, 0) \
    SCREEN(popMultiplayerUpdateNickname, 0) \
    SCREEN(popOptionInformation, 0) \
    SCREEN(popSaveGame, 16) \
    SCREEN(popSearchCountry, 0) \
    SCREEN(popSetAllianceName, 0) \
    SCREEN(popSetCustomScenarioName, 0) \
    SCREEN(popSinglePlayerContinue, 0) \
    SCREEN(popUpdateGame, 0) \
    SCREEN(showAchievementsScreen, 12) \
    SCREEN(showGameAllianceMain, 0) \
    SCREEN(showGameAllianceSelectFlags, 0) \
    SCREEN(showGameBuyWeapons, 2) \
    SCREEN(showGameBuyWeaponsMarket, 37) \
    SCREEN(showGameBuyWeaponsSupplier, 36) \
    SCREEN(showGameCreditScreen, 0) \
    SCREEN(showGameCustomScenarioMain, 0) \
    SCREEN(showGameCustomScenarioRelationsMain, 0) \
    SCREEN(showGameDiplomacy, 4) \
    SCREEN(showGameDiplomacyResults, 41) \
    SCREEN(showGameEconomy, 6) \
    SCREEN(showGameEnd, 100) \
    SCREEN(showGameHighScore, 101) \
    SCREEN(showGameMainScreen, 1) \
    SCREEN(showGameMultiplayerCountriesSelect, 0) \
    SCREEN(showGameMultiplayerLobby, 0) \
    SCREEN(showGameMultiplayerMessages, 0) \
    SCREEN(showGameMultiplayerOnlineCountriesSelect, 27) \
    SCREEN(showGameMultiplayerOnlineCreateWorld, 18) \
    SCREEN(showGameMultiplayerOnlineEndLobby, 29) \
    SCREEN(showGameMultiplayerOnlineFriendsLobby, 23) \
    SCREEN(showGameMultiplayerOnlineGameLobby, 28) \
    SCREEN(showGameMultiplayerOnlineHistoryLobby, 40) \
    SCREEN(showGameMultiplayerOnlineMessageSend, 0) \
    SCREEN(showGameMultiplayerOnlineMessagesLobby, 26) \
    SCREEN(showGameMultiplayerOnlinePlayersLobby, 42) \
    SCREEN(showGameMultiplayerOnlineSettings, 15) \
    SCREEN(showGameMultiplayerOnlineWorldsLobby, 19) \
    SCREEN(showGameNewsEconomy, 10) \
    SCREEN(showGameNewsGeneral, 30) \
    SCREEN(showGameNewsRelations, 31) \
    SCREEN(showGameNewsSpy, 32) \
    SCREEN(showGameNewsSpyResults, 34) \
    SCREEN(showGameNewsWar, 33) \
    SCREEN(showGameNewsWarResults, 35) \
    SCREEN(showGamePassTurn, 21) \
    SCREEN(showGameRanksAndPower, 9) \
    SCREEN(showGameSettings, 13) \
    SCREEN(showGameSpyCenter, 3) \
    SCREEN(showGameSpyCenterResults, 22) \
    SCREEN(showGameStartMultiPlayerOnlineScreen, 14) \
    SCREEN(showGameStartMultiPlayerScreenNew, 0) \
    SCREEN(showGameStartNewLoading, 0) \
    SCREEN(showGameStartNewMultiplayer, 0) \
    SCREEN(showGameStartNewSinglePlayer, 0) \
    SCREEN(showGameStartScreen, 0) \
    SCREEN(showGameStartSinglePlayerScreen, 0) \
    SCREEN(showGameTechnologyScreen, 7) \
    SCREEN(showGameUnitedNations, 5) \
    SCREEN(showGameUnitedNationsList, 53) \
    SCREEN(showGameUnitedNationsResolutionView, 52) \
    SCREEN(showGameUnitedNationsVotes, 51) \
    SCREEN(showGameWarRoom, 8) \
    SCREEN(showGameWarRoomBorders, 82) \
    SCREEN(showGameWarRoomBordersUAV, 82) \
    SCREEN(showGameWarRoomGenerals, 0) \
    SCREEN(showGameWarRoomResults, 81) \
    SCREEN(showGameWorldMissions, 0) \
    SCREEN(showGameWorldStatistics, 0)

// The values follow the order of the rows: `None` is 0, `Loading` 1, `menuBuyWeaponsFromSupplier`
// 2. A row put in the middle moves all later values up by one, so a value should not be stored or
// sent as a number; the name is the steadier key. `Count` comes last and is the size of the
// tables, with `None` counted in. It is no screen itself, and the lookups below throw
// std::out_of_range for it.
enum class ScreenName {
    None,
// Only the name is used here. It must be a valid identifier and stand in the list once, or the
// enum does not compile.
#define CORVANTH_NAME(name, number) name,
    CORVANTH_SCREENS(CORVANTH_NAME)
#undef CORVANTH_NAME
        Count
};

// The name exactly as it stands in the list, and "None" for `None`. The view points to a string
// literal, so it stays valid for the whole run.
std::string_view toString(ScreenName screen);
// This is the number from the row and not the enum value: `menuBuyWeaponsFromSupplier` gives 38,
// though its value is 2. It cannot be turned back into a screen, since many rows share 0 and both
// `showGameWarRoomBorders` and `showGameWarRoomBordersUAV` have 82. `None` gives 0 as well.
int screenNumber(ScreenName screen);

/// What a screen is to do anew. Whoever changes what it shows sets a flag, also from the rules or the turn; the
/// screen clears it when it has done so.
struct ScreenFlags {
    // A flag and not a count: set several times before the screen looks, it still asks for one
    // refill.
    bool reloadOnce = false;  ///< fill all texts and data; `switchScreen` sets it for the screen it opens
    // Independent of `reloadOnce`; setting one leaves the other as it is.
    bool updateData = false;  ///< make the rows anew on the next frame, then fill the texts
};
// Gives the same object on each call for a screen, and it lasts until the program ends, whether or
// not the screen is shown. Keep the result as a reference: a flag set on a copy never reaches the
// screen. All flags start out false, and `None` has a set of its own too.
ScreenFlags& flagsOf(ScreenName screen);
