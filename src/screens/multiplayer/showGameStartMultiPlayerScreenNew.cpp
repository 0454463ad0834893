/*
 * Offers the game on one device, the online game and the way back. The first two entries only call
 * chooseHotSeat and chooseOnline, which decide whether to ask about a running game first.
 */
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/popMultiplayerContinue.h"
#include "screens/shell/CommunityLinks.h"

namespace {

/// Several people play on this device, or each on their own.
class showGameStartMultiPlayerScreenNew : public HubScreen {
    void opened() override { SoundManager::loop(Tune::Multiplayer); }

    void refresh() override
    {
        subtitle.text = shown(Node::MULTIPL2);
        // The last entry calls goBack itself, so button and back gesture cannot come to differ.
        entries.rows = {
            {.text = shown(Node::GAMEUPDATE1271), .icon = "users", .chosen = true, .onPick = [] { chooseHotSeat(); }},
            {.text = shown(Node::GAMEUPDATE1272), .icon = "world", .onPick = [] { chooseOnline(); }},
            {.text = shown(Node::BACK), .icon = "arrow-left", .onPick = [this] { goBack(); }}};
        links.rows = communityLinks();
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }
};

const ScreenOf<showGameStartMultiPlayerScreenNew> known{ScreenName::showGameStartMultiPlayerScreenNew};

}  // namespace
