/*
 * Draws the names of the countries as pictures, packs them into one sheet and tells where each
 * lies on it and from which zoom it is seen. update() takes unchanged pictures from the last run,
 * lets placeLabels() work on the labels and then raises the number by which others notice a new
 * sheet. vertices() and seenAt() read that result, one for a graphics card and the other for a
 * painter, and choose between light and dark letters by the same zooms.
 */
#include "app/map/MapNames.h"

#include <QFontMetricsF>
#include <QPainter>
#include <QPainterPath>
#include <algorithm>
#include <cmath>

namespace {

constexpr QRgb kDarkLetters = 0xff0b1d24;
constexpr QRgb kLightLetters = 0xfff3f6f4;
constexpr QRgb kDarkEdge = 0xff0f2f3c;
constexpr int kPictureWidth = 2048;

QRgb rgb(const Colour& colour) { return QColor::fromRgbF(colour.red, colour.green, colour.blue).rgb(); }

QImage write(QString text, const QFont& font, QRgb letters, QRgb edge)
{
    QPainterPath path;
    path.addText(0, 0, font, text.remove(QChar::SoftHyphen));  // for which it would leave a gap
    const qreal edgeWidth = font.pixelSize() / 7.0;
    const QRect box = path.boundingRect().adjusted(-edgeWidth, -edgeWidth, edgeWidth, edgeWidth).toAlignedRect();
    // At least one pixel, as a text without any visible letter has an empty box, and a picture
    // without size can't be painted on.
    QImage picture(box.size().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.translate(-box.topLeft());
    // The pen runs along the middle of the outline. Filling the letters afterwards covers its
    // inner half, so the order matters.
    painter.strokePath(path, QPen(QColor::fromRgb(edge), edgeWidth, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.fillPath(path, QColor::fromRgb(letters));
    return picture;
}

/// Puts the pictures side by side into one, row under row.
class Sheet {
public:
    QRect place(const QImage& picture)
    {
        // Starts a new row when the picture would reach over the right side: after one of 1500
        // pixels the next begins at 1501, and with 600 more it would end at 2101, beyond 2048. The
        // old row's height is needed here, so it is reset only on the next line.
        if (next_.x() + picture.width() > kPictureWidth) next_ = {0, next_.y() + rowHeight_ + 1};
        if (next_.x() == 0) rowHeight_ = 0;
        const QRect place(next_, picture.size());
        pictures_.emplace_back(place, picture);
        next_.rx() += picture.width() + 1;
        rowHeight_ = std::max(rowHeight_, picture.height());
        return place;
    }

    QImage draw() const
    {
        QImage all(kPictureWidth, std::max(1, next_.y() + rowHeight_), QImage::Format_ARGB32_Premultiplied);
        all.fill(Qt::transparent);
        QPainter painter(&all);
        painter.setCompositionMode(QPainter::CompositionMode_Source);
        for (const auto& [place, picture] : pictures_) painter.drawImage(place.topLeft(), picture);
        return all;
    }

private:
    std::vector<std::pair<QRect, QImage>> pictures_;
    QPoint next_;
    int rowHeight_ = 0;
};

}  // namespace

void MapNames::update(const std::vector<CountryShape>& countries, const DistanceField& sea, const QString& fontFamily,
                      float pixelsPerUnit, float scale)
{
    // The font is not part of the key of a writing, so another font has to empty the store.
    if (std::exchange(fontFamily_, fontFamily) != fontFamily) drawn_.clear();
    std::map<Writing, QImage> drawn;
    const auto written = [&](const std::string& text, float size, QRgb letters, QRgb edge) {
        const Writing writing{text, qRound(size * pixelsPerUnit), letters, edge};
        QImage& picture = drawn[writing];
        // Only what is asked for in this run gets into `drawn`, which replaces the store at the
        // end. Pictures no longer used fall away with the old one.
        if (const auto known = drawn_.find(writing); known != drawn_.end()) picture = known->second;
        if (picture.isNull()) {
            QFont font(fontFamily);
            font.setPixelSize(writing.pixels);
            font.setBold(true);
            picture = write(QString::fromStdString(text).trimmed(), font, letters, edge);
        }
        return picture;
    };

    pixelsPerUnit_ = pixelsPerUnit;
    Sheet sheet;
    all_.clear();
    std::vector<MapLabel> labels;
    for (const CountryShape& country : countries) {
        const std::string& text = country.txtName;
        if (text.empty()) continue;
        // A txtSize of 10 gives 26 units; 5 would give 13 and is raised to 18.
        const float size = std::clamp(2.6f * static_cast<float>(country.txtSize), 18.0f, 34.0f);
        const QImage light = written(text, size, kLightLetters, kDarkEdge);
        Name name{.light = sheet.place(light)};
        // Names on land marked `txtLight` have no dark form, and its empty rectangle is the sign
        // of that for vertices() and seenAt().
        if (!country.txtLight) name.dark = sheet.place(written(text, size, kDarkLetters, rgb(country.color)));
        all_.push_back(name);
        constexpr float kGap = 4;  // units, to the coast
        const float width = static_cast<float>(light.width()) / pixelsPerUnit;
        const float height = static_cast<float>(light.height()) / pixelsPerUnit;
        MapLabel label{.place = country.txtLocation, .width = width, .height = height, .weight = country.txtSize};
        // Moves the middle of the name by half its size and the gap: with an aside of 1 and a
        // width of 60 units that is 34 units to the right, so the name begins 4 units from its
        // place.
        label.aside = {country.txtAside.x * (width / 2 + kGap), country.txtAside.y * (height / 2 + kGap)};
        labels.push_back(label);
    }
    placeLabels(labels, sea, scale);
    // Relies on both lists having been filled in step, one entry for each country with a name.
    for (std::size_t i = 0; i < labels.size(); ++i) all_[i].label = labels[i];
    drawn_ = std::move(drawn);
    picture_ = sheet.draw();
    ++number_;
}

std::vector<NameVertex> MapNames::vertices() const
{
    std::vector<NameVertex> vertices;
    const auto add = [&](const MapLabel& label, const QRect& form, float from, float to) {
        // The four corners share one place on the map and differ only by an offset in pixels, so
        // the name keeps its size at any zoom. Rounding down to whole pixels keeps the letters
        // from being smeared.
        const float left = std::floor(label.aside.x * pixelsPerUnit_ - static_cast<float>(form.width()) / 2);
        const float top = std::floor(label.aside.y * pixelsPerUnit_ - static_cast<float>(form.height()) / 2);
        for (const QPoint corner :
             {QPoint(0, 0), QPoint(form.width(), 0), QPoint(0, form.height()), QPoint(form.width(), form.height())}) {
            const QPoint place = form.topLeft() + corner;
            vertices.push_back({label.place.x, label.place.y, left + static_cast<float>(corner.x()),
                                top + static_cast<float>(corner.y()),
                                static_cast<float>(place.x()) / static_cast<float>(picture_.width()),
                                static_cast<float>(place.y()) / static_cast<float>(picture_.height()), from, to});
        }
    };
    for (const Name& name : all_) {
        constexpr float kAlways = 100;
        // The light form ends where the dark one begins. Shown from 1 and on land from 2, a name
        // is light from 1 to 2 and dark from there on. If it is on land from the start, the light
        // range is empty.
        const float dark = name.dark.isEmpty() ? kAlways : std::max(name.label.shownFrom, name.label.onLandFrom);
        add(name.label, name.light, name.label.shownFrom, dark);
        if (!name.dark.isEmpty()) add(name.label, name.dark, dark, kAlways);
    }
    return vertices;
}

QRect MapNames::seenAt(const Name& name, float zoom)
{
    if (zoom < name.label.shownFrom) return {};
    return zoom >= name.label.onLandFrom && !name.dark.isEmpty() ? name.dark : name.light;
}
