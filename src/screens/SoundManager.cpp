#include "screens/SoundManager.h"

#include "platform/Machine.h"
#include "screens/Cues.h"
#include "state/SaveManager.h"

namespace {

constexpr double kVolume = 0.5;
constexpr std::size_t kExtension = 4;

const Cues& sounds()
{
    static const Cues sounds("sounds.csv", "sound", "nonews");
    return sounds;
}

std::string soundOf(const std::string& kind, int id, const char* otherwise)
{
    return (sounds().has(kind, id) ? sounds().of(kind, id) : otherwise) + ".ogg";
}

}  // namespace

void SoundManager::PlaySoundThread(const std::string& fileName, bool looping)
{
    if (!SaveManager::PlayerSettings().sound || fileName.size() < kExtension + 2) return;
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

int Sound::GetDiplomacySound(int relationsSelected, int opCeaseFireData, int opThreatenData)
{
    constexpr int kAnyNews = 13;
    switch (relationsSelected) {
    case 1: return opCeaseFireData == 1 ? 9 : opCeaseFireData == 0 ? 10 : kAnyNews;
    case 2: return 1;
    case 3: return opThreatenData == 1 ? 11 : opThreatenData == 0 ? 12 : kAnyNews;
    case 4: return 2;
    case 5: return 3;
    case 6: return 5;
    case 7: return 6;
    case 8: return 4;
    case 9:
    case 31: return 8;
    case 10: return 7;
    case 14:
    case 17:
    case 18: return relationsSelected;
    case 16:
        switch (opThreatenData) {
        case 0: return 6;
        case 1: return 7;
        case 2:
        case 3:
        case 4: return 16;
        case 5: return 1;
        default: return kAnyNews;
        }
    case 32: return 14;
    case 33: return 9;
    case 40: return 15;
    default: return kAnyNews;
    }
}
