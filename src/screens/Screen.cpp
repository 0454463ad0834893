#include "screens/Screen.h"

#include "platform/Machine.h"

void Screen::refreshIfAsked()
{
    if (!std::exchange(flagsOf(screen_name).reloadOnce, false)) return;
    refresh();
}

void Screen::reload()
{
    flagsOf(screen_name).reloadOnce = true;
    refreshIfAsked();
}

void Screen::escapePressed()
{
    machine().sound->stop();
    goBack();
}

void Screen::created() {}

void Screen::shown()
{
    for (const NamedWidget& named : widgets()) {
        if (RowList* const* list = std::get_if<RowList*>(&named.widget)) ++(*list)->toTop;
    }
    opened();
    if (active()) refreshIfAsked();
}

void Screen::everyFrame(double seconds)
{
    if (Scene::running().keys.wentDown(Key::Escape)) escapePressed();
    if (active() && std::exchange(flagsOf(screen_name).updateData, false)) {
        rebuild();
        if (active()) reload();
    }
    if (active()) frame(seconds);
}
