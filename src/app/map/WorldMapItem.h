#pragma once

#include "app/map/MapNames.h"
#include "app/map/PaintedMapNode.h"
#include "map/MapView.h"

#include <QQuickItem>
#include <future>

/// The world map of the running game. The player moves it with one finger or the mouse and zooms it with two fingers,
/// the wheel or the keypad. Leaning back, it is the background of other screens and cannot be touched.
class WorldMapItem : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(WorldMap)
    /// From 0, flat, to 1, seen from the south.
    Q_PROPERTY(qreal tilt MEMBER tilt_ NOTIFY viewChanged)
    /// How much larger than the window needs it the tilted map is.
    Q_PROPERTY(qreal closer MEMBER closer_ NOTIFY viewChanged)
    /// The place on the map, from west to east, in the middle of the tilted one. 0: so that the player's country is
    /// seen.
    Q_PROPERTY(qreal middle MEMBER middle_ NOTIFY viewChanged)
    /// The height that the header takes from the map.
    Q_PROPERTY(qreal header MEMBER header_ NOTIFY viewChanged)
    Q_PROPERTY(qreal pixelsPerUnit MEMBER pixelsPerUnit_ NOTIFY namesChanged)
    Q_PROPERTY(QString fontFamily MEMBER fontFamily_ NOTIFY namesChanged)

public:
    explicit WorldMapItem(QQuickItem* parent = nullptr);
    ~WorldMapItem() override;

signals:
    void viewChanged();
    void namesChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void updatePolish() override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void wheelEvent(QWheelEvent* event) override;
    void touchEvent(QTouchEvent* event) override;

private:
    struct Finger {
        int id;
        QPointF place;
        QPointF movement;  // since the event before
    };

    MapStage stage() const;
    MapView view() const;
    float zoom() const;  // for names: 0 where none are shown
    /// A place in the item, seen from the middle of the map's frame, in map units at rest.
    MapPoint inFrame(QPointF place) const;
    void showOrHide();
    void changed();
    void drawNames();

    qreal tilt_ = 0;
    qreal closer_ = 1;
    qreal middle_ = 0;
    qreal header_ = 0;
    qreal pixelsPerUnit_ = 1;
    QString fontFamily_ = "Noto Sans";

    GenerateUIMesh& map_;
    bool shown_ = false;
    QPointF mouse_;
    std::vector<Finger> fingers_;
    MapPainter painter_;  // idle while a graphics card draws
    MapNames names_;
    std::future<MapNames> newNames_;  // drawn beside the game, which takes a moment
    int namesVersion_ = 0;            // of the map's colours that the names were made for
    bool namesOld_ = true;
};
