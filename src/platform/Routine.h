#pragma once

#include <coroutine>
#include <exception>
#include <memory>
#include <optional>
#include <utility>

/// What a routine stands still for.
class Wait {
public:
    virtual ~Wait() = default;

    /// Asked once in each later frame; `seconds` have passed since the last one.
    virtual bool over(double seconds) = 0;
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

    Routine(Routine&& other) noexcept : routine_handle(std::exchange(other.routine_handle, {})) {}
    Routine& operator=(Routine&& other) noexcept
    {
        std::swap(routine_handle, other.routine_handle);
        return *this;
    }
    ~Routine()
    {
        if (routine_handle) routine_handle.destroy();
    }

    /// Goes on as far as it can now. True when it has come to its end.
    bool step(double seconds)
    {
        promise_type& promise = routine_handle.promise();
        if (promise.wait && !promise.wait->over(seconds)) return false;
        promise.wait = nullptr;
        routine_handle.resume();
        if (promise.failure) std::rethrow_exception(std::exchange(promise.failure, {}));
        return routine_handle.done();
    }

    class Awaiter;
    Awaiter operator co_await() &&;

private:
    explicit Routine(Handle handle) : routine_handle(handle) {}

    Handle routine_handle;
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
    explicit Awaiter(Routine routine) : awaiter_routine(std::move(routine)) {}
    bool await_ready() { return awaiter_routine.step(0); }
    bool over(double seconds) override { return awaiter_routine.step(seconds); }

private:
    Routine awaiter_routine;
};

inline Routine::Awaiter Routine::operator co_await() && { return Awaiter(std::move(*this)); }

class FrameWait : public Awaitable {
public:
    bool over(double) override { return true; }
};

class TimeWait : public Awaitable {
public:
    explicit TimeWait(double seconds) : wait_secondsLeft(seconds) {}
    bool over(double seconds) override { return (wait_secondsLeft -= seconds) <= 0; }

private:
    double wait_secondsLeft;
};

inline FrameWait nextFrame() { return {}; }
inline TimeWait seconds(double time) { return TimeWait(time); }

/// An answer that comes later. Whoever will give it keeps a copy and calls `give`.
template <class T>
class Reply : public Awaitable {
public:
    Reply() : reply_answer(std::make_shared<std::optional<T>>()) {}

    void give(T answer) const { *reply_answer = std::move(answer); }
    bool arrived() const { return reply_answer->has_value(); }

    bool over(double) override { return arrived(); }
    T await_resume() const { return **reply_answer; }

private:
    std::shared_ptr<std::optional<T>> reply_answer;
};
