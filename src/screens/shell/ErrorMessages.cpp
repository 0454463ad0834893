/*
 * Turns a Refusal, a code with an optional detail, into the sentence a player reads. errorMessage
 * is the way in: it answers one code itself and leaves the others to joined, which picks the text
 * pieces by code and uses the small helpers for sentences that differ only in a unit, a number or
 * a technology. The pieces are put together first, and shown is applied once to the finished
 * message.
 */
#include "actions/WarOrders.h"
#include "rules/Units.h"
#include "screens/Counts.h"
#include "screens/shell/popErrorShow.h"
#include "state/Functions.h"

namespace {

// Puts the amount and its unit on a line of their own below the common opening. The callers choose
// the unit, and nearly all pass the least number for the refused order.
std::string needed(int amount, Units::Kind kind) { return words({Node::GAMEDETX295, "\n", counted(amount, kind)}); }

// The technology's name stands between two fixed pieces, so a translation has to read well with
// the name in the middle.
std::string protectedBy(Node technology) { return words({Node::GAMEUPDATE1157, technology, Node::GAMEUPDATE1156}); }

// Takes the unit's name from Units::kAll, indexed by kind, so the kind passed in must have an
// entry there.
std::string notSoMany(Units::Kind kind)
{
    return words({Node::GAMEUPDATE1266, "\n", Node::GAMEUPDATE1267, Units::kAll[kind].label});
}

// Gives the text before shown is applied, or an empty string for a code that has none. A new code
// needs a case here, or its message stays empty.
std::string joined(const Refusal& refusal)
{
    using enum ErrorMessageCode;
    // What refusal.about means depends on the code: a country number for the cases that call this,
    // an amount of units for CanOnlyAfford. As a lambda it reads the number as a country only
    // where that is right.
    const auto target = [&] { return text(Family::COUNTYID, static_cast<int>(refusal.about)); };
    // Looked up for every code, but used only by cases that name a minimum. Taking it from War
    // keeps the number out of this file, so a changed minimum there shows up in the messages as
    // well.
    const int least = War::leastNeeded(refusal.code);
    switch (refusal.code) {
    // There is deliberately one return per case and no default, which lets a compiler that checks
    // switches over enums point out a code that has been forgotten.
    case OwnCountryIsOut: return text(Node::spy_actionnews2_21);
    case NoMoneyForDiplomacy: return text(Node::GAMEDETX81);
    case AidAlreadySent: return text(Node::GAMEDETX539);
    case TooWeakToSendAid: return text(Node::GAMEDETX533);
    case TooWeakToGiveIndependence: return text(Node::GAMEDETX906);
    case HelpAlreadyAsked: return text(Node::GAMEDETX751);
    case NotEnoughMoney: return text(Node::GAMEDETX82);
    case NoCountryFits: return words({Node::spywindow7, "\n", Node::war_error2});
    case NeedsNoTarget: return text(Node::rebels_need_no_target);
    case RelationsTooGoodWithAll:
        return words({Node::spywindow7, "\n", Node::check_diplomacy_and_borders, "\n\n", Node::war_error133});
    case NoWarTargetChosen: return text(Node::war_error6);
    case OnlyInSinglePlayer: return text(Node::license3);
    case NoDifficultyChosen: return text(Node::error2);
    case NoCountryChosen: return text(Node::CHOOSECOUNTY1);
    case SharesDoNotAddUp: return text(Node::sandbox_16);
    // Here about is how many units the money still buys, formatted as a number before it is placed
    // in the sentence.
    case CanOnlyAfford:
        return words(
            {Node::GAMEDETX82, "\n", Node::GAMEDETX119, Functions::getFormatedAmount(refusal.about), Node::units});
    case NoMissionChosen: return text(Node::spywindow3);
    case NoTargetChosen: return text(Node::spywindow4);
    case TargetAlreadyHit: return text(Node::GAMEDETX232);
    case WrongNumberOfPlayers: return text(Node::MULTIPL38);
    case MessageNeedsCountry: return text(Node::MULTIPL144);
    case NoMessageChosen: return text(Node::MULTIPL139);
    case NoMessages: return text(Node::MULTIPL142);
    case NoOperationChosen: return text(Node::war_error5);
    // These orders share one sentence about troops; the number differs by order, because least was
    // looked up with the code itself.
    case TooFewTroopsToMove:
    case TooFewTroopsAgainstRebels:
    case TooFewTroopsForRaid:
    case TooFewTroopsForCommandos: return needed(least, Units::kTroops);
    // As with the troops above, only the number tells these air missions apart.
    case TooFewJetsToBombForces:
    case TooFewJetsToBombIndustry:
    case TooFewJetsToBombCities:
    case TooFewJetsToBombProgrammes:
    case TooFewJetsForAirSuperiority: return needed(least, Units::kJets);
    case TooLittleArtillery: return needed(least, Units::kArtillery);
    case TooFewHelicopters: return needed(least, Units::kHelicopters);
    case NoShips: return needed(least, Units::kShips);
    case NoRebels: return text(Node::noRebels);
    case TooFewSubmarines: return needed(least, Units::kSubmarines);
    // One minimum is listed twice, for ships and for submarines. If least were 5, the message
    // would have a line for 5 ships and below it one for 5 submarines.
    case FleetTooSmall:
        return words(
            {Node::GAMEDETX295, "\n", counted(least, Units::kShips), "\n", counted(least, Units::kSubmarines)});
    case NoBallisticTechnology: return text(Node::war_error8);
    case NotSoManyMissiles: return text(Node::war_error7);
    case NoChemicalWarheads: return text(Node::war_error11);
    case NoBiologicalWarheads: return text(Node::war_error12);
    case NoNuclearWarheads: return text(Node::war_error9);
    case NoSeaInvasionTechnology: return words({Node::GAMEDETX295, "\n", Node::needs_sea_invasion});
    case TooLittleEnergyTechnology: return words({Node::GAMEDETX295, "\n", Node::needs_energy});
    case NothingToMove: return text(Node::too_few_to_move);
    case RelationsTooGood: return text(Node::GAMEDETX294);
    case InvasionOfNeighbour: return text(Node::GAMEDETX713);
    case InvasionUnderWay: return text(Node::GAMEDETX714);
    case AlreadyInvaded: return text(Node::GAMEDETX715);
    case TargetHasNoCoast: return text(Node::GAMEDETX918);
    case NoCommonBorder: return text(Node::GAMEDETX293);
    case NoBorderAndNoCarrier: return text(Node::GAMEDETX696);
    case NoForcesThere: return text(Node::GAMEDETX300);
    // Some codes report a thing that was done and not a refusal. Such a message ends with the name
    // of the country in about, so whoever creates the Refusal must fill it in.
    case ForcesMovedToBorder: return words({Node::you_moved_forces_to_border, target()});
    case InvasionEnded: return words({Node::you_called_off_invasion, target()});
    case AllForcesCameHome: return text(Node::bring_forces1);
    case ForcesCameHome: return words({Node::you_moved_forces_home, target()});
    case InvasionBegun: return text(Node::GAMEDETX716);
    case NoResolutionChosen: return text(Node::united_nations_37);
    case OwnResolutionPending: return text(Node::united_nations_38);
    case TargetFacesResolution: return text(Node::united_nations_39);
    case NoResolutionToVoteOn: return text(Node::united_nations_40);
    case AlreadyVoted: return text(Node::united_nations_46);
    case VotingNotOpen: return words({Node::pass_turn12, Node::united_nations_vote});
    // The sentence is the same for both sign-in codes, and the untranslated letter at the end is
    // what tells them apart.
    case SignInFailedA: return words({Node::gamehelper_sign_in_failed, "- A"});
    case SignInFailedB: return words({Node::gamehelper_sign_in_failed, "- B"});
    case NoConnection: return text(Node::game_news4);
    case NoServer: return text(Node::online_no_server);
    // The five protections differ only in the technology that is named.
    case ProtectedByBlackout: return protectedBy(Node::GAMEUPDATE1012);
    case ProtectedByGasMasks: return protectedBy(Node::GAMEUPDATE1014);
    case ProtectedByShelters: return protectedBy(Node::GAMEUPDATE1019);
    case ProtectedByGuards: return protectedBy(Node::GAMEUPDATE1021);
    case ProtectedBySafeBank: return protectedBy(Node::GAMEUPDATE1023);
    case TooFewDrones: return needed(least, Units::kUAVs);
    case NotSoManyAPCs: return notSoMany(Units::kAPCs);
    case NotSoManyTanks: return notSoMany(Units::kTanks);
    case NotSoMuchArtillery: return notSoMany(Units::kArtillery);
    case NotSoMuchAntiAir: return notSoMany(Units::kAntiAir);
    case NotSoManyHelicopters: return notSoMany(Units::kHelicopters);
    case NotSoManyJets: return notSoMany(Units::kJets);
    case NotSoManyShips: return notSoMany(Units::kShips);
    case NotSoManySubmarines: return notSoMany(Units::kSubmarines);
    case NoAggressivenessChosen: return words({Node::select_what, Node::sandbox_7});
    case NoTurnTimeChosen: return text(Node::MULTIPL40);
    case NoWinConditionChosen: return text(Node::GAMEUPDATE1305);
    case NoWarheadRuleChosen: return words({Node::united_nations_73, Node::GAMEUPDATE1212});
    case NoUnitedNationsRuleChosen: return words({Node::united_nations_73, Node::united_nations_1});
    // The 3 is fixed text and does not follow a limit kept elsewhere.
    case TooManyWorlds: return words({Node::GAMEUPDATE1306, "3", Node::GAMEUPDATE1308});
    case NoNewWorldYet: return text(Node::GAMEUPDATE1310);
    case WorldNotFound: return text(Node::MULTIPL99);
    case NotTheCreator: return text(Node::GAMEUPDATE1313);
    case NotRecognised: return text(Node::GAMEUPDATE1281);
    case ServerProblem: return text(Node::MULTIPL100);
    case AlreadyInWorld: return text(Node::GAMEUPDATE1328);
    case WrongPassword: return text(Node::MULTIPL23);
    case WorldIsFull: return text(Node::MULTIPL24);
    case WorldHasStarted: return text(Node::MULTIPL88);
    case WorldIsGone: return text(Node::MULTIPL172);
    case CannotLeaveWorld: return text(Node::GAMEUPDATE1329);
    case NoAddressGiven: return text(Node::GAMEUPDATE1382);
    case AddressNotConfirmed:
        return words({Node::GAMEUPDATE1380, "\n *", Node::accountdata25, "\n *", Node::GAMEUPDATE1381});
    case MessageNotDelivered: return text(Node::MULTIPL147);
    case ReputationTooLow: return text(Node::GAMEUPDATE1402);
    case TooWeakForWorldMission: return text(Node::GAMEUPDATE1449);
    case WorldMissionUnderWay: return text(Node::GAMEUPDATE1450);
    // Names 1 outright and does not use least, unlike the other message about drones.
    case NoDrone: return needed(1, Units::kUAVs);
    // Neither code has text here: both leave the switch and reach the empty return below.
    // NoWebView is listed for completeness, since errorMessage answers it before calling joined.
    case None:
    case NoWebView: break;
    }
    return {};
}

}  // namespace

std::string errorMessage(const Refusal& refusal)
{
    // Handled before the rest because this sentence is plain English and not built from Node
    // texts, so it also goes out without passing through shown.
    if (refusal.code == ErrorMessageCode::NoWebView) {
        return "Failed to load WebView provider: No WebView installed. Please install/update Chrome to make sure you "
               "can see all game options.";
    }
    const std::string message = joined(refusal);
    // An empty message is returned as it is, which lets a caller recognise a code without text by
    // testing for an empty string.
    return message.empty() ? message : shown(message);
}
