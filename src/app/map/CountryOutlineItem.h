#pragma once

#include <QQuickPaintedItem>

/// A country's shape, as large as the item allows, in a hint of its colour on the map.
class CountryOutlineItem : public QQuickPaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(CountryOutline)
    Q_PROPERTY(int country MEMBER item_country NOTIFY looksChanged)
    /// What it lies on.
    Q_PROPERTY(QColor ground MEMBER item_ground NOTIFY looksChanged)

public:
    explicit CountryOutlineItem(QQuickItem* parent = nullptr);

    void paint(QPainter* painter) override;

signals:
    void looksChanged();

private:
    int item_country = 0;
    QColor item_ground{0x14, 0x2a, 0x33};
};
