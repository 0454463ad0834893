/*
 * Keeps one object for each screen name and moves the player from one to the next. Static ScreenOf
 * objects hand in the makers, `get` uses a maker at the first request, and `switchScreen` updates
 * the current, previous and last whole screen together. A Screens object must exist before
 * `running`, `get` or `switchScreen` is called, while makers can be registered without one.
 */
#include "screens/Screens.h"

#include "platform/Machine.h"

#include <cassert>

namespace {

Screens* theScreens = nullptr;

using Makers = std::array<ScreenMaker, static_cast<std::size_t>(ScreenName::Count)>;

Makers& makers()
{
    static Makers makers;  // asked for before main begins
    return makers;
}

std::size_t index(ScreenName name) { return static_cast<std::size_t>(name); }

}  // namespace

Screens::Screens()
{
    assert(!theScreens && "there is one set of screens at a time");
    theScreens = this;
}

Screens::~Screens()
{
    // The screens go while `theScreens` still points here, so that their destructors can still
    // call `running()`.
    made_ = {};
    theScreens = nullptr;
}

Screens& Screens::running()
{
    assert(theScreens && "no screens");
    return *theScreens;
}

void Screens::makeKnown(ScreenName name, ScreenMaker maker) { makers().at(index(name)) = std::move(maker); }

const ScreenMaker& Screens::makerOf(ScreenName name) { return makers().at(index(name)); }

Screen& Screens::get(ScreenName name)
{
    std::unique_ptr<Screen>& screen = made_.at(index(name));
    if (!screen) {
        assert(makerOf(name).make && "every name has its screen");
        screen = makerOf(name).make();
        // Set after construction, so a screen's constructor cannot rely on its own name.
        screen->name_ = name;
    }
    return *screen;
}

Screen* Screens::behind() const { return current_ && current_->isPopup() ? lastWhole_ : nullptr; }

void switchScreen(ScreenName target, Sounding sounding)
{
    Screens& screens = Screens::running();
    if (sounding == Sounding::Stops) machine().sound->stop();

    // Remembered here because `current_` changes below, and once more if the target switches on
    // while it is being activated.
    Screen* const opener = screens.current_;
    Screen& next = screens.get(target);
    // Lists begin at their top, but one that was seen behind a pop-up stays as it is.
    if (!next.active() && &next != screens.behind() && !(opener && next.keepsPlaceAfter(opener->name()))) {
        for (const NamedWidget& named : next.widgets()) {
            if (RowList* const* list = std::get_if<RowList*>(&named.widget)) ++(*list)->toTop;
        }
    }
    flagsOf(target).reloadOnce = true;
    screens.previous_ = opener ? opener->name() : ScreenName::None;
    screens.current_ = &next;
    // A pop-up leaves this alone: after whole screen A, pop-up B and pop-up C, `behind()` still
    // gives A.
    if (!next.isPopup()) screens.lastWhole_ = &next;
    if (next.active())
        Language::Instance().updateScreenLanguage();
    else
        next.setActive(true);
    // The target may have gone on at once, even back to the opener.
    if (opener && opener != screens.current_) opener->setActive(false);
    // Otherwise the press that caused the switch could also act on the new screen.
    Scene::running().keys.useUpPresses();
}
