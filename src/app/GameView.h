#pragma once

#include "screens/Screens.h"

#include <QElapsedTimer>
#include <QFont>
#include <QObject>
#include <QTimer>
#include <QVariantMap>
#include <QtQml/qqmlregistration.h>
#include <map>
#include <memory>
#include <vector>

class QJSEngine;
class QQmlEngine;
class ScreenView;

/// The running game for the views: which screens are up, and the frames that drive them. It has frames while anything
/// goes on, and sleeps otherwise.
class GameView : public QObject {
    Q_OBJECT
    QML_NAMED_ELEMENT(Game)
    QML_SINGLETON
    Q_PROPERTY(QObject* stage READ stage NOTIFY screensChanged)
    Q_PROPERTY(QObject* popup READ popup NOTIFY screensChanged)
    Q_PROPERTY(int showing READ showing NOTIFY screensChanged)
    Q_PROPERTY(bool speaking MEMBER speaking_ NOTIFY speakingChanged)
    Q_PROPERTY(bool mirrored MEMBER mirrored_ NOTIFY languageChanged)
    Q_PROPERTY(QString fontFamily MEMBER fontFamily_ NOTIFY languageChanged)
    /// What the screen reader says of a state: `on`, `off`, `chosen`, `notPossible`.
    Q_PROPERTY(QVariantMap words MEMBER words_ NOTIFY languageChanged)

public:
    explicit GameView(QObject* parent);  // without a default constructor QML takes the one from `create`
    ~GameView() override;

    static GameView* create(QQmlEngine*, QJSEngine*);

    /// The screen that fills the window, and the pop-up over it; null when there is none.
    QObject* stage() const;
    QObject* popup() const;

    /// Counts the changes of screens.
    int showing() const { return showing_; }

    /// The player presses, and has had time to look since the press before.
    Q_INVOKABLE void beginPresses();

    /// Those that follow at once were meant for the screen on which the first was made.
    bool pressesAreLate() const { return pressedIn_ != showing_; }

    /// Asked before something is used. They all belong to what takes the first of them: false for anything else.
    Q_INVOKABLE bool takePress(const QString& name);

    void setLanguage(int langID);

    /// From now on the game goes on by itself.
    void run();

    /// One frame of the game, then the views follow.
    void frame(double seconds);

    /// The views follow the game as it stands. True when anything looks different.
    bool update();

    /// The player is about to do something: the time that the game slept passes now, and not after that.
    void catchUp();

    /// The player has done something, which is answered before the next picture.
    void answer();

    /// The views of the stage, or of pop-ups, that can be made before their first screen comes.
    Q_INVOKABLE QStringList viewsAhead(bool ofPopups) const;

    /// A dummy screen for a view that is made ahead; null where its kind has none.
    Q_INVOKABLE QObject* blankFor(const QString& view);

    Q_INVOKABLE QFont font(const QString& family, int size, bool bold) const;
    Q_INVOKABLE void warmUp(const QString& text, int size, bool bold) const;
    Q_INVOKABLE double widthOf(const QString& text, int size, bool bold) const;
    Q_INVOKABLE double widestWord(const QString& text, int size, bool bold) const;

    /// The largest size up to the wanted one in which no word of a text has to break. With `inOneLine` it also gets a
    /// little smaller where that saves it from wrapping.
    Q_INVOKABLE int fittingSize(const QString& text, double width, int wanted, bool bold, bool inOneLine) const;

signals:
    void screensChanging();
    void screensChanged();
    /// The same screen is in front, and what is different on it is worth telling.
    void answered();
    /// The player has stayed on a screen for a while: time for chores that would hold up a touch.
    void rested();
    void speakingChanged();
    void languageChanged();

private:
    void tick();
    void wake();
    ScreenView* viewOf(Screen* screen);

    std::vector<std::unique_ptr<Screen>> blanks_;
    std::map<ScreenName, ScreenView*> screens_;
    ScreenView* stage_ = nullptr;
    ScreenView* popup_ = nullptr;
    int showing_ = 0;
    int restedIn_ = 0;   // the last showing
    int pressedIn_ = 0;  // the showing in which the presses began
    QString pressed_;    // what has taken them
    QTimer timer_;
    QElapsedTimer clock_;  // since the last frame; not valid until the game runs
    int quietFrames_ = 0;
    bool asleep_ = false;
    bool inFrame_ = false;
    bool speaking_ = false;
    bool mirrored_ = false;
    QString fontFamily_ = "Noto Sans";
    QVariantMap words_;
};
