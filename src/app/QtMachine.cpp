#include "app/QtMachine.h"

#include "platform/Assets.h"

#include <QAudioDevice>
#include <QAudioOutput>
#include <QClipboard>
#include <QDebug>
#include <QDesktopServices>
#include <QGuiApplication>
#include <QMediaDevices>
#include <QMediaPlayer>
#include <QNetworkAccessManager>
#include <QNetworkInterface>
#include <QNetworkReply>
#include <QQuickWindow>
#include <QScreen>
#include <QTextToSpeech>
#include <QUrlQuery>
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
        if (!sound_player && !begin()) return;
        sound_output->setVolume(static_cast<float>(volume));
        sound_player->setLoops(loops ? QMediaPlayer::Infinite : 1);
        const auto file = assetsFolder() / "sounds" / (name + ".ogg");
        sound_player->setSource(QUrl::fromLocalFile(QString::fromStdString(file.string())));
        sound_player->play();
    }

    void stop() override
    {
        SoundOutput::stop();
        if (!sound_player) return;
        sound_player->stop();
        sound_player->setSource({});
    }

private:
    bool begin()
    {
        if (std::exchange(sound_tried, true) || QMediaDevices::defaultAudioOutput().isNull()) return false;
        sound_output = std::make_unique<QAudioOutput>();
        sound_player = std::make_unique<QMediaPlayer>();
        sound_player->setAudioOutput(sound_output.get());
        return true;
    }

    std::unique_ptr<QAudioOutput> sound_output;
    std::unique_ptr<QMediaPlayer> sound_player;
    bool sound_tried = false;
};

class QtWeb : public Web {
public:
    Reply<WebReply> post(const std::string& address, const WebFields& fields) override
    {
        QUrlQuery form;
        for (const auto& [name, value] : fields) {
            form.addQueryItem(QUrl::toPercentEncoding(QString::fromStdString(name)),
                              QUrl::toPercentEncoding(QString::fromStdString(value)));
        }
        QNetworkRequest request = requestFor(address);
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
        return listen(web_manager.post(request, form.toString(QUrl::FullyEncoded).toUtf8()));
    }

    Reply<WebReply> get(const std::string& address) override { return listen(web_manager.get(requestFor(address))); }

private:
    static QNetworkRequest requestFor(const std::string& address)
    {
        QNetworkRequest request(QUrl(QString::fromStdString(address)));
        request.setTransferTimeout();
        return request;
    }

    static Reply<WebReply> listen(QNetworkReply* answer)
    {
        const Reply<WebReply> reply;
        QObject::connect(answer, &QNetworkReply::finished, answer, [answer, reply] {
            const bool arrived = answer->error() == QNetworkReply::NoError;
            reply.give({.arrived = arrived,
                        .error = arrived ? "" : answer->errorString().toStdString(),
                        .body = answer->readAll().toStdString()});
            answer->deleteLater();
        });
        return reply;
    }

    QNetworkAccessManager web_manager;
};

class QtReader : public ScreenReader {
public:
    void setOn(bool on) override
    {
        ScreenReader::setOn(on);
        if (on && !reader_speech) reader_speech = std::make_unique<QTextToSpeech>();
        if (!on && reader_speech) reader_speech->stop();
    }

    void say(const std::string& text) override
    {
        ScreenReader::say(text);
        if (!on() || !reader_speech) return;
        reader_speech->stop();
        reader_speech->setLocale(QLocale());
        reader_speech->say(QString::fromStdString(text));
    }

private:
    std::unique_ptr<QTextToSpeech> reader_speech;
};

class QtDevice : public Device {
public:
    explicit QtDevice(QQuickWindow& window) : device_window(window) {}

    std::string system() const override { return QSysInfo::prettyProductName().toStdString(); }

    Screenful screen() const override
    {
        const QScreen& screen = *device_window.screen();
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

    bool fullScreen() const override { return device_window.visibility() == QWindow::FullScreen; }
    void setFullScreen(bool full) override
    {
        device_window.setVisibility(full ? QWindow::FullScreen : QWindow::Windowed);
    }

    void capture(const std::string& file) override
    {
        if (!device_window.grabWindow().save(QString::fromStdString(file))) {
            qWarning() << "cannot write" << file.c_str();
        }
    }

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
    QQuickWindow& device_window;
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
