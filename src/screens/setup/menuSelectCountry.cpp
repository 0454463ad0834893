#include "rules/UnitedNations.h"
#include "screens/CountryRows.h"
#include "screens/RegionFilter.h"
#include "screens/ScreenKinds.h"
#include "screens/setup/CountryPicker.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/WarOperationCode.h"
#include "world/CountryQueries.h"

namespace {

using GameType::kOnline;
constexpr std::size_t kLongList = 40;

CV_Handler& game = *CV_Handler::Instance;

PickCountryFor what() { return game.selectScreenForCountryID; }

bool forNews() { return what() == PickCountryFor::EconomyNews || what() == PickCountryFor::RelationsNews; }

/// Where the choice goes.
int& choice()
{
    switch (what()) {
    case PickCountryFor::SpyMission: return game.spyCenter.targetCountry;
    case PickCountryFor::WarOperation: return game.warRoom.targetCountry;
    case PickCountryFor::Resolution: return game.unitedNations.targetCountry;
    case PickCountryFor::Diplomacy:
    case PickCountryFor::EconomyNews:
    case PickCountryFor::RelationsNews: return game.DCountryID;
    case PickCountryFor::Message: return game.typeOfGamePlaying == kOnline ? game.selectedCountry : game.mCountry;
    default: return game.selectedCountryDone;
    }
}

/// Why there is no country to pick.
ErrorMessageCode errorForNone()
{
    using enum ErrorMessageCode;
    const int operation = game.warRoom.selectedMission;
    if (what() != PickCountryFor::WarOperation || operation == WarOperationCode::kAllBackFromEverywhere)
        return NoCountryFits;
    return operation == WarOperationCode::kRebelsAttack ? NeedsNoTarget : RelationsTooGoodWithAll;
}

/// An online seat has its country only once the server has agreed.
void takeSeat()
{
    game.checkCountrySelect = game.typeOfGamePlaying == kOnline;
    if (!game.checkCountrySelect) game.seat[game.playerIDSelect].countrySelect = game.selectedCountryDone;
}

/// The one list of countries from which the player picks, for whatever it is.
class menuSelectCountry : public CountryGrid {
    /// The choice before is forgotten, but for the target of a war.
    void opened() override
    {
        if (what() != PickCountryFor::WarOperation) choice() = 0;
        if (forNews()) game.selectedRegionDone = RegionFilter::kNotChosen;
    }

    void refresh() override
    {
        title.text = shown(Node::GAMEDETX209);
        menu.visible = outline.visible = false;
        // A message is written in a lobby, from where the game menu would lead into whoever's turn it is.
        if (what() > PickCountryFor::Seat && what() != PickCountryFor::Message) showPlayer();
        choices.rows = countryRows(countriesToPick(game));
        for (Row& row : choices.rows) row.chosen = row.id == choice();
        choices.onPick = [](const Row& row) { selectCountry(row.id); };
        offerJumps();
        if (choices.rows.empty()) showError(errorForNone(), pickerReturn(game));
    }

    /// To both ends of a long list. A screen reader says which country is there.
    void offerJumps()
    {
        pageBack.visible = pageForward.visible = choices.rows.size() >= kLongList;
        if (!pageBack.visible) return;
        pageBack.icon = "chevron-up";
        pageBack.spoken = choices.rows.front().text;
        pageBack.onClick = [this] { ++choices.toTop; };
        pageForward.icon = "chevron-down";
        pageForward.spoken = choices.rows.back().text;
        pageForward.onClick = [this] { ++choices.toEnd; };
    }

    static void selectCountry(int id)
    {
        choice() = id;
        ScreenName next = pickerReturn(game);
        if (what() == PickCountryFor::Seat) takeSeat();
        if (what() == PickCountryFor::Diplomacy) next = ScreenName::menuSelectDiplomacyAction;
        if (forNews()) game.selectedRegionDone = RegionFilter::kOneCountry;
        if (what() == PickCountryFor::Resolution && game.unitedNations.selectedUNType == UnitedNations::kFreedom) {
            game.unitedNations.selectedBribePool = game.unitedNations.selectedBribePoolPerCiv = 0;
            choice() = Map::ConquerCountry(id);
        }
        switchScreen(next, Sounding::GoesOn);
    }

    void goBack() override { switchScreen(pickerReturn(game), Sounding::GoesOn); }
};

const ScreenOf<menuSelectCountry> known{ScreenName::menuSelectCountry,
                                        [] { game.selectScreenForCountryID = PickCountryFor::OwnGame; }};

}  // namespace
