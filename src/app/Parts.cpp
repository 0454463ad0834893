/*
 * Keeps a list of items, made from one component, as long as the wanted count. A count set early
 * is only stored; componentComplete() builds the first items, and from then on each change adds or
 * drops at the end of the list.
 */
#include "app/Parts.h"

#include <QQmlProperty>
#include <algorithm>
#include <cassert>

void Parts::setCount(int count)
{
    count_ = std::max(0, count);
    if (complete_) match();
}

void Parts::componentComplete()
{
    complete_ = true;
    match();
}

void Parts::match()
{
    const QQuickItem* const first = item();
    while (items_.size() < count_) make();
    while (items_.size() > count_) drop();
    if (item() != first) emit itemChanged();
}

void Parts::make()
{
    auto* const item = qobject_cast<QQuickItem*>(part_->beginCreate(part_->creationContext()));
    assert(item);
    // Set before completeCreate() runs the bindings, so they find the index in place.
    prepare(*item, static_cast<int>(items_.size()));
    items_.append(item);
    item->setParent(this);
    item->setParentItem(qobject_cast<QQuickItem*>(parent()));
    if (const QQuickItem* next = following()) item->stackBefore(next);
    part_->completeCreate();
}

/// It may be the button whose touch is just being answered.
void Parts::drop()
{
    QQuickItem* const item = items_.takeLast();
    QQmlProperty::write(item, "visible", false);  // which also ends a binding
    item->deleteLater();
}

/// The item that is written next in the parent.
QQuickItem* Parts::following() const
{
    const QObjectList& siblings = parent()->children();
    for (qsizetype i = siblings.indexOf(this) + 1; i < siblings.size(); ++i) {
        const auto* const parts = qobject_cast<Parts*>(siblings[i]);
        // Another Parts that has no items yet gives null, and the search goes on behind it.
        QQuickItem* const item = parts ? parts->item() : qobject_cast<QQuickItem*>(siblings[i]);
        if (item && item->parentItem() == parent()) return item;
    }
    return nullptr;
}
