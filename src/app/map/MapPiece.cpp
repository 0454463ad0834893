/*
 * Builds the pieces of the map that a graphics card draws. A piece is a scene graph node with its
 * own geometry and its own material, which holds the values and the texture that change between
 * frames. When a frame is rendered, the renderer asks the material for a shader, and the shader
 * copies matrix, opacity and values into the uniform block and hands over the texture. The kind of
 * the piece picks the shader files and the vertex layout, so the two must agree with each other.
 */
#include "app/map/MapPiece.h"

#include <cstring>

namespace {

constexpr int kOpacityPlace = 64;  // in the shaders' block, after the matrix; the other values follow

class MapMaterial : public QSGMaterial {
public:
    // The shaders apply a view of their own, so the renderer must leave the vertices as they are
    // and pass the whole matrix.
    explicit MapMaterial(MapPiece::Kind kind) : kind(kind) { setFlag(Blending | RequiresFullMatrix); }

    QSGMaterialType* type() const override
    {
        // The renderer tells materials apart by the address of their type and shares shaders by
        // it, hence one entry for each Kind.
        static QSGMaterialType types[4];
        return &types[static_cast<int>(kind)];
    }
    QSGMaterialShader* createShader(QSGRendererInterface::RenderMode) const override;
    // Ordered by address: two materials never count as equal, so no piece is drawn with another's
    // values.
    int compare(const QSGMaterial* other) const override { return this < other ? -1 : this > other ? 1 : 0; }

    MapPiece::Kind kind;
    MapValues values;
    std::unique_ptr<QSGTexture> texture;
};

class MapShader : public QSGMaterialShader {
public:
    explicit MapShader(const QString& name)
    {
        setShaderFileName(VertexStage, ":/map/" + name + ".vert.qsb");
        setShaderFileName(FragmentStage, ":/map/" + name + ".frag.qsb");
    }

    bool updateUniformData(RenderState& state, QSGMaterial* material, QSGMaterial*) override
    {
        char* block = state.uniformData()->data();
        const QMatrix4x4 matrix = state.combinedMatrix();
        // The block is 64 bytes of matrix, opacity at 64, then MapValues from 68. Its three
        // leading floats put view at 80 and field at 144, both multiples of 16, as std140 wants
        // for matrices and vectors of four. A new member in MapValues must keep this.
        std::memcpy(block, matrix.constData(), kOpacityPlace);
        const float opacity = state.opacity();
        std::memcpy(block + kOpacityPlace, &opacity, sizeof opacity);
        const MapValues& values = static_cast<MapMaterial*>(material)->values;
        std::memcpy(block + kOpacityPlace + sizeof opacity, &values, sizeof values);
        return true;
    }

    void updateSampledImage(RenderState& state, int, QSGTexture** texture, QSGMaterial* material, QSGMaterial*) override
    {
        QSGTexture* own = static_cast<MapMaterial*>(material)->texture.get();
        // Queues the upload of the picture, which has to happen before the draw call that samples
        // it.
        own->commitTextureOperations(state.rhi(), state.resourceUpdateBatch());
        *texture = own;
    }
};

QSGMaterialShader* MapMaterial::createShader(QSGRendererInterface::RenderMode) const
{
    // In the order of MapPiece::Kind, which is the index.
    static const char* const names[] = {"sea", "land", "glow", "names"};
    return new MapShader(names[static_cast<int>(kind)]);
}

const QSGGeometry::AttributeSet& attributesOf(MapPiece::Kind kind)
{
    using Attribute = QSGGeometry::Attribute;
    const auto floats = [](int place, int count) {
        return Attribute::createWithAttributeType(place, count, QSGGeometry::FloatType,
                                                  place == 0 ? QSGGeometry::PositionAttribute
                                                             : QSGGeometry::UnknownAttribute);
    };
    static const Attribute place[] = {floats(0, 2)};
    static const Attribute land[] = {
        floats(0, 2), floats(1, 2), floats(2, 1),
        Attribute::createWithAttributeType(3, 4, QSGGeometry::UnsignedByteType, QSGGeometry::ColorAttribute)};
    static const Attribute names[] = {floats(0, 2), floats(1, 2), floats(2, 2), floats(3, 2)};
    // Static, because QSGGeometry keeps only a reference to its attribute set.
    static const QSGGeometry::AttributeSet placeSet{1, 2 * sizeof(float), place};
    static const QSGGeometry::AttributeSet landSet{4, sizeof(MapVertex), land};
    static const QSGGeometry::AttributeSet namesSet{4, sizeof(NameVertex), names};
    return kind == MapPiece::Kind::Land ? landSet : kind == MapPiece::Kind::Names ? namesSet : placeSet;
}

}  // namespace

void MapValues::setView(const MapView& to)
{
    const auto& rows = to.rows;
    // Widens the 3 by 3 matrix, kept by rows, to 4 by 4 by columns. A point (x, y, 0, 1) gets x' =
    // rows[0] x + rows[1] y + rows[2] and w from rows[6] to rows[8]; z stays 0.
    const float columns[16] = {rows[0], rows[3], 0, rows[6], rows[1], rows[4], 0, rows[7],
                               0,       0,       1, 0,       rows[2], rows[5], 0, rows[8]};
    std::memcpy(view, columns, sizeof view);
}

void MapValues::setField(const DistanceField& distances)
{
    constexpr float kStep = 1.0f / DistanceField::kPerUnit;
    // Half a step outwards, so that the corner falls on the middle of the first texel. With 2
    // samples per unit, a corner at 10 and a width of 100, the field starts at 9.75 and spans 50
    // units.
    field[0] = distances.corner.x - kStep / 2;
    field[1] = distances.corner.y - kStep / 2;
    field[2] = static_cast<float>(distances.width) * kStep;
    field[3] = static_cast<float>(distances.height) * kStep;
    limits[0] = DistanceField::kInland;
    limits[1] = DistanceField::kAtSea;
}

MapPiece::MapPiece(Kind kind) : kind_(kind)
{
    setMaterial(new MapMaterial(kind));
    setFlag(OwnsMaterial);
    // From here on setGeometry deletes the geometry it replaces, so setTriangles can be called
    // again and again.
    setFlag(OwnsGeometry);
    setTriangles(nullptr, 0, 0, {});
}

// The size of a vertex must equal the stride that attributesOf gives for this kind, as count *
// size bytes go into a buffer measured by that stride.
void MapPiece::setTriangles(const void* vertices, std::size_t count, std::size_t size,
                            const std::vector<std::uint32_t>& indices)
{
    auto* triangles = new QSGGeometry(attributesOf(kind_), static_cast<int>(count), static_cast<int>(indices.size()),
                                      QSGGeometry::UnsignedIntType);
    triangles->setDrawingMode(QSGGeometry::DrawTriangles);
    if (count > 0) std::memcpy(triangles->vertexData(), vertices, count * size);
    if (!indices.empty()) std::memcpy(triangles->indexData(), indices.data(), indices.size() * sizeof indices[0]);
    setGeometry(triangles);
}

void MapPiece::setTexture(QSGTexture* texture)
{
    texture->setFiltering(QSGTexture::Linear);
    // Deletes the texture before, if there was one.
    static_cast<MapMaterial*>(material())->texture.reset(texture);
    markDirty(DirtyMaterial);
}

bool MapPiece::hasTexture() { return static_cast<MapMaterial*>(material())->texture != nullptr; }

// Changing the values does not mark the material dirty; that is left to the caller.
MapValues& MapPiece::values() { return static_cast<MapMaterial*>(material())->values; }
