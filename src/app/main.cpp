#include "app/Program.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveManager.h"

#include <QGuiApplication>
#include <cstdio>
#include <exception>

int main(int argc, char** argv)
{
    QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationName("Corvanth");
    try {
        Program program;
        program.view.frame(0);
        program.window().show();
        program.window().requestActivate();  // over VNC there is no window manager to give it the keyboard
        program.view.run();
        const int result = QGuiApplication::exec();
        if (SaveManager::barrier()) return 1;
        // The window may be closed in the middle of a month.
        if (CV_Handler::Instance->db->verifyPlayingGame() > 0) SaveManager::Save();
        return result;
    } catch (const std::exception& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        return 1;
    }
}
