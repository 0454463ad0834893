/*
 * Reports the outcome of one diplomatic move by the player. showDiplomacyResults() stores the
 * report in the screen object and switches to it; opened() then picks the clip and the sound, and
 * refresh() fills in the text, the two sides and the buttons. From there the player can go on to
 * further actions towards the same country or back to the list of relations.
 */
#include "screens/diplomacy/showGameDiplomacyResults.h"

#include "actions/SetRelation.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/diplomacy/Counterpart.h"
#include "screens/diplomacy/DiplomacyList.h"
#include "screens/news/Animations.h"
#include "screens/news/News.h"
#include "state/CV_Handler.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// What came of the player's diplomacy, and how the two countries stand now.
class showGameDiplomacyResults : public ReportScreen {
public:
    Diplomacy::Report latest{};

private:
    void opened() override
    {
        // Clip and sound are chosen from the same three values so that they match. This belongs to
        // the opening, since in refresh() the sound would start again with each redraw.
        const int answer = latest.outcome.opCeaseFireData, threat = latest.outcome.opThreatenData;
        clip.picture = Animations::GetDiplomacyOP_Large(latest.relationsSelected, answer, threat);
        const int sound = Sound::GetDiplomacySound(latest.relationsSelected, answer, threat);
        SoundManager::PlaySoundThread(Sound::GetRelationsSoundByOP(sound), false);
    }

    void refresh() override
    {
        showPlayer();
        const int target = latest.RPlayerIDY;
        showCounterpart(*this, game.X.PlayerID, target);
        // The relation is read from the current state and not from the report, so it shows how
        // things stand after the move.
        relation.text = shown(
            labelled(Map::CountryText(target), Diplomacy::DiplomacyLevelText(relationOf(game.X.PlayerID, target))));
        title.text = shown(Map::CountryText(game.X.PlayerID));
        subtitle.text = shown(moneyLine(game.X.Money));
        tell(shown(News::relationsResult(latest)));
        sides.rows.clear();
        for (const int side : {latest.RPlayerIDX, target}) {
            sides.rows.push_back({.text = shown(Map::CountryText(side)), .picture = Map::CountryImageSprite(side)});
        }
        back.spoken = shown(labelled(Node::BACK, Node::relations));
        // Takes over the handler that `back` holds at this moment, so `back` must be set up before
        // this line and both buttons do the same.
        second = {.text = shown(Node::money_unlimited_2), .icon = "world", .onClick = back.onClick};
        main.text = shown(labelled(Node::relations, Map::CountryText(target)));
        main.onClick = [target] { DiplomacyList::openActions(target); };
        main.visible = true;
    }

    void goBack() override { DiplomacyList::open(DiplomacyList::kAll); }
    // Escape leaves for the main menu, unlike goBack(), which opens the unfiltered list.
    void escapePressed() override { switchScreen(ScreenName::menuSelectMain); }
};

const ScreenOf<showGameDiplomacyResults> known{
    ScreenName::showGameDiplomacyResults, [] {
        // Loaded first because PlayerID goes into the example report, a threat with 1 as its
        // result.
        game.getPlayingCountryData();
        known.screen().latest = {game.X.PlayerID, kExampleTarget, Diplomacy::kThreaten, {.opThreatenData = 1}};
    }};

}  // namespace

void showDiplomacyResults(const Diplomacy::Report& report)
{
    // Stored before the switch because opened() already reads it.
    known.screen().latest = report;
    switchScreen(ScreenName::showGameDiplomacyResults);
}
