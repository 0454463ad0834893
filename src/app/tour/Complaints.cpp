#include "app/tour/Complaints.h"

#include <QMutex>
#include <cstdio>
#include <utility>

namespace {

QMutex oneAtATime;  // pictures are read beside the game
QStringList heard;

void listen(QtMsgType type, const QMessageLogContext&, const QString& message)
{
    // What the machine lacks, a window manager or a folder for sockets, is no fault of the game.
    const bool aboutMachine =
        message.startsWith("This plugin does not support") || message.startsWith("QStandardPaths");
    if (type == QtFatalMsg) std::fprintf(stderr, "%s\n", qPrintable(message));
    const QMutexLocker lock(&oneAtATime);
    if (!aboutMachine) heard.append(message);
}

}  // namespace

Complaints::Complaints() : before_(qInstallMessageHandler(listen)) {}

Complaints::~Complaints()
{
    qInstallMessageHandler(before_);
    for (const QString& unheard : take()) qWarning("%s", qPrintable(unheard));
}

QStringList Complaints::take()
{
    const QMutexLocker lock(&oneAtATime);
    heard.removeDuplicates();
    return std::exchange(heard, {});
}
