#pragma once

#include "screens/Screens.h"

#include <QElapsedTimer>
#include <QObject>
#include <QTimer>
#include <QtQml/qqmlregistration.h>
#include <map>

class QJSEngine;
class QQmlEngine;
class ScreenView;

/// The running game for the views: which screens are up, and the frames that drive them.
class GameView : public QObject {
    Q_OBJECT
    QML_NAMED_ELEMENT(Game)
    QML_SINGLETON
    Q_PROPERTY(QObject* stage READ stage NOTIFY screensChanged)
    Q_PROPERTY(QObject* popup READ popup NOTIFY screensChanged)
    Q_PROPERTY(bool mirrored READ mirrored NOTIFY languageChanged)
    Q_PROPERTY(QString fontFamily READ fontFamily NOTIFY languageChanged)

public:
    explicit GameView(QObject* parent);  // without a default constructor QML takes the one from `create`
    ~GameView() override;

    static GameView* create(QQmlEngine*, QJSEngine*);

    /// The screen that fills the window, and the pop-up over it; null when there is none.
    QObject* stage() const;
    QObject* popup() const;

    bool mirrored() const { return mirrored_; }
    QString fontFamily() const { return fontFamily_; }
    void setLanguage(const QString& fontFamily, bool rightToLeft);

    /// From now on the game goes on by itself.
    void run();

    /// One frame of the game, then the views follow.
    void frame(double seconds);

    /// Keys that the game knows; true when it was one of them.
    Q_INVOKABLE bool press(int qtKey);
    Q_INVOKABLE void release(int qtKey);

    /// The size, up to a quarter smaller than wanted, in which the longest word of a text fits into a width.
    Q_INVOKABLE int fittingSize(const QString& text, double width, int wanted) const;

    /// Speaks while the screen reader is on.
    Q_INVOKABLE void say(const QString& text);

signals:
    void screensChanged();
    void languageChanged();

private:
    void update();
    ScreenView* viewOf(Screen* screen);

    std::map<ScreenName, ScreenView*> screens_;
    ScreenView* stage_ = nullptr;
    ScreenView* popup_ = nullptr;
    QTimer timer_;
    QElapsedTimer clock_;
    bool mirrored_ = false;
    QString fontFamily_ = "Noto Sans";
};
