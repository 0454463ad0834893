#pragma once

#include "Rehearsal.h"
#include "platform/ScreenNames.h"

#include <optional>
#include <string>

/// A game of some months, so that every screen has something to show. It needs a running scene.
class SampleGame {
public:
    SampleGame();

    /// Shows a screen in the same month as any other, whatever those before it did, with the map behind a pop-up.
    void open(ScreenName screen);

    /// All of that but the step onto the screen itself.
    void prepareFor(ScreenName screen);

private:
    std::string month_;
    std::optional<standin::Rehearsal> online_;
};
