/*
 * Finds the sound file for an event and plays it at a fixed volume. Sound turns a kind and a
 * number into a file name with the help of the cue table, and SoundManager takes the extension off
 * again and hands the name to the machine. For diplomacy there is a step before that:
 * `GetDiplomacySound` gives the number that `GetRelationsSoundByOP` then looks up.
 */
#include "screens/SoundManager.h"

#include "actions/MilitaryAid.h"
#include "platform/Machine.h"
#include "rules/Diplomacy.h"
#include "screens/Cues.h"
#include "state/SaveManager.h"

namespace {

constexpr double kVolume = 0.5;
constexpr std::size_t kExtension = 4;

// Read at the first request and kept for the rest of the run.
const Cues& sounds()
{
    static const Cues sounds("sounds.csv", "sound", "nonews");
    return sounds;
}

// `otherwise` is a name without extension, used when the table has no entry for this kind and
// number; ".ogg" is added in both cases.
std::string soundOf(const std::string& kind, int id, const char* otherwise)
{
    return (sounds().has(kind, id) ? sounds().of(kind, id) : otherwise) + ".ogg";
}

// The three kinds of arms share one sound, and a refusal sounds like a broken alliance. An unknown
// number falls back to the general news.
int soundOfHelp(int help)
{
    switch (help) {
    case MilitaryAid::kNoHelp: return RelationsSound::kAllianceBroken;
    case MilitaryAid::kMoney: return RelationsSound::kMoney;
    case MilitaryAid::kAPCs:
    case MilitaryAid::kTanks:
    case MilitaryAid::kArtillery: return RelationsSound::kHelp;
    case MilitaryAid::kJoinsTheWar: return RelationsSound::kWar;
    default: return RelationsSound::kAnyNews;
    }
}

}  // namespace

void SoundManager::PlaySoundThread(const std::string& fileName, bool looping)
{
    // At least two characters must stand before the extension: "a.ogg" has 5 and is dropped, a
    // name of 6 is played. The check also keeps the subtraction below from wrapping round on a
    // short name.
    if (!SaveManager::PlayerSettings().sound || fileName.size() < kExtension + 2) return;
    // "newsroom.ogg" has 12 characters, of which the first 8 are passed on as "newsroom".
    machine().sound->play(fileName.substr(0, fileName.size() - kExtension), looping, kVolume);
}

void SoundManager::StopSound() { machine().sound->stop(); }

void SoundManager::playOnce(Tune tune) { PlaySoundThread(Sound::GetOthersSoundByOP(static_cast<int>(tune)), false); }
void SoundManager::loop(Tune tune) { PlaySoundThread(Sound::GetOthersSoundByOP(static_cast<int>(tune)), true); }
void SoundManager::loopForEmptyList() { PlaySoundThread("nonews.ogg", true); }

std::string Sound::GetOthersSoundByOP(int OtherOPID) { return soundOf("other", OtherOPID, "newsroom"); }

std::string Sound::GetRelationsSoundByOP(int RelationsOPID) { return soundOf("relations", RelationsOPID, "newsroom"); }

std::string Sound::getUNSoundByOP(int unOPID) { return soundOf("unitedNations", unOPID, "un_speak"); }

std::string Sound::getSpySoundByOP(int SpyOPID) { return sounds().spy(SpyOPID) + ".ogg"; }

std::string Sound::GetWarSoundByOP(int WarOPID, int WarWin) { return sounds().war(WarOPID, WarWin) + ".ogg"; }

// The two answers matter for three actions only: a proposed cease-fire reads the first, a threat
// and a call for help read the second. The others have a fixed sound.
int Sound::GetDiplomacySound(int relationsSelected, int opCeaseFireData, int opThreatenData)
{
    using namespace RelationsSound;
    // 1 is a yes and 0 a no; any other number, such as -1, gives kAnyNews.
    const auto byAnswer = [](int answer, int yes, int no) { return answer == 1 ? yes : answer == 0 ? no : kAnyNews; };
    switch (relationsSelected) {
    case Diplomacy::kProposeCeaseFire: return byAnswer(opCeaseFireData, kCeaseFire, kNoCeaseFire);
    case Diplomacy::kDeclareWar: return kWar;
    case Diplomacy::kThreaten: return byAnswer(opThreatenData, kThreatWorks, kThreatFails);
    case Diplomacy::kImproveRelations: return kBetter;
    case Diplomacy::kSignPeace: return kPeace;
    case Diplomacy::kSignAlliance: return kAlliance;
    case Diplomacy::kCancelAlliance: return kAllianceBroken;
    case Diplomacy::kBreakPeace: return kPeaceBroken;
    case Diplomacy::kSourRelations:
    case Diplomacy::kTradeEmbargo: return kWorse;
    case Diplomacy::kSendMoney: return kMoney;
    case Diplomacy::kLendAid:
    case Diplomacy::kCallAlliesToWar: return kForcesLeave;
    // Here the number is no yes or no but the kind of help, as MilitaryAid counts it.
    case Diplomacy::kAskForHelp: return soundOfHelp(opThreatenData);
    case Diplomacy::kGiveIndependence: return kIndependence;
    case Diplomacy::kFoundState: return kNewState;
    case Diplomacy::kBrokerCeaseFire: return kCeaseFire;
    default: return kAnyNews;
    }
}
