/*
 * Fills and labels the screens that list news, with a variant that narrows them by region or
 * country. Opening a list asks once whether there is news; rebuilding makes the rows from that
 * answer, and refreshing sets the texts and buttons around them. The regional lists run the base
 * step first and then change its result. Their filter and country live in the shared game state,
 * and a new choice is written there before an update is requested.
 */
#include "screens/news/NewsList.h"

#include "localisation/Text.h"
#include "screens/RegionFilter.h"
#include "screens/SoundManager.h"
#include "screens/news/Animations.h"
#include "screens/news/News.h"
#include "screens/setup/CountryPicker.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

}  // namespace

void NewsList::opened()
{
    game.getPlayingCountryData();
    // The answer is kept until the list is opened again; rebuild() and refresh() rely on it and do
    // not ask anew.
    any_ = hasNews();
    if (!any_) SoundManager::loopForEmptyList();
    flagsOf(name()).updateData = true;
}

void NewsList::rebuild()
{
    rows.rows.clear();
    if (any_) listNews();
}

void NewsList::refresh()
{
    showPlayer();
    // The spoken title carries the number of rows, so the rows have to be complete before this
    // runs.
    title = {.text = shown(title_), .spoken = rows.rows.empty() ? "" : shown(labelled(title_, rows.rows.size()))};
    subtitle.text = dateLine();
    empty.text = shown(Node::no_news);
    emptyClip.picture = Animations::kNoNews;
    options.visible = any_;
    main = {.text = shown(Node::MULTIPL22), .icon = "arrow-right", .look = ButtonLook::Main, .onClick = back.onClick};
}

Row NewsList::told(const std::string& news)
{
    const std::string text = shown(news);
    // Without a line break, find() gives npos, which is cut to the length: the whole text becomes
    // the headline and the detail stays empty. "A.\nB" splits into "A" and "B".
    const std::size_t line = std::min(text.find('\n'), text.size());
    return {.text = News::withoutFullStop(text.substr(0, line)),
            .detail = text.substr(std::min(line + 1, text.size())),
            .strong = true};
}

void NewsByRegion::opened()
{
    RegionFilter::needRegions();
    // Set before the base class runs, since that already calls hasNews().
    game.VerifyScreen = game.showScreenNumber;
    NewsList::opened();
}

void NewsByRegion::rebuild()
{
    NewsList::rebuild();
    // As long as no filter is chosen, the regions to pick from replace the news rows. If there is
    // no news they are not offered, and the list keeps its empty state.
    if (game.selectedRegionDone == RegionFilter::kNotChosen && hasNews()) {
        rows.rows = RegionFilter::choices([this](int filter) { show(filter); });
    }
}

void NewsByRegion::refresh()
{
    // Has to come first: it sets the title and subtitle changed below and options.visible, which
    // is read here as "there is news".
    NewsList::refresh();
    const int filter = game.selectedRegionDone;
    if (filter == RegionFilter::kNotChosen) title.spoken.clear();  // the rows are the regions
    if (RegionFilter::isRegion(filter) || (filter == RegionFilter::kNotChosen && options.visible))
        subtitle.text += '\n' + shown(RegionFilter::name(filter));
    if (filter == RegionFilter::kOneCountry) subtitle.text += '\n' + shown(Map::CountryText(game.DCountryID));
    options.rows = filters();
}

std::vector<Row> NewsByRegion::filters()
{
    const int filter = game.selectedRegionDone;
    std::vector<Row> filters{
        {.text = shown(Node::money_unlimited_2),
         .icon = "world",
         .chosen = filter == RegionFilter::kWorld,
         .onPick = [this] { show(RegionFilter::kWorld); }},
        {.text = shown(Node::GAMENEW8), .icon = "map-pin", .chosen = RegionFilter::isRegion(filter), .onPick = [] {
             switchScreen(ScreenName::menuSelectRegionScreen);
         }}};
    if (canSearch()) {
        filters.push_back({.text = shown(Node::MULTIPL158), .icon = "search", .onPick = [this] { searchCountry(); }});
    }
    return filters;
}

void NewsByRegion::show(int filter, int country)
{
    // Both values are written together, so without a country argument an earlier country is reset
    // to 0.
    game.selectedRegionDone = filter;
    game.DCountryID = country;
    ++rows.toTop;
    flagsOf(name()).updateData = true;
}

bool NewsByRegion::isListed(int country)
{
    // The first test also spares the database a query while no filter is chosen.
    return game.selectedRegionDone > RegionFilter::kNotChosen &&
           game.db->countRegionCountries(game.selectedRegionDone, country) > 0;
}

void NewsByRegion::searchCountry()
{
    game.selectScreenForCountryID = picker_;
    switchScreen(ScreenName::popSearchCountry);
}
