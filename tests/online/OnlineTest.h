#pragma once

#include "Rehearsal.h"
#include "online/Account.h"
#include "online/Game.h"
#include "online/Lists.h"
#include "online/Multiplayer.h"
#include "screens/TouchScreen.h"

using standin::finish;
using standin::Mishap;

/// The screens and a stand-in server, at which nobody has signed in yet.
class OnlineTest : public TouchScreen {
protected:
    /// Loading would go on to the start screen, which gives up an online game.
    OnlineTest() { open(ScreenName::showGameCreditScreen); }

    standin::Rehearsal online;
    standin::Server& server = online.server();
    standin::StandInWeb& web = online.web();
};
