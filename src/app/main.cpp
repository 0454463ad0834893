#include "app/Ending.h"
#include "app/Program.h"

#include <QGuiApplication>
#include <QScreen>
#include <cstdio>
#include <cstring>
#include <exception>

namespace {

constexpr const char* kHelp = R"(Corvanth, a strategy game of world politics and war. It starts without options.

CORVANTH_DATA         the folder for saves, instead of ~/.local/share/corvanth
CORVANTH_SCREENSHOTS  the folder into which the key C writes what is seen

Without seeing, press Enter at the first start, which chooses English, and then F1, which switches the speech on.
)";

/// A screen that is too small for the window and its frame is filled.
void show(QQuickWindow& window)
{
    constexpr int kTitleBar = 40;
    const QSize wanted = window.size();
    const QSize screen = window.screen()->availableSize();
    if (wanted.width() <= screen.width() && wanted.height() + kTitleBar <= screen.height()) return window.show();
    window.resize(wanted.boundedTo(screen));  // without a window manager nobody fills it
    window.showMaximized();
}

}  // namespace

int main(int argc, char** argv)
{
    if (argc == 2 && std::strcmp(argv[1], "--help") == 0) {  // which needs no display
        std::fputs(kHelp, stdout);
        return 0;
    }
    QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationName("Corvanth");
    try {
        Program program;
        program.view.frame(0);
        show(program.window());
        program.window().requestActivate();  // over VNC there is no window manager to give it the keyboard
        program.view.run();
        return runToTheEnd();
    } catch (const std::exception& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        return 1;
    }
}
