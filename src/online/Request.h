#pragma once

#include "actions/Refusal.h"
#include "platform/Routine.h"

#include <functional>
#include <optional>
#include <type_traits>
#include <utility>

enum class Failure {
    None,
    NoServer,      ///< this copy of the game has none
    NoConnection,  ///< no answer came; the server may have done what was asked all the same
    BadReply,      ///< the same goes for an answer that cannot be used
    Refused,       ///< the server said no, and `status` says why
};

/// How a request has ended.
struct RequestOutcome {
    Failure failure = Failure::None;
    int status = 0;                                   ///< the server's own number for it
    ErrorMessageCode error = ErrorMessageCode::None;  ///< what to tell the player

    explicit operator bool() const { return failure == Failure::None; }
};

/// The value of a request that brings none.
struct Done {};

template <class T = Done>
struct Answer : RequestOutcome {
    T value{};  ///< of use only when there was no failure
};

/// A question to the server. It is sent when it is first waited for, and changes what the game knows only at the moment
/// it ends well: one that is dropped before, as with the routine of a screen that was left, changes nothing here.
///
///     Request<WorldRecord> request = Online::joinWorld(worldID, password);
///     const Answer<WorldRecord> answer = co_await request;
template <class T = Done>
class [[nodiscard]] Request : public Awaitable {
public:
    /// Goes on by so many seconds; gives the answer when there is one.
    using Step = std::function<std::optional<Answer<T>>(double seconds)>;

    explicit Request(Step step) : step_(std::move(step)) {}

    /// One that has its answer already.
    explicit Request(Answer<T> answer) : answer_(std::move(answer)) {}

    /// This request and then the one that `next` makes of its answer, as one.
    template <class Next>
    auto then(Next next) &&
    {
        using Second = std::invoke_result_t<Next, Answer<T>>;
        return Second(typename Second::Step([first = std::move(*this), next = std::move(next),
                                             second = std::optional<Second>()](double seconds) mutable {
            if (!second && first.over(seconds)) second.emplace(next(first.await_resume()));
            return second && second->over(seconds) ? std::optional(second->await_resume()) : std::nullopt;
        }));
    }

    bool over(double seconds) override
    {
        if (!answer_) answer_ = step_(seconds);
        return answer_.has_value();
    }
    double secondsOfRest() const override { return answer_ ? 0 : kForEver; }  // the reply wakes the app
    bool await_ready() { return over(0); }
    Answer<T> await_resume() { return std::move(*answer_); }

private:
    Step step_;
    std::optional<Answer<T>> answer_;
};
