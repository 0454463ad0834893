#pragma once

#include "platform/Random.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveManager.h"

struct GameChoices {
    int country = 58;  // France
    int difficulty = 2;
    int scenario = 0;
    int type = GameType::kSinglePlayer;
};

/// Forgets the last test's game and chooses for a new one, which is not built yet.
inline CV_Handler& chooseGame(const GameChoices& choices = {})
{
    CV_Handler& game = *CV_Handler::Instance;
    game.reset();
    SaveManager::dropDraft();
    game.db->emptyPlayersData();
    game.db->deleteSandbox();
    game.typeOfGamePlaying = choices.type;
    game.selectedDifficultyDone = choices.difficulty;
    game.selectedCountryDone = choices.country;
    game.gameScenario = choices.scenario;
    return game;
}

/// A whole world in its first month, the same at every call, for all tests that need one. It takes half a millisecond.
inline CV_Handler& newGame(const GameChoices& choices = {})
{
    CV_Handler& game = chooseGame(choices);
    Random::source().forgetFedDraws();
    Random::source().seed(1);
    StartNewGame::build();
    game.getPlayingCountryData();
    return game;
}
