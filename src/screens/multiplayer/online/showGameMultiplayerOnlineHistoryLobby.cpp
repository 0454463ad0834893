/*
 * Pages through the finished worlds that Online::history returns and shows the player's result in
 * each; picking a row opens that world's standings. Each page that comes in goes through arrived,
 * which hands one world per visit, the first row of the first page with rows, to grantAchievement.
 * What has been earned is kept in the shared game state, so the check can run again on each visit
 * without granting twice.
 */
#include "online/Labels.h"
#include "online/Multiplayer.h"
#include "platform/Machine.h"
#include "screens/multiplayer/online/PagedList.h"
#include "screens/multiplayer/online/WorldRows.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineEndLobby.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What a won world of so many players earns.
constexpr struct {
    // Compared for equality with the total of players, so a won world of 6 earns nothing.
    int players;
    int achievement;
} kAchievements[] = {{4, 9}, {8, 10}};

void grantAchievement(const WorldRecord& world)
{
    if (Multiplayer::resultIn(world, game.uID) != SeatStatus::kWinner) return;
    for (const auto [players, achievement] : kAchievements) {
        if (world.playersTotal != players) continue;
        if (game.db->checkAchievementsTable() == 0) game.addAchievementsTbl(game.uID);
        game.getAchievementsInformation();
        // The exchange marks the achievement and yields its former value: for a won world of 4
        // players, entry 9 goes from 0 to 1 and is saved and reported, while a 1 found there skips
        // both.
        if (std::exchange(game.achievement[achievement], 1) != 0) continue;
        game.updateAchievementsInformation();
        // The number is copied into the callback, which may run after the loop variable is gone.
        machine().games->signIn([number = achievement] { machine().games->report(number); });
    }
}

/// The finished worlds in which the player had a seat, the newest first.
class showGameMultiplayerOnlineHistoryLobby : public PagedList<WorldRecord> {
public:
    showGameMultiplayerOnlineHistoryLobby()
        : PagedList(ScreenName::showGameStartMultiPlayerOnlineScreen, Node::MULTIPL169, Tune::History,
                    Online::kRowsOfHistoryPage)
    {
    }

    bool keepsPlaceAfter(ScreenName screen) const override
    {
        return screen == ScreenName::showGameMultiplayerOnlineEndLobby || PagedList::keepsPlaceAfter(screen);
    }

private:
    Request<Page<WorldRecord>> request(int number) override { return Online::history(number); }

    void entered() override { newestSeen_ = false; }

    /// Only the newest world counts.
    void arrived(const Page<WorldRecord>& came) override
    {
        // Emptiness is tested first, so an empty page leaves the flag false and the next page with
        // rows still counts.
        if (!came.rows.empty() && !std::exchange(newestSeen_, true)) grantAchievement(*came.rows.front());
    }

    void describe() override
    {
        title.text = shown(Node::worlds_history);
        subtitle.text = total() ? shown(labelled(Node::MULTIPL197, Functions::getFormatedAmount(*total()))) : "";
    }

    Row rowOf(const WorldRecord& world) override
    {
        const int result = Multiplayer::resultIn(world, game.uID);
        Row row = worldRow(world, {{std::to_string(world.worldLastTurnNum), shown(Node::MULTIPL137)}});
        row.text = shown(row.text, "-", Multiplayer::getFinalGameStatusText(result));
        row.detail = shown(listed({labelled(Node::MULTIPL214, world.playersTotal), row.detail}));
        row.light = lightOf(result);
        // The world is captured by value, so the row does not depend on the reference it was built
        // from.
        row.onPick = [world] { showStandings(world); };
        return row;
    }

    bool newestSeen_ = false;
};

const ScreenOf<showGameMultiplayerOnlineHistoryLobby> known{ScreenName::showGameMultiplayerOnlineHistoryLobby};

}  // namespace
