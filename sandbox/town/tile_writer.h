#pragma once
#include "sandbox/town/plane.h"

#include <QByteArray>
#include <QByteArrayList>
#include <QHash>

#include <cstdint>
#include <initializer_list>
#include <map>
#include <variant>

// Writes vector tiles in the open protobuf encoding, version 2.1.
namespace Sandbox::Town {

using TagValue = std::variant<QByteArray, double, std::int64_t>;
struct Tag {
    const char* key;
    TagValue value;
};
using Tags = std::vector<Tag>;

// One layer. Coordinates are given in tile units, y downward, any of them outside the tile too.
class TileLayer {
public:
    static constexpr int Extent = 4096;

    void addPoint(Point at, const Tags& tags, std::uint64_t id = 0);
    void addLine(const Line& line, const Tags& tags, std::uint64_t id = 0);
    // The ring may run either way. Rings too small to show are left out.
    void addPolygon(const Line& ring, const Tags& tags, std::uint64_t id = 0);

    bool isEmpty() const { return m_features.isEmpty(); }
    QByteArray encoded(const QByteArray& name) const;

private:
    void add(int type, const QByteArray& geometry, const Tags& tags, std::uint64_t id);

    QByteArray m_features;
    QByteArrayList m_keys;
    QByteArrayList m_values;
    QHash<QByteArray, int> m_keyIndex;
    QHash<QByteArray, int> m_valueIndex;
};

class TileWriter {
public:
    TileLayer& layer(const char* name) { return m_layers[name]; }
    QByteArray encoded() const;

private:
    std::map<QByteArray, TileLayer> m_layers;
};

}  // namespace Sandbox::Town
