#include "app/GameView.h"

#include "app/ScreenView.h"
#include "platform/Machine.h"

#include <QFontMetricsF>
#include <QQmlEngine>
#include <algorithm>
#include <optional>

namespace {

GameView* theView = nullptr;

constexpr int kFrameMilliseconds = 16;
constexpr double kLongestFrame = 0.1;  // seconds; a machine that slept does not catch up

std::optional<Key> gameKey(int qtKey)
{
    switch (qtKey) {
    case Qt::Key_Escape:
    case Qt::Key_Back: return Key::Escape;
    case Qt::Key_F1: return Key::F1;
    case Qt::Key_A: return Key::A;
    case Qt::Key_C: return Key::C;
    case Qt::Key_H: return Key::H;
    case Qt::Key_S: return Key::S;
    case Qt::Key_Plus: return Key::Plus;
    case Qt::Key_Minus: return Key::Minus;
    default: return {};
    }
}

}  // namespace

GameView::GameView(QObject* parent) : QObject(parent)
{
    theView = this;
    timer_.setTimerType(Qt::PreciseTimer);
    connect(&timer_, &QTimer::timeout, this, [this] {
        frame(std::min(static_cast<double>(clock_.nsecsElapsed()) * 1e-9, kLongestFrame));
        clock_.restart();
    });
}

GameView::~GameView() { theView = nullptr; }

GameView* GameView::create(QQmlEngine*, QJSEngine*)
{
    QQmlEngine::setObjectOwnership(theView, QQmlEngine::CppOwnership);
    return theView;
}

QObject* GameView::stage() const { return stage_; }

QObject* GameView::popup() const { return popup_; }

void GameView::setLanguage(const QString& fontFamily, bool rightToLeft)
{
    fontFamily_ = fontFamily;
    mirrored_ = rightToLeft;
    emit languageChanged();
}

void GameView::run()
{
    clock_.start();
    timer_.start(kFrameMilliseconds);
}

void GameView::frame(double seconds)
{
    Scene::running().frame(seconds);
    update();
}

void GameView::update()
{
    const Screens& screens = Screens::running();
    Screen* const current = screens.current();
    Screen* const behind = screens.behind();
    ScreenView* const stage = viewOf(current && current->isPopup() ? behind : current);
    ScreenView* const popup = viewOf(current && current->isPopup() ? current : nullptr);
    for (ScreenView* view : {stage, popup}) {
        if (view) view->update();
    }
    if (stage == stage_ && popup == popup_) return;
    stage_ = stage;
    popup_ = popup;
    emit screensChanged();
}

ScreenView* GameView::viewOf(Screen* screen)
{
    if (!screen) return nullptr;
    ScreenView*& view = screens_[screen->name()];
    if (!view) {
        view = new ScreenView(*screen, this);
        connect(view, &ScreenView::touched, this, &GameView::update);
    }
    return view;
}

bool GameView::press(int qtKey)
{
    const std::optional<Key> key = gameKey(qtKey);
    if (key) Scene::running().keys.press(*key);
    return key.has_value();
}

void GameView::release(int qtKey)
{
    if (const std::optional<Key> key = gameKey(qtKey)) Scene::running().keys.release(*key);
}

int GameView::fittingSize(const QString& text, double width, int wanted) const
{
    constexpr int kSmallest = 18;
    QFont font(fontFamily_);
    font.setBold(true);
    font.setPixelSize(wanted);
    const QFontMetricsF metrics(font);
    double widest = 0;
    for (const QStringView word : QStringView(text).tokenize(u' ')) {
        widest = std::max(widest, metrics.horizontalAdvance(word.toString()));
    }
    if (widest <= width || width <= 0) return wanted;
    const int smallest = std::min(wanted, std::max(kSmallest, wanted * 3 / 4));
    return std::clamp(static_cast<int>(wanted * width / widest), smallest, wanted);
}

void GameView::say(const QString& text)
{
    if (machine().reader->on()) machine().reader->say(text.toStdString());
}
