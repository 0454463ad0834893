/*
 * Tells what one country did to another as a single text: first name, headline of the action,
 * second name, outcome, and a remark if it led to war. The outcome either completes the sentence
 * or closes it with a full stop and goes on below. Stories come from a stored news record or from
 * the report on what a player has just done, and both end in the same assembling function. The
 * meaning of the three figures passed along depends on the action, so they have to be read
 * together with it.
 */
#include "actions/PlayerDiplomacy.h"
#include "localisation/Text.h"
#include "screens/Counts.h"
#include "screens/Money.h"
#include "screens/news/News.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/Map.h"

#include <algorithm>
#include <vector>

using namespace Diplomacy;

namespace {

// Searched by action, so the order of the rows is free. An action without a row has an empty
// headline.
constexpr struct {
    int action;
    Node text;
} kHeadlines[] = {
    {kProposeCeaseFire, Node::GAMEDETX375},
    {kDeclareWar, Node::GAMEDETX380},
    {kThreaten, Node::GAMEDETX382},
    {kImproveRelations, Node::GAMEDETX386},
    {kSignPeace, Node::GAMEDETX387},
    {kSignAlliance, Node::GAMEDETX389},
    {kCancelAlliance, Node::GAMEDETX390},
    {kBreakPeace, Node::GAMEDETX388},
    {kSourRelations, Node::GAMEDETX391},
    {kSendMoney, Node::sent_aid_news},
    {kLendAid, Node::GAMEDETX540},
    {kAidCameHome, Node::GAMEDETX554},
    {kAskForHelp, Node::GAMEDETX757},
    {kGiveIndependence, Node::GAMEDETX754},
    {kFoundState, Node::GAMEDETX907},
    {kTradeEmbargo, Node::new_option_10},
    {kCallAlliesToWar, Node::new_option_11},
    {kBrokerCeaseFire, Node::new_option_12},
    {kMilitaryAssistance, Node::GAMEUPDATE1268},
};

// Takes no figures from the news, because the forces lent are the fixed numbers in MilitaryAid.
// The troops start the list and the weapons follow in the order of their table.
std::string lentForces()
{
    std::vector<std::string> lent{counted(MilitaryAid::kLentTroops, Units::kTroops)};
    for (const auto& weapons : MilitaryAid::kLentWeapons) lent.push_back(counted(weapons.count, weapons.kind));
    return listed(lent) + '\n' + text(Node::GAMEDETX541);
}

// The first argument arrives in the slot that threats use for their result. The amount is money or
// a number of weapons depending on it, and is ignored when the ally joins the war or the value has
// no case.
std::string answerToCall(int help, int amount)
{
    switch (help) {
    case MilitaryAid::kMoney: return words({Node::GAMEDETX752, money(amount)});
    case MilitaryAid::kAPCs: return words({Node::GAMEDETX752, counted(amount, Units::kAPCs)});
    case MilitaryAid::kTanks: return words({Node::GAMEDETX752, counted(amount, Units::kTanks)});
    case MilitaryAid::kArtillery: return words({Node::GAMEDETX752, counted(amount, Units::kArtillery)});
    case MilitaryAid::kJoinsTheWar: return text(Node::GAMEDETX758);
    default: return text(Node::GAMEDETX753);
    }
}

/// What follows the two names in the same sentence.
std::string sentenceEnd(int action, int ceaseFire, int threat)
{
    if (action == kThreaten && (threat == 0 || threat == 1)) {
        return words({Node::GAMEDETX383, News::inTwoLines(text(threat == 1 ? Node::GAMEDETX385 : Node::GAMEDETX384))});
    }
    if (action == kBrokerCeaseFire && (ceaseFire == 0 || ceaseFire == 1)) {
        return words({Node::new_option_13, "\n", ceaseFire == 1 ? Node::new_option_18 : Node::new_option_19});
    }
    return {};
}

// The figures change their meaning with the action: threat is the kind of help for kAskForHelp and
// a plain number for kTradeEmbargo and kCallAlliesToWar, while amount is money for kSendMoney but
// a number for kCallAlliesToWar.
std::string followUp(int action, int ceaseFire, int threat, int amount)
{
    switch (action) {
    case kProposeCeaseFire:
        // Here 1 picks the text GAMEDETX376 that the proposals below pick with 0. Swapping the two
        // conventions would tell an acceptance as a refusal. Values other than 0 and 1 add
        // nothing.
        if (ceaseFire == 1) return words({Node::GAMEDETX376, Node::GAMEDETX379});
        return ceaseFire == 0 ? words({Node::GAMEDETX377, Node::GAMEDETX378}) : std::string();
    case kDeclareWar: return text(Node::GAMEDETX381);
    case kImproveRelations:
    case kSignPeace:
    case kSignAlliance:  // unlike with a cease fire, 0 is yes
        if (ceaseFire == 0) return text(Node::GAMEDETX376);
        return ceaseFire == 1 ? text(Node::GAMEDETX377) : std::string();
    case kCancelAlliance:
    case kBreakPeace:
    case kSourRelations: return text(Node::GAMEDETX392);
    case kSendMoney: return labelled(Node::aid, money(amount));
    case kLendAid: return lentForces();
    case kAskForHelp: return answerToCall(threat, amount);
    case kGiveIndependence: return text(Node::GAMEDETX755);
    case kFoundState: return text(Node::GAMEDETX908);
    case kTradeEmbargo: return labelled(Node::new_option_15, threat);
    case kCallAlliesToWar:
        return words({labelled(Node::new_option_16, threat), "\n", labelled(Node::new_option_17, amount)});
    default: return {};
    }
}

std::string outcome(int action, int ceaseFire, int threat, int amount)
{
    const std::string sentence = sentenceEnd(action, ceaseFire, threat);
    if (!sentence.empty()) return sentence;
    const std::string more = followUp(action, ceaseFire, threat, amount);
    // The full stop ends the sentence with the two names and is added together with the follow-up,
    // so an empty follow-up leaves no stray line.
    return more.empty() ? more : ".\n" + more;
}

/// One level below a cease fire is war, which the words for such a step do not tell.
std::string story(int from, int to, int action, const std::string& end, int threat, int levelBefore)
{
    // For a threat, 0 is the result that makes relations worse. The level has to be the one before
    // the action: if it was kCeaseFire, the step down means war and GAMEDETX249 is added.
    const bool worse = (action == kThreaten && threat == 0) || action == kSourRelations;
    const bool war = worse && levelBefore == RelationsValue::kCeaseFire;
    return words({Map::CountryText(from), News::RelationsNewsText1(action), Map::CountryText(to), end,
                  war ? Node::GAMEDETX249 : Node::noText});
}

}  // namespace

std::string News::RelationsNewsText1(int relationsTypeText)
{
    const auto* found = std::find_if(std::begin(kHeadlines), std::end(kHeadlines),
                                     [=](const auto& row) { return row.action == relationsTypeText; });
    return found == std::end(kHeadlines) ? std::string() : text(found->text);
}

std::string News::RelationsNewsText2(int relationsTypeText, int opCeaseFireData, int opThreatenData,
                                     int sendingMoneyAmount, int extraData1, int extraData2, int extraData3,
                                     int extraData4, int extraData5)
{
    // For this action all eight figures are numbers of units, and the names of the first three
    // parameters do not apply. Helicopters come before jets, so the order must match the one in
    // which the numbers were stored.
    if (relationsTypeText == kMilitaryAssistance) {
        const auto sent = [](Node kind, int number) {
            // A kind of which none was sent gives an empty string in place of a label with 0.
            return number > 0 ? labelled(kind, Functions::getFormatedAmount(number)) : std::string();
        };
        return words({".\n", Node::GAMEUPDATE1269, "\n",
                      listed({sent(Node::apcs, opCeaseFireData), sent(Node::tanks, opThreatenData),
                              sent(Node::artillery, sendingMoneyAmount), sent(Node::antiair, extraData1),
                              sent(Node::helicopter, extraData2), sent(Node::jets, extraData3),
                              sent(Node::ships, extraData4), sent(Node::submarine, extraData5)})});
    }
    const std::string told = outcome(relationsTypeText, opCeaseFireData, opThreatenData, sendingMoneyAmount);
    // For these two actions a closing line is added here and not in outcome(), so the result shown
    // to the acting player has it, while relationsStory(), which calls outcome() directly, does
    // not.
    const bool alliesActed = relationsTypeText == kTradeEmbargo || relationsTypeText == kCallAlliesToWar;
    return alliesActed ? words({told, "\n", Node::new_option_14}) : told;
}

std::string News::relationsStory(const TblRelationsNews& news)
{
    const int action = news.RelationsOP;
    const IntArray& data = news.RelationsData;
    // Figures start at index 1 of the record. Assistance reads up to index 8, other actions up to
    // 3, so the longer read is kept to the action that has the units.
    const std::string end =
        action == kMilitaryAssistance
            ? RelationsNewsText2(action, data[1], data[2], data[3], data[4], data[5], data[6], data[7], data[8])
            : outcome(action, data[1], data[2], data[3]);
    return story(news.PrimaryRPlayerID, news.TargetRPlayerID, action, end, data[2], news.RelationsBeforeOP);
}

std::string News::relationsResult(const Report& report)
{
    const Diplomacy::Action action = report.relationsSelected;
    const Outcome& ended = report.outcome;
    // A proposal still waiting for its answer carries its own number in place of a result. The
    // first test is needed because an action without a proposal could otherwise match kNoProposal
    // and be told as waiting.
    const bool waits = proposalFor(action) != kNoProposal && ended.opCeaseFireData == proposalFor(action);
    const std::string end =
        waits ? words({".\n", Node::answer_comes_later})
              : RelationsNewsText2(action, ended.opCeaseFireData, ended.opThreatenData, ended.sendingMoneyAmount);
    return story(report.RPlayerIDX, report.RPlayerIDY, action, end, ended.opThreatenData, report.levelBefore);
}
