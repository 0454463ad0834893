#include "app/Ending.h"
#include "app/Program.h"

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
        return runToTheEnd();
    } catch (const std::exception& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        return 1;
    }
}
