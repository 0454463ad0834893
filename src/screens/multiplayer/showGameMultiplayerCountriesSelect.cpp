/*
 * Lists one row for each seat from 1 to playersPlaying, and a pick opens the country menu for that
 * seat. The seat travels in game.playerIDSelect and the purpose of the menu in
 * selectScreenForCountryID, so both are set before the menu opens. Once no seat lacks a country
 * the start button appears, which sets the counters and stores the players before it moves on to
 * the loading screen.
 */
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/setup/SetUpForm.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Those who share the device take their seats, each with a country.
class showGameMultiplayerCountriesSelect : public ListScreen {
    void opened() override
    {
        game.typeOfGamePlaying = GameType::kHotSeat;
        game.selectScreenForCountryID = PickCountryFor::Seat;
        SoundManager::loop(Tune::Planning);
    }

    void refresh() override
    {
        title.text = shown(Node::MULTIPL2, "-", Node::MULTIPL84);
        subtitle.text = shown(Node::MULTIPL50);
        rows.rows.clear();
        bool allReady = true;
        for (int seat = 1; seat <= game.playersPlaying; ++seat) {
            rows.rows.push_back(seatRow(seat));
            // One seat without a country is enough to hide the start button. With 3 seats of which
            // only seat 1 has a country, say 22, allReady turns false at seat 2 and stays so.
            allReady = allReady && game.seat[seat].countrySelect > 0;
        }
        rows.onPick = [](const Row& row) {
            game.playerIDSelect = row.id;
            switchScreen(ScreenName::menuSelectCountry);
        };
        options.rows = worldStatisticsOption();
        main.visible = allReady;
        main.icon = "player-play";
        main.text = shown(Node::start_game);
        main.onClick = [] { startHotSeatGame(); };
    }

    static Row seatRow(int seat)
    {
        const int country = game.seat[seat].countrySelect;
        // Countries count from 1, so 0 or less means that nobody has chosen for this seat yet.
        if (country < 1) {
            return {.id = seat,
                    .text = shown(Node::MULTIPL47),
                    .detail = shown(Node::MULTIPL49),
                    .picture = "leader_unknown",
                    .light = Light::Red};
        }
        return {.id = seat,
                .text = shown(Map::CountryText(country)),
                .detail = shown(Node::MULTIPL48),
                .picture = Map::CountryLeaderImageSprite(country),
                .tile = Map::CountryImageSprite(country),
                .light = Light::Green};
    }

    static void startHotSeatGame()
    {
        // A refusal has to come before the draft is begun, so that neither the counters nor the
        // stored players change for a game that does not start.
        if (refusedForTakenCountry(ScreenName::showGameMultiplayerCountriesSelect)) return;
        SaveManager::beginDraft();
        game.playerTurn = game.gameTurnNumber = game.gameTurnTime = 1;
        game.gamePlayTime = 1;
        game.db->addHotSeatPlayersData({.hotSeatID = 1});
        game.updateHotSeatPlayersDataDone();
        switchScreen(ScreenName::showGameStartNewLoading);
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }
};

const ScreenOf<showGameMultiplayerCountriesSelect> known{ScreenName::showGameMultiplayerCountriesSelect, [] {
                                                             // Three seats of which this gives only the first a
                                                             // country.
                                                             game.playersPlaying = 3;
                                                             game.seat[1].countrySelect = 22;
                                                         }};

}  // namespace
