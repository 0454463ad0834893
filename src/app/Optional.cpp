/*
 * Makes one item from a component when the condition turns true and gives it up when it turns
 * false; before completion only the flag is kept, and componentComplete() acts on it.
 */
#include "app/Optional.h"

#include <QQmlProperty>
#include <cassert>
#include <utility>

Optional::Optional(QQuickItem* parent) : QQuickItem(parent) { setVisible(false); }

void Optional::setWhen(bool when)
{
    if (std::exchange(when_, when) == when || !isComponentComplete()) return;
    when ? make() : drop();
}

void Optional::componentComplete()
{
    QQuickItem::componentComplete();
    if (when_) make();
}

void Optional::make()
{
    item_ = qobject_cast<QQuickItem*>(part_->beginCreate(part_->creationContext()));
    assert(item_);
    item_->setParent(this);
    item_->setParentItem(parentItem());
    // Works only between children of one parent item, so it follows setParentItem().
    item_->stackBefore(this);
    part_->completeCreate();
    emit itemChanged();
}

/// It may be the button whose touch is just being answered.
void Optional::drop()
{
    QQmlProperty::write(item_, "visible", false);  // which also ends a binding
    std::exchange(item_, nullptr)->deleteLater();
    emit itemChanged();
}
