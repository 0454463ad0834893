#include "app/Ending.h"

#include "online/Game.h"
#include "screens/Screens.h"
#include "state/CV_Handler.h"
#include "state/SaveManager.h"

#include <QDeadlineTimer>
#include <QGuiApplication>
#include <QSemaphore>
#include <QSocketNotifier>
#include <QThread>
#include <cerrno>
#include <csignal>
#include <cstdint>
#include <initializer_list>
#include <memory>
#include <sys/eventfd.h>
#include <unistd.h>

namespace {

int asked = -1;  // can be read once a signal has come

void note(int signal)
{
    if (signal == SIGINT) std::signal(SIGINT, SIG_DFL);  // a second Ctrl-C ends a program that hangs
    const int before = errno;
    const std::uint64_t one = 1;
    [[maybe_unused]] const ssize_t written = ::write(asked, &one, sizeof one);
    errno = before;
}

bool keepGame()
{
    if (SaveManager::barrier()) return false;
    // A month that has begun comes to its end first: half of it would be a broken world.
    while (Screens::running().current()->name() == ScreenName::showGamePassTurn) Scene::running().frame(0);
    return SaveManager::SaveData().gameState.tblCountry.count() == 0 || SaveManager::Save();
}

/// Whoever closes the window right after a turn is not to be skipped for it. Where the server is out of reach, the turn
/// waits for the player to come back.
void sendPassedTurn()
{
    constexpr int kPatience = 3000;  // milliseconds
    const CV_Handler& game = *CV_Handler::Instance;
    if (!game.turnIsPlayed) return;
    const QDeadlineTimer deadline(kPatience);
    Request<> turn = Online::sendKeptTurn(game.world.worldID);
    while (!turn.over(0) && !deadline.hasExpired()) {
        QCoreApplication::processEvents();
        QThread::msleep(10);
    }
}

QtMessageHandler passOn = nullptr;

/// When the display goes first, as in some logouts, the toolkit ends the program at once. All that it does before is to
/// say so, on any thread.
void hearLastWords(QtMsgType type, const QMessageLogContext& context, const QString& message)
{
    passOn(type, context, message);
    if (!message.contains("connection broke")) return;
    constexpr int kPatience = 2000;  // milliseconds; the window's thread may be waiting for this one
    const auto kept = std::make_shared<QSemaphore>();
    const auto keep = [kept] { keepGame(), kept->release(); };
    QMetaObject::invokeMethod(qApp, keep);  // at once on its own thread
    kept->tryAcquire(1, kPatience);
}

}  // namespace

int runToTheEnd()
{
    asked = ::eventfd(0, EFD_CLOEXEC | EFD_NONBLOCK);
    const QSocketNotifier notifier(asked, QSocketNotifier::Read);
    QObject::connect(&notifier, &QSocketNotifier::activated, qApp, &QCoreApplication::quit);
    for (const int signal : {SIGINT, SIGTERM, SIGHUP}) {
        if (std::signal(signal, note) == SIG_IGN) std::signal(signal, SIG_IGN);  // as nohup wants it
    }
    passOn = qInstallMessageHandler(hearLastWords);
    const int result = QGuiApplication::exec();
    qInstallMessageHandler(passOn);
    const bool kept = keepGame();
    sendPassedTurn();
    return kept ? result : 1;
}
