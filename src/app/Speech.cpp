#include "app/Speech.h"

#include <QLocale>
#include <QTextToSpeech>

namespace {

class QtReader : public ScreenReader {
public:
    void setOn(bool on) override
    {
        ScreenReader::setOn(on);
        if (on && !speech_) speech_ = std::make_unique<QTextToSpeech>();
        if (!on && speech_) speech_->stop();
    }

    void say(const std::string& text) override
    {
        ScreenReader::say(text);
        if (!on() || !speech_) return;
        speech_->stop();
        speech_->setLocale(QLocale());
        speech_->say(QString::fromStdString(text));
    }

private:
    std::unique_ptr<QTextToSpeech> speech_;
};

}  // namespace

std::unique_ptr<ScreenReader> screenReader() { return std::make_unique<QtReader>(); }
