#pragma once

#include <QQuickPaintedItem>

/// A country's shape, as large as the item allows, in a hint of its colour on the map.
class CountryOutlineItem : public QQuickPaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(CountryOutline)
    Q_PROPERTY(int country MEMBER country_ NOTIFY looksChanged)
    /// What it lies on.
    Q_PROPERTY(QColor ground MEMBER ground_ NOTIFY looksChanged)

public:
    explicit CountryOutlineItem(QQuickItem* parent = nullptr);

    void paint(QPainter* painter) override;

signals:
    void looksChanged();

private:
    int country_ = 0;
    QColor ground_{0x14, 0x2a, 0x33};
};
