#include "app/Speech.h"

#include "localisation/Language.h"

#include <QLocalSocket>
#include <QProcess>
#include <QStandardPaths>
#include <QTimer>

namespace {

/// Where the service listens: one for all programs of a player.
QString serviceAddress()
{
    constexpr QLatin1String kKind("unix_socket:");
    const QString chosen = qEnvironmentVariable("SPEECHD_ADDRESS");
    if (chosen.startsWith(kKind)) return chosen.sliced(kKind.size());
    const QString cache = QStandardPaths::writableLocation(QStandardPaths::GenericCacheLocation);
    return qEnvironmentVariable("XDG_RUNTIME_DIR", cache) + "/speech-dispatcher/speechd.sock";
}

/// Speaks through speech-dispatcher, in the service's own protocol. Qt's way to it is of no use here: it lists 13,000
/// voices first, which takes seconds, finds none for Chinese, and waits for each answer, for ever if there is none.
class SpeechService : public ScreenReader {
public:
    explicit SpeechService(std::chrono::seconds patience)
    {
        patience_.setSingleShot(true);
        patience_.setInterval(patience);
        QObject::connect(&patience_, &QTimer::timeout, [this] { unheard = true; });
        starter_.setStandardOutputFile(QProcess::nullDevice());
        starter_.setStandardErrorFile(QProcess::nullDevice());
        QObject::connect(&starter_, &QProcess::stateChanged, &socket_, [this] { call(); });
        QObject::connect(&socket_, &QLocalSocket::errorOccurred, [this](auto error) { lose(error); });
        QObject::connect(&socket_, &QLocalSocket::readyRead, [this] { listen(); });
        QObject::connect(&socket_, &QLocalSocket::connected, [this] {
            started_ = false;
            socket_.write("SET SELF CLIENT_NAME player:corvanth:game\r\nGET OUTPUT_MODULE\r\n");
        });
    }

    ~SpeechService() override
    {
        hangUp();
        starter_.kill();
        starter_.waitForFinished();
    }

    /// Each time with a new connection: the service may have been started anew, or hang.
    void setOn(bool on) override
    {
        ScreenReader::setOn(on);
        hangUp();
    }

    void say(const std::string& text) override
    {
        ScreenReader::say(text);
        if (!on()) return;
        const char* const language = languageTraits(Language::GlobalLanguageVariable).code;
        if (std::exchange(language_, language) != language) hangUp();
        next_ = QByteArray::fromStdString(text);
        speak();
    }

private:
    void hangUp()
    {
        if (socket_.state() == QLocalSocket::ConnectedState) socket_.write("CANCEL SELF\r\n");
        socket_.flush();
        socket_.abort();
        patience_.stop();
        next_.clear();
        waits_ = started_ = unheard = false;
    }

    void speak()
    {
        if (waits_ || next_.isEmpty()) return;
        waits_ = true;
        patience_.start();
        if (socket_.state() != QLocalSocket::ConnectedState) return call();
        // A full stop alone in its line ends the text, so one at the start of a line is doubled.
        QByteArray order = "CANCEL SELF\nSET SELF LANGUAGE " + QByteArray(language_) + "\nSPEAK\n" + next_;
        order.replace("\n.", "\n..").append("\n.\n").replace("\n", "\r\n");
        socket_.write(order);
        next_.clear();
    }

    void call()
    {
        if (waits_ && starter_.state() == QProcess::NotRunning && socket_.state() == QLocalSocket::UnconnectedState)
            socket_.connectToServer(serviceAddress());
    }

    void lose(QLocalSocket::LocalSocketError error)
    {
        const bool wasThere = error == QLocalSocket::PeerClosedError;
        if (!wasThere && !std::exchange(started_, true)) {
            return starter_.start("speech-dispatcher", {"--spawn", "--communication-method", "unix_socket",
                                                        "--socket-path", serviceAddress()});
        }
        if (patience_.isActive() && !wasThere) unheard = true;
        patience_.stop();
        waits_ = !wasThere;  // the next sentence calls again, or none before the player switches it on anew
    }

    void listen()
    {
        while (socket_.canReadLine()) {
            const QByteArray answer = socket_.readLine();
            if (answer.startsWith("251-dummy")) unheard = true;  // it can only say that there is no voice
            if (answer.startsWith("251 ") || answer.startsWith("225 ") || answer.contains(" ERR ")) {
                patience_.stop();
                waits_ = false;
            }
        }
        speak();
    }

    QProcess starter_;
    QLocalSocket socket_;
    QTimer patience_;
    const char* language_ = nullptr;
    QByteArray next_;       // the newest sentence, while it waits
    bool waits_ = false;    // for the service, or for its answer
    bool started_ = false;  // by this game, since there was a connection
};

}  // namespace

std::unique_ptr<ScreenReader> screenReader(std::chrono::seconds patience)
{
    return std::make_unique<SpeechService>(patience);
}
