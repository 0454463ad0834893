/*
 * Shows the player's money and next month's income, and below it the trade with the countries of a
 * region. rebuild fills the rows and refresh the summary, title and options, both starting from
 * nextMonth, which loads the data they read. The region in game.selectedRegionDone steers both: at
 * kNotChosen the rows offer the regions to choose from, otherwise they are countries. show changes
 * it and raises updateData, as opened does.
 */
#include "localisation/Text.h"
#include "rules/Economy.h"
#include "screens/CountryRows.h"
#include "screens/Money.h"
#include "screens/RegionFilter.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "turn/Income.h"
#include "turn/PassTurnFunctions.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

namespace {

// Bound once when the program starts, so Instance must already point to the handler by then.
CV_Handler& game = *CV_Handler::Instance;

/// What the player has and will earn, and what each country of a region adds to that.
class showGameEconomy : public TableScreen {
    void opened() override
    {
        RegionFilter::needRegions();
        SoundManager::loop(Tune::Planning);
        game.VerifyScreen = game.showScreenNumber;
        flagsOf(name()).updateData = true;
    }

    void rebuild() override
    {
        // Has to come before addTrade, which reads the relations and the player's technology that
        // this loads.
        const Income income = nextMonth();
        std::vector<int> countries;
        for (const auto& region : game.db->getRegionData(game.selectedRegionDone)) {
            // Countries that were given away have no row.
            if (!Map::isGivenAway(region->countryID)) countries.push_back(region->countryID);
        }
        rows.rows = countryRows(countries);
        for (Row& row : rows.rows) addTrade(row, income);
        // The choices replace the country rows altogether, and picking one calls show with its
        // filter.
        if (game.selectedRegionDone == RegionFilter::kNotChosen) {
            rows.rows = RegionFilter::choices([this](int filter) { show(filter); });
        }
    }

    static void addTrade(Row& row, const Income& income)
    {
        // row.id is the country's ID and also its place in the player's relations.
        const int country = row.id, relation = game.relationsX.ID[country];
        // The profit depends on the people counted in the income, the player's education and bank
        // technology, and the relation with this country.
        const int profit = Economy::CalcTradeProfits(income.people, game.X.TechEducation, game.X.TechBanks,
                                                     game.X.PlayerID, country, relation);
        row.picture = Map::CountryLeaderImageSprite(country);
        row.figures = {{.value = shown(Economy::EconomyTradeLevelText(relation))},
                       {.value = shown(money(profit)), .tone = toneOf(profit)}};
    }

    /// Loads the player's country and its relations as well.
    static Income nextMonth()
    {
        // The order matters: PlayerID and Difficulty come from the player's country, the relations
        // are looked up by that PlayerID, and monthlyIncome needs the lot.
        game.getPlayingCountryData();
        game.getPlayerRelationDataX(game.X.PlayerID);
        PassTurnFunctions::defineGameSettings(game.X.Difficulty);
        return monthlyIncome(game.X, game.relationsX.ID);
    }

    // A loss of 5 is Bad, 0 is Faint and a profit of 5 is Good.
    static Tone toneOf(int money) { return money < 0 ? Tone::Bad : money == 0 ? Tone::Faint : Tone::Good; }

    void refresh() override
    {
        showPlayer();
        const Income income = nextMonth();
        title.text = shown(Node::economy_aid_and_trade);
        const auto figure = [](int amount, Node label) {
            return Row{.text = shown(money(amount)), .detail = shown(label)};
        };
        summary.rows = {figure(game.X.Money, Node::sandbox_6), figure(income.total, Node::GAMEDETX72),
                        figure(income.domestic, Node::GAMEDETX65), figure(income.trade(), Node::GAMEDETX70)};

        const int region = game.selectedRegionDone;
        subtitle.text = region < RegionFilter::kWorld ? shown(RegionFilter::name(region)) : "";
        // The column heads belong to countries, so they are hidden while the rows are choices.
        head.visible = region > RegionFilter::kNotChosen;
        head.rows = {{.text = shown(Node::leader_countryname),
                      .figures = {{.label = shown(Node::GAMEDETX555)}, {.label = shown(Node::GAMEDETX705)}}}};
        options.rows = {
            {.text = shown(Node::GAMENEW8),
             .icon = "map-pin",
             .chosen = region > RegionFilter::kNotChosen,
             .onPick = [] { switchScreen(ScreenName::menuSelectRegionScreen); }},
            {.text = shown(Node::MULTIPL173), .icon = "refresh", .onPick = [this] { show(RegionFilter::kNotChosen); }}};
    }

    void show(int region)
    {
        // rebuild and refresh both read the region from here, so it is stored before the flag asks
        // for new data.
        game.selectedRegionDone = region;
        ++rows.toTop;
        flagsOf(ScreenName::showGameEconomy).updateData = true;
    }

    void goBack() override { switchScreen(ScreenName::menuSelectMain); }
};

// With kWorld set, rebuild lists countries and not the choices.
const ScreenOf<showGameEconomy> known{ScreenName::showGameEconomy,
                                      [] { game.selectedRegionDone = RegionFilter::kWorld; }};

}  // namespace
