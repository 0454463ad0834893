/*
 * Answers the game's web requests by calling the server directly, and plays out one queued mishap
 * per request. Replies held back wait in late_ until deliverLate() hands them over.
 */
#include "StandInWeb.h"

namespace standin {

Reply<WebReply> StandInWeb::post(const std::string& address, const WebFields& fields)
{
    ++requests;
    const std::string path = address.substr(address.find('/', address.find("//") + 2));
    const Mishap mishap = mishaps.empty() ? Mishap::None : mishaps.front();
    if (!mishaps.empty()) mishaps.pop_front();

    // Copies share one result, so a copy kept in late_ can still answer the caller who got this
    // one.
    const Reply<WebReply> reply;
    switch (mishap) {
    case Mishap::Twice: serve(path, fields); [[fallthrough]];
    case Mishap::None: reply.give(serve(path, fields)); break;
    case Mishap::ReplyLost: serve(path, fields); [[fallthrough]];
    case Mishap::Dropped: reply.give({.error = "no connection"}); break;
    case Mishap::HttpError: reply.give({.arrived = true, .body = "<h1>502 Bad Gateway</h1>"}); break;
    // The capture calls serve() at once, so the server's state changes now and only the answer
    // waits.
    case Mishap::LateReply: late_.emplace_back([reply, served = serve(path, fields)] { reply.give(served); }); break;
    case Mishap::LateRequest:
        late_.emplace_back([this, reply, path, fields] { reply.give(serve(path, fields)); });
        break;
    case Mishap::Rubbish: {
        WebReply served = serve(path, fields);
        served.body.resize(served.body.size() / 2);
        reply.give(served);
    }
    }
    return reply;
}

void StandInWeb::deliverLate()
{
    // late_ is emptied first, because a delivered reply may lead to a new post() that adds to it.
    for (const auto& deliver : std::exchange(late_, {})) deliver();
}

WebReply StandInWeb::serve(const std::string& path, const WebFields& fields)
{
    std::string body = server_->answer(path, fields);
    if (meddle) meddle(path, fields, body);
    return {.arrived = true, .body = std::move(body)};
}

}  // namespace standin
