/*
 * Places the names of streets and places on the screen, fades them in and out, and draws each as a
 * textured strip bent along its street. For every frame arrange first tries the labels already
 * shown, then looks for new ones by falling rank; tryLabel tests a spot and claims its cells in
 * Room. Pictures of the texts are painted on a thread of their own, and a name waits until its
 * picture is ready. While m_atRest holds and the input is unchanged, arrange does nothing;
 * whatever leaves work open clears that flag. updatePaintNode then brings the nodes in line with
 * the labels.
 */
#include "engine/map/map_names.h"

#include "engine/async/clock.h"
#include "engine/map/tile_mesh.h"
#include "engine/ui/look/graphic.h"

#include <QFont>
#include <QFontMetricsF>
#include <QPainter>
#include <QPainterPath>
#include <QQuickWindow>
#include <QSGGeometryNode>
#include <QSGOpacityNode>
#include <QSGTextureMaterial>

#include <algorithm>
#include <array>
#include <bitset>
#include <cmath>

namespace Engine {
namespace {

constexpr qreal Step = 16;  // between two points of a name's course, in the item's units
// Room around the text for its outline. The pen is 1.6 times as wide, 8 units, so 4 stand out
// beyond the letters, within the 5 left at each end.
constexpr qreal Border = 5;
// With steps of 16 units this allows curves down to a radius of about 16 / 0.30 = 53 units.
constexpr qreal SharpestBend = 0.30;  // radians in one step
constexpr qreal SharpestTurn = 1.0;   // radians over the whole name
// In the unit of the frame time given to arrange: a frame of 0.055 changes the opacity by a
// quarter.
constexpr qreal FadeTime = 0.22;
constexpr qreal SameNameDistance = 620;
constexpr int MostPictures = 300;
// A street must look this wide to be named, by its rank: small ones only from near by.
constexpr std::array NarrowestStreet = {9.0, 9.0, 5.0, 2.4, 0.0};

QFont fontOf(const MapStyle& style, int rank)
{
    QFont font(style.font);
    // In the item's units; the painter is scaled to the picture's resolution later.
    font.setPixelSize(rank > 3 ? 40 : rank > 2 ? 30 : 26);
    font.setWeight(rank > 3 ? QFont::Bold : QFont::DemiBold);
    if (rank > 3)
        font.setLetterSpacing(QFont::AbsoluteSpacing, 1.5);
    return font;
}

// (x, y, depth); nothing usable at depths below 0.
QVector3D project(const QMatrix4x4& m, QPointF p)
{
    const auto x = float(p.x());
    const auto y = float(p.y());
    // The third column of the matrix is left out, which puts the point at height 0.
    const float w = m(3, 0) * x + m(3, 1) * y + m(3, 3);
    // At or behind the camera the division would blow up or mirror the point, so a negative depth
    // marks it for the callers.
    if (w <= 1e-4f)
        return {0, 0, -1};
    return {(m(0, 0) * x + m(0, 1) * y + m(0, 3)) / w, (m(1, 0) * x + m(1, 1) * y + m(1, 3)) / w, w};
}

// The course of a name in both directions from its spot: the street as it lies on the screen.
bool follow(const MapText& text, const MapText::Spot& spot, const QMatrix4x4& toItem, qreal half,
            std::vector<QPointF>& out)
{
    const QVector3D start = project(toItem, spot.at);
    // Walks from the spot along the projected points until half the name's length is used up, and
    // cuts the last piece there. With 50 to go and pieces of 30 and 40, 20 are left for the
    // second, so the way ends at its middle.
    const auto go = [&](int from, int step, std::vector<QPointF>& way) {
        QPointF last(start.x(), start.y());
        qreal left = half;
        for (int i = from; i >= 0 && i < int(text.line.size()); i += step) {
            const QVector3D next = project(toItem, text.line[size_t(i)]);
            if (next.z() < 0)
                return false;
            const QPointF d = QPointF(next.x(), next.y()) - last;
            const qreal length = std::hypot(d.x(), d.y());
            if (length >= left) {
                way.push_back(last + d * (left / length));
                return true;
            }
            left -= length;
            last += d;
            way.push_back(last);
        }
        // The street ends before the name does, so the name does not fit here.
        return false;
    };
    std::vector<QPointF> back;
    std::vector<QPointF> on;
    // The spot lies between the points `segment` and `segment + 1`, hence the two starting points.
    if (!go(spot.segment, -1, back) || !go(spot.segment + 1, 1, on))
        return false;
    // The way back was gathered outward from the spot, so it is reversed to give one line from end
    // to end.
    out.assign(back.rbegin(), back.rend());
    out.emplace_back(start.x(), start.y());
    out.insert(out.end(), on.begin(), on.end());
    return true;
}

// The same course in equal steps, its corners softened, read from left to right.
std::vector<QPointF> evenSteps(std::vector<QPointF> line, qreal length)
{
    // Without this, the letters of a street that runs leftward would stand on their heads.
    if (line.front().x() > line.back().x())
        std::reverse(line.begin(), line.end());
    // A name 100 units long gets 7 steps and so 8 points. At least 2 steps guarantee a middle
    // point and a direction for LabelNode::bend.
    const int steps = std::max(2, int(std::ceil(length / Step)));
    std::vector<QPointF> out;
    size_t at = 1;
    qreal passed = 0;
    for (int i = 0; i <= steps; ++i) {
        const qreal way = length * i / steps;
        while (true) {
            const QPointF d = line[at] - line[at - 1];
            const qreal piece = std::hypot(d.x(), d.y());
            // The last piece takes whatever is left, since rounding can put the end slightly
            // beyond the line. A piece of no length must not be divided by.
            if (way <= passed + piece || at + 1 == line.size()) {
                out.push_back(line[at - 1] + d * (piece > 0 ? std::min((way - passed) / piece, 1.0) : 0));
                break;
            }
            passed += piece;
            ++at;
        }
    }
    // Each pass mixes an inner point with its neighbours in the ratio 1 : 2 : 1. `before` keeps
    // the neighbour's value from before this pass, as `out` already holds the new one; the two
    // ends stay where they are.
    for (int pass = 0; pass < 3; ++pass) {
        QPointF before = out.front();
        for (size_t i = 1; i + 1 < out.size(); ++i) {
            const QPointF here = out[i];
            out[i] = (before + here * 2 + out[i + 1]) / 4;
            before = here;
        }
    }
    return out;
}

bool isReadable(const std::vector<QPointF>& course)
{
    qreal lowest = 0;
    qreal highest = 0;
    qreal turned = 0;
    for (size_t i = 2; i < course.size(); ++i) {
        const QPointF a = course[i - 1] - course[i - 2];
        const QPointF b = course[i] - course[i - 1];
        // The signed angle between two steps, from their cross and dot products.
        const qreal bend = std::atan2(a.x() * b.y() - a.y() * b.x(), QPointF::dotProduct(a, b));
        if (std::abs(bend) > SharpestBend)
            return false;
        turned += bend;
        lowest = std::min(lowest, turned);
        highest = std::max(highest, turned);
    }
    // The spread of the direction counts, not the sum of all bends: a street that turns 0.6 one
    // way and 0.6 back has a spread of 0.6 and passes, while 1.2 in one direction fails.
    return highest - lowest < SharpestTurn;
}

class LabelNode : public QSGOpacityNode {
public:
    LabelNode(QSGTexture* texture) : m_texture(texture), m_geometry(QSGGeometry::defaultAttributes_TexturedPoint2D(), 0)
    {
        m_geometry.setDrawingMode(QSGGeometry::DrawTriangleStrip);
        m_material.setTexture(texture);
        m_material.setFiltering(QSGTexture::Linear);
        m_node.setGeometry(&m_geometry);
        m_node.setMaterial(&m_material);
        // The geometry node is a member, so the scene graph must not delete it along with its
        // parent.
        m_node.setFlag(OwnedByParent, false);
        appendChildNode(&m_node);
    }
    // Detached here, before the members are destroyed.
    ~LabelNode() override { removeChildNode(&m_node); }

    void bend(const std::vector<QPointF>& course, qreal height)
    {
        const auto count = int(course.size());
        m_geometry.allocate(count * 2);
        auto* const points = m_geometry.vertexDataAsTexturedPoint2D();
        // The texture can be part of an atlas, so its coordinates cover only this rectangle of it.
        const QRectF area = m_texture->normalizedTextureSubRect();
        for (int i = 0; i < count; ++i) {
            // The direction at a point is taken from its two neighbours, at the ends from one. The
            // strip's edges so turn gradually at a bend.
            const QPointF d = course[size_t(std::min(i + 1, count - 1))] - course[size_t(std::max(i - 1, 0))];
            // At right angles to the course and half the height long. For a course to the right it
            // points down the screen, so the top edge lies on its negative side. The lower limit
            // avoids a division by zero where points coincide.
            const QPointF side = QPointF(-d.y(), d.x()) * (height / 2 / std::max(std::hypot(d.x(), d.y()), 1e-6));
            const QPointF top = course[size_t(i)] - side;
            const QPointF bottom = course[size_t(i)] + side;
            // The share of the texture goes by the number of the point, which fits because
            // evenSteps spaces them about equally. Needs at least two points.
            const auto u = float(area.x() + area.width() * i / (count - 1));
            points[i * 2].set(float(top.x()), float(top.y()), u, float(area.top()));
            points[i * 2 + 1].set(float(bottom.x()), float(bottom.y()), u, float(area.bottom()));
        }
        m_node.markDirty(DirtyGeometry);
    }

    bool used = true;

private:
    std::unique_ptr<QSGTexture> m_texture;
    QSGGeometry m_geometry;
    QSGTextureMaterial m_material;
    QSGGeometryNode m_node;
};

class NamesNode : public QSGNode {
public:
    // By text and a running number, see updatePaintNode. The nodes themselves are children of this
    // one.
    QHash<QString, LabelNode*> labels;
};

}  // namespace

// The screen in cells that one name each may fill.
class MapNames::Room {
public:
    // Square cells, large enough for the grid to cover the whole screen: 1280 by 720 gives max(20,
    // 5.6) = 20 units, so 36 of the 128 rows are in use.
    explicit Room(QSizeF size) : m_size(size), m_cell(std::max(size.width() / Columns, size.height() / Rows)) {}

    bool holds(QPointF p, qreal margin) const
    {
        return p.x() > margin && p.y() > margin && p.x() < m_size.width() - margin && p.y() < m_size.height() - margin;
    }
    // A quick look at one cell, which spares the work for a course when the middle is already
    // taken.
    bool isFree(QPointF p) const { return !m_taken[size_t(row(p.y()) * Columns + column(p.x()))]; }
    bool take(const std::vector<QPointF>& course, qreal height)
    {
        // Gathered apart from m_taken, because neighbouring points of one name share cells and
        // would otherwise collide with each other. It also means that a refused name claims
        // nothing.
        std::bitset<Columns * Rows> mine;
        const qreal reach = height / 2;
        for (QPointF p : course) {
            for (int y = row(p.y() - reach); y <= row(p.y() + reach); ++y) {
                for (int x = column(p.x() - reach); x <= column(p.x() + reach); ++x)
                    mine.set(size_t(y * Columns + x));
            }
        }
        if ((m_taken & mine).any())
            return false;
        m_taken |= mine;
        return true;
    }

private:
    static constexpr int Columns = 64;
    static constexpr int Rows = 128;
    // Positions off the screen count as the cells at its edge, so the index stays in range.
    int column(qreal x) const { return std::clamp(int(x / m_cell), 0, Columns - 1); }
    int row(qreal y) const { return std::clamp(int(y / m_cell), 0, Rows - 1); }

    QSizeF m_size;
    qreal m_cell;
    std::bitset<Columns * Rows> m_taken;
};

MapNames::MapNames(QQuickItem* parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    // With one thread the pictures are painted one after another.
    m_painters.setMaxThreadCount(1);
}

void MapNames::setStyle(const MapStyle& style)
{
    m_style = style;
    // The pictures have the old font and colours painted in. A painter still at work keeps its own
    // share of its picture, so clearing the list does not pull it away.
    m_pictures.clear();
    m_labels.clear();
    m_atRest = false;
}

void MapNames::keepOff(std::vector<QRectF> covered)
{
    // A flag already cleared stays cleared, even if the covered areas are the same.
    m_atRest = m_atRest && covered == m_covered;
    m_covered = std::move(covered);
}

std::shared_ptr<MapNames::Picture> MapNames::picture(const QString& text, int rank)
{
    // When the store is full a new text gets nothing; arrange makes room at its end.
    if (m_pictures.size() >= MostPictures && !m_pictures.contains(text))
        return nullptr;
    std::shared_ptr<Picture>& known = m_pictures[text];
    if (!known) {
        known = std::make_shared<Picture>();
        const qreal ratio = Graphic::resolution();
        const auto hold = std::make_shared<Clock::Hold>();
        // The job takes copies of all it needs and touches no member of this object, so a later
        // change of style cannot reach it.
        m_painters.start([picture = known, text, rank, ratio, style = m_style, hold] {
            const QFont font = fontOf(style, rank);
            const QFontMetricsF metrics(font);
            picture->size =
                QSizeF(std::ceil(metrics.horizontalAdvance(text)) + 2 * Border, std::ceil(metrics.height()) + Border);
            picture->image = QImage((picture->size * ratio).toSize(), QImage::Format_ARGB32_Premultiplied);
            picture->image.fill(Qt::transparent);
            QPainterPath path;
            path.addText(Border, Border / 2 + metrics.ascent(), font, text);
            QPainter painter(&picture->image);
            painter.setRenderHint(QPainter::Antialiasing);
            painter.scale(ratio, ratio);
            painter.strokePath(path, QPen(style.nameBorder, Border * 1.6, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
            painter.fillPath(path, rank > 3 ? style.placeName : style.streetName);
            // Set last, since size and image are used only once this is true.
            picture->ready = true;
        });
    }
    // Noted while the painting still goes on too, so that arrange does not discard a picture that
    // is awaited.
    known->lastUse = m_round;
    if (known->ready)
        return known;
    // Makes the next arrange run even with the same input, to pick up the finished picture.
    m_atRest = false;
    return nullptr;
}

// Runs from cheap tests to costly ones and writes to the label only on success. A shown label that
// fails thus keeps its last course and can fade out there.
bool MapNames::tryLabel(const Tile& tile, const Key& key, Room& room, Label& label)
{
    const MapText& text = key.mesh->texts[size_t(key.text)];
    const MapText::Spot& spot = text.spots[size_t(key.spot)];
    const QVector3D middle = project(tile.toItem, spot.at);
    if (middle.z() < 0 || middle.z() > m_farthest || !room.holds(middle.toPointF(), 30)
        || !room.isFree(middle.toPointF()))
        return false;
    const QVector3D beside = project(tile.toItem, spot.at + QPointF(text.width, 0));
    const QVector3D below = project(tile.toItem, spot.at + QPointF(0, text.width));
    // The street's width laid along both axes of the tile; the larger result counts, since a
    // slanted view shortens one direction more than the other.
    const qreal wide = std::max(QLineF(beside.toPointF(), middle.toPointF()).length(),
                                QLineF(below.toPointF(), middle.toPointF()).length());
    // The clamp keeps other ranks within the table. Rank 2 needs a street at least 5 units wide on
    // the screen.
    if (wide < NarrowestStreet[size_t(std::clamp(text.rank, 0, 4))])
        return false;
    const auto same = [&](const Label& other) {
        // A label must not be ruled out by itself, nor by one that is merely fading. Among the
        // others, the same text within 620 units of this spot blocks it.
        return &other != &label && other.wanted && other.text == text.text && !other.middle.empty()
               && QLineF(other.middle[other.middle.size() / 2], {middle.x(), middle.y()}).length() < SameNameDistance;
    };
    if (std::any_of(m_labels.begin(), m_labels.end(), same))
        return false;
    const auto picture = this->picture(text.text, text.rank);
    if (!picture)
        return false;
    const qreal width = picture->size.width();
    std::vector<QPointF> course;
    // A single point is no street: its name lies level, centred on the spot.
    if (text.line.size() == 1) {
        course = {{middle.x() - width / 2, middle.y()}, {middle.x() + width / 2, middle.y()}};
        course = evenSteps(course, width);
    } else {
        if (!follow(text, spot, tile.toItem, width / 2, course))
            return false;
        course = evenSteps(std::move(course), width);
        if (!isReadable(course))
            return false;
    }
    for (const QRectF& covered : m_covered) {
        if (std::ranges::any_of(course, [&](QPointF point) { return covered.contains(point); }))
            return false;
    }
    // Claiming the cells has to be the last test, because a refusal after it would leave them
    // taken by a name that is not shown.
    if (!room.holds(course.front(), 8) || !room.holds(course.back(), 8) || !room.take(course, picture->size.height()))
        return false;
    label.key = key;
    label.text = text.text;
    label.rank = text.rank;
    label.mesh = tile.mesh;
    label.middle = std::move(course);
    return true;
}

void MapNames::arrange(const std::vector<Tile>& tiles, float farthest, float frameTime)
{
    if (m_atRest && tiles == m_tiles && farthest == m_farthest && size() == m_size)
        return;
    m_tiles = tiles;
    m_size = size();
    // Set before the labels are tried, so that a picture still being painted can clear it again on
    // the way.
    m_atRest = true;
    m_farthest = farthest;
    ++m_round;
    Room room(size());
    // Points into the caller's list and is used during this call only.
    QHash<const TileMesh*, const Tile*> tileOf;
    for (const Tile& tile : tiles)
        tileOf.insert(tile.mesh.get(), &tile);

    // Those that are shown come first, so nothing jumps while it fits.
    for (Label& label : m_labels)
        label.wanted = false;
    // All marks were cleared first, so a label is compared only with those confirmed before it in
    // this round. One whose tile is gone stays unwanted and fades.
    for (Label& label : m_labels) {
        const Tile* const tile = tileOf.value(label.key.mesh);
        label.wanted = tile && tryLabel(*tile, label.key, room, label);
    }
    // Higher ranks choose first and so get the room when space is short. Names already shown keep
    // theirs whatever their rank.
    for (int rank = 4; rank >= 0; --rank) {
        for (const Tile& tile : tiles) {
            for (int text = 0; text < int(tile.mesh->texts.size()); ++text) {
                const MapText& one = tile.mesh->texts[size_t(text)];
                if (one.rank != rank)
                    continue;
                for (int spot = 0; spot < int(one.spots.size()); ++spot) {
                    const Key key{tile.mesh.get(), text, spot};
                    Label label;
                    if (tryLabel(tile, key, room, label)) {
                        // The same street on another tile goes on where the old one was.
                        std::erase_if(m_labels, [&](const Label& old) {
                            // The fading label of the same text is removed and hands on its
                            // opacity, so the name does not start again from nothing.
                            const bool replaced = old.text == label.text && !old.wanted;
                            if (replaced)
                                label.opacity = std::max(label.opacity, old.opacity);
                            return replaced;
                        });
                        m_labels.push_back(std::move(label));
                        // The first spot that fits is enough for this text.
                        break;
                    }
                }
            }
        }
    }
    const qreal step = frameTime / FadeTime;
    // New labels rise to 1 and unwanted ones sink to 0 at the same pace, without overshooting.
    for (Label& label : m_labels)
        label.opacity = std::clamp(label.opacity + (label.wanted ? step : -step), 0.0, 1.0);
    std::erase_if(m_labels, [](const Label& label) { return !label.wanted && label.opacity <= 0; });
    // Rest needs every label fully shown and no picture outstanding; during a fade the next frame
    // must come through here again.
    m_atRest =
        m_atRest && std::ranges::all_of(m_labels, [](const Label& one) { return one.wanted && one.opacity >= 1; });
    // Room for names that found none.
    if (m_pictures.size() >= MostPictures
        && m_pictures.removeIf([this](const auto& entry) { return entry.value()->lastUse < m_round; }) > 0)
        m_atRest = false;
    update();
}

std::vector<MapNames::Shown> MapNames::shown() const
{
    std::vector<Shown> out;
    // The middle exists, since a label enters the list only with a course from evenSteps.
    for (const Label& label : m_labels)
        out.push_back({label.text, label.middle[label.middle.size() / 2], label.opacity});
    return out;
}

QSGNode* MapNames::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    auto* const root = old ? static_cast<NamesNode*>(old) : new NamesNode;
    for (LabelNode* node : std::as_const(root->labels))
        node->used = false;
    QHash<QString, int> repeats;
    for (const Label& label : m_labels) {
        const auto picture = m_pictures.value(label.text);
        // The picture of a fading label may have been discarded to make room; its node then goes
        // at once.
        if (!picture || label.opacity <= 0)
            continue;
        // The same text can be on the screen more than once. The number appended, counted from 0,
        // gives each label a key and a node of its own.
        LabelNode*& node = root->labels[label.text + QChar(repeats[label.text]++)];
        if (!node) {
            // The texture is made once for a node, which then owns it; later frames change only
            // opacity and shape.
            node = new LabelNode(window()->createTextureFromImage(picture->image, QQuickWindow::TextureCanUseAtlas));
            root->appendChildNode(node);
        }
        node->used = true;
        node->setOpacity(label.opacity);
        node->bend(label.middle, picture->size.height());
    }
    // A node that no label has claimed leaves the tree, and its texture is freed with it.
    root->labels.removeIf([&](const auto& entry) {
        if (entry.value()->used)
            return false;
        root->removeChildNode(entry.value());
        delete entry.value();
        return true;
    });
    return root;
}

}  // namespace Engine
