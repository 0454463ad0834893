#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <limits>
#include <memory>
#include <optional>
#include <utility>

inline constexpr double kForEver = std::numeric_limits<double>::infinity();  // seconds

/// What a routine stands still for.
class Wait {
public:
    virtual ~Wait() = default;

    /// Asked once in each later frame; `seconds` have passed since the last one.
    virtual bool over(double seconds) = 0;

    /// How long there is no use in asking. The app sleeps meanwhile.
    virtual double secondsOfRest() const { return 0; }

    /// Wakes the app when a reply comes in.
    inline static std::function<void()> onReply;
};

/// Work that goes on over several frames, written as one function:
///
///     Routine greet()
///     {
///         co_await seconds(0.8);
///         const WebReply reply = co_await machine().web->post(address, fields);
///         ...
///     }
///
/// `Scene::start` or `Component::start` runs it to its first wait at once. A routine can `co_await` another one.
class Routine {
public:
    struct promise_type {
        Wait* wait = nullptr;
        std::exception_ptr failure;

        Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { failure = std::current_exception(); }
    };
    using Handle = std::coroutine_handle<promise_type>;

    Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, {})) {}
    Routine& operator=(Routine&& other) noexcept
    {
        std::swap(handle_, other.handle_);
        return *this;
    }
    ~Routine()
    {
        if (handle_) handle_.destroy();
    }

    /// Goes on as far as it can now. True when it has come to its end.
    bool step(double seconds)
    {
        promise_type& promise = handle_.promise();
        if (promise.wait && !promise.wait->over(seconds)) return false;
        promise.wait = nullptr;
        handle_.resume();
        if (promise.failure) std::rethrow_exception(std::exchange(promise.failure, {}));
        return handle_.done();
    }

    double secondsOfRest() const { return handle_.promise().wait ? handle_.promise().wait->secondsOfRest() : 0; }

    class Awaiter;
    Awaiter operator co_await() &&;

private:
    explicit Routine(Handle handle) : handle_(handle) {}

    Handle handle_;
};

/// The part that all waits share: the routine remembers what it waits for.
class Awaitable : public Wait {
public:
    bool await_ready() const { return false; }
    void await_suspend(Routine::Handle routine) { routine.promise().wait = this; }
    void await_resume() const {}
};

class Routine::Awaiter : public Awaitable {
public:
    explicit Awaiter(Routine routine) : routine_(std::move(routine)) {}
    bool await_ready() { return routine_.step(0); }
    bool over(double seconds) override { return routine_.step(seconds); }
    double secondsOfRest() const override { return routine_.secondsOfRest(); }

private:
    Routine routine_;
};

inline Routine::Awaiter Routine::operator co_await() && { return Awaiter(std::move(*this)); }

class FrameWait : public Awaitable {
public:
    bool over(double) override { return true; }
};

class TimeWait : public Awaitable {
public:
    explicit TimeWait(double seconds) : secondsLeft_(seconds) {}
    bool over(double seconds) override { return (secondsLeft_ -= seconds) <= 0; }
    double secondsOfRest() const override { return secondsLeft_; }

private:
    double secondsLeft_;
};

inline FrameWait nextFrame() { return {}; }
inline TimeWait seconds(double time) { return TimeWait(time); }

/// An answer that comes later. Whoever will give it keeps a copy and calls `give`.
template <class T>
class Reply : public Awaitable {
public:
    Reply() : answer_(std::make_shared<std::optional<T>>()) {}

    void give(T answer) const
    {
        *answer_ = std::move(answer);
        if (onReply) onReply();
    }
    bool arrived() const { return answer_->has_value(); }

    bool over(double) override { return arrived(); }
    double secondsOfRest() const override { return arrived() ? 0 : kForEver; }
    T await_resume() const { return **answer_; }

private:
    std::shared_ptr<std::optional<T>> answer_;
};
