#include "app/QtMachine.h"

#include "app/QtWeb.h"
#include "platform/Assets.h"

#include <QAudioDevice>
#include <QAudioOutput>
#include <QClipboard>
#include <QDesktopServices>
#include <QGuiApplication>
#include <QMediaDevices>
#include <QMediaPlayer>
#include <QNetworkInterface>
#include <QQuickWindow>
#include <QScreen>
#include <QTextToSpeech>
#include <algorithm>
#include <sys/sysinfo.h>

namespace {

/// The player is made with the first sound, and never on a machine without a sound device: there is nothing to hear,
/// and looking for one takes long.
class QtSound : public SoundOutput {
public:
    void play(const std::string& name, bool loops, double volume) override
    {
        SoundOutput::play(name, loops, volume);
        if (!player_ && !begin()) return;
        output_->setVolume(static_cast<float>(volume));
        player_->setLoops(loops ? QMediaPlayer::Infinite : 1);
        const auto file = assetsFolder() / "sounds" / (name + ".ogg");
        player_->setSource(QUrl::fromLocalFile(QString::fromStdString(file.string())));
        player_->play();
    }

    void stop() override
    {
        SoundOutput::stop();
        if (!player_) return;
        player_->stop();
        player_->setSource({});
    }

private:
    bool begin()
    {
        if (std::exchange(tried_, true) || QMediaDevices::defaultAudioOutput().isNull()) return false;
        output_ = std::make_unique<QAudioOutput>();
        player_ = std::make_unique<QMediaPlayer>();
        player_->setAudioOutput(output_.get());
        return true;
    }

    std::unique_ptr<QAudioOutput> output_;
    std::unique_ptr<QMediaPlayer> player_;
    bool tried_ = false;
};

class QtReader : public ScreenReader {
public:
    void setOn(bool on) override
    {
        ScreenReader::setOn(on);
        if (on && !speech_) speech_ = std::make_unique<QTextToSpeech>();
        if (!on && speech_) speech_->stop();
    }

    void say(const std::string& text) override
    {
        ScreenReader::say(text);
        if (!on() || !speech_) return;
        speech_->stop();
        speech_->setLocale(QLocale());
        speech_->say(QString::fromStdString(text));
    }

private:
    std::unique_ptr<QTextToSpeech> speech_;
};

class QtDevice : public Device {
public:
    explicit QtDevice(QQuickWindow& window) : window_(window) {}

    std::string system() const override { return QSysInfo::prettyProductName().toStdString(); }

    Screenful screen() const override
    {
        const QScreen& screen = *window_.screen();
        const QSize pixels = screen.size() * screen.devicePixelRatio();
        return {pixels.width(), pixels.height(), screen.physicalDotsPerInch(), screen.refreshRate()};
    }

    Network network() const override
    {
        const QList<QNetworkInterface> all = QNetworkInterface::allInterfaces();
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
        return static_cast<int>(info.totalram / 1024 * info.mem_unit / 1024);
    }

    void share(const std::string& text) override
    {
        Device::share(text);
        QGuiApplication::clipboard()->setText(QString::fromStdString(text));
    }

    bool fullScreen() const override { return window_.visibility() == QWindow::FullScreen; }
    void setFullScreen(bool full) override { window_.setVisibility(full ? QWindow::FullScreen : QWindow::Windowed); }

    bool capture(const std::string& file) override { return window_.grabWindow().save(QString::fromStdString(file)); }

    void quit() override
    {
        Device::quit();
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
    machine.sound = std::make_unique<QtSound>();
    machine.web = std::make_unique<QtWeb>();
    machine.reader = std::make_unique<QtReader>();
    machine.device = std::make_unique<QtDevice>(window);
    return machine;
}
