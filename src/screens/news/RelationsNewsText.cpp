#include "localisation/Text.h"
#include "screens/Money.h"
#include "screens/news/News.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/Map.h"

#include <algorithm>

namespace {

enum Action {
    kCeaseFire = 1,
    kWar,
    kThreat,
    kBetterRelations,
    kPeace,
    kAlliance,
    kEndOfAlliance,
    kEndOfPeace,
    kWorseRelations,
    kMoney,
    kForcesLent = 14,
    kForcesBack,
    kCallForHelp,
    kIndependence,
    kNewState,
    kEmbargo = 31,
    kCallToWar,
    kImposedCeaseFire,
};

constexpr struct {
    int action;
    Node text;
} kHeadlines[] = {
    {kCeaseFire, Node::GAMEDETX375},
    {kWar, Node::GAMEDETX380},
    {kThreat, Node::GAMEDETX382},
    {kBetterRelations, Node::GAMEDETX386},
    {kPeace, Node::GAMEDETX387},
    {kAlliance, Node::GAMEDETX389},
    {kEndOfAlliance, Node::GAMEDETX390},
    {kEndOfPeace, Node::GAMEDETX388},
    {kWorseRelations, Node::GAMEDETX391},
    {kMoney, Node::sent_aid_news},
    {kForcesLent, Node::GAMEDETX540},
    {kForcesBack, Node::GAMEDETX554},
    {kCallForHelp, Node::GAMEDETX757},
    {kIndependence, Node::GAMEDETX754},
    {kNewState, Node::GAMEDETX907},
    {kEmbargo, Node::new_option_10},
    {kCallToWar, Node::new_option_11},
    {kImposedCeaseFire, Node::new_option_12},
    {News::kMilitaryAssistance, Node::GAMEUPDATE1268},
};

std::string units(int number, Node kind) { return words({Functions::getFormatedAmount(number), kind}); }

/// What a country lends is always the same.
std::string lentForces()
{
    return listed({units(20000, Node::GAMEDETX54), units(750, Node::GAMEDETX576), units(500, Node::GAMEDETX55),
                   units(500, Node::GAMEDETX57), units(48, Node::GAMEDETX59), units(24, Node::GAMEDETX58)}) +
           '\n' + text(Node::GAMEDETX541);
}

std::string answerToCall(int answer, int amount)
{
    constexpr Node kUnits[] = {Node::GAMEDETX576, Node::GAMEDETX659, Node::GAMEDETX57};
    switch (answer) {
    case 1: return words({Node::GAMEDETX752, money(amount)});
    case 2:
    case 3:
    case 4: return words({Node::GAMEDETX752, units(amount, kUnits[answer - 2])});
    case 5: return text(Node::GAMEDETX758);
    default: return text(Node::GAMEDETX753);
    }
}

/// What follows the two names in the same sentence.
std::string sentenceEnd(int action, int ceaseFire, int threat)
{
    if (action == kThreat && (threat == 0 || threat == 1)) {
        return words({Node::GAMEDETX383, News::inTwoLines(text(threat == 1 ? Node::GAMEDETX385 : Node::GAMEDETX384))});
    }
    if (action == kImposedCeaseFire && (ceaseFire == 0 || ceaseFire == 1)) {
        return words({Node::new_option_13, "\n", ceaseFire == 1 ? Node::new_option_18 : Node::new_option_19});
    }
    return {};
}

std::string followUp(int action, int ceaseFire, int threat, int amount)
{
    switch (action) {
    case kCeaseFire:
        if (ceaseFire == 1) return words({Node::GAMEDETX376, Node::GAMEDETX379});
        return ceaseFire == 0 ? words({Node::GAMEDETX377, Node::GAMEDETX378}) : std::string();
    case kWar: return text(Node::GAMEDETX381);
    case kBetterRelations:
    case kPeace:
    case kAlliance:  // unlike with a cease fire, 0 is yes
        if (ceaseFire == 0) return text(Node::GAMEDETX376);
        return ceaseFire == 1 ? text(Node::GAMEDETX377) : std::string();
    case kEndOfAlliance:
    case kEndOfPeace:
    case kWorseRelations: return text(Node::GAMEDETX392);
    case kMoney: return labelled(Node::aid, money(amount));
    case kForcesLent: return lentForces();
    case kCallForHelp: return answerToCall(threat, amount);
    case kIndependence: return text(Node::GAMEDETX755);
    case kNewState: return text(Node::GAMEDETX908);
    case kEmbargo: return labelled(Node::new_option_15, threat);
    case kCallToWar: return words({labelled(Node::new_option_16, threat), "\n", labelled(Node::new_option_17, amount)});
    default: return {};
    }
}

std::string outcome(int action, int ceaseFire, int threat, int amount)
{
    const std::string sentence = sentenceEnd(action, ceaseFire, threat);
    if (!sentence.empty()) return sentence;
    const std::string more = followUp(action, ceaseFire, threat, amount);
    return more.empty() ? more : ".\n" + more;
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
    if (relationsTypeText == kMilitaryAssistance) {
        const auto sent = [](Node kind, int number) {
            return number > 0 ? labelled(kind, Functions::getFormatedAmount(number)) : std::string();
        };
        return words({".\n", Node::GAMEUPDATE1269, "\n",
                      listed({sent(Node::apcs, opCeaseFireData), sent(Node::GAMEDETX55, opThreatenData),
                              sent(Node::GAMEDETX57, sendingMoneyAmount), sent(Node::GAMEDETX56, extraData1),
                              sent(Node::GAMEDETX59, extraData2), sent(Node::GAMEDETX58, extraData3),
                              sent(Node::GAMEDETX60, extraData4), sent(Node::GAMEDETX61, extraData5)})});
    }
    const std::string told = outcome(relationsTypeText, opCeaseFireData, opThreatenData, sendingMoneyAmount);
    const bool alliesActed = relationsTypeText == kEmbargo || relationsTypeText == kCallToWar;
    return alliesActed ? words({told, "\n", Node::new_option_14}) : told;
}

std::string News::relationsStory(const TblRelationsNews& news)
{
    const int action = news.RelationsOP;
    const IntArray& data = news.RelationsData;
    std::string end = action == kMilitaryAssistance ? RelationsNewsText2(action, data[1], data[2], data[3], data[4],
                                                                         data[5], data[6], data[7], data[8])
                                                    : outcome(action, data[1], data[2], data[3]);
    const bool worse = (action == kThreat && data[2] == 0) || action == kWorseRelations;
    if (worse && news.RelationsBeforeOP == RelationsValue::kCeaseFire) end = words({end, Node::GAMEDETX249});
    return words({Map::CountryText(news.PrimaryRPlayerID), RelationsNewsText1(action),
                  Map::CountryText(news.TargetRPlayerID), end});
}
