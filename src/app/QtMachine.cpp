/*
 * Gathers the sound, web, speech and device objects into the one bundle through which the game
 * reaches the system. Sound, web and speech come from elsewhere; the device is made here and
 * answers from Qt, the kernel and the session bus at the moment it is asked, caching nothing. It
 * borrows the window, so the bundle must be dropped before the window is destroyed.
 */
#include "app/QtMachine.h"

#include "app/QtWeb.h"
#include "app/Sound.h"
#include "app/Speech.h"

#include <QClipboard>
#include <QDBusConnection>
#include <QDBusMessage>
#include <QDesktopServices>
#include <QGuiApplication>
#include <QNetworkInterface>
#include <QQuickWindow>
#include <QScreen>
#include <algorithm>
#include <sys/sysinfo.h>

namespace {

class QtDevice : public Device {
public:
    explicit QtDevice(QQuickWindow& window) : window_(window) {}

    std::string system() const override { return QSysInfo::prettyProductName().toStdString(); }

    Screenful screen() const override
    {
        const QScreen& screen = *window_.screen();
        // Qt gives the size in units that are already scaled, so the ratio turns it back into real
        // pixels: 1280 x 720 at 1.5 becomes 1920 x 1080.
        const QSize pixels = screen.size() * screen.devicePixelRatio();
        return {pixels.width(), pixels.height(), screen.physicalDotsPerInch(), screen.refreshRate()};
    }

    Network network() const override
    {
        const QList<QNetworkInterface> all = QNetworkInterface::allInterfaces();
        // One interface is enough, if it is up, is not the loopback and has an address. No server
        // is asked, so Local is the most this can tell.
        const bool connected = std::ranges::any_of(all, [](const QNetworkInterface& one) {
            const auto flags = one.flags();
            return flags & QNetworkInterface::IsRunning && !(flags & QNetworkInterface::IsLoopBack) &&
                   !one.addressEntries().isEmpty();
        });
        return connected ? Network::Local : Network::None;
    }

    int memoryMegabytes() const override
    {
        struct sysinfo info = {};
        ::sysinfo(&info);
        // Dividing by 1024 before multiplying keeps the product small. With 2097152 units of 4096
        // bytes: 2048, then 8388608 kilobytes, then 8192 megabytes. If the call fails, the zeroed
        // struct gives 0.
        return static_cast<int>(info.totalram / 1024 * info.mem_unit / 1024);
    }

    void share(const std::string& text) override
    {
        Device::share(text);
        // Replaces whatever the clipboard held.
        QGuiApplication::clipboard()->setText(QString::fromStdString(text));
    }

    bool fullScreen() const override { return window_.visibility() == QWindow::FullScreen; }
    void setFullScreen(bool full) override
    {
        window_.setWindowStates(window_.windowStates().setFlag(Qt::WindowFullScreen, full));  // it may be maximised too
    }

    /// The desktop lets its screen go dark again when the program ends. Where nobody offers that, nobody answers.
    void keepAwake() override
    {
        const QString service = "org.freedesktop.ScreenSaver", game = QCoreApplication::applicationName();
        QDBusMessage call = QDBusMessage::createMethodCall(service, "/org/freedesktop/ScreenSaver", service, "Inhibit");
        call << game << game;  // who, and why: a name needs no translation
        // Does not wait for the answer, so a missing or slow service cannot hold up the game.
        QDBusConnection::sessionBus().send(call);
    }

    bool capture(const std::string& file) override { return window_.grabWindow().save(QString::fromStdString(file)); }

    void quit() override
    {
        Device::quit();
        // Only asks the event loop to end; the caller still runs on until control returns to it.
        QCoreApplication::quit();
    }

protected:
    void open(const std::string& address) override
    {
        Device::open(address);
        QDesktopServices::openUrl(QUrl(QString::fromStdString(address)));
    }

private:
    QQuickWindow& window_;
};

}  // namespace

Machine qtMachine(QQuickWindow& window)
{
    Machine machine;
    machine.sound = soundOutput();
    machine.web = std::make_unique<QtWeb>();
    machine.reader = screenReader();
    machine.device = std::make_unique<QtDevice>(window);
    return machine;
}
