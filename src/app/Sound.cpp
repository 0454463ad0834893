#include "app/Sound.h"

#include "platform/Assets.h"

#include <QAudioDevice>
#include <QAudioOutput>
#include <QMediaDevices>
#include <QMediaPlayer>
#include <QUrl>

namespace {

/// The player is made with the first sound, and never on a machine without a sound device: there is nothing to hear,
/// and looking for one takes long.
class QtSound : public SoundOutput {
public:
    void play(const std::string& name, bool loops, double volume) override
    {
        SoundOutput::play(name, loops, volume);
        if (!player_ && !begin()) return;
        output_->setVolume(static_cast<float>(volume));
        player_->setLoops(loops ? QMediaPlayer::Infinite : 1);
        const auto file = assetsFolder() / "sounds" / (name + ".ogg");
        player_->setSource(QUrl::fromLocalFile(QString::fromStdString(file.string())));
        player_->play();
    }

    void stop() override
    {
        SoundOutput::stop();
        if (!player_) return;
        player_->stop();
        player_->setSource({});
    }

private:
    bool begin()
    {
        if (std::exchange(tried_, true) || QMediaDevices::defaultAudioOutput().isNull()) return false;
        output_ = std::make_unique<QAudioOutput>();
        player_ = std::make_unique<QMediaPlayer>();
        player_->setAudioOutput(output_.get());
        return true;
    }

    std::unique_ptr<QAudioOutput> output_;
    std::unique_ptr<QMediaPlayer> player_;
    bool tried_ = false;
};

}  // namespace

std::unique_ptr<SoundOutput> soundOutput() { return std::make_unique<QtSound>(); }
