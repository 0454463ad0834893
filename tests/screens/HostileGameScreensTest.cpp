/*
 * Opens twelve game screens over every hostile game that could be taken in, for two frames each,
 * and expects none to throw.
 */
#include "screens/TouchScreen.h"
#include "state/HostileGames.h"

namespace {

/// The games are made in a scene of their own, so before that of the screens.
struct Games {
    HostileGames games{4};
};
// Bases are built from left to right, so Games has to stay in front of TouchScreen.
class HostileGameScreens : protected Games, public TouchScreen {};

}  // namespace

TEST_F(HostileGameScreens, ShowWhateverWasTakenIn)
{
    using enum ScreenName;
    for (int round = 0; round < games.rounds(); ++round) {
        if (!games.takeInNext()) continue;
        SCOPED_TRACE(games.changes());
        for (const ScreenName screen :
             {popEnterGameMessage, showGameMainScreen, showGameNewsEconomy, showGameNewsRelations, showGameNewsSpy,
              showGameNewsWar, showGameNewsGeneral, showGameEconomy, showGameRanksAndPower, showGameWorldStatistics,
              showGameHighScore, showGameEnd}) {
            // Set again before each screen is opened, for every game in turn.
            flagsOf(screen).updateData = true;
            ASSERT_NO_THROW(open(screen); frames(2)) << toString(screen);
        }
    }
}
