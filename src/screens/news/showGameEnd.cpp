/*
 * Closes a player's game: it records the high score, tells how the game ended and sums up what was
 * achieved. refresh counts the countries and land of a winner, leaves both at zero for a loser,
 * and passes them to record, rank and fillFigures. Whether the game was won is read from
 * game.GameEndStatus, which must be set before the screen opens, as the music already depends on
 * it. In a hot seat game that still runs the way on leads to the lobby, otherwise to the start
 * screen.
 */
#include "localisation/Text.h"
#include "rules/Player.h"
#include "screens/Counts.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/news/Achievements.h"
#include "screens/news/Animations.h"
#include "screens/shell/OtherGames.h"
#include "screens/shell/PassTurn.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

namespace {

using namespace Achievements;

CV_Handler& game = *CV_Handler::Instance;

/// What a won game comes to; a lost one comes to nothing.
struct Result {
    int countries = 0;
    int land = 0;  // km²
};

/// Adds the game to the high scores, once however often its end is looked at. Where achievements have to know how it
/// ended, that stands in place of the score.
void record(Result result)
{
    constexpr int kWonOnImpossible = 7;
    // Unlimited money keeps a game out of the high scores if it took kWorld countries or more;
    // with fewer it is still recorded.
    if (game.custom[Sandbox::kUnlimitedMoney] >= 1 && result.countries >= kWorld) return;

    const CountryBlock& player = game.X;
    game.getAchievementsInformation();
    const bool impossible = player.Difficulty == DifficultyLevel::kImpossible;
    // A win or loss on impossible is marked as long as achievement 7 isn't earned. Afterwards such
    // games keep their real score, unless the scenario marks them.
    const bool marked = game.gameScenario == kMarkedScenario || player.Difficulty == DifficultyLevel::kZombies ||
                        (impossible && game.achievement[kWonOnImpossible] == 0);
    const int score = marked ? game.GameEndStatus : player.Score;
    // Stands in place of the area and tells these rows apart; the high scores show no land for
    // them.
    const int land = game.gameScenario == kMarkedScenario ? kMarkedLand : result.land;
    // Two games count as the same if player, land, countries, turns and score agree. The
    // difficulty is not compared.
    const auto isRecorded = [&](int as) {
        return game.db->CheckRecordedHighScore(player.PlayerID, land, result.countries, player.TurnPass, as) > 0;
    };
    // The achievement may have been earned with this very game since its end was seen first.
    if (isRecorded(score) || (impossible && isRecorded(game.GameEndStatus))) return;
    game.addHighScoreData(player.PlayerID, land, result.countries, player.Difficulty, player.TurnPass, score);
}

/// How the player's game ended, with what it comes to.
class showGameEnd : public ReportScreen {
    static bool won() { return game.GameEndStatus == Ending::kWon; }
    // Used for the button's label and for goBack, so that both agree on where the player goes
    // next.
    static bool othersPlayOn() { return game.typeOfGamePlaying == GameType::kHotSeat && gameIsRunning(); }

    void opened() override { SoundManager::playOnce(won() ? Tune::Won : Tune::Lost); }

    void refresh() override
    {
        showPlayer();
        menu.visible = false;
        game.getPlayerRelationDataX(game.X.PlayerID);
        Result result;
        if (won()) {
            result = {Map::CountryOwnedX(game.X.PlayerID), Map::CountryLandMassX(game.X.PlayerID)};
        }
        // Runs at each refresh and relies on the check in record to add the game once.
        record(result);

        title.text = shown(Node::app_name, "-", Functions::showGameDate(game.X.TurnPass));
        subtitle.text = shown(Node::GAMEDETX400);
        clip.picture = Animations::GetEndGameAnim_Large(won(), game.X.Difficulty);
        headline.text = shown(won() ? Node::achievements7 : Node::game_restart4);
        story.text = shown(howItEnded());
        sides.rows = {{.text = shown(Map::CountryText(game.X.PlayerID)),
                       .detail = shown(rank(result)),
                       .picture = Map::CountryImageSprite(game.X.PlayerID)}};
        fillFigures(result);
        options.rows.clear();
        addOtherGames(options);
        main.text = shown(othersPlayOn() ? Node::CHOOSECOUNTY5 : Node::CHOOSECOUNTY4);
        main.icon = "player-play";
        main.onClick = [this] { goBack(); };
        main.visible = true;
    }

    /// Who has rid the world of nuclear weapons needs no conquests for the highest rank.
    static std::string rank(const Result& result)
    {
        if (won() && game.gameScenario == kNuclearScenario) return text(Node::GAMEDETX468);
        return Player::GameScoreText(game.X.Score, game.GameEndStatus, result.countries);
    }

    // Puts the special endings into words. A plain victory gives an empty text and leaves the
    // headline to speak for itself.
    static std::string howItEnded()
    {
        const bool zombies = game.X.Difficulty == DifficultyLevel::kZombies;
        if (!won()) {
            const std::string reason = Player::LostReasons(game.GameEndType);
            // The zombies' line is added to the reason for the defeat and doesn't replace it.
            return zombies ? words({reason, "\n", Node::new_update37}) : reason;
        }
        // Tested before the scenario, so surviving the zombies is what gets told if both apply. A
        // zombie game won in fewer turns goes on to the next check.
        if (zombies && game.X.TurnPass >= kTurnsToSurvive) return text(Node::new_update35);
        if (game.gameScenario == kNuclearScenario) {
            return words({Node::GAMEUPDATE1259, "\n", Node::united_nations_33});
        }
        return {};
    }

    void fillFigures(const Result& result)
    {
        const auto add = [this](Node label, const std::string& value) {
            losses.rows.push_back({.text = shown(label), .figures = {{.value = value}}});
        };
        // add appends, so without this a second refresh would show the figures twice.
        losses.rows.clear();
        // A winner with countries gets six figures. Anybody else gets the last three: difficulty,
        // score and turns.
        if (won() && result.countries > 0) {
            add(Node::GAMEDETX453, std::to_string(result.countries));
            add(Node::rpland, area(result.land));
            add(Node::GAMEDETX2, Functions::getFormatedAmountLong(game.X.Civilians));
        }
        add(Node::difficulty, shown(Player::GameDifficulty(game.X.Difficulty)));
        add(Node::GAMEDETX450, Functions::getFormatedAmount(game.X.Score));
        add(Node::GAMEDETX455, Functions::getFormatedAmount(game.X.TurnPass));
    }

    void goBack() override
    {
        switchScreen(othersPlayOn() ? ScreenName::showGameMultiplayerLobby : ScreenName::showGameStartScreen);
    }
};

// Sets the ending to won, so that won() holds and the figures of a victory are filled in.
const ScreenOf<showGameEnd> known{ScreenName::showGameEnd, [] { game.GameEndStatus = Ending::kWon; }};

}  // namespace
