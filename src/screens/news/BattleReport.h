#pragma once

#include "screens/ScreenKinds.h"
#include "screens/news/WarSides.h"

/// All that is known of one operation or war: what happened, who fought, and what both lost.
class BattleReport : public ReportScreen {
protected:
    /// Its clip and its sound.
    void play(const War::Report& report);

    void tellBattle(const War::Report& report, Reader reader);
};
