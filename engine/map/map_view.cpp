/*
 * Keeps the map centred on the world's origin and composes its frames. The centre is held as a
 * Mercator position in fractions of the earth's width; conversions between places, tiles and the
 * world start from it and from earthWidth(), which follows the zoom. draw() asks the store for
 * tiles, then hands the meshes that are there to the canvas as drawings and to the names as tiles,
 * all seen through the main camera's lens.
 */
#include "engine/map/map_view.h"

#include "engine/map/camera.h"
#include "engine/map/map_canvas.h"
#include "engine/map/map_names.h"
#include "engine/map/tile_mesh.h"
#include "engine/map/world.h"
#include "engine/map/world_drawing.h"
#include "engine/ui/layout/canvas.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace Engine {
namespace {

constexpr float GroundReach = 60'000;  // world units
constexpr size_t MostTiles = 48;
// Between these zooms the buildings grow out of the ground.
constexpr float FlatZoom = 15.2f;
constexpr float FullHeightZoom = 16.2f;
// Those of a tile that has just come grow in this time.
constexpr float GrowingSeconds = 0.45f;
// As parts of the distance to what lies in the middle of the screen.
constexpr float HazeBegins = 1.15f;
constexpr float HazeCloses = 3.0f;
constexpr float NamesReach = 1.75f;
// The ground ends a little below the true horizon; the sky behind it fills the gap.
constexpr float HorizonOverlap = 12;

// The first two corners take the top colour and the last two the bottom one, so the sky fades over
// its height.
std::shared_ptr<MapMesh> quad(QRectF area, MapLayer layer, const QColor& top, const QColor& bottom)
{
    auto mesh = std::make_shared<MapMesh>();
    const std::array corners = {area.topLeft(), area.topRight(), area.bottomRight(), area.bottomLeft()};
    for (size_t i = 0; i < corners.size(); ++i) {
        const QColor& colour = i < 2 ? top : bottom;
        MapVertex vertex;
        vertex.x = float(corners[i].x());
        vertex.y = float(corners[i].y());
        vertex.layer = layer;
        vertex.red = quint8(colour.red());
        vertex.green = quint8(colour.green());
        vertex.blue = quint8(colour.blue());
        mesh->vertices.push_back(vertex);
    }
    mesh->indices = {0, 1, 2, 0, 2, 3};
    return mesh;
}

// x east, y south, height up: from the axes of meshes to those of the world.
QMatrix4x4 worldFromMesh(double east, double north, double scale)
{
    // The scale leaves heights alone: they pass from the mesh's third axis to the world's y
    // unchanged, and draw() supplies the factor from metres to world units. The minus sign turns
    // south in the mesh into north along z.
    return QMatrix4x4(float(scale), 0, 0, float(east), 0, 0, 1, 0, 0, float(-scale), 0, float(north), 0, 0, 0, 1);
}

}  // namespace

MapView::MapView(QQuickItem* parent)
    : Behaviour(parent),
      m_tiles(std::make_unique<TileStore>()),
      m_canvas(new MapCanvas(this)),
      m_names(new MapNames(this))
{
    m_names->setTransformOrigin(TopLeft);
    // Also builds the ground and sky quads, which draw() needs, and so must follow the making of
    // the store and the names.
    setStyle({});
    World::instance().m_maps.push_back(this);
}

MapView::~MapView() { std::erase(World::instance().m_maps, this); }

void MapView::setSource(std::shared_ptr<TileSource> source) { m_tiles->setSource(std::move(source)); }

void MapView::setStyle(const MapStyle& style)
{
    m_style = style;
    m_tiles->setStyle(style);
    m_names->setStyle(style);
    m_ground = quad({-GroundReach, -GroundReach, 2 * GroundReach, 2 * GroundReach}, MapLayer::Ground, style.ground,
                    style.ground);
    m_sky = quad({0, 0, 1, 1}, MapLayer::Sky, style.sky, style.haze);
}

void MapView::onEnabled()
{
    Behaviour::onEnabled();
    registerTiles();
}

void MapView::geometryChange(const QRectF& now, const QRectF& before)
{
    Behaviour::geometryChange(now, before);
    m_canvas->setSize(now.size());
}

void MapView::initialize(Vector2d centre, int zoom)
{
    if (m_initialized)
        return;
    setView(centre, float(zoom));
    // Set before the event, so that a listener which asks isInitialized() gets true.
    m_initialized = true;
    initialized.raise();
}

void MapView::setView(Vector2d centre, float zoom)
{
    m_mercator = toMercator(centre);
    // Wraps around the earth into 0 to 1: a centre at longitude 190 becomes the same place at
    // -170.
    m_mercator.setX(m_mercator.x() - std::floor(m_mercator.x()));
    m_centre = fromMercator(m_mercator);
    // The numbers that were given are those that are read back, unless they left the map.
    if (std::abs(centre.x) <= LastLatitude && centre.y >= -180 && centre.y < 180)
        m_centre = centre;
    m_zoom = std::max(zoom, 0.f);
}

// At zoom 16 with 0.45 units a pixel this is 0.45 * 2^24, about 7.5 million units. That is why the
// centre is subtracted in doubles before anything becomes a float.
double MapView::earthWidth() const { return m_pixelSize * std::exp2(double(m_zoom) + 8); }

float MapView::metre() const { return float(earthWidth() / EarthCircumference * stretchAt(m_centre.x)); }

QVector3D MapView::toWorld(Vector2d position) const
{
    const QPointF way = toMercator(position) - m_mercator;
    // From a centre at 0.01 to a position at 0.99 the way is 0.98; it rounds to 1 and leaves
    // -0.02, a short step west.
    const double east = way.x() - std::round(way.x());  // the shorter way around the earth
    return {float(east * earthWidth()), 0, float(-way.y() * earthWidth())};
}

Vector2d MapView::toGeo(const QVector3D& world) const
{
    QPointF at = m_mercator + QPointF(double(world.x()), double(-world.z())) / earthWidth();
    at.setX(at.x() - std::floor(at.x()));
    return fromMercator(at);
}

// Only schedules a repaint of the canvas; which tiles are wanted is settled in draw().
void MapView::registerTiles() { m_canvas->update(); }

QMatrix4x4 MapView::tileToWorld(const TileId& id) const
{
    const double size = 1 / std::exp2(id.zoom);
    const double east = id.column * size - m_mercator.x();
    const double south = id.row * size - m_mercator.y();
    // Rounding by the middle moves the tile as a whole to its copy nearest the centre. At zoom 2,
    // column 3 and a centre at 0.05, the tile begins at 0.70, its middle 0.825 rounds to 1, and it
    // is placed from -0.30 to -0.05.
    const double middle = east + size / 2;
    return worldFromMesh((east - std::round(middle)) * earthWidth(), -south * earthWidth(),
                         size * earthWidth() / TileUnits);
}

std::vector<TileId> MapView::tilesInView(const Lens& lens, float farthest) const
{
    // The part of the ground that the screen shows, up to where the haze closes.
    const QSizeF screen = lens.screen();
    std::vector<QPointF> outline;
    for (QPointF corner :
         {QPointF(0, 0), QPointF(1, 0), QPointF(1, 0.5), QPointF(1, 1), QPointF(0, 1), QPointF(0, 0.5)}) {
        const QPointF at(corner.x() * screen.width(), corner.y() * screen.height());
        const Ray ray = lens.ray(at);
        const float along = QVector3D::dotProduct(ray.direction, lens.forward());
        const auto ground = lens.toPlane(at);
        const bool near = ground && QVector3D::dotProduct(*ground - lens.position(), lens.forward()) < farthest;
        // A ray that misses the ground, or meets it too far away, ends at the depth `farthest`
        // instead. Dividing by `along` turns depth into length on the ray, and the floor of 0.1
        // keeps that length bounded.
        const QVector3D point = near ? *ground : ray.at(farthest / std::max(along, 0.1f));
        outline.push_back(m_mercator + QPointF(double(point.x()), double(-point.z())) / earthWidth());
    }
    const int deepest = m_tiles->source() ? m_tiles->source()->maximumZoom() : 16;
    // Past the deepest zoom of the source its last tiles are used on, drawn larger: 18.4 with a
    // maximum of 16 gives 16.
    const int zoom = std::clamp(int(std::floor(m_zoom)), 0, deepest);
    const double count = std::exp2(zoom);
    double left = outline[0].x(), right = left, top = outline[0].y(), bottom = top;
    for (QPointF& p : outline) {
        left = std::min(left, p.x());
        right = std::max(right, p.x());
        top = std::min(top, p.y());
        bottom = std::max(bottom, p.y());
    }
    const auto meets = [&](double x, double y) {
        // Apart when all corners of the tile lie beyond one edge of the outline.
        for (size_t i = 0; i < outline.size(); ++i) {
            const QPointF a = outline[i] * count;
            const QPointF d = outline[(i + 1) % outline.size()] * count - a;
            bool beyond = true;
            for (int corner = 0; corner < 4 && beyond; ++corner) {
                const QPointF p(x + (corner & 1) - a.x(), y + (corner >> 1) - a.y());
                beyond = d.x() * p.y() - d.y() * p.x() > 0;
            }
            if (beyond)
                return false;
        }
        return true;
    };
    struct Near {
        TileId id;
        double distance;
    };
    std::vector<Near> found;
    const int last = int(count) - 1;
    // Rows end at the upper and lower edge of the map, while columns may run past either side and
    // are wrapped below.
    for (int row = std::max(0, int(std::floor(top * count))); row <= std::min(last, int(std::floor(bottom * count)));
         ++row) {
        for (int column = int(std::floor(left * count)); column <= int(std::floor(right * count)); ++column) {
            if (!meets(column, row) || found.size() > 4 * MostTiles)
                continue;
            const double distance =
                std::hypot(column + 0.5 - m_mercator.x() * count, row + 0.5 - m_mercator.y() * count);
            // `count` is a power of two, so the mask wraps columns: at zoom 2, -1 becomes 3 and 4
            // becomes 0.
            found.push_back({{zoom, column & last, row}, distance});
        }
    }
    // Nearest first, so that the limit of MostTiles drops the farthest of those found.
    std::sort(found.begin(), found.end(), [](const Near& a, const Near& b) { return a.distance < b.distance; });
    std::vector<TileId> tiles;
    for (const Near& one : found) {
        // Columns a full turn of the earth apart wrap to the same id; the nearer one stays.
        if (tiles.size() < MostTiles && std::find(tiles.begin(), tiles.end(), one.id) == tiles.end())
            tiles.push_back(one.id);
    }
    return tiles;
}

// 0 to 1 while the buildings of a tile rise from the ground.
float MapView::grown(const TileStore::Mesh& mesh, float frameTime)
{
    // A mesh not seen before starts with an age of 0. The frame number marks it as still shown;
    // without it draw() would forget the age.
    Age& age = m_ages[mesh.get()];
    age.lastFrame = m_frame;
    age.seconds = std::min(age.seconds + frameTime, GrowingSeconds);
    // Fast at first, then slower: after half the time 0.5 is left, and 1 - 0.125 gives 0.875 of
    // the height.
    const float left = 1 - age.seconds / GrowingSeconds;
    return 1 - left * left * left;
}

void MapView::draw(float frameTime)
{
    const Camera* const camera = Camera::main();
    const bool shown = isLive() && m_initialized && camera && camera->isDrawing();
    m_canvas->setVisible(shown);
    m_names->setVisible(shown);
    if (!shown || width() <= 0 || height() <= 0)
        return;
    const Lens lens = camera->lens();
    const auto ground = lens.toPlane({lens.screen().width() / 2, lens.screen().height() / 2});
    // If the middle of the screen shows no ground, four times the camera's height serves instead.
    // Clipping, haze and names scale with this: a reach of 1000 puts the haze between 1150 and
    // 3000 and ends the names at 1750.
    const float reach = ground ? (*ground - lens.position()).length() : lens.position().y() * 4;
    MapPicture picture;
    picture.sky = m_style.sky;
    picture.haze = m_style.haze;
    picture.nearest = std::max(reach * 0.02f, 0.1f);
    picture.farthest = reach * 12;
    picture.hazeBegins = reach * HazeBegins;
    picture.hazeCloses = reach * HazeCloses;
    m_tiles->want(tilesInView(lens, picture.hazeCloses));

    // The lens counts window pixels from the upper left; the item may lie anywhere in the window.
    const QRectF window = mapRectFromScene(QRectF(QPointF(), lens.screen()));
    // For an unscaled item that lies 100 to the right in the window, window.x() is -100, and the
    // offset takes that from lens positions.
    QMatrix4x4 screenToItem;
    screenToItem(0, 0) = float(window.width() / lens.screen().width());
    screenToItem(1, 1) = float(window.height() / lens.screen().height());
    screenToItem(0, 3) = float(window.x());
    screenToItem(1, 3) = float(window.y());
    const QMatrix4x4 toItem = screenToItem * lens.toItem();
    // What the item's units are to a layout unit, whether it lies in a canvas or straight in the window.
    const qreal unit = Canvas::scaleFactor() * screenToItem(1, 1);
    // The item's scale is a divisor here and a factor in `unit`, so it cancels out.
    const float layoutUnit =
        reach / lens.pixelsAt(1) / screenToItem(1, 1) * float(unit);  // in the world, at the middle
    // Names work in layout units: with a unit of 2, an item 800 wide gives them a width of 400,
    // which their scale stretches back from the upper left corner.
    m_names->setSize(size() / unit);
    m_names->setScale(unit);
    QMatrix4x4 itemToNames;
    itemToNames.scale(float(1 / unit), float(1 / unit));

    picture.drawings.push_back({m_ground, toItem * worldFromMesh(0, 0, 1)});
    // A level view has its horizon at half the height; tilting down moves it up and at last off
    // the screen, where no sky is drawn. Straight down, up().y() comes to 0, and the tests avoid
    // dividing by it.
    const float horizon =
        lens.forward().y() > -0.999f && lens.up().y() > 0
            ? float(lens.screen().height() / 2) + lens.forward().y() / lens.up().y() * lens.pixelsAt(1)
            : 0;
    if (horizon > 0) {
        QMatrix4x4 band = screenToItem;
        band.scale(float(lens.screen().width()), horizon + HorizonOverlap);
        picture.drawings.push_back({m_sky, band});
    }
    const float rise = std::clamp((m_zoom - FlatZoom) / (FullHeightZoom - FlatZoom), 0.f, 1.f);
    const std::vector<TileStore::Mesh> meshes = m_tiles->meshes();
    const std::vector<Collider*> triggers = World::instance().triggers();
    std::vector<MapNames::Tile> named;
    for (const TileStore::Mesh& mesh : meshes) {
        const QMatrix4x4 place = tileToWorld(mesh->id);
        named.push_back({mesh, itemToNames * toItem * place});
        // enter() comes before drawn() for the same mesh, and forgetOthers() waits until the loop
        // has entered all of them.
        m_features.enter(*mesh, place, metre(), triggers);
        // grown() runs even while `rise` is 0, so a tile that came at a flat zoom has finished
        // growing when the zoom raises its buildings. place(0, 0) is world units per mesh unit,
        // which turns the last value into mesh units.
        picture.drawings.push_back({m_features.drawn(mesh), toItem * place,
                                    metre() * std::max(rise * grown(mesh, frameTime), 0.001f),
                                    layoutUnit / place(0, 0)});
    }
    // Must run before the counter moves on, or all ages would count as old. The keys are bare
    // pointers: a stale entry could pass its age to a new mesh at the same address.
    m_ages.removeIf([&](const auto& entry) { return entry.value().lastFrame != m_frame; });
    ++m_frame;
    m_features.forgetOthers();
    std::vector<QRectF> covered;
    for (const WorldDrawing* drawing : World::instance().drawings()) {
        if (!drawing->isLive() || !drawing->isOn())
            continue;
        drawing->drawInto(picture, toItem, layoutUnit);
        if (const QRectF cover = drawing->cover(itemToNames * toItem); !cover.isEmpty())
            covered.push_back(cover);
    }
    // Has to precede arrange(), which is the next arranging that heeds these places.
    m_names->keepOff(std::move(covered));
    // The picture is moved away here and must not be read afterwards.
    m_canvas->show(std::move(picture));
    m_names->arrange(named, reach * NamesReach, frameTime);
}

}  // namespace Engine
