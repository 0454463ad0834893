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
    int number() const { return names_number; }
    const QImage& picture() const { return names_picture; }
    const std::vector<Name>& all() const { return names_all; }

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

    std::map<Writing, QImage> names_drawn;  // of the last update
    QString names_fontFamily;
    float names_pixelsPerUnit = 1;
    int names_number = 0;
    QImage names_picture;
    std::vector<Name> names_all;
};
