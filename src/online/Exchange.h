#pragma once

#include "online/JsonObject.h"
#include "online/Request.h"
#include "online/ServerOperations.h"
#include "online/ServerSettings.h"
#include "platform/Machine.h"

#include <memory>
#include <variant>
#include <vector>

/// The values of an operation's own fields, in their order.
using FormValues = std::vector<std::variant<int, std::string_view>>;

/// A reply that says yes.
struct ServerReply {
    JsonObject members;
    const ServerKeys& keys;

    /// Its enciphered part.
    JsonObject user() const;
};

/// One form on its way to the server, and the reply on its way back.
class Exchange {
public:
    /// `read` takes the reply in. It throws `BadReply` before it changes anything, or not at all.
    using Reader = std::function<void(const ServerReply&)>;

    Exchange(const ServerOperation& operation, const FormValues& values);
    Exchange(const Exchange&) = delete;
    Exchange& operator=(const Exchange&) = delete;
    ~Exchange() { wipeForm(); }

    /// Sends at the first call; a later one gives the outcome.
    std::optional<RequestOutcome> step(double seconds, const Reader& read);

private:
    void send();
    void wipeForm();
    RequestOutcome judge(const WebReply& reply, const Reader& read) const;
    RequestOutcome failed(Failure failure, std::string_view why) const;

    const ServerOperation& operation_;
    std::optional<ServerSettings> server_ = serverSettings();
    WebFields form_;
    std::optional<Reply<WebReply>> reply_;
    double secondsWaited_ = 0;
};

/// The request whose value is what `read` makes of the reply.
template <class Read>
auto requestOf(const ServerOperation& operation, const FormValues& values, Read read)
{
    using T = std::invoke_result_t<Read, const ServerReply&>;
    return Request<T>([exchange = std::make_shared<Exchange>(operation, values), read](double seconds) {
        T value{};
        const auto outcome = exchange->step(seconds, [&](const ServerReply& reply) { value = read(reply); });
        return outcome ? std::optional(Answer<T>{*outcome, std::move(value)}) : std::nullopt;
    });
}

/// One that brings only yes or no. `onYes` tells the game.
Request<> plainRequest(const ServerOperation& operation, const FormValues& values, std::function<void()> onYes = {});
