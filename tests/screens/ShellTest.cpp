/*
 * Walks through the shell around a game: the choice of language, leaving, settings, error messages
 * and sounds. The fixture resets the machine and the chosen game, but the run itself begins only
 * with start, so a case can change the player's settings first. Cases then press keys or pick rows
 * and look at the current screen and at what the machine recorded. The cases on sound need no run
 * and only ask for file names.
 */
#include "NewGame.h"
#include "platform/Assets.h"
#include "platform/Machine.h"
#include "screens/GameRun.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/shell/popErrorShow.h"
#include "state/SaveManager.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>

namespace {

class Shell : public testing::Test {
protected:
    Shell()
    {
        machine() = Machine{};
        chooseGame();
        CV_Handler::Instance->typeOfGamePlaying = 0;
    }

    void start()
    {
        // Builds a new run, as a fresh start of the program would; frames, press and screen need
        // it to be there.
        run.emplace();
        frames(4);
    }
    void frames(int count)
    {
        for (int i = 0; i < count; ++i) run->scene.frame(0.016);
    }
    void press(Key key)
    {
        run->scene.keys.press(key);
        frames(1);
    }
    ScreenName current() const { return run->screens.current()->name(); }
    template <class T>
    T& screen()
    {
        // Throws std::bad_cast when the screen that is up is of another kind, which fails the
        // case.
        return dynamic_cast<T&>(*run->screens.current());
    }

    std::optional<GameRun> run;
};

}  // namespace

TEST_F(Shell, ANewPlayerChoosesALanguageFirstAndTheGameSpeaksItAtOnce)
{
    start();
    ASSERT_EQ(current(), ScreenName::menuSelectLanguage);
    EXPECT_EQ(machine().sound->playing, "gameenter");
    auto& choices = screen<ChoiceMenu>().choices;
    ASSERT_EQ(choices.rows.size(), 39U);
    for (const Row& row : choices.rows) {
        // A row shows the language's name in that language itself, in the detail if there is one
        // and otherwise in the text.
        EXPECT_EQ(row.detail.empty() ? row.text : row.detail,
                  Language::Instance().languageData(row.id)[numbered(Family::TEXT_LANG_, row.id)]);
    }
    // pick takes the place in the list, not the id of the language: the row at place 15 has the id
    // 11.
    choices.pick(15);
    ASSERT_EQ(choices.rows[15].id, 11);

    ASSERT_EQ(current(), ScreenName::showGameStartScreen);
    EXPECT_EQ(screen<HubScreen>().entries.rows[3].text, "Einstellungen");
    EXPECT_EQ(machine().sound->playing, "waitsound1");
    EXPECT_EQ(SaveManager::PlayerSettings().login, 3);

    // The old run goes first, then the settings are read back from what was saved, so the second
    // start proves that the choice was kept.
    run.reset();
    SaveManager::Load();
    start();
    ASSERT_EQ(current(), ScreenName::showGameStartScreen) << "it was saved";
    EXPECT_EQ(screen<HubScreen>().entries.rows[3].text, "Einstellungen");
}

TEST_F(Shell, TheSecondEscapeAsksWhetherToLeave)
{
    // Keeps the choice of language from coming up first.
    SaveManager::PlayerSettings().login = 5;
    start();
    press(Key::Escape);
    ASSERT_EQ(current(), ScreenName::showGameStartScreen);
    press(Key::Escape);
    ASSERT_EQ(current(), ScreenName::popExitGame);
    press(Key::Escape);
    ASSERT_EQ(current(), ScreenName::showGameStartScreen);
    // Closing the pop-up starts the count again, so two more presses are needed to get it back.
    press(Key::Escape);
    press(Key::Escape);
    screen<Popup>().yes.click();
    EXPECT_TRUE(machine().device->hasQuit);
}

TEST_F(Shell, SettingsAreKeptAndTheKeysDoWhatTheSwitchesDo)
{
    SaveManager::PlayerSettings().login = 5;
    start();
    switchScreen(ScreenName::showGameSettings);
    auto& settings = screen<FormScreen>();
    settings.switches[1].onClick.run();
    // The key has to flip the first switch just as a click would, and leave the second alone.
    press(Key::S);
    EXPECT_FALSE(settings.switches[0].on);
    EXPECT_TRUE(settings.switches[1].on);
    // Reads the settings back, so the checks below see what was saved and not what is still in
    // memory.
    SaveManager::Load();
    EXPECT_FALSE(SaveManager::PlayerSettings().sound);
    EXPECT_TRUE(SaveManager::PlayerSettings().gameHelp);

    press(Key::Escape);
    // The start screen would play its sound here if sound were on.
    EXPECT_EQ(machine().sound->playing, "") << "the player does not want to hear anything";
}

TEST_F(Shell, AnErrorSaysWhyAndLeadsBack)
{
    SaveManager::PlayerSettings().login = 5;
    start();
    switchScreen(ScreenName::showGameSettings);
    // An error raised without a game, so closing it has to lead to the screen that is named here.
    showError(ErrorMessageCode::TooFewTroopsToMove, ScreenName::showGameSettings);
    EXPECT_EQ(screen<Popup>().message.text, "You do not have what this needs.\n20,000 troops");
    press(Key::Escape);
    EXPECT_EQ(current(), ScreenName::showGameSettings) << "there is no game to go to";

    for (int code = 1; code <= 112; ++code) {
        // The codes 69 to 73 are a gap and must give an empty text; the others from 1 to 112 must
        // have one.
        const bool exists = code < 69 || code > 73;
        EXPECT_EQ(errorMessage(static_cast<ErrorMessageCode>(code)).empty(), !exists) << code;
    }
}

TEST_F(Shell, LinksAreOpenedOnlyWhereTheyAreSafe)
{
    machine().device->openLink("file:///etc/passwd");
    EXPECT_EQ(machine().device->openedLink, "");
    machine().device->openLink("https://example.org/");
    EXPECT_EQ(machine().device->openedLink, "https://example.org/");
}

TEST(Sound, EveryCueHasAFile)
{
    std::vector<std::string> names;
    // The range starts at -1, so ids without a cue of their own are asked for as well and must
    // still name a file that exists.
    for (int id = -1; id <= 141; ++id) {
        for (const std::string& name :
             {Sound::GetOthersSoundByOP(id), Sound::GetRelationsSoundByOP(id), Sound::getUNSoundByOP(id),
              Sound::getSpySoundByOP(id), Sound::GetWarSoundByOP(id, 0), Sound::GetWarSoundByOP(id, 1)}) {
            EXPECT_TRUE(std::filesystem::exists(assetsFolder() / "sounds" / name)) << name;
        }
    }
}

TEST(Sound, TellsHowAnOperationWent)
{
    // One operation, three outcomes: 1 has its own sound, 0 another, and -1 the one for no news.
    EXPECT_EQ(Sound::GetWarSoundByOP(9, 1), "nwatombomb.ogg");
    EXPECT_EQ(Sound::GetWarSoundByOP(9, 0), "nwfballisticmissiles.ogg");
    EXPECT_EQ(Sound::GetWarSoundByOP(9, -1), "nonews.ogg");
    EXPECT_EQ(Sound::GetWarSoundByOP(130, -1), "hurricane.ogg") << "a storm needs no luck";
    // Either of two files may come, so both are accepted.
    EXPECT_THAT(Sound::getSpySoundByOP(2), testing::AnyOf("nsspyfail1.ogg", "nsspyfail2.ogg"));
}
