#pragma once

#include "screens/ScreenKinds.h"

/// What a country keeps on each of its borders and on each coast that it is invading.
class BorderTable : public TableScreen {
public:
    using TableScreen::TableScreen;

protected:
    void listBordersOf(int country);
};
