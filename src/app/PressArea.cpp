#include "app/PressArea.h"

#include "app/Items.h"

#include <utility>

bool confirms(int key) { return key == Qt::Key_Return || key == Qt::Key_Enter || key == Qt::Key_Space; }

void PressArea::mousePressEvent(QMouseEvent* event)
{
    const auto list = Scroller::around(*this);
    const bool stopsIt = list && list->glides() && event->deviceType() == QInputDevice::DeviceType::TouchScreen;
    if (stopsIt) return event->ignore();  // the finger means nothing that lies below it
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
    event->setAccepted(takesPresses() && confirms(event->key()));
    if (event->isAccepted()) emit keyed();
}

void PressArea::setContainsPress(bool contains)
{
    if (std::exchange(containsPress_, contains) != contains) emit containsPressChanged();
}
