/*
 * Turns a decoded vector tile into the mesh and the names to be drawn. `buildMesh` makes an empty
 * mesh and a reader for it; the reader walks the features layer by layer and picks a method by the
 * layer's name. That method scales the points to tile units, asks the style for colour or width
 * where needed and hands the shape to the pen, which shares the mesh with the reader. The scale
 * belongs to the layer being read, so it is set before the layer's features are touched.
 */
#include "engine/map/tile_mesh.h"

#include "engine/map/geo.h"
#include "engine/map/mesh_pen.h"
#include "engine/map/vector_tile.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

// An outline with more corners than this is drawn with every second, third... of them.
constexpr size_t MostCorners = 6000;
// Of an outline and its holes; those beyond it are drawn over.
constexpr size_t MostCornersWithHoles = 2 * MostCorners;

// The middle of a line, then the middles of its halves, and so on while they lie far enough apart.
std::vector<MapText::Spot> spotsOn(const Ring& line, int zoom)
{
    // Many servers end at zoom 14, whose tiles are then seen from as near as those of 16.
    const int enlarged = zoom >= 14 && zoom < 16 ? 1 << (16 - zoom) : 1;
    // Four times nearer at zoom 14: 105 units instead of 420, with up to 64 parts instead of 16.
    const double closest = 420.0 / enlarged;
    std::vector<double> ways{0};
    for (size_t i = 1; i < line.size(); ++i)
        ways.push_back(ways.back() + std::hypot(line[i].x() - line[i - 1].x(), line[i].y() - line[i - 1].y()));
    std::vector<MapText::Spot> spots;
    // A line of 2000 units at zoom 16 gets its middle at 1000, then 500 and 1500, as 2000 / 4 is
    // above 420; eighths of 250 are too close. The middle is given however short the line is.
    for (int parts = 2; parts <= 16 * enlarged && (parts == 2 || ways.back() / parts > closest); parts *= 2) {
        for (int i = 1; i < parts; i += 2) {
            const double way = ways.back() * i / parts;
            // The search leaves out the first and the last entry, so `next` lies between 1 and the
            // last index and `next - 1` is a valid start of a segment. This needs a line of two
            // points or more, which `roadName` sees to.
            const auto next = std::upper_bound(ways.begin() + 1, ways.end() - 1, way) - ways.begin();
            const double t =
                (way - ways[size_t(next) - 1]) / std::max(ways[size_t(next)] - ways[size_t(next) - 1], 1e-9);
            spots.push_back({line[size_t(next) - 1] * (1 - t) + line[size_t(next)] * t, int(next) - 1});
        }
    }
    return spots;
}

// Reads the OpenMapTiles schema. Single trees, which that has not, come in a layer "tree" where a source has one.
class TileReader {
public:
    TileReader(const VectorTile& tile, TileMesh& mesh, const MapStyle& style, const std::atomic<bool>* isGivenUp)
        : m_tile(tile), m_mesh(mesh), m_style(style), m_pen(mesh, style, unitsPerMetre(mesh.id), isGivenUp)
    {
    }

    void run()
    {
        for (const TileLayer& layer : m_tile.layers) {
            m_scale = TileUnits / layer.extent;
            for (const TileFeature& feature : layer.features) {
                if (layer.value(feature, u"brunnel").toString() == u"tunnel")
                    continue;
                if (layer.name == u"water" || layer.name == u"waterway")
                    water(layer, feature);
                else if (layer.name == u"landuse" || layer.name == u"landcover" || layer.name == u"park")
                    ground(layer, feature);
                else if (layer.name == u"transportation")
                    road(layer, feature);
                else if (layer.name == u"transportation_name")
                    roadName(layer, feature);
                else if (layer.name == u"building")
                    building(layer, feature);
                else if (layer.name == u"tree")
                    trees(layer, feature);
                else if (layer.name == u"place")
                    place(layer, feature);
            }
        }
    }

    const MeshPen& pen() const { return m_pen; }

private:
    Ring scaled(const std::vector<QPoint>& part) const
    {
        // 13000 corners give a step of 3, which leaves 4334 of them.
        const size_t step = part.size() / MostCorners + 1;
        Ring out;
        out.reserve(part.size() / step + 1);
        for (size_t i = 0; i < part.size(); i += step)
            out.push_back(QPointF(part[i]) * m_scale);
        return out;
    }

    // Calls back with every polygon of a feature: its outline and its holes.
    template <typename F>
    void polygons(const TileFeature& feature, const F& draw) const
    {
        if (feature.type != TileFeature::Polygon)
            return;
        std::vector<Ring> rings;
        size_t corners = 0;
        for (const auto& part : feature.parts) {
            Ring ring = scaled(part);
            const double area = ring.size() < 3 ? 0 : doubleArea(ring);
            if (area == 0)
                continue;
            // The sign of the area tells an outline (positive) from a hole (negative), and holes
            // follow their outline. So a new outline closes the polygon before it: signs + - - +
            // lead to one call with three rings and, after the loop, one with a single ring.
            if (area > 0 && !rings.empty()) {
                draw(rings);
                rings.clear();
                corners = 0;
            }
            // A hole without an outline before it has nothing to be cut from. A hole that would go
            // over the limit is passed by, yet a smaller one after it may still fit.
            if (area < 0 && (rings.empty() || corners + ring.size() > MostCornersWithHoles))
                continue;
            corners += ring.size();
            rings.push_back(std::move(ring));
        }
        if (!rings.empty())
            draw(rings);
    }

    // Road widths double with every zoom of the map.
    double widthInUnits(float pixelsAtZoom16) const
    {
        // At zoom 16 a pixel is 16 units, so 5 become 80; in a tile of zoom 14 they become 20.
        return pixelsAtZoom16 * TileUnits / 256 * std::exp2(m_mesh.id.zoom - 16);
    }

    void water(const TileLayer& layer, const TileFeature& feature)
    {
        polygons(feature, [&](const auto& rings) { m_pen.area(rings, MapLayer::Water, m_style.water); });
        if (feature.type == TileFeature::Line) {
            const bool isRiver = layer.value(feature, u"class").toString() == u"river";
            for (const auto& part : feature.parts)
                m_pen.line(scaled(part),
                           {MapLayer::Water, m_style.water, widthInUnits(isRiver ? 5 : 1.5f), isRiver ? 2.5f : 1});
        }
    }

    void ground(const TileLayer& layer, const TileFeature& feature)
    {
        // The finer kind, where the style knows it. Whole landscapes lie in "park": they get the palest green.
        QString kind = layer.name == u"park" ? QStringLiteral("garden") : layer.value(feature, u"subclass").toString();
        // The class comes in when the style has no colour for the finer kind, which goes for
        // "garden" in the layer "park" too. Without a colour for either nothing is drawn.
        if (!m_style.area(kind).isValid())
            kind = layer.value(feature, u"class").toString();
        const QColor colour = m_style.area(kind);
        if (!colour.isValid())
            return;
        const MapLayer level = kind == u"residential" ? MapLayer::Block
                               : kind == u"park"      ? MapLayer::Park
                                                      : MapLayer::Area;
        polygons(feature, [&](const auto& rings) { m_pen.area(rings, level, colour); });
    }

    // Nothing for what is no street: rails, ferries, lifts, corridors, and ways that are still being built.
    std::optional<RoadStyle> streetStyle(const TileLayer& layer, const TileFeature& feature) const
    {
        static const QStringList streets{"motorway", "trunk",   "primary", "secondary", "tertiary",
                                         "minor",    "service", "busway",  "track",     "path"};
        const QString kind = layer.value(feature, u"class").toString();
        const QString finer = layer.value(feature, u"subclass").toString();
        if (feature.type != TileFeature::Line || !streets.contains(kind) || finer == u"platform" || finer == u"corridor"
            || layer.value(feature, u"indoor").toBool())
            return std::nullopt;
        return m_style.road(finer == u"pedestrian" ? finer : kind);
    }

    void road(const TileLayer& layer, const TileFeature& feature)
    {
        if (feature.type == TileFeature::Polygon)
            ground(layer, feature);
        const std::optional<RoadStyle> style = streetStyle(layer, feature);
        if (!style)
            return;
        for (const auto& part : feature.parts)
            m_pen.road(scaled(part), *style, widthInUnits(style->halfWidth));
    }

    void roadName(const TileLayer& layer, const TileFeature& feature)
    {
        const std::optional<RoadStyle> style = streetStyle(layer, feature);
        const QString name = layer.value(feature, u"name").toString();
        if (!style || name.isEmpty())
            return;
        for (const auto& part : feature.parts) {
            // `spotsOn` needs two points. The width is that of the whole street, hence twice the
            // half width.
            if (const Ring line = scaled(part); line.size() > 1)
                m_pen.text({name, line, style->rank, float(2 * widthInUnits(style->halfWidth)),
                            spotsOn(line, m_mesh.id.zoom)});
        }
    }

    void building(const TileLayer& layer, const TileFeature& feature)
    {
        // The outline of a building whose parts are drawn one by one.
        if (layer.value(feature, u"hide_3d").toBool())
            return;
        const auto metres = [&](QStringView key) {
            const double value = layer.value(feature, key).toDouble();
            // Infinite and undefined numbers are caught first, since a NaN would pass through
            // `clamp` unchanged.
            return std::isfinite(value) ? float(std::clamp(value, 0.0, 1000.0)) : 0.f;
        };
        const float bottom = metres(u"render_min_height");
        // At least 3 metres high: without any heights it reaches from 0 to 3, and with a bottom of
        // 10 and a top of 8 it ends at 13.
        const float top = std::max(metres(u"render_height"), bottom + 3);
        polygons(feature, [&](const auto& rings) { m_pen.building(rings, bottom, top, feature.id); });
    }

    void trees(const TileLayer& layer, const TileFeature& feature)
    {
        if (feature.type != TileFeature::Point)
            return;
        const float height = std::clamp(layer.value(feature, u"height").toFloat(), 2.f, 40.f);
        for (const auto& part : feature.parts) {
            // The seed comes from the tile's own coordinates, so a tree keeps it each time the
            // tile is built: (3, 5) gives 98.
            for (QPoint at : part)
                m_pen.tree(QPointF(at) * m_scale, height, quint64(at.x()) * 31 + quint64(at.y()));
        }
    }

    void place(const TileLayer& layer, const TileFeature& feature)
    {
        const QString name = layer.value(feature, u"name").toString();
        if (feature.type != TileFeature::Point || name.isEmpty())
            return;
        for (const auto& part : feature.parts) {
            // A place has no street to follow: its line is one point, its width 0, and that point
            // is its one spot.
            for (QPoint at : part)
                m_pen.text({name, {QPointF(at) * m_scale}, 4, 0, {{QPointF(at) * m_scale}}});
        }
    }

    const VectorTile& m_tile;
    TileMesh& m_mesh;
    const MapStyle& m_style;
    MeshPen m_pen;
    double m_scale = 1;
};

}  // namespace

double unitsPerMetre(const TileId& id)
{
    // One latitude, that of the middle of the tile's row, stands for the whole tile: row 0 at zoom
    // 1 lies at 0.25 of the way down.
    const double latitude = fromMercator(QPointF(0, (id.row + 0.5) / std::exp2(id.zoom))).x;
    return TileUnits * std::exp2(id.zoom) / EarthCircumference * stretchAt(latitude);
}

TileMesh buildMesh(const VectorTile& tile, const TileId& id, const MapStyle& style, const std::atomic<bool>* isGivenUp)
{
    TileMesh mesh;
    // The reader's constructor works out the units per metre from this id, so it must be set
    // first.
    mesh.id = id;
    TileReader reader(tile, mesh, style, isGivenUp);
    reader.run();
    if (reader.pen().isFull())
        qWarning("Map tile %d/%d/%d holds more than can be drawn", id.zoom, id.column, id.row);
    // `TileStore` weighs meshes by their capacity, so spare room would count against its limit.
    mesh.vertices.shrink_to_fit();
    mesh.indices.shrink_to_fit();
    return mesh;
}

}  // namespace Engine
