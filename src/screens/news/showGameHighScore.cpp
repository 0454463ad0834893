/*
 * Lists the finished games from the database with country, land, number of countries, difficulty,
 * date and outcome. rebuild makes a row of each stored score, and refresh sets the title, the
 * column heads and what an empty list says. Some rows carry a mark in place of their land or an
 * ending in place of their score, which land and outcome turn into something readable.
 */
#include "localisation/Text.h"
#include "rules/Player.h"
#include "screens/Buying.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/news/Achievements.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "world/Map.h"

namespace {

/// The games that the player has finished, the last one first.
class showGameHighScore : public TableScreen {
    void opened() override
    {
        SoundManager::playOnce(Tune::Welcome);
        flagsOf(name()).updateData = true;
    }

    void rebuild() override
    {
        rows.rows.clear();
        for (const auto& score : CV_Handler::Instance->db->getHighScores()) {
            rows.rows.push_back({.text = shown(Map::CountryText(score->HSCountryID)),
                                 .picture = Map::CountryLeaderImageSprite(score->HSCountryID),
                                 .figures = {land(*score),
                                             amount(score->HSOwnCountries),
                                             {.value = shown(Player::GameDifficulty(score->HSDifficulty))},
                                             {.value = Functions::showGameDate(score->HSTotalTurns)},
                                             outcome(*score)}});
        }
    }

    static Figure land(const TblHighScore& game)
    {
        // kMarkedLand is a mark and not an area, so it must not be shown as a number.
        return game.HSTotalLand == Achievements::kMarkedLand ? Figure{.value = kNothingHere} : amount(game.HSTotalLand);
    }

    static Figure outcome(const TblHighScore& game)
    {
        // Rows that hold an ending have a GameEndStatus in HSScore, written by record on the end
        // screen. Shown as a number it would pass for a very low score.
        if (!Achievements::holdsEnding(game)) return amount(game.HSScore);
        // Anything but kWon reads as the other ending.
        return {.value = shown(game.HSScore == Ending::kWon ? Node::GAMEUPDATE1395 : Node::GAMEUPDATE1396)};
    }

    void refresh() override
    {
        title.text = shown(Node::achievements5);
        subtitle.text = shown(Node::GAMEDETX400);
        empty.text = shown(Node::achievements19);
        emptyClip.picture = "leaderboards_l";
        head.rows = {{.text = shown(Node::leader_countryname),
                      .figures = {{.label = shown(Node::rpland)},
                                  {.label = shown(Node::MULTIPL170)},
                                  {.label = shown(Node::difficulty)},
                                  {.label = shown(Node::GAMEDETX345)},
                                  {.label = shown(Node::GAMEDETX452)}}}};
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }
};

const ScreenOf<showGameHighScore> known{ScreenName::showGameHighScore, [] {
                                            CV_Handler& game = *CV_Handler::Instance;
                                            // Adds nine made-up games with growing figures. Turn 1
                                            // gives country 20 with 2 countries, 9 turns and a
                                            // score of 4321; turn 9 gives country 180 with 178
                                            // countries, 81 turns and 38889. The difficulty goes
                                            // from 2 up to 8, then 1 at turn 8 and 2 again.
                                            for (int turn = 1; turn <= 9; ++turn)
                                                game.addHighScoreData(20 * turn, 551'500 * turn, 22 * turn - 20,
                                                                      turn % 8 + 1, 9 * turn, 4'321 * turn);
                                        }};

}  // namespace
