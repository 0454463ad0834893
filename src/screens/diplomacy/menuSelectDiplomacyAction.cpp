/*
 * Shows what the player can do toward the country in `DCountryID`, which must be set before the
 * screen opens. Each refresh builds the rows anew from the offers that `isOffered` lets through,
 * with price or refusal. A pick opens the help first; going on from there leads to
 * `selectedRelations`, which checks once more and acts. Ways to the target's own relations follow
 * below the actions.
 */
#include "actions/PlayerDiplomacy.h"
#include "actions/SetRelation.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/diplomacy/Counterpart.h"
#include "screens/diplomacy/DiplomacyList.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/diplomacy/showGameDiplomacyResults.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

using namespace Diplomacy;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr ScreenName kMenu = ScreenName::menuSelectDiplomacyAction;

// Sending money is one action with several amounts, so its help is numbered 100 + percent: 5 gives
// 105 and 100 gives 200. Other actions use their own number.
struct Offer {
    Move move;
    Node label;
    const char* picture;

    /// In the help.
    int option() const { return move.action == kSendMoney ? 100 + move.percent : move.action; }
};

// The rows appear in this order.
constexpr Offer kOffers[] = {
    {{kProposeCeaseFire}, Node::GAMEDETX176, "relations_warf"},
    {{kDeclareWar}, Node::GAMEDETX163, "relations_war"},
    {{kThreaten}, Node::GAMEDETX164, "relations_wart"},
    {{kImproveRelations}, Node::GAMEDETX169, "relations_up"},
    {{kSignPeace}, Node::GAMEDETX167, "relations_peace"},
    {{kSignAlliance}, Node::GAMEDETX170, "relations_alliance"},
    {{kCancelAlliance}, Node::relations_option7, "relations_break_alliance"},
    {{kBreakPeace}, Node::GAMEDETX173, "relations_break_peace"},
    {{kSourRelations}, Node::GAMEDETX171, "relations_down"},
    {{kSendMoney, 5}, Node::GAMEDETX706, "relations_give"},
    {{kSendMoney, 10}, Node::GAMEDETX707, "relations_give"},
    {{kSendMoney, 20}, Node::GAMEDETX708, "relations_give"},
    {{kSendMoney, 35}, Node::GAMEDETX709, "relations_give"},
    {{kSendMoney, 50}, Node::GAMEDETX710, "relations_give"},
    {{kSendMoney, 75}, Node::GAMEDETX711, "relations_give"},
    {{kSendMoney, 100}, Node::GAMEDETX489, "relations_give"},
    {{kLendAid}, Node::GAMEDETX532, "relations_send_military_aid"},
    {{kAskForHelp}, Node::GAMEDETX741, "relations_help"},
    {{kGiveIndependence}, Node::GAMEDETX745, "relations_independent"},
    {{kFoundState}, Node::GAMEDETX903, "relations_rebuild"},
    {{kTradeEmbargo}, Node::new_option_1, "relations_trade_embargo"},
    {{kCallAlliesToWar}, Node::new_option_9, "relations_demand_declare_war"},
    {{kBrokerCeaseFire}, Node::new_option_8, "relations_demand_stop_attacking_a_country"},
    {{kMilitaryAssistance}, Node::GAMEUPDATE1260, "u_tanks"},
};

/// The target's own relations.
constexpr struct {
    // Looked up in the help under the same screen name as the actions, so it must differ from
    // their numbers.
    int option;
    DiplomacyList::Filter filter;
    Node label;
    const char* picture;
} kLists[] = {{20, DiplomacyList::kAllies, Node::GAMEDETX898, "relations_show_alliances"},
              {21, DiplomacyList::kWars, Node::GAMEDETX899, "relations_show_wars"},
              {22, DiplomacyList::kAll, Node::GAMEDETX900, "relations_show_status"}};

// Most refused rows can still be picked, so this check is what stops the move and tells the player
// why.
void selectedRelations(int player, int target, const Move& move)
{
    if (const auto refusal = whyNot(player, target, move)) return showError(*refusal, kMenu);
    // Goes on in a pop-up of its own; nothing is carried out here.
    if (move.action == kMilitaryAssistance) return switchScreen(ScreenName::popMilitaryAssistance);
    showDiplomacyResults(carryOut(player, target, move));
}

/// With its price; what will be refused says so before it is touched.
Row rowOf(const Offer& offer, int player, int target)
{
    // The callbacks run long after this function has returned, so they hold copies of the move,
    // the player and the target.
    const Move move = offer.move;
    Row row{.id = offer.option(), .text = shown(offer.label), .picture = offer.picture, .atOnce = true};
    row.onPick = [=, option = row.id] {
        openOptionInformation(kMenu, option, [=](int) { selectedRelations(player, target, move); });
    };
    const int cost = costOf(player, move);
    // For a gift the cost is the amount itself and stands without a label, even when it is 0.
    // Other actions show a price only when they have one.
    if (move.action == kSendMoney) {
        row.detail = shown(money(cost));
    } else if (cost > 0) {
        // Only a cease-fire proposed to a country that is not asked in person gets the additional
        // words beside its price.
        const bool byChance = move.action == kProposeCeaseFire && !isAskedInPerson(target);
        const Node chance = byChance ? Node::GAMEDETX178 : Node::noText;
        row.detail = shown(listed({labelled(Node::GAMEDETX49, money(cost)), text(chance)}));
    }
    // Asked while the row is built, so that a refusal can be seen before the pick. What follows
    // changes refused rows only.
    const auto refusal = whyNot(player, target, move);
    if (!refusal) return row;
    row.tone = Tone::Caution;
    // The one refused action that cannot be picked at all: three texts under a heading take the
    // place of the detail.
    if (move.action == kGiveIndependence) {
        row.possible = false;
        row.detail =
            shown(Node::GAMEDETX295, "\n",
                  listed({text(Node::GAMEUPDATE1147), text(Node::GAMEUPDATE1148), text(Node::GAMEUPDATE1149)}));
    } else if (refusal->code != ErrorMessageCode::NoMoneyForDiplomacy) {
        // The reason replaces the price. When only the money is lacking, the price stays and the
        // tone alone gives the warning.
        row.detail = errorMessage(*refusal);
    }
    return row;
}

/// What the player can do toward one country, as far as their relations allow.
class menuSelectDiplomacyAction : public ChoiceMenu {
    // Asks for the top of the list as `switchScreen` does, which skips this in some cases, such as
    // for a screen seen behind a pop-up.
    void opened() override { ++choices.toTop; }

    void refresh() override
    {
        // Comes before `showCounterpart`, which then puts the target's outline in the place of the
        // player's.
        showPlayer();
        const int player = game.X.PlayerID, target = game.DCountryID;
        showCounterpart(*this, player, target);
        const bool zombies = Map::checkZombie(target);
        title.text = zombies ? shown(Node::GAMEDETX286, Node::new_update38)
                             : shown(labelled(Node::relations, Map::CountryText(target)));
        subtitle.text = shown(moneyLine(game.X.Money));

        // Without this a second refresh would add every offer again.
        choices.rows.clear();
        for (const Offer& offer : kOffers) {
            if (isOffered(player, target, offer.move)) choices.rows.push_back(rowOf(offer, player, target));
        }
        // Level 0 means a country that is owned or out of play; like one taken by zombies, it gets
        // no lists.
        if (!zombies && meterLevel(relationOf(player, target)) > 0) offerLists(target);
        // An empty list would say nothing, so one row that cannot be picked stands in it.
        if (choices.rows.empty()) choices.rows = {{.text = shown(Node::pass_turn13), .possible = false}};
    }

    // These rows also pass through the help. Option 20 leads to the target's allies, 21 to its
    // wars and 22 to all its relations; the number that the help hands back is ignored.
    void offerLists(int target)
    {
        for (const auto& list : kLists) {
            const auto show = [filter = list.filter, target](int) { DiplomacyList::open(filter, target); };
            choices.rows.push_back(
                {.id = list.option,
                 .text = shown(list.label),
                 .picture = list.picture,
                 .onPick = [show, option = list.option] { openOptionInformation(kMenu, option, show); }});
        }
    }

    // Names the list outright, since `previous()` may be a pop-up or another screen opened from
    // here.
    void goBack() override { switchScreen(ScreenName::showGameDiplomacy); }
};

// Registers the screen before main begins. The second part prepares a test or the tour, which come
// without a chosen target.
const ScreenOf<menuSelectDiplomacyAction> known{kMenu, [] { game.DCountryID = kExampleTarget; }};

}  // namespace
