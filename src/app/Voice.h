#pragma once

#include <QPointer>
#include <QQuickItem>

/// What the screen reader says of a view. New words cut off the old ones, so all that belongs together is one text.
class Voice {
public:
    static void say(QStringList lines);

    /// The title, the message and whatever else is there to be read, then the item with the keyboard on it. Who comes
    /// `back` to a form, as from one of its menus, first hears what is chosen.
    void greet(QQuickItem& view, const QQuickItem* stop, bool back);

    void name(const QQuickItem& stop);

    /// What reads otherwise than when it was last said: a switch, a sum of money, the row that was bought from, why a
    /// field is refused.
    void tellChanges(QQuickItem& view, const QQuickItem* stop);

private:
    /// In the order in which to say it: the stocks of a form are long to hear, and come last.
    QStringList changes(QQuickItem& view, const QQuickItem* stop);

    /// True when the keyboard is still on a button of the same row, and the row reads otherwise now.
    bool noteRow(const QQuickItem* stop);

    QStringList texts_;
    QStringList switches_;
    QString stop_;
    QPointer<const QQuickItem> row_;
    QString rowWords_;
};
