#pragma once

#include <QQuickItem>

/// What the screen reader says of a view. New words cut off the old ones, so all that belongs together is one text.
class Voice {
public:
    static void say(QStringList lines);

    /// The title, the message and whatever else is there to be read, then the item with the keyboard on it.
    void greet(QQuickItem& view, const QQuickItem* stop);

    void name(const QQuickItem& stop);

    /// What reads otherwise than when it was last said: a switch, a sum of money, why a field is refused.
    void tellChanges(QQuickItem& view, const QQuickItem* stop);

private:
    QStringList texts_;
    QStringList switches_;
    QString stop_;
    bool wasOn_ = false;
};
