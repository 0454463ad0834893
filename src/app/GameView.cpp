/*
 * Runs the game's frames from one timer and keeps the views in step with its screens. A tick
 * measures the time that has passed, runs a frame and picks the next interval: short while things
 * change, up to a second when they do not. A frame ends in update(), which finds the views for the
 * current screen and the one behind a pop-up, and signals what differs. Input calls catchUp()
 * before it is handled and answer() once it has had an effect. The object must exist before QML
 * asks create() for it.
 */
#include "app/GameView.h"

#include "app/BlankScreens.h"
#include "app/Fonts.h"
#include "app/ScreenView.h"
#include "platform/Machine.h"

#include <QQmlEngine>
#include <QScopedValueRollback>
#include <algorithm>
#include <cmath>

namespace {

GameView* theView = nullptr;

constexpr int kFrameMilliseconds = 16;
constexpr double kLongestSleep = 1;    // seconds
constexpr double kLongestFrame = 0.1;  // beyond what was planned; a machine that was suspended does not catch up
constexpr int kFramesToSettle = 4;     // a screen may take some to pass a change on

}  // namespace

GameView::GameView(QObject* parent) : QObject(parent), blanks_(blankScreens())
{
    theView = this;
    timer_.setTimerType(Qt::PreciseTimer);
    connect(&timer_, &QTimer::timeout, this, [this] {
        const bool sleptLong = timer_.interval() >= kLongestSleep * 1000;
        tick();
        // Fires at most once for each showing, when a full sleep is followed by another rest. The
        // exchange comes last, so that a showing is not marked before both hold.
        if (sleptLong && asleep_ && std::exchange(restedIn_, showing_) != showing_) emit rested();
    });
    Wait::onReply = [this] { wake(); };
}

GameView::~GameView()
{
    // The handler holds a pointer to this object and must not outlast it.
    Wait::onReply = {};
    theView = nullptr;
}

GameView* GameView::create(QQmlEngine*, QJSEngine*)
{
    // Otherwise the engine would take the singleton for its own and delete it.
    QQmlEngine::setObjectOwnership(theView, QQmlEngine::CppOwnership);
    return theView;
}

QObject* GameView::stage() const { return stage_; }

QObject* GameView::popup() const { return popup_; }

void GameView::beginPresses()
{
    pressedIn_ = showing_;
    pressed_.clear();
}

bool GameView::takePress(const QString& name)
{
    if (pressesAreLate()) return false;
    // The first name to ask keeps the presses until beginPresses() clears it. Once a button has
    // them, "map" gets false, and the other way round.
    if (pressed_.isEmpty()) pressed_ = name;
    return pressed_ == name;
}

void GameView::setLanguage(int langID)
{
    const LanguageTraits& traits = languageTraits(langID);
    const LanguageData& texts = Language::Instance().languageData(langID);
    const auto word = [&texts](Node node) { return QString::fromStdString(texts[node]); };
    fontFamily_ = traits.font;
    mirrored_ = traits.rightToLeft;
    words_ = {{"on", word(Node::on)},
              {"off", word(Node::off)},
              {"chosen", word(Node::spoken_chosen)},
              {"notPossible", word(Node::spoken_not_possible)}};
    emit languageChanged();
}

void GameView::run()
{
    clock_.start();
    timer_.start(kFrameMilliseconds);
}

void GameView::tick()
{
    // Awake, at most 0.1 seconds pass in a frame; after a sleep, at most 1.1.
    const double longest = kLongestFrame + (asleep_ ? kLongestSleep : 0);
    const double passed = std::min(static_cast<double>(clock_.nsecsElapsed()) * 1e-9, longest);
    clock_.restart();
    // Counted before the frame, which sets it back to 0 if anything looks different.
    quietFrames_ = std::min(quietFrames_ + 1, kFramesToSettle);
    frame(passed);

    const double rest = quietFrames_ < kFramesToSettle ? 0 : std::min(Scene::running().secondsOfRest(), kLongestSleep);
    // A rest of 0.25 seconds gives 250 milliseconds; one of 0.01 gives the usual 16.
    const int milliseconds = std::max(kFrameMilliseconds, static_cast<int>(std::ceil(rest * 1000)));
    asleep_ = milliseconds > kFrameMilliseconds;
    // Starting anew counts the rest from the end of this frame, not from the last timeout.
    if (timer_.interval() != milliseconds || asleep_) timer_.start(milliseconds);
}

void GameView::wake()
{
    quietFrames_ = 0;
    // Does nothing before run(). It leaves asleep_ as it is, so that the next tick still accepts
    // the time slept.
    if (timer_.isActive() && timer_.interval() != kFrameMilliseconds) timer_.start(kFrameMilliseconds);
}

void GameView::catchUp()
{
    wake();
    // Within a frame a tick would run the scene inside itself.
    if (asleep_ && !inFrame_) tick();
}

void GameView::answer()
{
    if (inFrame_) return;
    const int before = showing_;
    frame(0);
    // A change of screens has already been told by screensChanged.
    if (showing_ == before) emit answered();
    wake();
}

void GameView::frame(double seconds)
{
    const QScopedValueRollback inFrame(inFrame_, true);
    const Screens& screens = Screens::running();
    const Screen* const before = screens.current();
    Scene::running().frame(seconds);
    // A list makes its rows in its first frame; nobody is to see it with the old ones.
    if (screens.current() != before) Scene::running().frame(0);
    if (update()) quietFrames_ = 0;
}

bool GameView::update()
{
    if (std::exchange(speaking_, machine().reader->on()) != machine().reader->on()) emit speakingChanged();

    const Screens& screens = Screens::running();
    Screen* const current = screens.current();
    const bool isPopup = current && current->isPopup();
    // Under a pop-up the stage goes on showing the screen behind it.
    ScreenView* const stage = viewOf(isPopup ? screens.behind() : current);
    ScreenView* const popup = viewOf(isPopup ? current : nullptr);
    const bool same = stage == stage_ && popup == popup_;
    // Comes before either view is updated, while stage() and popup() still give the old ones.
    if (!same) emit screensChanging();
    const bool stageChanged = stage && stage->update();
    // Kept apart from the line above: joined by || the pop-up would miss its update whenever the
    // stage had changed.
    const bool popupChanged = popup && popup->update();
    if (same) {
        if (popupChanged) emit answered();  // a server has, which the player waits for
        return stageChanged || popupChanged;
    }
    stage_ = stage;
    popup_ = popup;
    // Counted before the signal, so that whoever hears it reads the new number with the new views.
    // Presses begun earlier are late from here on.
    ++showing_;
    emit screensChanged();
    return true;
}

ScreenView* GameView::viewOf(Screen* screen)
{
    if (!screen) return nullptr;
    // A reference into the map: a name not met before gets a null entry, which the new view then
    // fills. Later screens of that name share the view.
    ScreenView*& view = screens_[screen->name()];
    if (!view) {
        view = new ScreenView(*screen, this);
        connect(view, &ScreenView::touched, this, &GameView::answer);
    }
    return view;
}

QStringList GameView::viewsAhead(bool ofPopups) const
{
    QStringList views;
    for (const auto& blank : blanks_) {
        if (blank->isPopup() == ofPopups) views.append(QString::fromStdString(blank->view()));
    }
    return views;
}

QObject* GameView::blankFor(const QString& view)
{
    const auto blank = std::ranges::find(blanks_, view.toStdString(), &Screen::view);
    return blank == blanks_.end() ? nullptr : new ScreenView(**blank, this);
}

QFont GameView::font(const QString& family, int size, bool bold) const { return Type{family, size, bold}.font(); }

void GameView::warmUp(const QString& text, int size, bool bold) const { Type{fontFamily_, size, bold}.warmUp(text); }

double GameView::widthOf(const QString& text, int size, bool bold) const
{
    return Type{fontFamily_, size, bold}.widthOf(text);
}

double GameView::widestWord(const QString& text, int size, bool bold) const
{
    return Type{fontFamily_, size, bold}.widestWord(text);
}

int GameView::fittingSize(const QString& text, double width, int wanted, bool bold, bool inOneLine) const
{
    constexpr int kSmallest = 18, kLittle = 4;
    // Takes each letter to be as wide as the size, which spares most short texts the measuring: 10
    // letters at 24 make 240, which fits a width of 300.
    if (wanted <= kSmallest || width <= 0 || static_cast<double>(text.size() * wanted) < width) return wanted;
    // Widths grow in step with the size: 240 needed at 24 where there are 200 gives 20. What is
    // needed is at least 1, as Type adds that for rounding.
    const auto fitting = [&](double needed) { return std::min(wanted, static_cast<int>(wanted * width / needed)); };
    if (inOneLine) {
        const int size = fitting(widthOf(text, wanted, bold));
        // From 24 it goes down to 20 to stay in one line. If 18 were needed, the text may wrap
        // instead, and its widest word decides.
        if (size >= std::max(kSmallest, wanted - kLittle)) return size;
    }
    return std::max(kSmallest, fitting(widestWord(text, wanted, bold)));
}
