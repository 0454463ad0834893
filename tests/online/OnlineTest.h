#pragma once

#include "Rehearsal.h"
#include "online/Account.h"
#include "online/Game.h"
#include "online/Lists.h"
#include "online/Multiplayer.h"
#include "screens/TouchScreen.h"

#include <cstdlib>
#include <sstream>

using standin::finish;
using standin::Mishap;

/// The players and the months of a game in which requests fail. CORVANTH_STORM="players months" plays a longer one.
inline std::pair<std::vector<std::string>, int> stormOf(int months)
{
    std::size_t people = 3;
    if (const char* other = std::getenv("CORVANTH_STORM")) std::istringstream(other) >> people >> months;
    std::vector<std::string> names{"Ann", "Ben", "Cleo", "Dan", "Eve", "Finn", "Gus", "Hana"};
    names.resize(people);
    return {names, months};
}

/// The screens and a stand-in server, at which nobody has signed in yet.
class OnlineTest : public TouchScreen {
protected:
    /// Loading would go on to the start screen, which gives up an online game.
    OnlineTest() { open(ScreenName::showGameCreditScreen); }

    /// A server that believes its players could be told of a turn after others have played on, if a request went astray
    /// for so long.
    Mishap anyMishap(unsigned chance) const
    {
        const unsigned worst = static_cast<unsigned>(server.wary ? Mishap::LateRequest : Mishap::LateReply);
        return static_cast<Mishap>(1 + chance % worst);
    }

    standin::Rehearsal online;
    standin::Server& server = online.server();
    standin::StandInWeb& web = online.web();
};
