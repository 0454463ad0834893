#include "screens/ScreenShotManager.h"

#include "platform/Machine.h"
#include "platform/Preferences.h"
#include "platform/Settings.h"

#include <cstdlib>
#include <filesystem>

void ScreenShotManager::everyFrame(double)
{
    if (!Scene::running().keys.wentDown(Key::C)) return;
    const std::string folder = setting("SCREENSHOTS");
    if (folder.empty()) return;
    const int number = std::atoi(preference("ScreenShot", "0").c_str());
    const std::filesystem::path file = std::filesystem::path(folder) / ("screenshot" + std::to_string(number) + ".png");
    machine().device->capture(file.string());
    setPreference("ScreenShot", std::to_string(number + 1));
}
