/*
 * Answers an image id by splitting it at the question mark and the first slash. A shadow is
 * computed and returned at once; other kinds are read from a PNG, scaled down to the request, then
 * greyed or rounded, so that those steps touch fewer pixels. Requests can come on several threads,
 * which is why the one shared state, the last clip sheet, sits behind a lock.
 */
#include "app/Pictures.h"

#include "platform/Assets.h"

#include <QDebug>
#include <QFile>
#include <QMutex>
#include <QPainter>
#include <algorithm>
#include <cmath>

namespace {

QString assetPath(const QString& path)
{
    return QString::fromStdString((assetsFolder() / path.toStdString()).string());
}

QString pictureFile(const QString& name)
{
    // The order matters: a name present in several folders is taken from the earliest.
    for (const char* folder : {"sprites/", "clips/", ""}) {
        if (const QString file = assetPath(folder + name + ".png"); QFile::exists(file)) return file;
    }
    return {};
}

QImage load(const QString& name)
{
    const QString file = pictureFile(name);
    if (file.isEmpty()) qWarning() << "no picture" << name;
    return QImage(file).convertToFormat(QImage::Format_ARGB32);  // a flag of two colours keeps them when it is scaled
}

/// The pictures of a clip stand in rows of four, the last row has two.
QImage clipFrame(const QString& name, int number)
{
    // All ten are asked for one after the other, and the sheet is large.
    static QMutex oneAtATime;
    static std::pair<QString, QImage> last;
    const QMutexLocker lock(&oneAtATime);
    if (last.first != name) last = {name, load(name)};
    const QImage& sheet = last.second;
    const int side = sheet.width() / 4;
    // Number 6 lies in column 6 % 4 = 2 and row 6 / 4 = 1, so it is cut out at (2 * side, side).
    return sheet.copy(number % 4 * side, number / 4 * side, side, side);
}

QImage fitted(QImage image, const QSize& requested)
{
    if (image.isNull()) return {};
    // A picture of 400 by 200 asked for at width 100 and height 0 becomes 100 by 50. A request
    // larger than the picture leaves its size alone.
    if (requested.width() > 0 || requested.height() > 0) {
        // A side that was not asked for follows the other.
        const QSize box(requested.width() > 0 ? requested.width() : 1 << 14,
                        requested.height() > 0 ? requested.height() : 1 << 14);
        const QSize fitting = image.size().scaled(box, Qt::KeepAspectRatio);
        if (fitting.width() < image.width()) {
            image = image.scaled(fitting, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
        }
    }
    return image.convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

void takeColour(QImage& image)
{
    for (int y = 0; y < image.height(); ++y) {
        auto* const line = reinterpret_cast<QRgb*>(image.scanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            // The colours are premultiplied, and a weighted mean of them cannot exceed the alpha,
            // so the pixel stays valid.
            const int grey = qGray(line[x]);
            line[x] = qRgba(grey, grey, grey, qAlpha(line[x]));
        }
    }
}

QImage rounded(const QImage& image, double percent)
{
    const double radius = percent / 100 * std::min(image.width(), image.height());
    QImage result(image.size(), QImage::Format_ARGB32_Premultiplied);
    result.fill(Qt::transparent);
    QPainter painter(&result);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    // The picture is the brush, so it shows only inside the rounded shape.
    painter.setBrush(image);
    painter.drawRoundedRect(QRectF(image.rect()), radius, radius);
    return result;
}

/// Soft enough to be made at half its size.
QImage shadow(const QSizeF& thing)
{
    constexpr double kStep = 2, kCorner = 20, kSoftness = 12, kStrength = 0.5;
    const QSizeF half = thing / 2 + QSizeF(Pictures::kShadowReach, Pictures::kShadowReach);
    QImage image((half * 2 / kStep).toSize(), QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < image.height(); ++y) {
        auto* const line = reinterpret_cast<QRgb*>(image.scanLine(y));
        // Measured from the centre of the corner's arc, so it is negative along the straight part
        // of a side.
        const double down = std::abs((y + 0.5) * kStep - half.height()) - thing.height() / 2 + kCorner;
        for (int x = 0; x < image.width(); ++x) {
            const double across = std::abs((x + 0.5) * kStep - half.width()) - thing.width() / 2 + kCorner;
            const double outside = std::hypot(std::max(across, 0.0), std::max(down, 0.0)) - kCorner;
            // On the edge `outside` is 0 and erfc gives 1, so the alpha is 64. Inside it goes no
            // lower than -20, for an alpha of 121; outwards it fades towards 0.
            line[x] = qRgba(0, 0, 0, qRound(255 * kStrength * std::erfc(outside / kSoftness / std::sqrt(2)) / 2));
        }
    }
    return image;
}

}  // namespace

QImage Pictures::requestImage(const QString& id, QSize* size, const QSize& requestedSize)
{
    const QString what = id.section('?', 0, 0);
    const QString kind = what.section('/', 0, 0);
    const QString name = what.section('/', 1);
    if (kind == "shadow") return shadow({name.section('x', 0, 0).toDouble(), name.section('x', 1).toDouble()});
    QImage image = fitted(kind.startsWith("frame") ? clipFrame(name, kind.mid(5).toInt()) : load(name), requestedSize);
    // A picture that cannot be read becomes one transparent pixel, so the request does not count
    // as failed.
    if (image.isNull()) {
        image = QImage(1, 1, QImage::Format_ARGB32_Premultiplied);
        image.fill(Qt::transparent);
    }
    if (kind == "grey") takeColour(image);
    if (const double corner = id.section('?', 1).toDouble(); corner > 0) image = rounded(image, corner);
    if (size) *size = image.size();
    return image;
}
