#pragma once

#include "StandInWeb.h"
#include "online/Request.h"
#include "online/Worlds.h"
#include "platform/ScreenNames.h"

#include <optional>

namespace standin {

/// Waits for a request without a scene; a second passes with each step.
template <class T>
Answer<T> finish(Request<T> request)
{
    while (!request.over(1)) {}
    return request.await_resume();
}

/// For as long as it lives the game has a server: fresh keys stand in the settings, and the machine's web leads to a
/// stand-in. Players take turns at the one central state, each with a device of that name.
class Rehearsal {
public:
    /// With `addCrowd` on the server, lists fill several pages.
    Rehearsal();
    ~Rehearsal();
    Rehearsal(const Rehearsal&) = delete;
    Rehearsal& operator=(const Rehearsal&) = delete;

    Server& server() { return *server_; }
    StandInWeb& web() { return *web_; }

    /// The program starts anew on that player's device, without a game.
    void switchTo(const std::string& name);

    /// The same, and the player signs in. Gives the player's id.
    int signIn(const std::string& name);

    /// A full world of these players, each with a country, at hand for the first one, who has made it. Gives its id.
    int fillWorld(const std::vector<std::string>& names, NewWorld choices = {});

    /// The same with its game begun and downloaded: it is the first player's turn.
    int startWorld(const std::vector<std::string>& names, const NewWorld& choices = {});

private:
    std::shared_ptr<Server> server_;
    StandInWeb* web_;  // the machine's
};

/// For the tour and the monkey, before a screen's own `prepare`: an online screen gets a new `rehearsal` with a crowd,
/// a player who is signed in, and a world as far on as the screen needs. Other screens change nothing.
void rehearse(ScreenName screen, std::optional<Rehearsal>& rehearsal);

}  // namespace standin
