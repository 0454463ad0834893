#pragma once

#include "screens/Screen.h"

#include <array>
#include <functional>
#include <memory>

/// How to make a screen, and what to prepare before a test or the tour opens it.
struct ScreenMaker {
    std::function<std::unique_ptr<Screen>()> make;
    std::function<void()> prepare;
};

/// Makes a screen known for the whole program. It stands at the end of the screen's .cpp file.
template <class T>
class ScreenOf {
public:
    explicit ScreenOf(ScreenName name, std::function<void()> prepare = {});

    /// The screen of this run, for the functions beside it that hand it something before they open it.
    T& screen() const;

private:
    ScreenName name_;
};

/// The screens of a run. Each is made when it is first opened and stays.
class Screens {
public:
    Screens();
    ~Screens();
    Screens(const Screens&) = delete;
    Screens& operator=(const Screens&) = delete;

    static Screens& running();

    static void makeKnown(ScreenName name, ScreenMaker maker);
    static const ScreenMaker& makerOf(ScreenName name);

    /// The one that the player sees; null before the first.
    Screen* current() const { return current_; }

    /// The one from which the player came to it.
    ScreenName previous() const { return previous_; }

    /// The one that is seen behind a pop-up; null without a pop-up.
    Screen* behind() const;

    Screen& get(ScreenName name);

private:
    friend void switchScreen(ScreenName target, Sounding sounding);

    std::array<std::unique_ptr<Screen>, static_cast<std::size_t>(ScreenName::Count)> made_;
    Screen* current_ = nullptr;
    ScreenName previous_ = ScreenName::None;
    Screen* lastWhole_ = nullptr;  // the last that was no pop-up
};

template <class T>
ScreenOf<T>::ScreenOf(ScreenName name, std::function<void()> prepare) : name_(name)
{
    Screens::makeKnown(name, {[] { return std::make_unique<T>(); }, std::move(prepare)});
}

template <class T>
T& ScreenOf<T>::screen() const
{
    return static_cast<T&>(Screens::running().get(name_));
}
