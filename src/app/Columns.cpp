/*
 * Places the visible children in lines of equally wide cells. The connections and itemChange()
 * merely ask for a polish, so many changes before the next picture cost one pass of
 * updatePolish(). That pass settles widths, then heights, then positions, and ends with the
 * implicit height of the whole.
 */
#include "app/Columns.h"

#include <algorithm>

Columns::Columns(QQuickItem* parent) : QQuickItem(parent)
{
    connect(this, &Columns::changed, this, &QQuickItem::polish);
    connect(this, &QQuickItem::widthChanged, this, &QQuickItem::polish);
}

void Columns::itemChange(ItemChange change, const ItemChangeData& data)
{
    if (change == ItemChildAddedChange) {
        connect(data.item, &QQuickItem::implicitHeightChanged, this, &QQuickItem::polish);
        connect(data.item, &QQuickItem::visibleChanged, this, &QQuickItem::polish);
    }
    if (change == ItemChildAddedChange || change == ItemChildRemovedChange) polish();
    QQuickItem::itemChange(change, data);
}

void Columns::updatePolish()
{
    // Out of sight no child is visible. To shrink for that would take a scrolled page back to its top.
    if (!isVisible()) return;
    QList<QQuickItem*> items = childItems();
    items.removeIf([](const QQuickItem* item) { return !item->isVisible() || item->inherits("QQuickRepeater"); });
    // Without items this can be 0, but then the loop that divides by it does not run.
    const qsizetype columns = columns_ > 0 ? columns_ : items.size();
    qreal y = 0;
    for (qsizetype first = 0; first < items.size(); first += columns) {
        // Two columns in a width of 632 with a spacing of 16: the step is 324 and each item 308
        // wide, at 0 and 324.
        const qreal step = (width() + spacing_) / static_cast<qreal>(columns);
        const QList<QQuickItem*> line = items.mid(first, columns);
        qreal highest = 0;
        for (QQuickItem* item : line) {
            // Goes before the height is read, since wrapped text is as high as its width makes it.
            item->setWidth(step - spacing_);
            highest = std::max(highest, item->implicitHeight());
        }
        qreal x = 0;
        for (QQuickItem* item : line) {
            item->setPosition({mirrored_ ? width() - x - item->width() : x, y});
            item->setHeight(highest);
            x += step;
        }
        y += highest + lineSpacing_;
    }
    // The last line has added a gap too many. Without items the sum is below zero, hence the
    // limit.
    setImplicitHeight(std::max(0.0, y - lineSpacing_));
}
