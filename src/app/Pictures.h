#pragma once

#include <QQuickImageProvider>

/// Pictures of the game for QML, at the size in which they are shown:
///
///     image://game/picture/flag_brazil          a picture, by the name of its file
///     image://game/grey/weapons_tanks           the same without its colour
///     image://game/frame3/war_won               one of the ten pictures of a clip
///     image://game/shadow/240x80                the shadow of a thing of that size, `kShadowReach` larger on each side
///
/// `?14` at the end rounds the corners: a radius in percent of the shorter side.
class Pictures : public QQuickImageProvider {
public:
    static constexpr int kShadowReach = 32;

    Pictures() : QQuickImageProvider(Image, ForceAsynchronousImageLoading) {}

    QImage requestImage(const QString& id, QSize* size, const QSize& requestedSize) override;
};
