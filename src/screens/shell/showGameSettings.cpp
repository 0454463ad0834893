/*
 * Shows the settings as four switches and a list of ways to other screens and links. A switch does
 * not keep its own state: its handler changes the stored setting, the reader or the device and
 * calls reload(), and refresh() reads the state back. Sound, help and the reader also have keys,
 * which frame() sends to the same methods.
 */
#include "platform/Machine.h"
#include "platform/Settings.h"
#include "screens/ScreenKinds.h"
#include "screens/shell/OtherGames.h"
#include "screens/shell/PassTurn.h"
#include "screens/shell/ScreenReaderSwitch.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveManager.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What the player likes: sound, help, language and the like.
class showGameSettings : public FormScreen {
    void opened() override { returnToRunningGame(); }

    void refresh() override
    {
        const PlayerSettingsData& settings = SaveManager::PlayerSettings();
        title.text = shown(Node::sandbox_1);
        subtitle.text = shown(labelled(Node::MULTIPL190, game.uID));
        switches = {
            {.text = shown(Node::sound),
             .on = settings.sound,
             .onClick = [this] { invert(&PlayerSettingsData::sound); }},
            {.text = shown(Node::GAMEUPDATE1405),
             .on = settings.gameHelp,
             .onClick = [this] { invert(&PlayerSettingsData::gameHelp); }},
            {.text = shown(Node::new_update39), .on = machine().reader->on(), .onClick = [this] { invertReader(); }},
            {.text = shown(Node::GAMEUPDATE1406), .on = machine().device->fullScreen(), .onClick = [this] {
                 invertFullScreen();
             }}};
        fillRows();
    }

    void fillRows()
    {
        // Assigning the whole list drops the rows of the last refresh; the steps below only
        // append.
        rows.rows = {wayTo(Node::leader_language, "language", ScreenName::menuSelectLanguage),
                     wayTo(Node::GAMEUPDATE1408, "keyboard", ScreenName::menuKeyboard)};
        // The repair needs a running game without hot-seat players: with a count of 1 and two
        // players in the table the entry is left out.
        if (game.db->verifyPlayingGame() >= 1 && game.db->checkHotSeatPlayersTable() == 0) {
            rows.rows.push_back(wayTo(Node::fix_game_data1, "tool", ScreenName::popFixGameData));
        }
        rows.rows.push_back(wayTo(Node::clear_game_cache1, "trash", ScreenName::popClearGameCache));
        addLink(rows, Node::tutorial, "player-play", setting("TUTORIAL"));
        addOtherGames(rows, "Download and Play ");
    }

    // The pointer to a member lets one method serve any bool among the settings, and the change is
    // saved at once.
    void invert(bool PlayerSettingsData::*value)
    {
        // It has to be a reference, since flipping a copy would leave the stored setting as it
        // was.
        bool& setting = SaveManager::PlayerSettings().*value;
        setting = !setting;
        SaveManager::Save();
        reload();
    }

    void invertReader()
    {
        switchScreenReader();
        reload();
    }

    void invertFullScreen()
    {
        // The device is asked for its present state, so nothing here can disagree with it. Unlike
        // invert(), this saves nothing.
        machine().device->setFullScreen(!machine().device->fullScreen());
        reload();
    }

    void frame(double) override
    {
        const Keys& keys = Scene::running().keys;
        if (keys.wentDown(Key::S)) invert(&PlayerSettingsData::sound);
        if (screenReaderKeyPressed()) invertReader();
        if (keys.wentDown(Key::H)) invert(&PlayerSettingsData::gameHelp);
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }
};

const ScreenOf<showGameSettings> known{ScreenName::showGameSettings};

}  // namespace
