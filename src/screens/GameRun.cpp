/*
 * Connects the language service to the start screen for as long as the run lives, and sends the
 * run to its loading screen.
 */
#include "screens/GameRun.h"

GameRun::GameRun()
{
    Language::Instance().showGameStartScreen = [] { switchScreen(ScreenName::showGameStartScreen, Sounding::GoesOn); };
    screenshots_.setActive(true);
    troubleWatch_.setActive(true);
    switchScreen(ScreenName::Loading);
}

GameRun::~GameRun() { Language::Instance().showGameStartScreen = {}; }
