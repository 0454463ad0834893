#include "app/Sound.h"

#include "platform/Assets.h"

#include <SDL.h>
#include <alsa/asoundlib.h>
#include <array>
#include <chrono>
#include <condition_variable>
#include <future>
#include <mutex>
#include <optional>
#include <thread>
#include <vorbis/vorbisfile.h>

namespace {

using namespace std::chrono_literals;

// All our sounds have the same form.
constexpr int kRate = 32000;
constexpr int kChannels = 2;
constexpr Uint32 kSecond = kRate * kChannels * sizeof(Sint16);  ///< bytes

struct Cue {
    std::string file;  ///< none is silence
    bool loops = false;
    double volume = 0;
};

/// Takes the place of a page of complaints where there is no sound device.
void sayNothing(const char*, int, const char*, int, const char*, ...) {}

/// Plays what it was last asked for. Any call to a sound server may take long, or for ever if that hangs, so all of
/// them are made in a thread of their own.
class Player {
public:
    void ask(Cue cue)
    {
        const std::lock_guard lock(mutex_);
        asked_ = std::move(cue);
        changed_.notify_one();
    }

    void run(const std::stop_token& ending)
    {
        snd_lib_error_set_handler(sayNothing);
        while (!ending.stop_requested()) {
            const bool sounds = readAhead();
            if (std::optional<Cue> cue = next(ending, sounds ? 500ms : 10s)) {
                begin(std::move(*cue));
            } else if (!sounds) {
                SDL_AudioQuit();  // a silent device still wakes the machine many times a second
            }
        }
        ov_clear(&sound_);
        SDL_AudioQuit();
    }

private:
    /// Nothing if nothing is asked for in time.
    std::optional<Cue> next(const std::stop_token& ending, std::chrono::milliseconds patience)
    {
        std::unique_lock lock(mutex_);
        changed_.wait_for(lock, ending, patience, [this] { return asked_.has_value(); });
        return std::exchange(asked_, {});
    }

    void begin(Cue cue)
    {
        cue_ = std::move(cue);
        ov_clear(&sound_);
        SDL_ClearQueuedAudio(device_);
        if (cue_.file.empty()) return;
        if (isLost()) open();
        ov_fopen(cue_.file.c_str(), &sound_);
    }

    /// Looks for a device afresh. Unlike `SDL_Init` this leaves the program's signals alone.
    void open()
    {
        SDL_AudioInit(nullptr);
        const SDL_AudioSpec form{.freq = kRate, .format = AUDIO_S16SYS, .channels = kChannels, .samples = 4096};
        device_ = SDL_OpenAudioDevice(nullptr, 0, &form, nullptr, 0);
        SDL_PauseAudioDevice(device_, 0);
    }

    /// Never opened, or its sound server has gone.
    bool isLost() const { return SDL_GetAudioDeviceStatus(device_) == SDL_AUDIO_STOPPED; }

    /// Gives the device what it plays in the next second; false when the sound has ended or cannot be heard.
    bool readAhead()
    {
        std::array<Sint16, 4096> samples{};
        while (!isLost() && SDL_GetQueuedAudioSize(device_) < kSecond) {
            int part = 0;
            const long bytes = ov_read(&sound_, reinterpret_cast<char*>(samples.data()), sizeof samples,
                                       SDL_BYTEORDER == SDL_BIG_ENDIAN, sizeof(Sint16), 1, &part);
            if (bytes < 0 || (bytes == 0 && !(cue_.loops && ov_pcm_seek(&sound_, 0) == 0))) return false;
            for (Sint16& sample : samples) sample = static_cast<Sint16>(sample * cue_.volume);
            SDL_QueueAudio(device_, samples.data(), static_cast<Uint32>(bytes));
        }
        return !isLost();
    }

    std::mutex mutex_;
    std::condition_variable_any changed_;
    std::optional<Cue> asked_;

    Cue cue_;
    OggVorbis_File sound_{};
    SDL_AudioDeviceID device_ = 0;
};

class SdlSound : public SoundOutput {
public:
    ~SdlSound() override
    {
        ending_.request_stop();
        if (ended_.valid()) ended_.wait_for(1s);  // a thread that hangs is left behind
    }

    void play(const std::string& name, bool loops, double volume) override
    {
        SoundOutput::play(name, loops, volume);
        player_->ask({assetsFolder() / "sounds" / (name + ".ogg"), loops, volume});
        if (!ended_.valid()) start();
    }

    void stop() override
    {
        SoundOutput::stop();
        player_->ask({});
    }

private:
    void start()
    {
        std::packaged_task<void()> run([player = player_, ending = ending_.get_token()] { player->run(ending); });
        ended_ = run.get_future();
        std::thread(std::move(run)).detach();
    }

    std::shared_ptr<Player> player_ = std::make_shared<Player>();
    std::stop_source ending_;
    std::future<void> ended_;
};

}  // namespace

std::unique_ptr<SoundOutput> soundOutput() { return std::make_unique<SdlSound>(); }
