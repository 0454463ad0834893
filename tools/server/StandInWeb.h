#pragma once

#include "StandInServer.h"

#include <deque>

namespace standin {

/// What can befall a request.
enum class Mishap {
    None,
    Dropped,      ///< it never reaches the server
    ReplyLost,    ///< the server does it, but the connection breaks
    Rubbish,      ///< the server does it, but half of its reply is missing
    HttpError,    ///< an error page comes in the server's place
    Twice,        ///< it reaches the server twice, and the second reply comes
    LateReply,    ///< the server does it, and the reply waits for `deliverLate`
    LateRequest,  ///< it reaches the server only with `deliverLate`
};

/// Leads the game's requests straight to a stand-in server.
class StandInWeb : public Web {
public:
    explicit StandInWeb(std::shared_ptr<Server> server) : server_(std::move(server)) {}

    Reply<WebReply> post(const std::string& address, const WebFields& fields) override;

    void deliverLate();

    std::deque<Mishap> mishaps;  ///< of the next requests, in their order
    int requests = 0;

    /// Sees each request, and may change the reply.
    std::function<void(const std::string& path, const WebFields& fields, std::string& body)> meddle;

private:
    WebReply serve(const std::string& path, const WebFields& fields);

    std::shared_ptr<Server> server_;
    std::vector<std::function<void()>> late_;
};

}  // namespace standin
