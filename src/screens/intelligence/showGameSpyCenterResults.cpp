/*
 * Tells how a spy mission ended, with picture, sound, story and the facts that were found out.
 * showSpyResults() puts a report into the one screen object and then switches to it. The order
 * matters, because opened() and refresh() read that report. The result code in report.SpyIndex
 * picks the sound, the clip, the wording and the intelligence rows.
 */
#include "screens/intelligence/showGameSpyCenterResults.h"

#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/intelligence/IntelligenceReports.h"
#include "screens/news/Animations.h"
#include "screens/news/News.h"
#include "state/CV_Handler.h"
#include "world/Map.h"

using namespace Spy;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Of the other ends the headline says all.
bool hasDetails(int result)
{
    // A result that gets a second text with figures has to be listed here; one that is not listed
    // shows its headline alone.
    switch (result) {
    case kJetsDestroyed:
    case kWarheadsSabotaged:
    case kTreasuryDestroyed:
    case kMoneyStolen:
    case kDesertions:
    case kFramed:
    case kMissilesDestroyed:
    case kLeaderKilled:
    case kLeaderSurvived:
    case kUnrest:
    case kRebelsDisarmed:
    case kComputersHit:
    case kRevolution:
    case kNoRevolution: return true;
    default: return false;
    }
}

std::string storyOf(const Report& report)
{
    const int result = report.SpyIndex;
    // These two endings have texts of their own and must be caught before the headline is looked
    // up by result.
    if (result == kSatelliteInOrbit) return text(Node::spy_mission1);
    if (foundNoRebels(report)) return text(Node::noRebels);
    const std::string headline = News::GetSpyText1ByOP(result);
    // With details the story has two parts, the headline and, after a line break, the text with
    // the figures of this report.
    return hasDetails(result) ? headline + '\n' + News::GetSpyText2ByOP(result, News::spyFigures(report)) : headline;
}

/// How a mission ended, and what the spies found out.
class showGameSpyCenterResults : public ReportListScreen {
public:
    // Public so that showSpyResults() and the example below can fill it from outside the class.
    Report report;

private:
    void opened() override
    {
        // Played once on opening, not in refresh(), which would start it again at each redraw.
        SoundManager::PlaySoundThread(Sound::getSpySoundByOP(report.SpyIndex), false);
        clip.picture = Animations::GetSpyGifByOP_Large(report.SpyIndex);
    }

    void refresh() override
    {
        const int result = report.SpyIndex, target = report.defenderID;
        rows.rows = intelligenceReport(result, target);
        showPlayer();
        title.text = shown(Node::spy_news_title);
        subtitle.text = shown(moneyLine(game.X.Money));
        back.spoken = shown(labelled(Node::BACK, Node::spy_center));
        outline.country = target;
        subject.rows = {{.text = shown(Map::CountryText(target)),
                         .detail = shown(CheckSpyMissionText(report.mission)),
                         .picture = Map::CountryImageSprite(target),
                         .tile = CheckSpyMissionImage(report.mission)}};
        tell(shown(storyOf(report)));
        main.text = shown(Node::spy_center);
        main.visible = true;
        // The main button does the same as the back button, so both lead to the spy center.
        main.onClick = back.onClick;
    }

    void goBack() override { switchScreen(ScreenName::showGameSpyCenter); }
};

// The example is a made-up report about country 1, so no mission has to be run for it.
const ScreenOf<showGameSpyCenterResults> known{
    ScreenName::showGameSpyCenterResults,
    [] { known.screen().report = {.defenderID = 1, .mission = kMilitaryIntelligence, .SpyIndex = kForcesKnown}; }};

}  // namespace

void showSpyResults(const Report& report)
{
    // The report is copied into the screen, so the caller's own may go out of scope afterwards.
    known.screen().report = report;
    switchScreen(ScreenName::showGameSpyCenterResults);
}
