/*
 * Turns points, lines and rings into the bytes of vector tile layers. Geometry is rounded to whole
 * tile units, then a Pen writes it as commands and steps from the point before, and add() wraps
 * the result with its tags into a feature. Tags hold indices into the layer's key and value lists,
 * which grow while features are added, so encoded() writes both lists in the order in which they
 * were filled. Shapes that rounding collapses leave no feature.
 */
#include "sandbox/town/tile_writer.h"

#include <algorithm>
#include <cstring>

namespace Sandbox::Town {
namespace {

// Seven bits go out per byte, lowest first, and the high bit says that more follow: 300 becomes AC
// 02.
void putNumber(QByteArray& out, std::uint64_t value)
{
    while (value >= 0x80) {
        out.append(char(value | 0x80));
        value >>= 7;
    }
    out.append(char(value));
}

void putNumber(QByteArray& out, int field, std::uint64_t value)
{
    putNumber(out, std::uint64_t(field) << 3);
    putNumber(out, value);
}

// The length goes before the bytes, so a nested message must be complete before it is written.
void putBytes(QByteArray& out, int field, const QByteArray& bytes)
{
    putNumber(out, std::uint64_t(field) << 3 | 2);
    putNumber(out, std::uint64_t(bytes.size()));
    out.append(bytes);
}

QByteArray encodedValue(const TagValue& value)
{
    QByteArray out;
    if (const auto* text = std::get_if<QByteArray>(&value)) {
        putBytes(out, 1, *text);
    } else if (const auto* number = std::get_if<double>(&value)) {
        putNumber(out, 3 << 3 | 1);
        char raw[8];
        std::memcpy(raw, number, 8);
        out.append(raw, 8);
    } else {
        const std::int64_t whole = std::get<std::int64_t>(value);
        // Zigzag keeps small negative numbers short: 1 becomes 2 and -1 becomes 1.
        putNumber(out, 6, std::uint64_t(whole) << 1 ^ std::uint64_t(whole >> 63));
    }
    return out;
}

struct Place {
    int x;
    int y;
    bool operator==(const Place&) const = default;
};

// Drops a place equal to the one just before it, so no step has zero length; a ring's last place
// can still equal its first.
std::vector<Place> snapped(const Line& line)
{
    std::vector<Place> out;
    for (Point p : line) {
        const Place place{int(std::lround(p.x)), int(std::lround(p.y))};
        if (out.empty() || !(out.back() == place))
            out.push_back(place);
    }
    return out;
}

// m_last carries over from point to point, so each feature needs a new Pen, whose first step is
// counted from 0, 0.
class Pen {
public:
    // A LineTo with three points gives 3 << 3 | 2 = 26.
    void command(int id, size_t count) { putNumber(m_out, std::uint64_t(count) << 3 | std::uint64_t(id)); }
    void point(Place place)
    {
        delta(place.x - m_last.x);
        delta(place.y - m_last.y);
        m_last = place;
    }
    QByteArray result() const { return m_out; }

private:
    void delta(int value) { putNumber(m_out, std::uint32_t(value) << 1 ^ std::uint32_t(value >> 31)); }

    QByteArray m_out;
    Place m_last{0, 0};
};

enum { MoveTo = 1, LineTo = 2, ClosePath = 7 };

}  // namespace

void TileLayer::addPoint(Point at, const Tags& tags, std::uint64_t id)
{
    Pen pen;
    pen.command(MoveTo, 1);
    pen.point(snapped({at}).front());
    add(1, pen.result(), tags, id);
}

void TileLayer::addLine(const Line& line, const Tags& tags, std::uint64_t id)
{
    const std::vector<Place> places = snapped(line);
    if (places.size() < 2)
        return;
    Pen pen;
    pen.command(MoveTo, 1);
    pen.point(places[0]);
    pen.command(LineTo, places.size() - 1);
    for (size_t i = 1; i < places.size(); ++i)
        pen.point(places[i]);
    add(2, pen.result(), tags, id);
}

void TileLayer::addPolygon(const Line& ring, const Tags& tags, std::uint64_t id)
{
    std::vector<Place> places = snapped(ring);
    while (places.size() > 1 && places.front() == places.back())
        places.pop_back();
    if (places.size() < 3)
        return;
    // Twice the signed area, in 64 bits because a product of two coordinates can outgrow an int.
    // The square 0,0 4,0 4,4 0,4 gives +32.
    std::int64_t twice = 0;
    for (size_t i = 0; i < places.size(); ++i) {
        const Place a = places[i];
        const Place b = places[(i + 1) % places.size()];
        twice += std::int64_t(a.x) * b.y - std::int64_t(b.x) * a.y;
    }
    if (twice == 0)
        return;
    if (twice < 0)  // an outer ring has a positive area with y downward
        std::reverse(places.begin(), places.end());
    Pen pen;
    pen.command(MoveTo, 1);
    pen.point(places[0]);
    pen.command(LineTo, places.size() - 1);
    for (size_t i = 1; i < places.size(); ++i)
        pen.point(places[i]);
    pen.command(ClosePath, 1);
    add(3, pen.result(), tags, id);
}

void TileLayer::add(int type, const QByteArray& geometry, const Tags& tags, std::uint64_t id)
{
    // Values are compared in encoded form, so the text "5" and the number 5 get separate entries.
    const auto indexOf = [](const QByteArray& item, QByteArrayList& list, QHash<QByteArray, int>& index) {
        const auto found = index.constFind(item);
        if (found != index.constEnd())
            return *found;
        list.append(item);
        index.insert(item, int(list.size()) - 1);
        return int(list.size()) - 1;
    };
    QByteArray pairs;
    for (const Tag& tag : tags) {
        putNumber(pairs, std::uint64_t(indexOf(tag.key, m_keys, m_keyIndex)));
        putNumber(pairs, std::uint64_t(indexOf(encodedValue(tag.value), m_values, m_valueIndex)));
    }
    QByteArray feature;
    // 0 stands for no id and is not written.
    if (id)
        putNumber(feature, 1, id);
    if (!pairs.isEmpty())
        putBytes(feature, 2, pairs);
    putNumber(feature, 3, std::uint64_t(type));
    putBytes(feature, 4, geometry);
    putBytes(m_features, 2, feature);
}

QByteArray TileLayer::encoded(const QByteArray& name) const
{
    QByteArray out;
    putBytes(out, 1, name);
    out.append(m_features);
    for (const QByteArray& key : m_keys)
        putBytes(out, 3, key);
    for (const QByteArray& value : m_values)
        putBytes(out, 4, value);
    putNumber(out, 5, Extent);
    putNumber(out, 15, 2);
    return out;
}

QByteArray TileWriter::encoded() const
{
    QByteArray out;
    for (const auto& [name, layer] : m_layers) {
        // layer() creates a layer on first use, so one whose shapes were all dropped can be here
        // without features.
        if (!layer.isEmpty())
            putBytes(out, 3, layer.encoded(name));
    }
    return out;
}

}  // namespace Sandbox::Town
