/*
 * Drives a screen by two flags: `updateData` has the next frame rebuild its data, and `reloadOnce`
 * lets the next round of the language service refill its texts.
 */
#include "screens/Screen.h"

#include "platform/Machine.h"
#include "state/CV_Handler.h"
#include "state/SaveManager.h"

void Screen::ChangeLanguage(const LanguageData&)
{
    // The flag is cleared before the work, so one request fills the screen once.
    if (!std::exchange(flagsOf(name_).reloadOnce, false)) return;
    Language::GlobalLanguageVariable = SaveManager::PlayerSettings().langID;
    back.spoken = shown(Node::BACK);
    refresh();
}

void Screen::reload()
{
    // Must be set before the service is called, or `ChangeLanguage` would return at once.
    flagsOf(name_).reloadOnce = true;
    Language::Instance().updateScreenLanguage();
}

void Screen::escapePressed()
{
    machine().sound->stop();
    goBack();
}

bool Screen::busy() const { return flagsOf(name_).updateData; }

void Screen::whenCreated() { Language::Instance().languageChangeBases.push_back(this); }

void Screen::whenShown()
{
    if (const int number = screenNumber(name_)) CV_Handler::Instance->showScreenNumber = number;
    opened();
    if (active()) Language::Instance().updateScreenLanguage();
}

void Screen::everyFrame(double seconds)
{
    if (Scene::running().keys.wentDown(Key::Escape)) escapePressed();
    // `active` is asked again after each step, because Escape or `rebuild` may already have led to
    // another screen.
    if (active() && std::exchange(flagsOf(name_).updateData, false)) {
        rebuild();
        if (active()) reload();
    }
    if (active()) frame(seconds);
}
