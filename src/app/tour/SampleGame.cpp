/*
 * Plays ten months of a new game once and keeps the result as text, so that screens can be opened
 * on the same state. The constructor builds, plays and saves the game; prepareFor loads it again
 * and sets up what a screen needs, and open then steps onto it. The running game is the shared
 * CV_Handler, which each preparation overwrites.
 */
#include "app/tour/SampleGame.h"

#include "platform/Random.h"
#include "screens/Screens.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "turn/PassTurnProcess.h"

#include <QByteArray>

namespace {

constexpr int kSeed = 7;

/// Buttons that open a page are hidden without an address.
void giveLinksAddresses()
{
    for (const char* link : {"FACEBOOK", "INSTAGRAM", "TWITTER", "YOUTUBE", "TIKTOK", "COMMUNITY", "TUTORIAL",
                             "ONLINE_TUTORIAL", "STORE", "HOME_PAGE", "INSTRUCTIONS", "GAME_1", "GAME_2"}) {
        qputenv(QByteArray("CORVANTH_") + link, "https://example.org/");
    }
}

}  // namespace

SampleGame::SampleGame()
{
    constexpr int kMonths = 10, kBrazil = 22, kNormal = 2;
    giveLinksAddresses();
    CV_Handler& game = *CV_Handler::Instance;
    game.typeOfGamePlaying = GameType::kSinglePlayer;
    game.selectedCountryDone = kBrazil;
    game.selectedDifficultyDone = kNormal;
    Random::source().seed(kSeed);
    StartNewGame::build();
    PassTurnProcess turn;
    for (int month = 0; month < kMonths; ++month) {
        // A turn advances with the scene's frames, so they are driven by hand until it is done.
        turn.setActive(true);
        while (turn.progress() < PassTurnProcess::kDone) Scene::running().frame(0.016);
        turn.setActive(false);
    }
    SaveManager::SaveOnline();
    month_ = game.gameData;
}

void SampleGame::open(ScreenName screen)
{
    prepareFor(screen);
    switchScreen(screen);
}

void SampleGame::prepareFor(ScreenName screen)
{
    Screens& screens = Screens::running();
    // The screen still showing is stopped before the game beneath it is reset.
    screens.current()->setActive(false);
    CV_Handler& game = *CV_Handler::Instance;
    game.reset();
    game.gameData = month_;
    SaveManager::LoadOnline();
    addCountryNames(*game.db);
    game.typeOfGamePlaying = GameType::kSinglePlayer;
    game.getPlayingCountryData();
    // Seeded anew, so that numbers drawn by earlier screens do not change this one.
    Random::source().seed(kSeed);
    if (screens.get(screen).isPopup()) switchScreen(ScreenName::showGameMainScreen);
    standin::rehearse(screen, online_);
    if (Screens::makerOf(screen).prepare) Screens::makerOf(screen).prepare();
}
