#pragma once

#include <QStringList>

class QQuickItem;

/// What is wrong with the texts of a view, a line for each, with the text: it leaves its box, overlaps something, is
/// cut, breaks inside a word or needs a glyph that no shipped font has. Scrolls through all lists and back.
QStringList faultsOf(QQuickItem& view);
