/*
 * Turns closed outlines into a grid of signed distances, one byte a point, which at() reads back
 * with blending. Edges are measured twice: into a fine grid that reaches just past the coast, and
 * into a rough one with a quarter of the points each way that reaches far out to sea. The sign
 * comes separately, from counting in each row how many crossings lie to the left. Corner and size
 * are settled first, since the grids and shores() rely on them.
 */
#include "map/DistanceField.h"

#include <algorithm>
#include <cmath>

namespace {

/// The distance of each point of a grid from the nearest edge, as far as edges reach.
class Grid {
public:
    // Squares start at the square of the reach, so a point that no edge comes near reads as the
    // reach itself.
    Grid(MapPoint corner, int width, int height, float step, float reach)
        : corner_(corner),
          width_(width),
          height_(height),
          step_(step),
          reach_(reach),
          squares_(static_cast<std::size_t>(width) * height, reach * reach)
    {
    }

    // Lowers the squared distances around one edge, in whatever order edges come. Points outside
    // the edge's box, widened by the reach, could not fall below their starting value and are
    // skipped.
    void measure(const MapPoint& from, const MapPoint& to)
    {
        MapBox near;
        near.add(from);
        near.add(to);
        const auto place = [this](float distance) { return static_cast<int>(std::floor(distance / step_)); };
        const int left = std::max(place(near.left - reach_ - corner_.x), 0);
        const int right = std::min(place(near.right + reach_ - corner_.x), width_ - 1);
        const int top = std::max(place(near.top - reach_ - corner_.y), 0);
        const int bottom = std::min(place(near.bottom + reach_ - corner_.y), height_ - 1);
        const float alongX = to.x - from.x, alongY = to.y - from.y;
        // An edge of no length would divide by zero; with this floor it counts as a single point.
        const float perLength = 1 / std::max(alongX * alongX + alongY * alongY, 1e-9f);
        for (int row = top; row <= bottom; ++row) {
            const float y = corner_.y + static_cast<float>(row) * step_ - from.y;
            float* squares = &squares_[static_cast<std::size_t>(row) * width_];
            for (int column = left; column <= right; ++column) {
                const float x = corner_.x + static_cast<float>(column) * step_ - from.x;
                const float along = std::min(std::max((x * alongX + y * alongY) * perLength, 0.0f), 1.0f);
                const float dx = x - along * alongX, dy = y - along * alongY;
                squares[column] = std::min(squares[column], dx * dx + dy * dy);
            }
        }
    }

    float distance(int column, int row) const
    {
        return std::sqrt(squares_[static_cast<std::size_t>(row) * width_ + column]);
    }

private:
    MapPoint corner_;
    int width_;
    int height_;
    float step_;
    float reach_;
    std::vector<float> squares_;
};

/// Where each row of the field crosses from sea to land and back, in points from its start.
std::vector<std::vector<float>> shores(const DistanceField& field, const std::vector<MapLine>& lines)
{
    std::vector<std::vector<float>> crossings(field.height);
    const auto toGrid = [&field](const MapPoint& point) {
        return MapPoint{(point.x - field.corner.x) * DistanceField::kPerUnit,
                        (point.y - field.corner.y) * DistanceField::kPerUnit};
    };
    for (const MapLine& line : lines)
        for (std::size_t i = 0; i < line.points.size(); ++i) {
            MapPoint upper = toGrid(line.points[i]), lower = toGrid(line.points[(i + 1) % line.points.size()]);
            if (upper.y > lower.y) std::swap(upper, lower);
            // The lower end is left out, so a corner between two edges going down counts once: an
            // edge from 3.2 to 6 crosses rows 4 and 5, and the next one takes row 6. Level edges
            // cross no row, which also keeps the division below from zero.
            for (auto row = static_cast<int>(std::ceil(upper.y)); static_cast<float>(row) < lower.y; ++row) {
                const float part = (static_cast<float>(row) - upper.y) / (lower.y - upper.y);
                crossings[row].push_back(upper.x + (lower.x - upper.x) * part);
            }
        }
    for (std::vector<float>& row : crossings) std::ranges::sort(row);
    return crossings;
}

}  // namespace

float DistanceField::at(MapPoint place) const
{
    // Stopping at the last point but one leaves a neighbour to the right and below for blending,
    // so the field must have points. Places outside take the value at its rim.
    const float x = std::clamp((place.x - corner.x) * kPerUnit, 0.0f, static_cast<float>(width - 2));
    const float y = std::clamp((place.y - corner.y) * kPerUnit, 0.0f, static_cast<float>(height - 2));
    const int column = static_cast<int>(x), row = static_cast<int>(y);
    const float right = x - static_cast<float>(column), down = y - static_cast<float>(row);
    const std::uint8_t* value = &values[static_cast<std::size_t>(row) * width + column];
    const auto between = [](float low, float high, float part) { return low + (high - low) * part; };
    const float above = between(value[0], value[1], right), below = between(value[width], value[width + 1], right);
    // Back from bytes to map units: 0 is -2, 255 is 14, and the coast, stored as 32, comes out at
    // about 0.01.
    return between(above, below, down) * (kInland + kAtSea) / 255 - kInland;
}

DistanceField distanceField(const std::vector<MapLine>& lines)
{
    MapBox box;
    for (const MapLine& line : lines)
        for (const MapPoint& point : line.points) box.add(point);
    DistanceField field;
    if (box.empty()) return field;

    // Far from land every fourth point is measured and the others lie between them, which saves most of the work.
    constexpr int kRough = 4;
    constexpr float kStep = 1.0f / DistanceField::kPerUnit, kNear = 2.5f;
    field.corner = {std::floor(box.left - DistanceField::kAtSea), std::floor(box.top - DistanceField::kAtSea)};
    // Enough rough points that every fine one lies between two of them: land from 100 to 110 gives
    // the corner 86, 21 rough columns and a width of 80.
    const int columns = static_cast<int>((box.right + DistanceField::kAtSea - field.corner.x) / kStep / kRough) + 2;
    const int rows = static_cast<int>((box.bottom + DistanceField::kAtSea - field.corner.y) / kStep / kRough) + 2;
    field.width = (columns - 1) * kRough;
    field.height = (rows - 1) * kRough;
    Grid rough(field.corner, columns, rows, kRough * kStep, DistanceField::kAtSea);
    Grid fine(field.corner, field.width, field.height, kStep, kNear);
    for (const MapLine& line : lines)
        for (std::size_t i = 0; i < line.points.size(); ++i) {
            const MapPoint &from = line.points[i], &to = line.points[(i + 1) % line.points.size()];
            rough.measure(from, to);
            fine.measure(from, to);
        }

    constexpr float kScale = 255 / (DistanceField::kInland + DistanceField::kAtSea);
    field.values.resize(static_cast<std::size_t>(field.width) * field.height);
    std::uint8_t* value = field.values.data();
    const auto crossings = shores(field, lines);
    std::vector<float> between(columns);
    for (int row = 0; row < field.height; ++row) {
        const float down = static_cast<float>(row % kRough) / kRough;
        for (int column = 0; column < columns; ++column)
            between[column] =
                rough.distance(column, row / kRough) * (1 - down) + rough.distance(column, row / kRough + 1) * down;
        // Rows begin at sea, as the corner lies at least kAtSea beyond all land. Crossings at 30.4
        // and 50 put columns 31 to 49 on land; a line within another turns back to sea.
        auto shore = crossings[row].begin();
        float side = 1;  // -1 on land
        for (int column = 0; column < field.width; ++column, ++value) {
            for (; shore != crossings[row].end() && *shore <= static_cast<float>(column); ++shore) side = -side;
            float distance = fine.distance(column, row);
            // No edge came within the fine reach, so the true distance is at least kNear and the
            // blend of rough points may not fall below it.
            if (distance >= kNear) {
                const float* far = &between[column / kRough];
                distance = std::max(far[0] + (far[1] - far[0]) * (static_cast<float>(column % kRough) / kRough), kNear);
            }
            const float limited = std::min(std::max(side * distance, -DistanceField::kInland), DistanceField::kAtSea);
            // NOLINTNEXTLINE(bugprone-incorrect-roundings): never negative, and this runs for every point of the map
            *value = static_cast<std::uint8_t>((limited + DistanceField::kInland) * kScale + 0.5f);
        }
    }
    return field;
}
