/*
 * Offers each number of people from 2 up to kSeats. The pick serves one of two purposes: it sets
 * up a new game through CV_Handler, or it filters a search for online worlds, and choosesForSearch
 * decides which, both for the mark on the rows and for the pick.
 */
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineWorldsLobby.h"
#include "screens/setup/SetUpForm.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"

namespace {

/// How many people play. The computer has all other countries.
class menuSelectHumanSelection : public ChoiceMenu {
    void refresh() override
    {
        CV_Handler& game = *CV_Handler::Instance;
        title.text = shown(Node::MULTIPL8);
        choices.rows.clear();
        for (int people = 2; people <= kSeats; ++people) {
            choices.rows.push_back({.id = people,
                                    .text = shown(people, Node::human_players_after_number),
                                    .icon = "users",
                                    .chosen = people == game.playersPlaying && !choosesForSearch()});
        }
        choices.onPick = [this, &game](const Row& row) {
            // Returns before the counts are written, so a search leaves the new game's numbers as
            // they were.
            if (choosesForSearch()) return showFoundWorlds(SearchBy::Players, row.id);
            game.playersPlaying = row.id;
            // Both counts change together and add up to kCountries.
            game.AIPlayersSelect = kCountries - row.id;
            goBack();
        };
    }

    void goBack() override { switchScreen(setUpForm(), Sounding::GoesOn); }
};

const ScreenOf<menuSelectHumanSelection> known{ScreenName::menuSelectHumanSelection,
                                               [] { CV_Handler::Instance->typeOfGamePlaying = GameType::kHotSeat; }};

}  // namespace
