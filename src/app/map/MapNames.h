#pragma once

#include "app/map/MapPiece.h"
#include "map/MapLabels.h"

#include <map>

/// The names of the countries as pictures, dark with an edge in the colour of the land and light with a dark edge.
class MapNames {
public:
    struct Name {
        MapLabel label;
        QRect dark;  // in `picture`; empty on dark land
        QRect light;
    };

    /// Draws what has changed since the last time. `scale`: units of the window for each map unit at zoom 1.
    void update(const std::vector<CountryShape>& countries, const DistanceField& sea, const QString& fontFamily,
                float pixelsPerUnit, float scale);

    /// Grows with each change.
    int number() const { return number_; }
    const QImage& picture() const { return picture_; }
    const std::vector<Name>& all() const { return all_; }

    /// Both forms of each name, for a graphics card.
    std::vector<NameVertex> vertices() const;

    /// The part of the picture that shows a name at this zoom; empty when it is not seen.
    static QRect seenAt(const Name& name, float zoom);

private:
    struct Writing {
        std::string text;
        int pixels;  // size of the letters
        QRgb letters;
        QRgb edge;

        auto operator<=>(const Writing&) const = default;
    };

    std::map<Writing, QImage> drawn_;  // of the last update
    QString fontFamily_;
    float pixelsPerUnit_ = 1;
    int number_ = 0;
    QImage picture_;
    std::vector<Name> all_;
};
