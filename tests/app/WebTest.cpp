#include "Rehearsal.h"
#include "app/QtWeb.h"
#include "online/Account.h"
#include "online/Game.h"
#include "platform/DataFolder.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"

#include <QCoreApplication>
#include <QProcess>
#include <QSslConfiguration>
#include <gtest/gtest.h>
#include <httplib.h>

#include <atomic>
#include <csignal>
#include <thread>

namespace {

template <class Awaited>
auto await(Awaited awaited)
{
    while (!awaited.over(0)) QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
    return awaited.await_resume();
}

/// Lets a server listen on this machine for as long as it lives.
class Listening {
public:
    explicit Listening(httplib::Server& server) : server_(server), port_(server.bind_to_any_port("127.0.0.1"))
    {
        server.set_keep_alive_max_count(1);
        thread_ = std::jthread([&server] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield();
    }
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
    const std::string certificate = dataFolder() / "certificate.pem", key = dataFolder() / "key.pem";
    QProcess openssl;
    openssl.start("openssl", {"req", "-x509", "-newkey", "rsa:2048", "-nodes", "-subj", "/CN=stand-in", "-addext",
                              "subjectAltName=IP:127.0.0.1", "-keyout", key.c_str(), "-out", certificate.c_str()});
    ASSERT_TRUE(openssl.waitForFinished() && openssl.exitCode() == 0);
    httplib::SSLServer server(certificate.c_str(), key.c_str());
    std::atomic<int> forms = 0;
    server.Post("/",
                [&](const httplib::Request&, httplib::Response& response) { response.body = std::to_string(++forms); });
    const Listening listening(server);
    const auto post = [&](const std::string& host) {
        QtWeb web;
        return await(web.post(listening.address("/", "https://" + host), {{"password", "secret"}}));
    };

    EXPECT_EQ(post("127.0.0.1").error, "no trusted certificate");
    QSslConfiguration trusting = QSslConfiguration::defaultConfiguration();
    ASSERT_TRUE(trusting.addCaCertificates(certificate.c_str()));
    QSslConfiguration::setDefaultConfiguration(trusting);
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
    server.Post("/moved", [](const Request&, Response& response) { response.set_redirect("/elsewhere", 307); });
    server.Post("/elsewhere", [&](const Request&, Response&) { ++carriedOn; });
    server.Post("/large", [](const Request&, Response& response) { response.body.resize(WebReply::kLongestBody + 1); });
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

    EXPECT_EQ(post(listening.address("/echo")).body, "a=1%2B1%20%3D%20%C3%A9%2F%26&b=");
    EXPECT_EQ(post(listening.address("/error")).body, "sorry");
    EXPECT_FALSE(post(listening.address("/moved")).arrived);
    EXPECT_FALSE(post(listening.address("/elsewhere", "http://0.0.0.0")).arrived);
    EXPECT_EQ(carriedOn, 0);
    EXPECT_FALSE(post(listening.address("/large")).arrived);
    EXPECT_FALSE(post(listening.address("/dripping"), 1).arrived);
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
    machine() = {};
}

int main(int argc, char** argv)
{
    testing::InitGoogleTest(&argc, argv);
    std::signal(SIGPIPE, SIG_IGN);  // of a server whose client has given up
    const QCoreApplication application(argc, argv);
    return RUN_ALL_TESTS();
}
