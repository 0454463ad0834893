#include "screens/RegionFilter.h"
#include "screens/ScreenKinds.h"
#include "screens/diplomacy/DiplomacyList.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

// Beside the regions there are all countries, and for the diplomacy list those that stand to the player in some way.
enum { kAll = RegionFilter::kWorld, kAllies, kWars, kRelations };

/// The list that belongs to the screen with this `screenNumber`; none for a screen that has no regions.
ScreenName listOf(int number)
{
    using enum ScreenName;
    if (number == screenNumber(showGameDiplomacyResults)) return showGameDiplomacy;
    for (const ScreenName list : {showGameDiplomacy, showGameEconomy, showGameNewsEconomy, showGameNewsRelations}) {
        if (number == screenNumber(list)) return list;
    }
    return None;
}

/// Which part of the world the lists of countries and news show.
class menuSelectRegionScreen : public ChoiceMenu {
    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::GAMENEW8);
        choices.rows.clear();
        for (int region = 1; region < kAll; ++region) choices.rows.push_back(entry(region, RegionFilter::name(region)));
        choices.rows.push_back(entry(kAll, Node::MULTIPL199));
        const ScreenName list = listOf(game.showScreenNumber);
        if (list == ScreenName::None || list == ScreenName::showGameDiplomacy) {
            choices.rows.push_back(entry(kAllies, Node::GAMEDETX898));
            choices.rows.push_back(entry(kWars, Node::GAMEDETX899));
            choices.rows.push_back(entry(kRelations, Node::GAMEDETX900));
        }
        choices.onPick = [this](const Row& row) { selectedRegion(row.id); };
    }

    static Row entry(int region, Node node)
    {
        return {.id = region, .text = shown(node), .chosen = region == game.selectedRegionDone};
    }

    void selectedRegion(int region)
    {
        game.selectedRegionDone = std::min<int>(region, kAll);
        if (region > kAll) {
            DiplomacyList::choose(region == kAllies ? DiplomacyList::kAllies
                                  : region == kWars ? DiplomacyList::kWars
                                                    : DiplomacyList::kAll,
                                  game.X.PlayerID);
        }
        returnToList(lastList(), Sounding::GoesOn);
    }

    /// Opened from elsewhere, it goes on to the list that was seen last.
    static ScreenName lastList()
    {
        const ScreenName list = listOf(game.showScreenNumber);
        return list == ScreenName::None ? listOf(game.VerifyScreen) : list;
    }

    static void returnToList(ScreenName list, Sounding sounding)
    {
        if (list == ScreenName::None)
            list = ScreenName::showGameMainScreen;
        else
            flagsOf(list).updateData = true;
        switchScreen(list, sounding);
    }

    void goBack() override { returnToList(lastList(), Sounding::Stops); }
    void escapePressed() override { returnToList(listOf(game.showScreenNumber), Sounding::Stops); }
};

const ScreenOf<menuSelectRegionScreen> known{ScreenName::menuSelectRegionScreen};

}  // namespace
