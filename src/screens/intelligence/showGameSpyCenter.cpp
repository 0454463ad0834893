/*
 * Shows the chosen mission and target with the price, and sends the spies on demand. The choice
 * lives in game.spyCenter, which the mission menu and the country menu change while this screen is
 * away, so refresh() reads it anew. send() makes an order of it, checks it, carries it out and
 * passes the report to the screen that tells the outcome.
 */
#include "actions/SetRelation.h"
#include "actions/SpyMission.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/intelligence/Orders.h"
#include "screens/intelligence/showGameSpyCenterResults.h"
#include "screens/military/showGameWarRoomBordersUAV.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Where the player gives the spies a mission and a target.
class showGameSpyCenter : public FormScreen {
    void opened() override
    {
        // Tells the shared country menu on whose behalf it is opened.
        game.selectScreenForCountryID = PickCountryFor::SpyMission;
        SoundManager::loop(Tune::SpyRoom);
    }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::spy_center);
        subtitle.text = shown(Node::GAMEDETX210);
        // Drops a target that is the player's own country or no longer in play. It must come
        // before the next line, which takes a copy.
        if (!isOtherInPlay(game.X.PlayerID, game.spyCenter.targetCountry)) game.spyCenter.targetCountry = 0;
        const auto [mission, target] = game.spyCenter;
        cards.rows = {{.text = shown(Spy::CheckSpyMissionText(mission)),
                       .picture = Spy::CheckSpyMissionImage(mission),
                       .tone = mission > 0 ? Tone::Plain : Tone::Soft,
                       .onPick = [] { switchScreen(ScreenName::menuSelectSpyMission); }},
                      Orders::targetCard(target, "spy_target", [] { switchScreen(ScreenName::menuSelectCountry); })};
        // Without a target this mission is shown with the player's own country, on a card that
        // cannot be picked. The stored target stays 0, and send() passes it on as 0.
        if (mission == Spy::kInfiltrateRebels && target == 0) {
            cards.rows.back() = Orders::targetCard(game.X.PlayerID, "", {});
            cards.rows.back().possible = false;
        }
        panels.rows = Orders::moneyAndPrice(game.X.Money, Spy::price(mission));
        main.text = shown(Node::send_mission);
        main.icon = "send";
        main.visible = true;
        main.onClick = [this] { send(); };
    }

    void send()
    {
        game.getPlayingCountryData();
        const SpyOrder order{game.X.PlayerID, game.spyCenter.selectedMission, game.spyCenter.targetCountry};
        // A refused order ends here, with mission and target kept for another try.
        if (const auto refusal = whyNotSendSpyMission(order)) return showError(*refusal, name());
        const Spy::Report report = sendSpyMission(order);
        // Back to no target, so the next such mission starts at the player's own country again.
        // The order keeps its own copy of the target.
        if (order.mission == Spy::kInfiltrateRebels) game.spyCenter.targetCountry = 0;
        // A drone has its own view, which is told whether the drone came back; other missions go
        // to the results screen.
        if (order.mission == Spy::kFlyDrone) return showDroneView(order.target, report.SpyIndex == Spy::kDroneBack);
        showSpyResults(report);
    }

    void goBack() override { switchScreen(ScreenName::menuSelectMain); }
};

const ScreenOf<showGameSpyCenter> known{ScreenName::showGameSpyCenter};

}  // namespace
