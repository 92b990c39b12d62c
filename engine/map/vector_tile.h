#pragma once
#include <QByteArrayView>
#include <QPoint>
#include <QString>
#include <QVariant>

#include <vector>

namespace Engine {

struct TileFeature {
    enum Type { Unknown, Point, Line, Polygon };

    quint64 id = 0;
    Type type = Unknown;
    // Pairs of indices into the keys and values of the layer.
    std::vector<quint32> tags;
    // Points: one part with all of them. Lines: one part each. Polygons: one ring each without a repeated last point;
    // an outer ring has a positive area with y downward, and the holes that follow it a negative one.
    std::vector<std::vector<QPoint>> parts;
};

struct TileLayer {
    QString name;
    int extent = 4096;
    QStringList keys;
    std::vector<QVariant> values;
    std::vector<TileFeature> features;

    // The value of a tag; an invalid one when the feature has none of that name.
    QVariant value(const TileFeature& feature, QStringView key) const;
};

struct VectorTile {
    std::vector<TileLayer> layers;
};

struct TileDecoding {
    VectorTile tile;
    QString error;  // empty after success
    explicit operator bool() const { return error.isEmpty(); }
};

// Reads a tile in the open protobuf encoding, version 2.1. Every count and index is checked against the bytes that are
// there and against what a map needs, so memory stays in proportion to the input. Safe from any thread.
TileDecoding decodeTile(QByteArrayView bytes);

}  // namespace Engine
