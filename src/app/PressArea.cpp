#include "app/PressArea.h"

#include "app/Items.h"

#include <QGuiApplication>
#include <QStyleHints>
#include <cmath>
#include <utility>

bool confirms(int key) { return key == Qt::Key_Return || key == Qt::Key_Enter || key == Qt::Key_Space; }

void PressArea::mousePressEvent(QMouseEvent* event)
{
    const auto list = Scroller::around(*this);
    const bool stopsIt = list && list->glides() && event->deviceType() == QInputDevice::DeviceType::TouchScreen;
    if (stopsIt) return event->ignore();  // the finger means nothing that lies below it
    pressedAt_ = event->scenePosition().y();
    setContainsPress(true);
    emit pressBegan();
}

/// Whoever pulls at a list does not mean what lies under the finger, also where the list stands at its end.
void PressArea::mouseMoveEvent(QMouseEvent* event)
{
    const int slip = QGuiApplication::styleHints()->startDragDistance();
    const bool moves = pressedAt_ && std::abs(event->scenePosition().y() - *pressedAt_) > slip;
    const auto list = moves ? Scroller::around(*this) : std::nullopt;
    if (list && list->takesPulls()) pressedAt_.reset();
    setContainsPress(pressedAt_ && contains(event->position()));
}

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
