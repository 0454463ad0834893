/*
 * Lists the player's own forces abroad by giving the player's country to `listBordersOf` of the
 * base table, and adds headings, a picture and the ways out. `goBack` opens the war room at the
 * forces window, while Escape just switches to the war room.
 */
#include "screens/military/BorderTable.h"
#include "screens/military/WarRoom.h"
#include "screens/news/Animations.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The player's forces that are not at home.
class showGameWarRoomBorders : public BorderTable {
    void opened() override { WarRoom::playCue(); }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::borders);
        subtitle.text = shown(Node::yourForces);
        back.spoken = shown(labelled(Node::BACK, Node::war_room));
        emptyClip.picture = Animations::kNoNews;
        listBordersOf(game.X.PlayerID);
    }

    void goBack() override { WarRoom::open(WarRoomChoice::kForcesWindow); }
    void escapePressed() override { switchScreen(ScreenName::showGameWarRoom); }
};

const ScreenOf<showGameWarRoomBorders> known{ScreenName::showGameWarRoomBorders};

}  // namespace
