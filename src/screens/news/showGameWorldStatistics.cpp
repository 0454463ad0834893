/*
 * Compares the starting forces of all countries, one row for each in order of name. Every row is
 * filled by running through kForces, which pairs a label with the function that counts that force,
 * so the figures come from Map and not from a game in progress. goBack uses the type of game to
 * find the screen the player came from.
 */
#include "localisation/Alphabet.h"
#include "localisation/Text.h"
#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "world/Map.h"

namespace {

// The order here is the order of the figures on screen. A further force needs only a label and a
// function that takes a country and returns its number.
constexpr struct {
    Node label;
    int (*count)(int country);
} kForces[] = {
    {Node::troops, Map::CountryBaseTroops},
    {Node::GAMEDETX218, Map::CountryBaseReserves},
    {Node::apcs, Map::CountryBaseAPCs},
    {Node::tanks, Map::CountryBaseTanks},
    {Node::artillery, Map::CountryBaseArtillery},
    {Node::antiair, Map::CountryBaseAntiAir},
    {Node::helicopter, Map::CountryBaseHelicopters},
    {Node::jets, Map::CountryBaseJets},
    {Node::ships, Map::CountryBaseShips},
    {Node::submarine, Map::CountryBaseSubmarines},
    {Node::ballistic, Map::CountryBaseBallisticMissiles},
};

/// What every country starts with, for whoever is about to choose one.
class showGameWorldStatistics : public ListScreen {
    void refresh() override
    {
        title.text = shown(Node::worldmp);
        rows.rows.clear();
        for (const int country : countriesByName()) {
            Row row{
                .text = shown(Map::CountryText(country)), .picture = Map::CountryImageSprite(country), .strong = true};
            for (const auto& [label, count] : kForces) {
                // The number is kept apart from its formatted text because the tone depends on it.
                // A force of 0 is still listed, only fainter, so every country has the same
                // figures in the same places.
                const int number = count(country);
                row.figures.push_back({.value = Functions::getFormatedAmount(number),
                                       .label = shown(label),
                                       .tone = number == 0 ? Tone::Faint : Tone::Plain});
            }
            rows.rows.push_back(std::move(row));
        }
    }

    void goBack() override
    {
        // Every type other than hot seat returns to the single-player start.
        switchScreen(CV_Handler::Instance->typeOfGamePlaying == GameType::kHotSeat
                         ? ScreenName::showGameMultiplayerCountriesSelect
                         : ScreenName::showGameStartNewSinglePlayer);
    }
};

const ScreenOf<showGameWorldStatistics> known{ScreenName::showGameWorldStatistics};

}  // namespace
