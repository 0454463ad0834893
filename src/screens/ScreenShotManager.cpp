/*
 * On a press of C, captures the picture to a numbered file and moves the number on. The number is
 * kept in the preferences and not in the object.
 */
#include "screens/ScreenShotManager.h"

#include "platform/Machine.h"
#include "platform/Preferences.h"
#include "platform/Settings.h"

#include <cstdlib>
#include <filesystem>
#include <iostream>

void ScreenShotManager::everyFrame(double)
{
    if (!Scene::running().keys.wentDown(Key::C)) return;
    const std::string folder = setting("SCREENSHOTS");
    if (folder.empty()) return;
    try {
        const int number = std::atoi(preference("ScreenShot", "0").c_str());
        const std::filesystem::path file =
            std::filesystem::path(folder) / ("screenshot" + std::to_string(number) + ".png");
        machine().device->capture(file.string());
        // Counted up only once the capture has returned: when it throws, the same number is tried
        // again at the next press.
        setPreference("ScreenShot", std::to_string(number + 1));
    } catch (const std::filesystem::filesystem_error& problem) {
        std::clog << problem.what() << '\n';  // a picture is not worth the game
    }
}
