#include "screens/setup/CountryPicker.h"

#include "localisation/Language.h"
#include "rules/UnitedNations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "state/SaveManager.h"
#include "world/CountrySearch.h"
#include "world/WorldData.h"

#include <algorithm>
#include <functional>

namespace {

struct Levels {
    int low;
    int high;
    bool contains(int relation) const { return relation >= low && relation <= high; }
};

template <class Possible>
std::vector<int> countriesWhere(Possible possible)
{
    std::vector<int> countries;
    for (int id = 1; id <= kCountries; ++id) {
        if (possible(id)) countries.push_back(id);
    }
    return countries;
}

/// A country that the scenario has given away plays no part of its own.
bool givenAway(const CV_Handler& state, int country)
{
    const Scenario* scenario = worldData().scenario(state.gameScenario);
    return scenario && scenario->givesAway(country);
}

bool taken(const CV_Handler& state, int country)
{
    return std::ranges::any_of(state.seat, [country](const Seat& seat) { return seat.countrySelect == country; });
}

std::vector<int> spyTargets(CV_Handler& state)
{
    state.getSpyOPData(state.X.PlayerID);
    constexpr Levels kHostile{1, 6};
    return countriesWhere([&](int id) {
        return kHostile.contains(state.relationsX.ID[id]) && state.SpyCIDX[id] == 0 && id != state.X.PlayerID;
    });
}

/// Attacks need bad relations, and each country is attacked once a month. Forces only move to a border.
std::vector<int> warTargets(CV_Handler& state)
{
    state.getBordersData(state.X.PlayerID);
    state.getWarOPData(state.X.PlayerID);
    const int window = state.warRoom.windowType;
    const Levels levels{1, window == WarRoomChoice::kAttackWindow    ? 3
                           : window == WarRoomChoice::kMissileWindow ? 4
                                                                     : 10};
    return countriesWhere([&](int id) {
        if (!levels.contains(state.relationsX.ID[id])) return false;
        return window == WarRoomChoice::kForcesWindow ? state.bordersX.BorderCountryID[id] == 1
                                                      : state.WarCIDX[id] == 0;
    });
}

/// Resolutions that harm are for countries one does not like, those that help for friends.
std::vector<int> resolutionTargets(CV_Handler& state)
{
    const auto levels = [&]() -> Levels {
        switch (state.unitedNations.selectedUNType) {
        case UnitedNations::kArmsEmbargo:
        case UnitedNations::kDisarmament: return {1, 8};
        case UnitedNations::kLowerRelations:
        case UnitedNations::kAttack:
        case UnitedNations::kSpying:
        case UnitedNations::kTradeBan:
        case UnitedNations::kLeaderInCourt: return {1, 6};
        case UnitedNations::kMakePeace:
        case UnitedNations::kEconomicHelp: return {7, 10};
        case UnitedNations::kFreedom: return {RelationsValue::kOwned + 1, RelationsValue::kOwned + kCountries};
        default: return {0, 0};
        }
    }();
    return countriesWhere([&](int id) {
        const int relation = state.relationsX.ID[id];
        return relation > 0 && levels.contains(relation) && !givenAway(state, id) &&
               state.db->checkTargetUNResolutions(id) == 0;
    });
}

std::vector<int> found(CV_Handler& state)
{
    std::vector<int> countries;
    for (const auto& row : getCountriesFoundData(SaveManager::PlayerSettings().langID, state.searchCountryName)) {
        if (row->countryID != state.X.PlayerID) countries.push_back(row->countryID);
    }
    return countries;
}

}  // namespace

std::vector<int> countriesToPick(CV_Handler& state)
{
    const auto what = static_cast<PickCountryFor>(state.selectScreenForCountryID);
    if (what > PickCountryFor::Seat) {
        state.getPlayingCountryData();
        state.getPlayerRelationDataX(state.X.PlayerID);
    }
    switch (what) {
    case PickCountryFor::OwnGame: return countriesWhere([&](int id) { return !givenAway(state, id); });
    case PickCountryFor::Seat:
        return countriesWhere([&](int id) { return !givenAway(state, id) && !taken(state, id); });
    case PickCountryFor::SpyMission: return spyTargets(state);
    case PickCountryFor::WarOperation: return warTargets(state);
    case PickCountryFor::Resolution: return resolutionTargets(state);
    case PickCountryFor::Diplomacy: {
        std::vector<int> countries = found(state);
        std::erase_if(countries, [&](int id) { return givenAway(state, id); });
        return countries;
    }
    case PickCountryFor::EconomyNews:
    case PickCountryFor::RelationsNews: return found(state);
    case PickCountryFor::Message: return countriesWhere([](int) { return true; });
    case PickCountryFor::Nothing: break;
    }
    return {};
}

ScreenName pickerReturn(const CV_Handler& state)
{
    const bool online = state.typeOfGamePlaying == GameType::kOnline;
    switch (static_cast<PickCountryFor>(state.selectScreenForCountryID)) {
    case PickCountryFor::OwnGame: return ScreenName::showGameStartNewSinglePlayer;
    case PickCountryFor::Seat:
        return online ? ScreenName::showGameMultiplayerOnlineCountriesSelect
                      : ScreenName::showGameMultiplayerCountriesSelect;
    case PickCountryFor::SpyMission: return ScreenName::showGameSpyCenter;
    case PickCountryFor::WarOperation: return ScreenName::showGameWarRoom;
    case PickCountryFor::Resolution: return ScreenName::showGameUnitedNations;
    case PickCountryFor::Diplomacy: return ScreenName::showGameDiplomacy;
    case PickCountryFor::EconomyNews: return ScreenName::showGameNewsEconomy;
    case PickCountryFor::RelationsNews: return ScreenName::showGameNewsRelations;
    case PickCountryFor::Message:
        return online ? ScreenName::showGameMultiplayerOnlineMessageSend : ScreenName::showGameMultiplayerMessages;
    case PickCountryFor::Nothing: break;
    }
    return ScreenName::showGameStartScreen;
}

bool canSearch()
{
    constexpr int kArabic = 2, kPersian = 18, kUrdu = 22;
    const int language = Language::GlobalLanguageVariable;
    return language != kArabic && language != kPersian && language != kUrdu;
}
