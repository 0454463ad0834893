#pragma once

#include <QQuickItem>
#include <optional>

/// Whether a key presses what the keyboard stands on: Enter, that of the numeric pad, and Space.
bool confirms(int key);

/// An item that can take presses of mouse, finger, Enter and Space by itself. The toolkit's mouse area and key handler
/// would be two more objects in every row of a list.
class PressArea : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool takesPresses READ takesPresses WRITE setTakesPresses)
    /// A press began on it, and is on it now.
    Q_PROPERTY(bool containsPress MEMBER containsPress_ NOTIFY containsPressChanged)

public:
    using QQuickItem::QQuickItem;

    bool takesPresses() const { return acceptedMouseButtons() != Qt::NoButton; }
    void setTakesPresses(bool takes) { setAcceptedMouseButtons(takes ? Qt::LeftButton : Qt::NoButton); }

signals:
    void containsPressChanged();
    void pressBegan();
    void tapped();
    void keyed();

protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseDoubleClickEvent(QMouseEvent*) override {}  // its presses count one by one
    void mouseUngrabEvent() override { setContainsPress(false); }
    void keyPressEvent(QKeyEvent* event) override;

private:
    void setContainsPress(bool contains);

    bool containsPress_ = false;
    std::optional<double> pressedAt_;  // pixels from the top; none once the press has become a pull
};
