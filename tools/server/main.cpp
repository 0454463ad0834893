// corvanth-server [MAILBOX]: the stand-in for the game server, on a free port of 127.0.0.1, whose address it prints. It
// takes its keys from the same settings as the game. What it would send by e-mail goes into the file MAILBOX.

#include "StandInServer.h"
#include "platform/DataFolder.h"

#include <httplib.h>

#include <ctime>
#include <iostream>
#include <mutex>

namespace {

/// The library reads no form of more than 8 kB by itself.
WebFields formIn(const httplib::ContentReader& content)
{
    std::string body;
    content([&](const char* piece, std::size_t size) { return body.append(piece, size), true; });
    httplib::Params fields;
    httplib::detail::parse_query_text(body, fields);
    return {fields.begin(), fields.end()};
}

}  // namespace

int main(int argc, char** argv)
{
    const std::optional<ServerKeys> keys = serverKeys();
    if (!keys) {
        std::cerr << "The keys are not set; tools/try-online makes some.\n";
        return 2;
    }
    standin::Server server(*keys);
    server.now = std::time(nullptr);
    server.addCrowd();
    std::string mails;
    if (argc > 1) {
        server.mail = [&](const std::string& address, const std::string& words) {
            writeWholeFile(argv[1], mails += "To " + address + ": " + words + '\n');
        };
    }

    std::mutex oneAtATime;
    const auto serve = [&](const httplib::Request& request, const WebFields& fields, httplib::Response& response) {
        const std::scoped_lock lock(oneAtATime);
        server.now = std::time(nullptr);
        const std::string body = server.answer(request.path, fields);
        response.status = body.empty() ? 404 : 200;
        response.set_content(body, "application/json");
    };
    httplib::Server http;
    http.set_payload_max_length(WebReply::kLongestBody);
    http.Get(".*", [&](const httplib::Request& request, httplib::Response& response) { serve(request, {}, response); });
    http.Post(".*", [&](const httplib::Request& request, httplib::Response& response,
                        const httplib::ContentReader& content) { serve(request, formIn(content), response); });
    const int port = http.bind_to_any_port("127.0.0.1");
    if (port < 0) {
        std::cerr << "No port is free.\n";
        return 1;
    }
    std::cout << "http://127.0.0.1:" << port << std::endl;
    return http.listen_after_bind() ? 0 : 1;
}
