#pragma once

#include <QFont>
#include <QStringList>

/// Makes the shipped fonts known, so that all languages look the same on every machine.
void loadFonts();

/// The families that words are written in.
const QStringList& shippedFamilies();

/// A font as the views use it. Sizes and widths are units.
struct Type {
    QString family;
    int size;
    bool bold;

    /// It is kept, and with it all that the toolkit has loaded to write in it.
    QFont font() const;

    /// Has the toolkit load now what it needs to write such a text.
    void warmUp(const QString& text) const;

    /// What a text needs so that none of its lines wraps.
    double widthOf(const QString& text) const;

    /// Of the widest piece that no line break may part.
    double widestWord(const QString& text) const;

    double widest(QStringList pieces) const;
};
