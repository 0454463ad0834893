/*
 * Builds a menu whose rows open the list of relations with a filter, lead to the choice of a
 * region or the search for a country, or declare war on many countries together. The rows are made
 * anew at each refresh. A filter row goes straight to DiplomacyList, while a war row first asks
 * Diplomacy for a reason to refuse and then goes through confirmOption. The declaration runs only
 * from that confirmation, and the unfiltered list opens after it.
 */
#include "actions/PlayerDiplomacy.h"
#include "screens/ScreenKinds.h"
#include "screens/diplomacy/DiplomacyList.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/setup/CountryPicker.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"

using namespace DiplomacyList;

namespace {

/// What the list of relations shows, and war on many countries at once.
class menuSelectDiplomacyMain : public ChoiceMenu {
    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::relations);
        choices.rows = {listOf(kAll, Node::money_unlimited_2, "relations_show_status"),
                        {.text = shown(Node::GAMENEW8), .picture = "icon_world_map", .onPick = chooseRegion},
                        listOf(kWars, Node::GAMEDETX899, "relations_show_wars"),
                        listOf(kAllies, Node::GAMEDETX898, "relations_show_alliances"),
                        listOf(kNeighbours, Node::GAMEUPDATE1258, "icon_military_bases"),
                        warOn(Diplomacy::Whom::Neighbours, Node::GAMEUPDATE1221),
                        warOn(Diplomacy::Whom::Everybody, Node::GAMEUPDATE1222)};
        if (!canSearch()) return;
        // Position 2 makes the search the third row, directly after the choice of a region. The
        // offset counts from the list above, so it has to change if rows are added before that
        // place.
        choices.rows.insert(choices.rows.begin() + 2,
                            {.text = shown(Node::MULTIPL158), .picture = "spy_satellite", .onPick = searchCountry});
    }

    static Row listOf(Filter filter, Node label, const char* picture)
    {
        return {.text = shown(label), .picture = picture, .onPick = [filter] {
                    DiplomacyList::open(filter, 0, Sounding::GoesOn);
                }};
    }

    static Row warOn(Diplomacy::Whom whom, Node label)
    {
        constexpr int kHelpOnNeighbours = 35, kHelpOnEverybody = 36;
        const int help = whom == Diplomacy::Whom::Neighbours ? kHelpOnNeighbours : kHelpOnEverybody;
        const int player = CV_Handler::Instance->X.PlayerID;
        // Player and target group are captured by value, because this runs long after refresh()
        // has returned. The int is the option number handed back by the pop-up, which is not
        // needed here since `whom` already tells the case.
        const auto declare = [=](int) {
            Diplomacy::declareWarOnAll(player, whom);
            DiplomacyList::open(kAll, 0, Sounding::GoesOn);
        };
        return {.text = shown(label), .picture = "war_target", .onPick = [=] {
                    // Asked at the touch and not while the rows are built, so the answer fits the
                    // state of that moment. A refusal ends here and the confirmation never opens.
                    if (const auto refusal = Diplomacy::whyNotDeclareWarOnAll(player)) {
                        return showError(*refusal, ScreenName::menuSelectDiplomacyMain);
                    }
                    confirmOption(ScreenName::menuSelectDiplomacyMain, help, declare);
                }};
    }

    void goBack() override { switchScreen(ScreenName::showGameDiplomacy); }
};

const ScreenOf<menuSelectDiplomacyMain> known{ScreenName::menuSelectDiplomacyMain};

}  // namespace
