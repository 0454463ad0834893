#include "app/PressArea.h"

#include <utility>

void PressArea::mousePressEvent(QMouseEvent*)
{
    setContainsPress(true);
    emit pressBegan();
}

void PressArea::mouseMoveEvent(QMouseEvent* event) { setContainsPress(contains(event->position())); }

void PressArea::mouseReleaseEvent(QMouseEvent*)
{
    if (!containsPress_) return;
    setContainsPress(false);
    emit tapped();
}

void PressArea::keyPressEvent(QKeyEvent* event)
{
    const int key = event->key();
    event->setAccepted(takesPresses() && (key == Qt::Key_Return || key == Qt::Key_Enter || key == Qt::Key_Space));
    if (event->isAccepted()) emit keyed();
}

void PressArea::setContainsPress(bool contains)
{
    if (std::exchange(containsPress_, contains) != contains) emit containsPressChanged();
}
