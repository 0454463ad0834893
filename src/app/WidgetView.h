/*
 * Lets a view bind to one widget through plain properties, whatever its kind. The getters read a
 * stored snapshot and not the widget, so a change in the widget shows only after update(). All
 * properties share the signal changed(), so one difference has every binding read again. Touches
 * go the other way, through the source to the widget itself.
 */
#pragma once

#include "platform/Widgets.h"

#include <QObject>
#include <functional>

/// What can be seen of a widget of any kind; what a kind has not stays empty.
struct Seen {
    std::string text, spoken, icon, picture, label, hint, refused;
    double high = 0, value = 0;
    int tone = 0, relation = 0, look = 0, country = 0, kind = 0, maximumLength = 0;
    // `possible` and `visible` start as true, so that a kind without them, such as a progress bar,
    // does not look disabled or hidden.
    bool possible = true, visible = true, on = false, clip = false;

    // Compares all members, so a new one takes part in deciding whether changed() is emitted.
    bool operator==(const Seen&) const = default;
};

/// A single widget as a view sees and touches it.
class WidgetView : public QObject {
    Q_OBJECT
    Q_PROPERTY(QString text READ text NOTIFY changed)
    Q_PROPERTY(QString spoken READ spoken NOTIFY changed)
    Q_PROPERTY(QString icon READ icon NOTIFY changed)
    Q_PROPERTY(QString picture READ picture NOTIFY changed)
    Q_PROPERTY(QString label READ label NOTIFY changed)
    Q_PROPERTY(QString hint READ hint NOTIFY changed)
    Q_PROPERTY(QString refused READ refused NOTIFY changed)
    Q_PROPERTY(double high READ high NOTIFY changed)
    Q_PROPERTY(double value READ value NOTIFY changed)
    Q_PROPERTY(int tone READ tone NOTIFY changed)
    Q_PROPERTY(int relation READ relation NOTIFY changed)
    Q_PROPERTY(int look READ look NOTIFY changed)
    Q_PROPERTY(int country READ country NOTIFY changed)
    Q_PROPERTY(int kind READ kind NOTIFY changed)
    Q_PROPERTY(int maximumLength READ maximumLength NOTIFY changed)
    Q_PROPERTY(bool possible READ possible NOTIFY changed)
    Q_PROPERTY(bool visible READ visible NOTIFY changed)
    Q_PROPERTY(bool on READ on NOTIFY changed)
    Q_PROPERTY(bool clip READ clip NOTIFY changed)

public:
    using Source = std::function<WidgetOfOne()>;

    /// `source` finds the widget each time, as those in a list may move.
    WidgetView(Source source, QObject* parent);

    /// Has the views read it again if it looks different now, and tells whether it does.
    bool update();

    QString text() const { return QString::fromStdString(seen_.text); }
    // The visible text stands in where a widget has no words of its own for the voice.
    QString spoken() const { return QString::fromStdString(seen_.spoken.empty() ? seen_.text : seen_.spoken); }
    QString icon() const { return QString::fromStdString(seen_.icon); }
    QString picture() const { return QString::fromStdString(seen_.picture); }
    QString label() const { return QString::fromStdString(seen_.label); }
    QString hint() const { return QString::fromStdString(seen_.hint); }
    QString refused() const { return QString::fromStdString(seen_.refused); }
    double high() const { return seen_.high; }
    double value() const { return seen_.value; }
    int tone() const { return seen_.tone; }
    int relation() const { return seen_.relation; }
    int look() const { return seen_.look; }
    int country() const { return seen_.country; }
    int kind() const { return seen_.kind; }
    int maximumLength() const { return seen_.maximumLength; }
    bool possible() const { return seen_.possible; }
    bool visible() const { return seen_.visible; }
    bool on() const { return seen_.on; }
    bool clip() const { return seen_.clip; }

    Q_INVOKABLE void click();
    Q_INVOKABLE void type(QString text);

signals:
    void changed();
    // Sent before the widget acts, while its old state can still be read; touched() follows when
    // the action has returned. type() sends neither if the text is the same or the widget is no
    // input field.
    void aboutToAct();
    void touched();

private:
    // Called by the constructor and again at each update and touch, so whatever it captures must
    // live as long as this object.
    Source source_;
    Seen seen_;
};
