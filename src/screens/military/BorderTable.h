#pragma once

#include "screens/ScreenKinds.h"

/// What a country keeps on each of its borders, on each coast that it is invading, and where else its forces still
/// stand: when the enemy there has fallen to another country, or a border is gone during the war.
class BorderTable : public TableScreen {
public:
    using TableScreen::TableScreen;

protected:
    void listBordersOf(int country);
};
