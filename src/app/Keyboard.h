#pragma once

#include "app/Items.h"
#include "app/Voice.h"

#include <QPointer>
#include <QQuickItem>

class QKeyEvent;

/// Where the keyboard stands, which is always in the view in front, and the keys that move it: Tab in reading order,
/// the arrows to what lies that way, the page keys, Home and End through what scrolls. The screen reader follows it.
class Keyboard : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    /// The stop that it stands on; null while the player uses the mouse or a finger.
    Q_PROPERTY(QQuickItem* ringed READ ringed NOTIFY ringedChanged)

public:
    using QQuickItem::QQuickItem;

    QQuickItem* ringed() const { return inUse_ ? stop() : nullptr; }

    /// Call before the views change, so that it finds its place again when the player comes straight back.
    Q_INVOKABLE void leave();

    /// A screen has come to the front; without a view nothing can be used.
    Q_INVOKABLE void arrive(QQuickItem* view, const QString& screen);

    /// The screen in front may look different now.
    Q_INVOKABLE void follow();

    Q_INVOKABLE void say(const QString& text) { Voice::say({text}); }

signals:
    void ringedChanged();

protected:
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    /// A stop, in a way that outlives its item: a row of a list by its words and height, another by its number.
    struct Place {
        QString screen;
        QString row;
        double y = 0;
        qsizetype number = -1;
    };

    QQuickItem* stop() const;
    QQuickItem* stopAt(const Place& place) const;
    QQuickItem* firstStop() const;
    std::optional<Scroller> scroller() const;

    void setInUse(bool inUse);
    void standOn(QQuickItem* stop);
    void moveTo(QQuickItem* stop);
    void followFocusLater();

    bool press(const QKeyEvent& key);
    void tab(int direction);
    void arrow(QPoint direction);
    void page(int direction, bool toEnd);

    QPointer<QQuickItem> view_;
    QString screen_;
    Place left_, leftBefore_;
    bool inUse_ = false;
    bool placed_ = false;  // by the player, on this screen
    Voice voice_;
};
