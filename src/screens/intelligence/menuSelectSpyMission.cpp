/*
 * Fills a menu with the spy missions, each with its price and picture, and keeps the pick in
 * game.spyCenter.selectedMission, where the spy center reads it. A picked row goes to
 * openOptionInformation together with selectSpyMission, which stores the mission and leads back to
 * the spy center. Nothing is paid or sent here.
 */
#include "rules/Spy.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/intelligence/Orders.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/SaveManager.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What the spies are to do.
class menuSelectSpyMission : public ChoiceMenu {
    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::choose_mission);
        subtitle.text = shown(moneyLine(game.X.Money));
        choices.rows.clear();
        // The mission number doubles as the row id, so it comes back unchanged in
        // selectSpyMission. kEndOfMissions itself gets no row.
        for (int mission = Spy::kMilitaryIntelligence; mission < Spy::kEndOfMissions; ++mission) {
            choices.rows.push_back(rowOf(mission));
        }
        choices.onPick = [this](const Row& row) { openOptionInformation(name(), row.id, selectSpyMission); };
    }

    static Row rowOf(int mission)
    {
        // The satellite's name here says what it takes.
        const std::string name =
            mission == Spy::kLaunchSatellite ? text(Node::GAMEDETX673) : Spy::CheckSpyMissionText(mission);
        Row row =
            Orders::pricedChoice(mission, name, Spy::CheckSpyMissionImage(mission), Spy::price(mission), game.X.Money);
        row.chosen = mission == game.spyCenter.selectedMission;
        row.possible = Spy::isAvailable(mission, game.X);
        // Without a drone the detail becomes a UAV count of 0, in place of whatever pricedChoice
        // put there.
        if (mission == Spy::kFlyDrone && game.X.UAVs < 1) row.detail = shown(labelled(Node::uavs, 0));
        return row;
    }

    /// In help mode money matters only when the spies are sent.
    static void selectSpyMission(int mission)
    {
        // Stored before the money check, so the mission stays selected in the spy center even when
        // the error is shown.
        game.spyCenter.selectedMission = mission;
        game.getPlayingCountryData();
        if (game.X.Money < Spy::price(mission) && !SaveManager::PlayerSettings().gameHelp) {
            return showError(ErrorMessageCode::NotEnoughMoney, ScreenName::showGameSpyCenter);
        }
        switchScreen(ScreenName::showGameSpyCenter, Sounding::GoesOn);
    }

    void goBack() override { switchScreen(ScreenName::showGameSpyCenter); }
};

const ScreenOf<menuSelectSpyMission> known{ScreenName::menuSelectSpyMission};

}  // namespace
