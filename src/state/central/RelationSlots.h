#pragma once

#include "state/SharedArray.h"

/// A relations row at hand. `Data` is the stored row itself, so writing it changes the game at once; `ID` is a copy
/// that changes nothing until it is stored.
struct RelationSlot {
    int RPlayerID;  // 0 when the last load found no row
    IntArray Data;  // null when the last load found no row
    IntArray ID;
};

struct RelationSlots {
    RelationSlot relationsX;  // the acting country
    RelationSlot relationsY;  // its target
};
