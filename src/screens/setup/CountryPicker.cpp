/*
 * Works out which countries can be picked and which screen to go back to, both from
 * selectScreenForCountryID. Picks that come after Seat in that enumeration first load the player's
 * relations, which the filters for spying, war and resolutions then read. Those filters load or
 * query further data of their own and test every country id, while diplomacy and news start from
 * the search results instead.
 */
#include "screens/setup/CountryPicker.h"

#include "localisation/Language.h"
#include "localisation/LanguageTraits.h"
#include "rules/Diplomacy.h"
#include "rules/UnitedNations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "state/SaveManager.h"
#include "world/CountryQueries.h"
#include "world/CountrySearch.h"

#include <algorithm>

namespace {

using namespace RelationsValue;
using Diplomacy::Levels;

// Tests the ids from 1 to kCountries in turn, so the result is in ascending order and has no
// duplicates. It is empty when nothing passes.
template <class Possible>
std::vector<int> countriesWhere(Possible possible)
{
    std::vector<int> countries;
    for (int id = 1; id <= kCountries; ++id) {
        if (possible(id)) countries.push_back(id);
    }
    return countries;
}

// Looks at all seats, including the one that is now choosing.
bool taken(const CV_Handler& game, int country)
{
    return std::ranges::any_of(game.seat, [country](const Seat& seat) { return seat.countrySelect == country; });
}

std::vector<int> spyTargets(CV_Handler& game)
{
    // Fills SpyCIDX, which the filter below reads, so it has to come first.
    game.getSpyOPData(game.X.PlayerID);
    constexpr Levels kUnfriendly{kWar, kSlightlyHostile};
    return countriesWhere([&](int id) {
        // A country qualifies with relations from war up to slightly hostile and a SpyCIDX entry
        // of 0. The player's own id is ruled out separately.
        return kUnfriendly.contain(game.relationsX.ID[id]) && game.SpyCIDX[id] == 0 && id != game.X.PlayerID;
    });
}

/// Attacks need bad relations, and each country is attacked once a month. Forces only move to a border.
std::vector<int> warTargets(CV_Handler& game)
{
    game.getBordersData(game.X.PlayerID);
    game.getWarOPData(game.X.PlayerID);
    const int window = game.warRoom.windowType;
    // The upper limit depends on the window: most hostile for attacks, very hostile for missiles,
    // and alliance for the rest, so that moving forces is not held back by good relations.
    const Levels levels{kWar, window == WarRoomChoice::kAttackWindow    ? kMostHostile
                              : window == WarRoomChoice::kMissileWindow ? kVeryHostile
                                                                        : kAlliance};
    return countriesWhere([&](int id) {
        if (!levels.contain(game.relationsX.ID[id])) return false;
        // Forces need a border entry of 1 and ignore WarCIDX. The other windows ignore borders and
        // need a WarCIDX entry of 0.
        return window == WarRoomChoice::kForcesWindow ? game.bordersX.BorderCountryID[id] == 1 : game.WarCIDX[id] == 0;
    });
}

/// Resolutions that harm are for countries one does not like, those that help for friends.
std::vector<int> resolutionTargets(CV_Handler& game)
{
    // Picks the range of relations once, before the countries are tested. An unknown type yields 0
    // to 0, which together with the test for a relation above 0 offers no country at all.
    const auto levels = [&]() -> Levels {
        switch (game.unitedNations.selectedUNType) {
        case UnitedNations::kArmsEmbargo:
        case UnitedNations::kDisarmament: return {kWar, kVeryFriendly};
        case UnitedNations::kLowerRelations:
        case UnitedNations::kAttack:
        case UnitedNations::kSpying:
        case UnitedNations::kTradeBan:
        case UnitedNations::kLeaderInCourt: return {kWar, kSlightlyHostile};
        case UnitedNations::kMakePeace:
        case UnitedNations::kEconomicHelp: return {kNeutral, kAlliance};
        // Spans kCountries values above kOwned, so these countries lie outside the ordinary scale
        // from war to alliance.
        case UnitedNations::kFreedom: return {kOwned + 1, kOwned + kCountries};
        default: return {0, 0};
        }
    }();
    return countriesWhere([&](int id) {
        const int relation = game.relationsX.ID[id];
        // The database is asked last, only for countries that have passed the cheaper tests.
        return relation > 0 && levels.contain(relation) && !Map::isGivenAway(id) &&
               game.db->checkTargetUNResolutions(id) == 0;
    });
}

// Keeps the order of the search results and leaves out the player's own country.
std::vector<int> found(CV_Handler& game)
{
    std::vector<int> countries;
    for (const auto& row : getCountriesFoundData(SaveManager::PlayerSettings().langID, game.searchCountryName)) {
        if (row->countryID != game.X.PlayerID) countries.push_back(row->countryID);
    }
    return countries;
}

}  // namespace

std::vector<int> countriesToPick(CV_Handler& game)
{
    const auto what = game.selectScreenForCountryID;
    // Depends on the order of the enumerators: a new kind placed before Seat would be filtered
    // without the relations being loaded.
    if (what > PickCountryFor::Seat) {
        game.getPlayingCountryData();
        game.getPlayerRelationDataX(game.X.PlayerID);
    }
    switch (what) {
    case PickCountryFor::OwnGame: return countriesWhere([&](int id) { return !Map::isGivenAway(id); });
    case PickCountryFor::Seat: return countriesWhere([&](int id) { return !Map::isGivenAway(id) && !taken(game, id); });
    case PickCountryFor::SpyMission: return spyTargets(game);
    case PickCountryFor::WarOperation: return warTargets(game);
    case PickCountryFor::Resolution: return resolutionTargets(game);
    case PickCountryFor::Diplomacy: {
        std::vector<int> countries = found(game);
        // Diplomacy drops countries that are given away, whereas the two news lists below keep
        // them.
        std::erase_if(countries, [&](int id) { return Map::isGivenAway(id); });
        return countries;
    }
    case PickCountryFor::EconomyNews:
    case PickCountryFor::RelationsNews: return found(game);
    case PickCountryFor::Message: return countriesWhere([](int) { return true; });
    case PickCountryFor::Nothing: break;
    }
    return {};
}

// menuSelectCountry uses this for going back, for the notice that no country fits and, unless the
// choice leads on to another screen, after a choice. Playing online makes a difference only for a
// seat and a message.
ScreenName pickerReturn(const CV_Handler& game)
{
    const bool online = game.typeOfGamePlaying == GameType::kOnline;
    switch (game.selectScreenForCountryID) {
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

bool canSearch() { return !hasArabicScript(Language::GlobalLanguageVariable); }
