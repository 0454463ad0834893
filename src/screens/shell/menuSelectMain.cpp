/*
 * Builds the menu of a running game: tiles that lead to its screens and pass the turn, and a
 * column beside them for saving, settings, help and sharing. Nearly all ways to a screen run
 * through open(), which first sets what the target needs to begin with, such as the list, the
 * window or the region. The way back is found from game.showScreenNumber, the number of the screen
 * that was seen before. Inviting and taking a screenshot first leave the menu, and then work on
 * the screen that has taken its place.
 */
#include "platform/DataFolder.h"
#include "platform/Machine.h"
#include "platform/Settings.h"
#include "screens/ScreenKinds.h"
#include "screens/diplomacy/DiplomacyList.h"
#include "screens/shell/PassTurn.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/GameKinds.h"

#include <algorithm>
#include <array>

using namespace GameType;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr int kWorldMissions = 43;  // a screen that leaves its number to its opener

/// From these screens the menu leads back to them, from all others to the map.
constexpr std::array kGoesBackTo{ScreenName::showGameBuyWeapons, ScreenName::showGameSpyCenter,
                                 ScreenName::showGameDiplomacy,  ScreenName::showGameUnitedNations,
                                 ScreenName::showGameEconomy,    ScreenName::showGameTechnologyScreen,
                                 ScreenName::showGameWarRoom,    ScreenName::showGameRanksAndPower};

/// The ways to everything in a game.
class menuSelectMain : public TileMenu {
    // The game's data is fetched before the tiles and the column are filled, since both choose
    // their entries by it.
    void refresh() override
    {
        game.getPlayingCountryData();
        game.getSandboxInformation();
        title.text = shown(Node::app_name);
        fillTiles();
        fillColumn();
    }

    void fillTiles()
    {
        // Five tiles are there in every game. Four more and the one that passes the turn follow,
        // so there are 10 at least, and 12 with the United Nations and the ranking.
        choices.rows = {tile(Node::game_instructions54, "icon_world_map", ScreenName::showGameMainScreen),
                        tile(Node::news, "news_general", ScreenName::showGameNewsEconomy),
                        tile(Node::GAMEBUTTON7, "icon_economy", ScreenName::showGameEconomy),
                        tile(Node::technology, "t_science", ScreenName::showGameTechnologyScreen),
                        tile(Node::relations, "relations_alliance", ScreenName::showGameDiplomacy)};
        if (game.hasUnitedNations()) {
            choices.rows.push_back(
                tile(Node::united_nations_1, "icon_united_nations", ScreenName::showGameUnitedNations));
        }
        choices.rows.push_back(tile(Node::spy_center, "icon_spy", ScreenName::showGameSpyCenter));
        choices.rows.push_back(tile(Node::GAMEBUTTON6, "u_tanks", ScreenName::showGameBuyWeapons));
        choices.rows.push_back(tile(Node::war_room, "icon_war", ScreenName::showGameWarRoom));
        choices.rows.push_back(tile(Node::GAMEUPDATE1446, "icon_missions", ScreenName::showGameWorldMissions));
        // In the first turn the ranking is left out; it appears from turn 2 on.
        if (game.X.TurnPass > 1) {
            choices.rows.push_back(tile(Node::game_instructions49, "icon_ranking", ScreenName::showGameRanksAndPower));
        }
        // This tile has no fixed target, so it does not use opens(): passTurn() decides what is
        // shown next.
        choices.rows.push_back(
            {.text = shown(Node::GAMEBUTTON8), .picture = "icon_pass_turn", .strong = true, .onPick = [] {
                 passTurn();
             }});
    }

    void fillColumn()
    {
        options.rows.clear();
        // Neither saving nor loading is offered in hot seat or online. Loading needs a backup
        // besides, so without one the column shows saving alone.
        if (game.typeOfGamePlaying != kHotSeat && game.typeOfGamePlaying != kOnline) {
            addEntry(Node::MULTIPL159, "device-floppy", opens(ScreenName::popSaveGame));
            if (game.db->verifyIfHaveBackup() > 0) {
                addEntry(Node::MULTIPL160, "folder-open", opens(ScreenName::popLoadGame));
            }
        }
        addEntry(Node::achievements1, "trophy", opens(ScreenName::showAchievementsScreen));
        // Goes through leaveGame() and not open(), because an online player has to be asked before
        // the turn is left.
        addEntry(Node::game_settings, "settings",
                 [this] { leaveGame(name(), ScreenName::showGameSettings, Sounding::GoesOn); });
        addLink(options, Node::instructions, "help-circle", Functions::gameInformationURL());
        addLink(options, Node::tutorial, "player-play", setting("TUTORIAL"));
        addLink(options, Node::give_googleplus, "users", setting("COMMUNITY"));
        // The menu has to give way first: inviteFriends() takes the current screen as the one to
        // return to, which would otherwise be this menu.
        addEntry(Node::allies2, "user-plus", [] {
            goBackToScreen(Sounding::GoesOn);
            inviteFriends();
        });
        // Leaving comes first here too, or the picture would show the menu. The rest runs as a
        // routine of the scene, as it has to wait.
        addEntry(Node::takescreenshot, "camera", [] {
            goBackToScreen(Sounding::GoesOn);
            Scene::running().start(shareScreenshot());
        });
    }

    static Row tile(Node node, const char* picture, ScreenName target)
    {
        return {.text = shown(node), .picture = picture, .onPick = opens(target)};
    }

    // The target is copied into the action, which runs long after this call has returned.
    static Action<> opens(ScreenName target)
    {
        return [target] { open(target, Sounding::GoesOn); };
    }

    // Prepares the target and switches to it. This also holds on the way back, so a return to
    // diplomacy shows the list of all again, and a return to the war room its attack window.
    static void open(ScreenName target, Sounding sounding)
    {
        if (target == ScreenName::showGameDiplomacy) DiplomacyList::choose(DiplomacyList::kAll);
        if (target == ScreenName::showGameWorldMissions) game.showScreenNumber = kWorldMissions;
        if (target == ScreenName::showGameWarRoom) game.warRoom.windowType = WarRoomChoice::kAttackWindow;
        // These two list by region and must open with no earlier choice in force. `sounding` has
        // no effect on this branch, since openUnfiltered() does not take it.
        if (target == ScreenName::showGameNewsEconomy || target == ScreenName::showGameEconomy) {
            openUnfiltered(target);
        } else {
            switchScreen(target, sounding);
        }
    }

    void addEntry(Node node, const char* icon, Action<> onPick)
    {
        options.rows.push_back({.text = shown(node), .icon = icon, .onPick = std::move(onPick)});
    }

    static void inviteFriends()
    {
        const std::string link = Functions::buildReferralURL();
        const Piece invitation = words({Node::invitefriends1, "\n", Node::invitefriendssp});
        // Without a link the words that introduce it are left out as well, so the message does not
        // end in an empty promise.
        machine().device->share(link.empty() ? shown(invitation)
                                             : shown(invitation, "\n", Node::game_link) + "\n" + link);
        showDone(shown(Node::allies2), shown(Node::invitation_copied), Screens::running().current()->name());
    }

    /// Of the screen that the menu has given way to.
    static Routine shareScreenshot()
    {
        // Kept from before the wait, both to notice a change of screen and to know where the
        // notices return to.
        const ScreenName screen = Screens::running().current()->name();
        co_await seconds(0.3);                                          // until it stands still
        if (Screens::running().current()->name() != screen) co_return;  // the player has gone on
        const std::string file = (dataFolder() / "screenshot.png").string();
        // When the capture fails, the player gets a notice and nothing is shared.
        if (!machine().device->capture(file)) {
            showNotice(shown(labelled(Node::takescreenshot, Node::new_window3)), screen);
            co_return;
        }
        const std::string link = Functions::buildReferralURL();
        // The parts stand on lines of their own: the invitation, the link if there is one, and
        // last the path of the picture.
        machine().device->share(shown(Node::invitefriends1, "\n", Node::invitefriendssp) + "\n" +
                                (link.empty() ? "" : link + "\n") + file);
        showDone(shown(Node::takescreenshot),
                 shown(Node::screenshot_saved, "\n", typed(file), "\n", Node::invitation_copied), screen);
    }

    static void goBackToScreen(Sounding sounding)
    {
        // Compares the number of each listed screen with the one seen last. If none matches, the
        // end of the array comes back, which must not be read, and the map is taken.
        const auto last = std::ranges::find(kGoesBackTo, game.showScreenNumber, screenNumber);
        open(last != kGoesBackTo.end() ? *last : ScreenName::showGameMainScreen, sounding);
    }

    void goBack() override { goBackToScreen(Sounding::Stops); }
    // Unlike the back key, which returns to the screen seen before, escape leads straight to the
    // map.
    void escapePressed() override { switchScreen(ScreenName::showGameMainScreen); }
};

const ScreenOf<menuSelectMain> known{ScreenName::menuSelectMain};

}  // namespace
