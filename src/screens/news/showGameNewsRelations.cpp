/*
 * Lists diplomatic news between pairs of countries and lets the player answer proposals from the
 * row itself. The region filter decides whether listNews reads the records of one country or goes
 * through all of them, and both ways end in list, which builds the row. Touching either portrait
 * calls show to narrow the list to that country. A row with a waiting proposal also gets an
 * action, which passes the id of the news on through game.newID.
 */
#include "actions/PlayerDiplomacy.h"
#include "localisation/Text.h"
#include "screens/RegionFilter.h"
#include "screens/news/News.h"
#include "screens/news/NewsList.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What countries did to each other short of war operations, and what they ask of the player.
class showGameNewsRelations : public NewsByRegion {
public:
    showGameNewsRelations() : NewsByRegion(Node::relations_news_title, PickCountryFor::RelationsNews) {}

private:
    bool hasNews() const override
    {
        return game.selectedRegionDone == RegionFilter::kOneCountry
                   ? game.db->checkRelationsNewsByCountryID(game.DCountryID) > 0
                   : game.db->countRelationsNews() > 0;
    }

    std::vector<Row> filters() override
    {
        std::vector<Row> filters = NewsByRegion::filters();
        const int player = game.X.PlayerID;
        // The player's country goes in second place, behind the first filter of the base class.
        // That needs at least one row from the base, or begin() + 1 would lie past the end.
        filters.insert(filters.begin() + 1,
                       {.text = shown(Map::CountryText(player)),
                        .icon = "flag",
                        .chosen = game.selectedRegionDone == RegionFilter::kOneCountry && game.DCountryID == player,
                        .onPick = [this, player] { show(RegionFilter::kOneCountry, player); }});
        return filters;
    }

    void listNews() override
    {
        if (game.selectedRegionDone == RegionFilter::kOneCountry) {
            for (const auto& news : game.db->getRelationsNewsByCountryID(game.DCountryID)) list(*news);
            return;
        }
        // One test covers both sides, so a story appears once even when both countries belong to
        // the chosen region, and it also appears when just one of them does.
        for (const auto& news : game.db->getRelationsNews()) {
            if (isListed(news->PrimaryRPlayerID) || isListed(news->TargetRPlayerID)) list(*news);
        }
    }

    void list(const TblRelationsNews& news)
    {
        const int from = news.PrimaryRPlayerID, to = news.TargetRPlayerID;
        // A non-null result means that the player still has a proposal to answer for this news. It
        // governs both the question under the story and the action further down, so the two appear
        // together.
        const bool asks = Diplomacy::waitingProposal(game.X.PlayerID, news.RelationsID) != nullptr;
        std::string story = News::relationsStory(news);
        if (asks) story += '\n' + text(Node::proposal_question);
        Row row = told(story);
        row.picture = Map::CountryLeaderImageSprite(from);
        row.pictureSpoken = shown(Map::CountryText(from));
        row.onPicture = [this, from] { show(RegionFilter::kOneCountry, from); };
        row.tile = Map::CountryLeaderImageSprite(to);
        row.tileSpoken = shown(Map::CountryText(to));
        row.onTile = [this, to] { show(RegionFilter::kOneCountry, to); };
        if (asks) {
            row.action = shown(Node::GAMEUPDATE1390);
            // The id is copied because news is only a reference to a record of the query, which
            // need not live until the player presses the button.
            row.onAction = [id = news.RelationsID] {
                game.newID = id;
                switchScreen(ScreenName::menuSelectDiplomacyNews, Sounding::GoesOn);
            };
        }
        rows.rows.push_back(std::move(row));
    }
};

const ScreenOf<showGameNewsRelations> known{ScreenName::showGameNewsRelations,
                                            [] { game.selectedRegionDone = RegionFilter::kWorld; }};

}  // namespace
