/*
 * Lists worlds from the server, either the player's own or those found by a search, and lets the
 * player go on with one or join it. showWorlds stores what is wanted and switches to the lobby,
 * whose opening sends the request; the answer is kept in worlds_ and drawn by refresh. Joining
 * leads to the choice of countries, by way of a password popup where the world needs one, while a
 * running world is handed to continueWorld.
 */
#include "screens/multiplayer/online/showGameMultiplayerOnlineWorldsLobby.h"

#include "online/MCrypt.h"
#include "online/Worlds.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/online/WorldRows.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineGameLobby.h"
#include "screens/news/Animations.h"

namespace {

constexpr auto kLobby = ScreenName::showGameMultiplayerOnlineWorldsLobby;

void showSeats(const WorldRecord&) { switchScreen(ScreenName::showGameMultiplayerOnlineCountriesSelect); }

/// The other worlds are still there to choose from after a refusal.
ScreenName screenAfterJoining(const RequestOutcome& failed)
{
    // A refusal concerns the one world, so the player returns to the lobby; any other failure
    // leads back to the entrance of online play.
    return failed.failure == Failure::Refused ? kLobby : ScreenName::showGameStartMultiPlayerOnlineScreen;
}

/// Joins a world that lets in only those who know its password.
class popMultiplayerJoinWorldWithPassword : public OnlineScreen<Popup> {
public:
    // Set by the lobby's join before it switches here, as the popup has no other way to know the
    // world.
    int worldID = 0;

private:
    // Each opening puts one new, empty field in place, which must exist before refresh and left
    // call front().
    void opened() override { fields.assign(1, {.kind = InputKind::Password}); }

    void refresh() override
    {
        title.text = shown(Node::MULTIPL14);
        message.text = shown(Node::MULTIPL20);
        fields.front().hint = fields.front().spoken = shown(Node::accountdata8);
        no = closeButton();
        yes.text = shown(Node::GAMEUPDATE1323);
        // The field is read when the button is pressed, so the request carries what has been typed
        // by then.
        yes.onClick = [this] { ask(Online::joinWorld(worldID, fields.front().text), showSeats); };
    }

    // The password is wiped on leaving, so it does not stay in the field after the popup is gone.
    void left() override { MCrypt::wipe(fields.front().text); }
    ScreenName screenAfter(const RequestOutcome& failed) const override { return screenAfterJoining(failed); }
    void goBack() override { switchScreen(kLobby); }
};

const ScreenOf<popMultiplayerJoinWorldWithPassword> knownPassword{ScreenName::popMultiplayerJoinWorldWithPassword};

/// Worlds to join or to go on with. It asks for them anew each time it is shown.
class showGameMultiplayerOnlineWorldsLobby : public OnlineScreen<ListScreen> {
public:
    // With own set, the other two are ignored; otherwise value matters together with by.
    struct Wanted {
        bool own = false;
        SearchBy by = SearchBy::Nothing;
        int value = 0;
    } wanted;

private:
    using Worlds = Page<TblMultiplayerWorlds>;

    void opened() override
    {
        // Emptied before asking, so old worlds are not drawn while the request runs and
        // screenAfter can tell a failed listing from a failed joining.
        worlds_.reset();
        ask(wanted.own ? Online::ownWorlds() : Online::searchWorlds(wanted.by, wanted.value), [this](Worlds worlds) {
            if (worlds.rows.empty())
                SoundManager::loopForEmptyList();
            else
                SoundManager::loop(Tune::Lobby);
            // Stored before the reload, which is to draw from the new worlds.
            worlds_ = std::move(worlds);
            reload();
        });
    }

    void refresh() override
    {
        title.text = shown(Node::MULTIPL79);
        rows.rows.clear();
        if (worlds_) {
            for (const auto& world : worlds_->rows) rows.rows.push_back(rowOf(*world));
        }
        subtitle.text = rows.rows.empty() ? "" : shown(wanted.own ? Node::MULTIPL80 : Node::GAMEUPDATE1315);
        // Nothing is said until the server has answered, so a pending request does not look like
        // an empty result.
        empty.text = worlds_ ? shown(whyThereAreNone()) : "";
        emptyClip.picture = worlds_ ? Animations::kNoNews : "";
        options.rows = {wayTo(Node::search_worlds, "search", ScreenName::menuSelectMultiplayerSearchWorldsOptions)};
        pageBack = {.icon = "chevron-up",
                    .onClick = [this] { ++rows.toTop; },
                    .spoken = rows.rows.empty() ? "" : rows.rows.front().text,
                    .visible = std::ssize(rows.rows) > Online::kRowsOfPage};
    }

    Node whyThereAreNone() const
    {
        // Own worlds are tested first, because showOwnWorlds leaves the search at Nothing and
        // would otherwise get the words for an empty search.
        if (wanted.own) return Node::MULTIPL83;
        if (wanted.by == SearchBy::Nothing) return Node::MULTIPL87;
        return wanted.by == SearchBy::World ? Node::MULTIPL99 : Node::GAMEUPDATE1327;
    }

    Row rowOf(const TblMultiplayerWorlds& world)
    {
        const std::string joined = std::to_string(world.playersJoined) + '/' + std::to_string(world.playersTotal);
        Row row = worldRow(world, {{joined, shown(Node::GAMEUPDATE1316)}});
        if (world.worldPassword > 0) row.text = shown(row.text, "-", Node::MULTIPL14);
        // The order matters: a player who already has a seat may go on even in a full world. For
        // others, 3 of 4 joined offers joining, and 4 of 4 shows a row whose action cannot be
        // used.
        if (wanted.own || world.playerPlayingInTheWorld == 1) {
            row.action = shown(Node::GAMEUPDATE1326);
            row.onAction = [this, world] { play(world); };
        } else if (world.playersJoined < world.playersTotal) {
            row.action = shown(Node::GAMEUPDATE1323);
            row.onAction = [this, world] { join(world); };
        } else {
            row.action = "---";
            row.actionPossible = false;
        }
        return row;
    }

    void play(const WorldOptions& world)
    {
        // Only a running world has a game to fetch; for any other state the world is reloaded and
        // its seats are shown.
        if (world.gameStarted == WorldStatus::kRunning)
            continueWorld(world.worldID);
        else
            ask(Online::reloadWorld(world.worldID), showSeats);
    }

    void join(const WorldOptions& world)
    {
        // A value below 1 means that no password is needed, matching the test in rowOf that marks
        // the row.
        if (world.worldPassword < 1) return ask(Online::joinWorld(world.worldID), showSeats);
        knownPassword.screen().worldID = world.worldID;
        switchScreen(ScreenName::popMultiplayerJoinWorldWithPassword, Sounding::GoesOn);
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override
    {
        // Without worlds the listing itself failed and there is nothing to return to, so the
        // entrance is shown. Once they are there, the failure came from joining or reloading a
        // world.
        return worlds_ ? screenAfterJoining(failed) : ScreenName::showGameStartMultiPlayerOnlineScreen;
    }

    void goBack() override { switchScreen(ScreenName::showGameStartMultiPlayerOnlineScreen); }

    std::optional<Worlds> worlds_;  // empty until the server has answered
};

const ScreenOf<showGameMultiplayerOnlineWorldsLobby> known{kLobby};

void showWorlds(const showGameMultiplayerOnlineWorldsLobby::Wanted& wanted)
{
    Online::resetWorldParameters();
    // Must be set before the switch, because opened reads it to choose the request.
    known.screen().wanted = wanted;
    switchScreen(kLobby);
}

}  // namespace

void showOwnWorlds() { showWorlds({.own = true}); }
void showFoundWorlds(SearchBy by, int value) { showWorlds({.by = by, .value = value}); }
