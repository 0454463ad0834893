/*
 * Greets the player at the start of a turn with a message that depends on how the game stands: the
 * reason for a defeat, the welcome and goal in the first turn, or later the news with a row of
 * figures. Opening fetches the country, relations, zombies and sandbox rules into the shared game
 * state, and refreshing only reads them and puts the texts together. Closing leads to the map.
 */
#include "online/Labels.h"
#include "screens/ScreenKinds.h"
#include "screens/shell/PassTurn.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// How things stand at the start of a turn.
class popEnterGameMessage : public Popup {
    void opened() override
    {
        game.getPlayingCountryData();
        // Asks by the player's number in X, so the country has to be fetched before.
        // howTheGameStands() in refresh() relies on both.
        game.getPlayerRelationDataX(game.X.PlayerID);
        game.getZombiesData();
        game.getSandboxInformation();
        // The rule comes from the sandbox information, which must be there by now. The money is
        // filled up at each opening and written back at once, so what was spent in the last month
        // is made good.
        if (game.custom[Sandbox::kUnlimitedMoney] > 0) {
            game.X.Money = CountryBlock::kMostMoney;
            game.updatePlayerCountryDataX();
        }
        game.updateMapUI = true;
    }

    void refresh() override
    {
        const bool zombies = game.X.Difficulty == DifficultyLevel::kZombies;
        const bool firstTurn = game.X.TurnPass == 1;
        title.text = shown(zombies && firstTurn ? Node::new_update26 : Node::MAINPAGE100);
        picture.picture = zombies ? "leader_zombies" : Map::CountryLeaderImageSprite(game.X.PlayerID);
        rows.rows.clear();
        // A defeat comes before all else, even in the first turn, and shows no figures. Any other
        // state of the game falls through to the usual messages.
        if (const Player::GameEnd end = howTheGameStands(); end.status == Ending::kLost) {
            message.text = shown(Node::spy_actionnews2_21, "\n", Player::LostReasons(end.type));
        } else if (firstTurn) {
            message.text = shown(welcome(zombies));
        } else {
            message.text = shown(news(zombies));
            rows.rows.push_back(standings());
        }
        yes.text = shown(Node::close);
        yes.onClick = [this] { goBack(); };
    }

    static std::string welcome(bool zombies)
    {
        const std::string start = zombies ? words({zombiesHold(Node::new_update27), "\n", turnsLeft()})
                                          : words({Node::game_instructions477, "\n", goal(), "\n", Node::MAINPAGE103});
        return words({start, "\n", Node::game_instructions481, "\n", Node::game_instructions482});
    }

    // An online game names the win condition of its world. Otherwise the usual goal is shown, with
    // two more sentences in the nuclear scenario.
    static std::string goal()
    {
        if (game.typeOfGamePlaying == GameType::kOnline) {
            const std::string condition = Multiplayer::selectedWinConditions(game.world.worldWinConditions);
            return words({labelled(Node::GAMEUPDATE1284, condition), "."});
        }
        if (game.gameScenario != kNuclearScenario) return text(Node::MAINPAGE102);
        return words({Node::MAINPAGE102, Node::GAMEUPDATE1219, Node::GAMEUPDATE1220});
    }

    static std::string news(bool zombies)
    {
        const std::string threat = zombies ? zombiesNow() : std::string();
        const std::string vote = votesWait() ? text(Node::united_nations_69) : std::string();
        // The line break stands only between two texts. With just one of them, or none, the
        // message has no empty line.
        return words({threat, threat.empty() || vote.empty() ? "" : "\n", vote});
    }

    static std::string zombiesHold(Node beginning)
    {
        std::vector<std::string> names;
        // Countries count from 1 up to and including kCountries, and those marked with 1 are
        // listed.
        for (int country = 1; country <= kCountries; ++country) {
            if (game.zombiesID[country] == 1) names.push_back(Map::CountryText(country));
        }
        return words({beginning, listed(names), ".", Node::new_update28});
    }

    static std::string zombiesNow()
    {
        // No country, one and several each have their own wording. The turns that are left follow
        // in all three cases.
        const int countries = game.totalZombiesCountries;
        const std::string now = countries == 0 ? words({Node::new_update32, "\n", Node::new_update33})
                                               : zombiesHold(countries == 1 ? Node::new_update27 : Node::new_update34);
        return words({now, "\n", turnsLeft()});
    }

    static std::string turnsLeft()
    {
        // In turn 1 this gives 84 - 1 = 83 turns, in turn 83 one, and from turn 84 on nothing is
        // left and another text is shown.
        const int left = kTurnsToSurvive - game.X.TurnPass;
        if (left <= 0) return text(Node::new_update35);
        return words({Node::new_update29, turns(left), Node::new_update30, "\n", Node::new_update31});
    }

    // The database is asked for votes only in a game that has the United Nations.
    static bool votesWait() { return game.hasUnitedNations() && game.db->checkUNResolutionsIfVote() > 0; }

    // Allies and wars are counted from the relations in X, the four kinds of news from the
    // database by the player's number.
    static Row standings()
    {
        const Database& db = *game.db;
        const int own = game.X.PlayerID;
        const auto figure = [](Node label, int count) { return Figure{std::to_string(count), shown(label)}; };
        return {.text = shown(Node::united_nations_74),
                .figures = {figure(Node::MULTIPL16, Map::CountriesAlliesX()),
                            figure(Node::GAMEDETX153, Map::CountriesAtWarX()),
                            figure(Node::united_nations_70, db.checkPlayerRelationsNews(own)),
                            figure(Node::multiplayer518, db.checkGeneralNews(own)),
                            figure(Node::united_nations_71, db.checkSpyNews(own)),
                            figure(Node::united_nations_72, db.countWarNewsPlayer(own))}};
    }

    void goBack() override { switchScreen(ScreenName::showGameMainScreen); }
};

const ScreenOf<popEnterGameMessage> known{ScreenName::popEnterGameMessage};

}  // namespace
