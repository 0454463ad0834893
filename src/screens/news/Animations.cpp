/*
 * Turns the codes of an event into the name of a clip. Most names come from the table behind
 * clips(), while answers to calls for help and the ends of games are fixed here. Diplomacy has a
 * general clip to fall back on.
 */
#include "screens/news/Animations.h"

#include "actions/MilitaryAid.h"
#include "rules/Diplomacy.h"
#include "screens/Cues.h"
#include "state/GameKinds.h"

namespace {

const Cues& clips()
{
    // Built at the first call and shared by all later ones.
    static const Cues clips("clips.csv", "clip", Animations::kNoNews);
    return clips;
}

/// The answer to a call for help.
std::string helpClip(int answer)
{
    switch (answer) {
    case MilitaryAid::kNoHelp: return "nrceasefireno_l";
    case MilitaryAid::kMoney: return "nrsendmoney_l";
    case MilitaryAid::kAPCs:
    case MilitaryAid::kTanks:
    case MilitaryAid::kArtillery: return "nragreetohelp_l";
    case MilitaryAid::kJoinsTheWar: return "nrstateofwar_l";
    default: return "nrimproverelations_l";
    }
}

}  // namespace

std::string Animations::GetUNGifByOP_Large(int nsNews)
{
    if (clips().has("unitedNations", nsNews)) return clips().of("unitedNations", nsNews);
    // Tossed anew at each call, so the same news may show the other speaker next time.
    return tossCoin() ? "un_speak1_l" : "un_speak2_l";
}

std::string Animations::GetSpyGifByOP_Large(int nsNews) { return clips().spy(nsNews); }

std::string Animations::GetWarGifByOP_Large(int warOPID, int warWin) { return clips().war(warOPID, warWin); }

std::string Animations::GetDiplomacyOP_Large(int relationsSelected, int opCeaseFireData, int opThreatenData)
{
    using enum Diplomacy::Action;
    if (relationsSelected == kAskForHelp) return helpClip(opThreatenData);
    // Only a proposed cease-fire and a threat bring an answer of their own; other actions count as
    // accepted, with 1.
    const int answer = relationsSelected == kProposeCeaseFire ? opCeaseFireData
                       : relationsSelected == kThreaten       ? opThreatenData
                                                              : 1;
    // Answers other than 0 and 1 have no clip: a threat with opThreatenData 2 gets the general
    // one, as does an action that the table lacks.
    const bool known = clips().has("diplomacy", relationsSelected) && (answer == 0 || answer == 1);
    return known ? clips().of("diplomacy", relationsSelected, answer == 1) : "nrimproverelations_l";
}

std::string Animations::GetEndGameAnim_Large(bool won, int DifficultyX)
{
    if (DifficultyX == DifficultyLevel::kZombies) return won ? "zombieswin_l" : "zombieslost_l";
    return won ? "gamewin_l" : "gamelost_l";
}
