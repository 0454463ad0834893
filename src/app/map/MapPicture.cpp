/*
 * Paints the map into an image on the processor, without a graphics card. sceneryOf() first
 * gathers what is needed from the map and the names, and paintMap() then works from that and a
 * section alone. The layers go from the bottom up: sea, grid, lands with their borders, glow, the
 * player's edge and land, names. Sea and glow are computed pixel by pixel, from the pixel back to
 * the map, while the rest is projected from the map into the picture by a Canvas.
 */
#include "app/map/MapPicture.h"

#include <QPainter>
#include <QPainterPath>
#include <algorithm>
#include <array>
#include <cmath>

namespace {

// Parts run from 0 to 255, unlike those of Colour, so that mixing needs no conversion for each
// pixel.
struct Tint {
    float red, green, blue;
};

constexpr Tint kUpperSea{23, 65, 79}, kLowerSea{16, 49, 62}, kShallow{95, 163, 174}, kAccent{255, 194, 74};

Tint mix(const Tint& a, const Tint& b, float part)
{
    return {a.red + (b.red - a.red) * part, a.green + (b.green - a.green) * part, a.blue + (b.blue - a.blue) * part};
}

QRgb rgb(const Tint& tint) { return qRgb(qRound(tint.red), qRound(tint.green), qRound(tint.blue)); }

/// How strong a glow is at each distance from the shore, so that no pixel has to work it out.
class Glow {
public:
    template <class Strength>
    explicit Glow(Strength strength)
    {
        // Entry 0 stands for the distance farthest inland, and each following one lies 1/64 of a
        // unit further out to sea.
        for (std::size_t i = 0; i < strengths_.size(); ++i)
            strengths_[i] = strength(static_cast<float>(i) / kSteps - DistanceField::kInland);
    }

    float at(float distance) const
    {
        const auto step = static_cast<int>((distance + DistanceField::kInland) * kSteps);
        // Distances beyond either end take the strength of the last entry there.
        return strengths_[std::clamp(step, 0, static_cast<int>(strengths_.size()) - 1)];
    }

private:
    static constexpr int kSteps = 64;  // for each map unit
    std::array<float, static_cast<int>(DistanceField::kInland + DistanceField::kAtSea) * kSteps> strengths_;
};

/// Calls `paint` for each pixel with the place on the map that it shows.
template <class Paint>
void forEachPixel(QImage& image, const MapSection& section, const QRect& part, Paint paint)
{
    // The inverse view, row by row, as it leads from the window to the map.
    const auto rows = section.view.inverse().rows;
    const float step = 1 / section.pixels;
    for (int y = part.top(); y <= part.bottom(); ++y) {
        auto* line = reinterpret_cast<QRgb*>(image.scanLine(y));
        // Half a pixel is added to hit its middle: with 2 pixels to a unit and a window that
        // begins at 0, pixel 3 lies at 1.75.
        const float down = static_cast<float>(section.window.top()) + (static_cast<float>(y) + 0.5f) * step;
        for (int x = part.left(); x <= part.right(); ++x) {
            const float along = static_cast<float>(section.window.left()) + (static_cast<float>(x) + 0.5f) * step;
            // The divisor of a view in perspective. It changes from pixel to pixel, so it can't be
            // taken out of the loop.
            const float depth = 1 / (rows[6] * along + rows[7] * down + rows[8]);
            paint(line[x], MapPoint{(rows[0] * along + rows[1] * down + rows[2]) * depth,
                                    (rows[3] * along + rows[4] * down + rows[5]) * depth});
        }
    }
}

void paintSea(QImage& image, const MapScenery& scenery, const MapSection& section)
{
    const float scale = section.view.scale(), pixels = scale * section.pixels;
    // Three bands along the coast, laid over each other. Dividing the reach by the scale keeps
    // their width the same in the window at any zoom: at scale 2 the band of 13 reaches 6.5 map
    // units. The clamp softens each rim over one pixel. Where all three overlap, 1 - 0.92 * 0.89 *
    // 0.82 gives about 0.33.
    const Glow coast([&](float distance) {
        float clear = 1;
        for (const auto& [reach, strength] : {std::pair{13.0f, 0.08f}, {7.5f, 0.11f}, {3.5f, 0.18f}})
            clear *= 1 - strength * std::clamp((reach / scale - distance) * pixels + 0.5f, 0.0f, 1.0f);
        return 1 - clear;
    });
    // Taken row by row, as the colour of the open sea depends only on the height in the window and
    // is mixed once for each row.
    for (int y = 0; y < image.height(); ++y) {
        const float down = static_cast<float>(section.window.top()) + (static_cast<float>(y) + 0.5f) / section.pixels;
        const Tint sea = mix(kUpperSea, kLowerSea, std::clamp(down / section.height, 0.0f, 1.0f));
        forEachPixel(image, section, QRect(0, y, image.width(), 1), [&](QRgb& pixel, const MapPoint& place) {
            pixel = rgb(mix(sea, kShallow, coast.at(scenery.sea.at(place))));
        });
    }
}

QColor toQt(const Colour& colour) { return QColor::fromRgbF(colour.red, colour.green, colour.blue, colour.alpha); }

// Draws shapes given in map units. Its painter stays open on the image as long as the canvas
// lives, and the section is only referred to, so both have to outlive it.
class Canvas {
public:
    Canvas(QImage& image, const MapSection& section) : section_(section), painter_(&image)
    {
        painter_.setRenderHint(QPainter::Antialiasing);
        // A little larger than the picture, so that a wide line just outside still shows its inner
        // part.
        bounds_ = QRectF(image.rect()).adjusted(-8, -8, 8, 8);
    }

    QPainter& painter() { return painter_; }

    QPointF pixel(const MapPoint& place) const
    {
        const MapPoint at = section_.view.inWindow(place);
        return {(at.x - section_.window.left()) * section_.pixels, (at.y - section_.window.top()) * section_.pixels};
    }

    /// The points in the picture, without those that would fall into the same pixel. Empty when out of sight.
    QPolygonF project(const std::vector<MapPoint>& points) const
    {
        QPolygonF polygon;
        polygon.reserve(static_cast<int>(points.size()));
        for (const MapPoint& point : points) {
            const QPointF at = pixel(point);
            // Measured from the last point kept, not from the last one seen, so many tiny steps
            // still add up to a new point. The final point is always kept so that a line ends
            // where it should; it is known by its address, which is why the loop needs references.
            if (polygon.isEmpty() || &point == &points.back() || (at - polygon.back()).manhattanLength() > 0.4)
                polygon.append(at);
        }
        // The box is widened because a level or upright line has one without height or width,
        // which would intersect nothing.
        if (!polygon.boundingRect().adjusted(-1, -1, 1, 1).intersects(bounds_)) polygon.clear();
        return polygon;
    }

    void fill(const std::vector<MapPolygon>& polygons, const QColor& colour)
    {
        painter_.setPen(Qt::NoPen);
        painter_.setBrush(colour);
        for (const MapPolygon& polygon : polygons)
            if (const QPolygonF points = project(polygon); !points.isEmpty()) painter_.drawPolygon(points);
    }

    void draw(const MapLine& line, const QColor& colour, qreal width)
    {
        const QPolygonF points = project(line.points);
        if (points.isEmpty()) return;
        painter_.setPen(QPen(colour, width * section_.pixels, Qt::SolidLine, Qt::FlatCap, Qt::RoundJoin));
        painter_.setBrush(Qt::NoBrush);
        if (line.closed)
            painter_.drawPolygon(points);
        else
            painter_.drawPolyline(points);
    }

private:
    const MapSection& section_;
    QPainter painter_;
    QRectF bounds_;
};

/// Every 15 degrees.
void paintGrid(Canvas& canvas)
{
    constexpr float kZeroX = 451.4f, kZeroY = 325.7f, kAlong = 39.8925f, kDown = 56.2695f;
    constexpr float kFar = 1500;  // beyond any window
    const QColor colour(255, 255, 255, 13);
    for (int i = -24; i <= 36; ++i) {
        const float x = kZeroX + static_cast<float>(i) * kAlong;
        canvas.draw({{{x, -kFar / 4}, {x, kFar}}}, colour, 1);
    }
    for (int i = -9; i <= 20; ++i) {
        const float y = kZeroY + static_cast<float>(i) * kDown;
        canvas.draw({{{-kFar, y}, {2 * kFar, y}}}, colour, 1);
    }
}

void paintGlow(QImage& image, const Canvas& canvas, const MapScenery& scenery, const MapSection& section)
{
    constexpr float kReach = 12;  // units
    const DistanceField& field = scenery.glow;
    // Without a field there is nothing to light up, and the corners below would make no sense.
    if (field.values.empty()) return;
    const float right = field.corner.x + static_cast<float>(field.width) / DistanceField::kPerUnit;
    const float lower = field.corner.y + static_cast<float>(field.height) / DistanceField::kPerUnit;
    // The view may tilt the field, so all four corners are projected and the box around them
    // bounds the pixels to be visited.
    const QPolygonF corners({canvas.pixel(field.corner), canvas.pixel({right, field.corner.y}),
                             canvas.pixel({right, lower}), canvas.pixel({field.corner.x, lower})});
    const float scale = section.view.scale();
    const Glow glow([scale](float distance) {
        // Fades with the square of what is left of the reach: 6 units from the shore half is left,
        // which gives 0.8 * 0.25 = 0.2. Inland it stays at 0.8, where the player's own land is
        // painted over it later.
        const float left = std::clamp(1 - distance * scale / kReach, 0.0f, 1.0f);
        return 0.8f * left * left;
    });
    const QRect part = corners.boundingRect().toAlignedRect() & image.rect();
    forEachPixel(image, section, part, [&](QRgb& pixel, const MapPoint& place) {
        const float strength = glow.at(field.at(place));
        if (strength <= 0) return;
        const Tint under{static_cast<float>(qRed(pixel)), static_cast<float>(qGreen(pixel)),
                         static_cast<float>(qBlue(pixel))};
        pixel = rgb(mix(under, kAccent, strength));
    });
}

void paintNames(Canvas& canvas, const MapScenery& scenery, float zoom, float pixels)
{
    for (const MapNames::Name& name : scenery.namePlaces) {
        const QRect picture = MapNames::seenAt(name, zoom);
        if (picture.isEmpty()) continue;
        const QPointF place = canvas.pixel(name.label.place);
        // Rounded to whole pixels, as is the place, so that the picture of the name is copied
        // without being blurred.
        const QPoint aside(qRound(name.label.aside.x * pixels), qRound(name.label.aside.y * pixels));
        const QPoint corner = place.toPoint() + aside - QPoint(picture.width() / 2, picture.height() / 2);
        canvas.painter().drawImage(corner, scenery.names, picture);
    }
}

}  // namespace

// Copies the fields, shapes and colours, so a later change of the map does not reach a scenery
// that is already made.
std::shared_ptr<const MapScenery> sceneryOf(const GenerateUIMesh& map, const MapNames& names)
{
    auto scenery = std::make_shared<MapScenery>();
    for (const CountryShape& country : map.countries())
        scenery->lands.push_back({toQt(country.color), country.polygons, map.edges().bordersOf(country.countryID)});
    scenery->sea = map.sea();
    scenery->glow = map.ownGlow();
    scenery->ownBorders = map.ownBorders();
    scenery->ownColour = toQt(map.ownColour());
    scenery->names = names.picture();
    scenery->namePlaces = names.all();
    return scenery;
}

QImage paintMap(const MapScenery& scenery, const MapSection& section)
{
    const QSizeF size = section.window.size() * section.pixels;
    // At least one pixel, even for an empty window. The format has no transparency, as the sea
    // fills every pixel first.
    QImage image(size.toSize().expandedTo({1, 1}), QImage::Format_RGB32);
    paintSea(image, scenery, section);
    {
        Canvas canvas(image, section);
        paintGrid(canvas);
        for (const MapScenery::Land& land : scenery.lands) {
            canvas.fill(land.polygons, land.colour);
            for (const MapLine& line : land.borders) {
                canvas.draw(line, toQt(borderOf(line)), 1);
            }
        }
    }
    // The first canvas had to end before this, since paintGlow() writes into the pixels directly.
    // This one is needed there for its projection and draws only afterwards.
    Canvas canvas(image, section);
    paintGlow(image, canvas, scenery, section);
    // Comes after all lands, so the edge lies over the neighbours too. Of its width of 5 the fill
    // below leaves 2.5 in sight.
    for (const MapLine& line : scenery.ownBorders)
        canvas.draw(line, QColor(0xff, 0xf8, 0xe6), 5);  // the land covers the inner half
    // All borders go into one path, whose odd-even rule leaves a border within another open, so
    // foreign land enclosed by the player's is not painted over. A border out of sight adds
    // nothing.
    QPainterPath own;
    for (const MapLine& line : scenery.ownBorders) {
        own.addPolygon(canvas.project(line.points));
        own.closeSubpath();
    }
    canvas.painter().fillPath(own, scenery.ownColour);
    // A section with zoom 0 is painted without names.
    if (section.zoom > 0) paintNames(canvas, scenery, section.zoom, section.pixels);
    return image;
}
