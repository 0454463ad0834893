#include "screens/SoundManager.h"

#include "platform/Machine.h"
#include "state/SaveManager.h"
#include "world/Csv.h"

#include <map>
#include <random>

namespace {

constexpr double kVolume = 0.5;
constexpr std::size_t kExtension = 4;

/// Where both differ, a spy mission that failed has either of them.
struct Cue {
    std::string sound;
    std::string failed;
};

const Cue* cue(const std::string& kind, int id)
{
    static const std::map<std::pair<std::string, int>, Cue> cues = [] {
        std::map<std::pair<std::string, int>, Cue> read;
        for (Csv csv("sounds.csv", "kind,id,sound,failed"); csv.next();) {
            const std::string ofKind(csv.text());
            const int number = static_cast<int>(csv.number(1, 1000));
            const std::string sound(csv.text());
            read[{ofKind, number}] = {sound + ".ogg", std::string(csv.text()) + ".ogg"};
        }
        return read;
    }();
    const auto found = cues.find({kind, id});
    return found == cues.end() ? nullptr : &found->second;
}

std::string soundOf(const std::string& kind, int id, const char* otherwise)
{
    const Cue* const found = cue(kind, id);
    return found ? found->sound : otherwise;
}

/// What is heard must not change what happens next in the game, so this is not its source of chance.
bool evenChance()
{
    static std::minstd_rand coin(std::random_device{}());
    return coin() % 2 == 0;
}

}  // namespace

void SoundManager::PlaySoundThread(const std::string& fileName, bool looping)
{
    if (!SaveManager::PlayerSettings().sound || fileName.size() < kExtension + 2) return;
    machine().sound->play(fileName.substr(0, fileName.size() - kExtension), looping, kVolume);
}

void SoundManager::StopSound() { machine().sound->stop(); }

std::string Sound::GetOthersSoundByOP(int OtherOPID) { return soundOf("other", OtherOPID, "newsroom.ogg"); }

std::string Sound::GetRelationsSoundByOP(int RelationsOPID)
{
    return soundOf("relations", RelationsOPID, "newsroom.ogg");
}

std::string Sound::getUNSoundByOP(int unOPID) { return soundOf("unitedNations", unOPID, "un_speak.ogg"); }

std::string Sound::getSpySoundByOP(int SpyOPID)
{
    const Cue* const found = cue("spy", SpyOPID);
    if (!found) return "nonews.ogg";
    return evenChance() ? found->sound : found->failed;
}

std::string Sound::GetWarSoundByOP(int WarOPID, int WarWin)
{
    const Cue* const found = cue("war", WarOPID);
    if (!found || (WarWin < 0 && found->sound != found->failed)) return "nonews.ogg";
    return WarWin > 0 ? found->sound : found->failed;
}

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
