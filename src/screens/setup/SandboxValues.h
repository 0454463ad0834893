#pragma once

#include "localisation/Text.h"
#include "platform/ScreenNames.h"
#include "platform/Widgets.h"

#include <vector>

/// A rule of the sandbox, which the player sets in a menu of its own.
class SandboxValue {
public:
    struct Option {
        int value;
        Node text;
        const char* picture;
    };

    int place;  // in `custom`
    ScreenName menu;
    const char* picture;
    Node label;                   // stands before the choice
    std::vector<Option> options;  // none for a share of the budget
    Node title = label;
    bool labelInMenu = false;

    /// The row that opens the menu, with what was chosen.
    Row formRow() const;

    /// The rows of the menu, by their values.
    std::vector<Row> choices() const;
};

/// By their place, from 1 on.
const std::vector<SandboxValue>& sandboxValues();

/// Has them at hand in `custom`; where none are stored yet, it stores those at hand.
void needSandboxValues();
