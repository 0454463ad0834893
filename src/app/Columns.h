#pragma once

#include <QQuickItem>

/// Lays its items out in columns of one width, line by line; those beside each other are as high as the highest. The
/// toolkit's layouts could do that, but in Qt 6.4 they go on using items that a repeater has deleted.
class Columns : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    /// 0: as many as there are items.
    Q_PROPERTY(int columns MEMBER columns_ NOTIFY changed)
    Q_PROPERTY(qreal spacing MEMBER spacing_ NOTIFY changed)
    Q_PROPERTY(qreal lineSpacing MEMBER lineSpacing_ NOTIFY changed)
    Q_PROPERTY(bool mirrored MEMBER mirrored_ NOTIFY changed)

public:
    explicit Columns(QQuickItem* parent = nullptr);

signals:
    void changed();

protected:
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void updatePolish() override;

private:
    int columns_ = 0;
    qreal spacing_ = 16;
    qreal lineSpacing_ = 12;
    bool mirrored_ = false;
};
