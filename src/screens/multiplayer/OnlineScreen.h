#pragma once

#include "online/Request.h"
#include "screens/Screen.h"
#include "screens/shell/popErrorShow.h"

/// A screen of any kind that asks the game server. It waits for one request at a time, and never for ever. The reply to
/// a screen that was left meanwhile is dropped unread.
///
///     class popMultiplayerLeaveWorld : public OnlineScreen<Popup> {
///         void leave() { ask(Online::leaveWorld(worldID), [](Done) { switchScreen(...); }); }
///     };
template <class Kind>
class OnlineScreen : public Kind {
public:
    using Kind::Kind;

    Widgets widgets() override
    {
        Widgets all = Kind::widgets();
        all.push_back({"waiting", &waitingNote_});
        return all;
    }

protected:
    /// Calls `then` with the value; every failure is told in the error pop-up. While the screen is `waiting`, this does
    /// nothing, so that a second press sends nothing.
    template <class T, class Then>
    void ask(Request<T> request, Then then)
    {
        askForYesOrNo(std::move(request), [this, then](const Answer<T>& answer) {
            if (answer)
                then(answer.value);
            else
                tell(answer);
        });
    }

    /// The same for a screen with words of its own for a refusal: `then` gets the `Answer` whenever the server has said
    /// yes or no.
    template <class T, class Then>
    void askForYesOrNo(Request<T> request, Then then)
    {
        askAndTellNothing(std::move(request), [this, then](const Answer<T>& answer) {
            if (answer || answer.failure == Failure::Refused)
                then(answer);
            else
                tell(answer);
        });
    }

    /// The same for a screen that deals with every `Answer` itself.
    template <class T, class Then>
    void askAndTellNothing(Request<T> request, Then then)
    {
        if (waiting() || !this->active()) return;
        waitingNote_.text = shown(Node::online_waiting);
        this->start(waitFor(std::move(request), std::move(then)));
    }

    /// For what the player did not ask for, such as a look at the world now and then. `then` gets every `Answer`. It is
    /// not sent while the screen is `waiting`, and gives way to any later request.
    template <class T, class Then>
    void askInPassing(Request<T> request, Then then)
    {
        if (!waiting() && this->active()) this->start(waitFor(std::move(request), std::move(then)));
    }

    bool waiting() const { return !waitingNote_.text.empty(); }

    void tell(const RequestOutcome& failed) { showError(failed.error, screenAfter(failed)); }

    /// Where the error pop-up leads. A screen that asks as soon as it is opened must not name itself.
    virtual ScreenName screenAfter(const RequestOutcome&) const
    {
        return ScreenName::showGameStartMultiPlayerOnlineScreen;
    }

    /// For `screenAfter`: to this screen while the server answers at all.
    ScreenName unlessCutOff(const RequestOutcome& failed, ScreenName screen) const
    {
        const bool answered = failed.failure == Failure::Refused || failed.failure == Failure::BadReply;
        return answered ? screen : OnlineScreen::screenAfter(failed);
    }

    /// In place of `closed`.
    virtual void left() {}

private:
    /// Lets a request go on for as long as it is the screen's last.
    class WhileWanted : public Awaitable {
    public:
        WhileWanted(Wait& request, int& rounds) : request_(request), rounds_(rounds), round_(++rounds) {}

        bool wanted() const { return round_ == rounds_; }
        bool await_ready() { return over(0); }
        bool over(double seconds) override { return !wanted() || request_.over(seconds); }

    private:
        Wait& request_;
        const int& rounds_;
        int round_;
    };

    template <class T, class Then>
    Routine waitFor(Request<T> request, Then then)
    {
        WhileWanted wait(request, rounds_);
        co_await wait;
        if (!wait.wanted()) co_return;
        waitingNote_.text.clear();
        then(request.await_resume());
    }

    void closed() final
    {
        ++rounds_;
        waitingNote_.text.clear();
        Kind::closed();
        left();
    }

    Text waitingNote_;
    int rounds_ = 0;
};
