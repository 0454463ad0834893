/*
 * Lists how one country stands to the others, with a side column for region, search and filter.
 * The choice of country, region and filter lives in the shared game state, and refresh() copies
 * country and filter from there before it fills the column and the rows. fillRows() selects the
 * countries and addRelation() completes each row with its level and its actions. From the player's
 * own list a row can lead to the actions towards that country, while a touch on a leader's picture
 * can switch the list to that leader's view.
 */
#include "actions/SetRelation.h"
#include "rules/Diplomacy.h"
#include "screens/CountryRows.h"
#include "screens/Money.h"
#include "screens/RegionFilter.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/diplomacy/Counterpart.h"
#include "screens/diplomacy/DiplomacyList.h"
#include "screens/news/Animations.h"
#include "screens/setup/CountryPicker.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

#include <algorithm>
#include <vector>

using namespace RelationsValue;
using namespace DiplomacyList;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// By `Filter`: what the list is called, and what it says when it is empty.
constexpr struct {
    Node name, empty;
} kFilterTexts[] = {{Node::noText, Node::spywindow7},
                    {Node::GAMEDETX898, Node::GAMEDETX901},
                    {Node::GAMEDETX899, Node::GAMEDETX902},
                    {Node::GAMEUPDATE1258, Node::no_neighbors}};

/// How a country stands to all others: the player's, from where all diplomacy starts, or another one to look at.
class showGameDiplomacy : public ListScreen {
    void opened() override
    {
        RegionFilter::needRegions();
        // A stored value that is no region becomes the whole world, so that fillRows() has
        // something valid to ask the database for.
        if (!RegionFilter::isRegion(game.selectedRegionDone)) game.selectedRegionDone = RegionFilter::kWorld;
        game.VerifyScreen = game.showScreenNumber;
        SoundManager::playOnce(Tune::AssemblyHall);
        // Done here and in view() but not in refresh(), so that redrawing the same list makes no
        // new request to go to its top.
        ++rows.toTop;
    }

    void refresh() override
    {
        showPlayer();
        player_ = game.X.PlayerID;
        // A stored country of 0 or less stands for the player.
        viewed_ = game.diplomacyCountryID > 0 ? game.diplomacyCountryID : player_;
        // The filter comes from a plain number and is used as an index into kFilterTexts, so it is
        // kept within the range of the table: anything above kNeighbours becomes kNeighbours.
        filter_ = static_cast<Filter>(std::clamp<int>(game.diplomacyTypeShow, kAll, kNeighbours));
        game.getZombiesData();
        // Must come before fillRows(), as passesFilter() reads the borders. They are those of the
        // player, and view() goes back to kAll whenever it changes the country.
        game.getBordersData(player_);
        fillColumn();
        fillRows();
    }

    void fillColumn()
    {
        // The first row of the column is marked only for the player's own list without region or
        // filter. The region and the filter are marked independently, so both can be marked
        // together.
        const bool own = viewed_ == player_, region = RegionFilter::isRegion(game.selectedRegionDone);
        title.text = shown(Node::relations);
        subtitle.text = shown(own ? moneyLine(game.X.Money) : labelled(Node::GAMEBUTTON4, Map::CountryText(viewed_)));
        outline.country = viewed_;
        leader = {.picture = leaderPicture(viewed_), .visible = !own};
        options.rows = {{.text = shown(Node::money_unlimited_2),
                         .icon = "world",
                         .chosen = own && !region && filter_ == kAll,
                         .onPick = [this] { view(player_); }},
                        {.text = shown(region ? RegionFilter::name(game.selectedRegionDone) : Node::GAMENEW8),
                         .icon = "map-pin",
                         .chosen = region,
                         .onPick = chooseRegion}};
        if (canSearch())
            options.rows.push_back({.text = shown(Node::MULTIPL158), .icon = "search", .onPick = searchCountry});
        options.rows.push_back({.text = shown(filter_ == kAll ? Node::more_choices : kFilterTexts[filter_].name),
                                .icon = "adjustments-horizontal",
                                .chosen = filter_ != kAll,
                                .onPick = [] { switchScreen(ScreenName::menuSelectDiplomacyMain); }});
    }

    void fillRows()
    {
        std::vector<int> countries;
        for (const auto& region : game.db->getRegionData(game.selectedRegionDone)) {
            const int country = region->countryID;
            // A country has no relation to itself, and one that has been given away is left out
            // under each filter.
            if (country == viewed_ || Map::isGivenAway(country)) continue;
            if (passesFilter(country, relationOf(viewed_, country))) countries.push_back(country);
        }
        rows.rows = countryRows(countries);
        // addRelation() finds the country through row.id, so countryRows() has to have set it.
        for (Row& row : rows.rows) addRelation(row);
        empty.text = shown(kFilterTexts[filter_].empty);
        emptyClip.picture = Animations::kNoNews;
    }

    bool passesFilter(int country, int level) const
    {
        switch (filter_) {
        case kAllies: return level == kAlliance;
        case kWars: return level == kWar;
        // The table is indexed by the number of the country, and 1 marks a common border with the
        // player.
        case kNeighbours: return game.bordersX.BorderCountryID[country] == 1;
        default: return true;
        }
    }

    void addRelation(Row& row)
    {
        const int country = row.id, level = relationOf(viewed_, country);
        const bool zombies = Map::checkZombie(country);
        if (zombies) row.detail = shown(Node::GAMEDETX286, Node::new_update38);
        row.picture = leaderPicture(country);
        row.relation = meterLevel(level);
        row.relationText = shown(Diplomacy::DiplomacyLevelText(level));
        row.strong = level == kWar;
        // Only a level that shows on the meter makes the picture a way into that country's own
        // list; other rows keep a plain picture.
        if (row.relation > 0) {
            row.onPicture = [this, country] { view(country); };
            row.pictureSpoken = shown(labelled(Node::GAMEBUTTON4, Map::CountryText(country)));
        }
        // The relation value can also name an owner, with 0 for none. If the player is country 3,
        // owners 0 and 3 leave the actions open, while owner 5 gives a row that cannot be picked.
        // Zombies and lists of other countries offer no actions either.
        const bool ownedByOthers = ownerOf(level) != 0 && ownerOf(level) != player_;
        if (viewed_ == player_ && !zombies && !ownedByOthers) row.onPick = [country] { openActions(country); };
    }

    void view(int country)
    {
        // Goes through choose() because values set directly in viewed_ and filter_ would be
        // overwritten at the next refresh().
        choose(kAll, country);
        ++rows.toTop;
        reload();
    }

    void goBack() override { switchScreen(ScreenName::menuSelectMain); }

    int player_ = 0;
    int viewed_ = 0;
    Filter filter_ = kAll;
};

// Starts the example without a filter, whatever was chosen before.
const ScreenOf<showGameDiplomacy> known{ScreenName::showGameDiplomacy, [] { choose(kAll); }};

}  // namespace
