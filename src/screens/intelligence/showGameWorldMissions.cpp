/*
 * Lists the world missions with their reward, cost and progress, and starts the one that the
 * player picks. refresh() loads the player and the state of the missions into the shared game
 * object, and rowOf() turns that state into one row per mission. A pick is checked against the
 * rules before it is carried out, and the reload afterwards shows the mission as running.
 */
#include "actions/StartWorldMission.h"
#include "rules/WorldMissions.h"
#include "screens/Buying.h"
#include "screens/Counts.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

// Money is always told, while civilians and troops each get a line of their own only when the
// mission costs some.
std::string costText(const WorldMissions::Cost& cost)
{
    std::string told = money(cost.money);
    if (cost.civilians > 0)
        told += '\n' + words({Functions::getFormatedAmount(cost.civilians), Node::civilians_after_number});
    if (cost.troops > 0) told += '\n' + counted(cost.troops, Units::kTroops);
    return shown(told);
}

/// Of the missions at hand.
Row rowOf(int number)
{
    const WorldMissions::Mission& mission = WorldMissions::mission(number);
    std::string reward = text(Node::GAMEUPDATE1412);
    for (const Node line : mission.information) reward += '\n' + text(line);
    const std::string chance = Functions::getFormatedAmount(game.missionCompleted[number]) + '/' +
                               Functions::getFormatedAmount(mission.target);

    // A mission is running, won, possible or none of these, and the label, light and button below
    // all follow from that.
    const bool running = game.missionSelected == number;
    const bool won = game.missionStatus[number] != 0;
    // One running mission blocks all the others. With missionSelected at 3, mission 3 gets the
    // green light and its own label, while mission 5, if not yet won, can't be picked and shows
    // kNothingHere.
    const bool possible = game.missionSelected == 0 && !won;
    return {.id = number,
            .text = shown(mission.title),
            .detail = shown(reward),
            .picture = mission.picture,
            .figures = {{costText(mission.cost), shown(Node::GAMEUPDATE1447)}, {chance, shown(Node::GAMEUPDATE1448)}},
            .light = running ? Light::Green : Light::None,
            .action = possible  ? shown(Node::select)
                      : running ? shown(Node::GAMEUPDATE1186)
                      : won     ? shown(Node::completed)
                                : kNothingHere,
            .actionPossible = possible,
            .buys = !running && !won,
            .tone = won ? Tone::Good : Tone::Plain};
}

/// The twelve world missions, of which the player starts one a month.
class showGameWorldMissions : public ListScreen {
    void opened() override { SoundManager::loop(Tune::WorldMissions); }

    void refresh() override
    {
        showPlayer();
        // Has to come before the rows are built, because rowOf() reads the selected mission, the
        // progress and the status from game.
        game.getWorldMissionsByID(game.X.PlayerID);
        title.text = shown(Node::GAMEUPDATE1031);
        subtitle.text = shown(Node::GAMEUPDATE1048, "\n", moneyLine(game.X.Money));
        second = {.text = shown(Node::GAMEDETX51), .icon = "help-circle", .onClick = [this] {
                      openOptionInformation(name());
                  }};
        rows.rows.clear();
        // Missions are numbered from 1 up to and including kMissions, which leaves 0 free to mean
        // that none is running.
        for (int number = 1; number <= TblWorldMissions::kMissions; ++number) rows.rows.push_back(rowOf(number));
        rows.onAction = [this](const Row& row) { selectMission(row.id); };
    }

    void selectMission(int number)
    {
        // The looping tune ends here whether the mission starts or is refused.
        SoundManager::StopSound();
        game.getPlayingCountryData();
        const int player = game.X.PlayerID;
        // A refusal shows its reason, with this screen as the one to go to next, and nothing is
        // started.
        if (const auto refusal = whyNotStartWorldMission(player, number)) return showError(*refusal, name());
        startWorldMission(player, number);
        // Rebuilds the rows, since the start of one mission changes what the others offer.
        reload();
    }

    void goBack() override { switchScreen(ScreenName::menuSelectMain); }
};

const ScreenOf<showGameWorldMissions> known{ScreenName::showGameWorldMissions};

}  // namespace
