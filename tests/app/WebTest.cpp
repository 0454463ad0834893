/*
 * Posts real forms over HTTP and HTTPS and checks what arrives, what is refused and what is given
 * up. The first tests talk to small servers on this machine, the later ones to a separate server
 * program or through the game's screens. await() runs Qt's event loop until a request is over,
 * while an httplib server answers in the thread of its Listening. Certificate::trust() changes the
 * TLS settings of the whole process, which is why Certificate puts the old ones back at its end.
 */
#include "Rehearsal.h"
#include "app/QtWeb.h"
#include "online/Account.h"
#include "online/Game.h"
#include "platform/DataFolder.h"
#include "screens/TouchScreen.h"
#include "screens/shell/popErrorShow.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

#include <QCoreApplication>
#include <QProcess>
#include <QSslKey>
#include <QSslServer>
#include <gmock/gmock.h>
#include <httplib.h>

#include <atomic>
#include <csignal>
#include <thread>

namespace {

// Drives an awaitable without a coroutine: it is polled with over(), and its result is taken
// straight from await_resume(). The events processed in between let the reply arrive, so a
// QCoreApplication must exist.
template <class Awaited>
auto await(Awaited awaited)
{
    while (!awaited.over(0)) QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
    return awaited.await_resume();
}

/// One for this machine, which nobody trusts before `trust`, nor after its end.
class Certificate {
public:
    Certificate()
    {
        QProcess openssl;
        openssl.start("openssl", {"req", "-x509", "-newkey", "rsa:2048", "-nodes", "-subj", "/CN=stand-in", "-addext",
                                  "subjectAltName=IP:127.0.0.1", "-keyout", key.c_str(), "-out", file.c_str()});
        EXPECT_TRUE(openssl.waitForFinished() && openssl.exitCode() == 0);
    }
    ~Certificate() { QSslConfiguration::setDefaultConfiguration(before_); }

    void trust() const
    {
        QSslConfiguration trusting = before_;
        EXPECT_TRUE(trusting.addCaCertificates(file.c_str()));
        QSslConfiguration::setDefaultConfiguration(trusting);
    }

    QSslConfiguration ofServer() const
    {
        QSslConfiguration server = before_;
        server.setLocalCertificateChain(QSslCertificate::fromPath(file.c_str()));
        server.setPrivateKey(QSslKey(QByteArray::fromStdString(readWholeFile(key).value()), QSsl::Rsa));
        return server;
    }

    const std::string file = dataFolder() / "certificate.pem", key = dataFolder() / "key.pem";

private:
    const QSslConfiguration before_ = QSslConfiguration::defaultConfiguration();
};

/// Lets a server listen on this machine for as long as it lives.
class Listening {
public:
    // Binding picks a free port before the thread starts, so address() has its number from the
    // beginning. The wait for is_running() makes sure that stop() meets a server that is
    // listening.
    explicit Listening(httplib::Server& server) : server_(server), port_(server.bind_to_any_port("127.0.0.1"))
    {
        server.set_keep_alive_max_count(1);
        thread_ = std::jthread([&server] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield();
    }
    // Runs before the members go: it makes listen_after_bind() return, and only then can thread_
    // be joined.
    ~Listening() { server_.stop(); }

    std::string address(const std::string& path, const std::string& begin = "http://127.0.0.1") const
    {
        return begin + ":" + std::to_string(port_) + path;
    }

private:
    httplib::Server& server_;
    int port_;
    std::jthread thread_;
};

}  // namespace

TEST(QtWeb, TalksOnlyToAServerWithATrustedCertificateForItsName)
{
    const Certificate certificate;
    httplib::SSLServer server(certificate.file.c_str(), certificate.key.c_str());
    // Counted in the server's thread, hence atomic. The 1 expected at the end shows that the two
    // refused posts never reached the handler.
    std::atomic<int> forms = 0;
    server.Post("/",
                [&](const httplib::Request&, httplib::Response& response) { response.body = std::to_string(++forms); });
    const Listening listening(server);
    const auto post = [&](const std::string& host) {
        QtWeb web;
        return await(web.post(listening.address("/", "https://" + host), {{"password", "secret"}}));
    };

    EXPECT_EQ(post("127.0.0.1").error, "no trusted certificate");
    certificate.trust();
    EXPECT_EQ(post("localhost").error, "no trusted certificate");
    EXPECT_EQ(post("127.0.0.1").body, "1");
}

TEST(QtWeb, SendsAFormNowhereElseAndBoundsTheReply)
{
    using httplib::Request, httplib::Response;
    httplib::Server server;
    std::atomic<int> carriedOn = 0;
    server.Post("/echo", [](const Request& request, Response& response) { response.body = request.body; });
    server.Post("/error", [](const Request&, Response& response) { response.status = 500, response.body = "sorry"; });
    // A 307 asks the client to send the same form again to the new place, so following it would
    // raise carriedOn.
    server.Post("/moved", [](const Request&, Response& response) { response.set_redirect("/elsewhere", 307); });
    server.Post("/elsewhere", [&](const Request&, Response&) { ++carriedOn; });
    server.Post("/large", [](const Request&, Response& response) { response.body.resize(WebReply::kLongestBody + 1); });
    // One byte every 50 milliseconds, without end: data keeps coming, so only a limit on the whole
    // request can end it, here 1 second.
    server.Post("/dripping", [](const Request&, Response& response) {
        response.set_chunked_content_provider("application/octet-stream", [](std::size_t, httplib::DataSink& sink) {
            std::this_thread::sleep_for(std::chrono::milliseconds(50));
            return sink.write(" ", 1);
        });
    });
    const Listening listening(server);
    const auto post = [](const std::string& address, int patienceSeconds = 60) {
        QtWeb web(patienceSeconds);
        return await(web.post(address, {{"a", "1+1 = é/&"}, {"b", ""}}));
    };

    // A space becomes %20 and not a plus, é becomes its two UTF-8 bytes C3 and A9, and a field
    // without a value keeps its name and equals sign.
    EXPECT_EQ(post(listening.address("/echo")).body, "a=1%2B1%20%3D%20%C3%A9%2F%26&b=");
    EXPECT_EQ(post(listening.address("/error")).body, "sorry");
    EXPECT_FALSE(post(listening.address("/moved")).arrived);
    EXPECT_FALSE(post(listening.address("/elsewhere", "http://0.0.0.0")).arrived);
    EXPECT_EQ(carriedOn, 0);
    EXPECT_FALSE(post(listening.address("/large")).arrived);
    EXPECT_FALSE(post(listening.address("/dripping"), 1).arrived);
}

TEST(QtWeb, NeverMeetsAConnectionThatIsJustClosing)
{
    QTcpServer server;
    QObject::connect(&server, &QTcpServer::pendingConnectionAvailable, [&] {
        QTcpSocket* const socket = server.nextPendingConnection();
        // Each connection answers one form and hangs up on a second. The reply gives its length
        // but no "Connection: close", so the client gets no hint and has to open a new connection
        // for each of the three requests of its own accord.
        QObject::connect(socket, &QTcpSocket::readyRead, [socket, answered = false]() mutable {
            if (!socket->readAll().endsWith("a=b")) return;
            if (std::exchange(answered, true)) return socket->disconnectFromHost();
            socket->write("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nOK");  // and does not say that it closes
        });
    });
    ASSERT_TRUE(server.listen(QHostAddress::LocalHost));
    QtWeb web;
    for (int request = 1; request <= 3; ++request)
        EXPECT_EQ(await(web.post("http://127.0.0.1:" + std::to_string(server.serverPort()), {{"a", "b"}})).body, "OK");
}

TEST(QtWeb, CarriesAWholeGameToTheStandInServerAndBack)
{
    standin::Rehearsal devices;
    QProcess server;
    server.start(CORVANTH_STAND_IN, QStringList());
    ASSERT_TRUE(server.waitForReadyRead());
    qputenv("CORVANTH_SERVER", server.readLine().trimmed());
    machine().web = std::make_unique<QtWeb>();

    int world = 0;
    // world stays 0 until it has been created, so the player of country 22 creates it and the
    // player of country 58 joins that same one.
    for (const int country : {22, 58}) {
        devices.switchTo("Player & " + std::to_string(country));
        ASSERT_TRUE(await(Online::signIn()));
        world = await(world ? Online::joinWorld(world, "a+b=é") : Online::createWorld({}, "a+b=é")).value.worldID;
        ASSERT_TRUE(await(Online::selectCountry(world, country)));
    }
    devices.switchTo("Player & 22");
    ASSERT_TRUE(await(Online::signIn()));
    ASSERT_TRUE(await(Online::reloadWorld(world)));
    Online::chooseGameOfWorld();
    StartNewGame::build();
    EXPECT_TRUE(await(Online::checkVersion()));
    EXPECT_TRUE(await(Online::createGame(world)));
    EXPECT_TRUE(await(Online::downloadGame(world)));
    EXPECT_TRUE(Online::isOwnTurn());
    EXPECT_EQ(CV_Handler::Instance->seat[2].nickname, "Player & 58");

    server.kill();
    server.waitForFinished();
    EXPECT_EQ(await(Online::signIn()).failure, Failure::NoConnection);
    // The QtWeb has to go while the QCoreApplication of main() still exists.
    machine() = {};
}

TEST_F(TouchScreen, OnePressMakesOneWorldThoughTheServerHangsUpWithoutAnAnswer)
{
    standin::Rehearsal online;
    online.signIn("Ann");
    machine().web = std::make_unique<QtWeb>();
    const Certificate certificate;
    certificate.trust();
    QTcpServer plain;
    QSslServer secure;
    secure.setSslConfiguration(certificate.ofServer());

    game.db->deleteSandbox();  // the form begins with what an earlier game has left there
    open(ScreenName::showGameMultiplayerOnlineCreateWorld);
    for (const char* words : {"Human players", "2 human players", "Aggressiveness", "Peaceful", "Choose turn time",
                              "24 hours", "Choose win condition", "5 countries"})
        touch(words);
    std::size_t worlds = 0;
    for (auto& [scheme, server] : {std::pair<std::string, QTcpServer&>{"http", plain}, {"https", secure}}) {
        SCOPED_TRACE(scheme);
        QObject::connect(&server, &QTcpServer::pendingConnectionAvailable, [&] {
            QTcpSocket* const socket = server.nextPendingConnection();
            QObject::connect(socket, &QTcpSocket::readyRead, [&online, socket, request = std::string()]() mutable {
                request += socket->readAll().toStdString();
                // The form may come in pieces; this field is its last, so the request is whole
                // once it ends like this.
                if (!request.ends_with("externalType=0")) return;
                httplib::Params form;
                httplib::detail::parse_query_text(request.substr(request.find("\r\n\r\n") + 4), form);
                // The world is created, but the answer is dropped and the connection closed, as
                // when a line breaks after the server has done its work. A client that then
                // repeated the form by itself would create a second world.
                online.server().answer("/corvanth/android_multiplayer_world_create.php", {form.begin(), form.end()});
                socket->disconnectFromHost();
            });
        });
        ASSERT_TRUE(server.listen(QHostAddress::LocalHost));
        qputenv("CORVANTH_SERVER", (scheme + "://127.0.0.1:" + std::to_string(server.serverPort())).c_str());

        open(ScreenName::showGameMultiplayerOnlineCreateWorld);
        touch("Create world");
        while (says(shown(Node::online_waiting))) {
            QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
            frames();
        }
        EXPECT_THAT(said(), testing::HasSubstr(errorMessage(ErrorMessageCode::NoConnection)));
        // One more for each scheme: 1 after http and 2 after https.
        EXPECT_EQ(online.server().worlds.size(), ++worlds);
    }
    machine() = {};
}

int main(int argc, char** argv)
{
    testing::InitGoogleTest(&argc, argv);
    std::signal(SIGPIPE, SIG_IGN);  // of a server whose client has given up
    const QCoreApplication application(argc, argv);
    return RUN_ALL_TESTS();
}
