/*
 * Decodes a map tile from protobuf bytes, going down from the tile to its layers, their features
 * and the geometry. One Failure is passed by reference through all levels; it keeps the first
 * reason and counts the pieces of the whole tile. Fields may come in any order, so what depends on
 * several of them is dealt with after the loop that reads them. The result is either the complete
 * tile or, after any failure, an empty one with the reason.
 */
#include "engine/map/vector_tile.h"

#include "engine/map/protobuf_reader.h"

namespace Engine {
namespace {

// Far beyond any real buffer around a tile, and small enough for exact arithmetic in floats of the mesh.
constexpr qint64 FarthestCoordinate = 1 << 20;

// Features, their parts, keys and values. Each takes fifty times the memory of the two bytes that may stand for it; a
// dense town has some ten thousand.
constexpr int MostPieces = 300'000;

// Calling it gives false, so that a reader can record a reason and leave in one statement. Later
// reasons do not replace the first, which is the nearest to the cause.
struct Failure {
    QString text;
    int pieces = 0;  // of the whole tile

    // Counts one piece, and is true from number 300,001 on. The call inside is there to record the
    // reason; its false is turned round.
    bool isTooMany() { return ++pieces > MostPieces && !(*this)("more pieces than a map has"); }
    bool operator()(const char* reason)
    {
        if (text.isEmpty())
            text = QString::fromLatin1(reason);
        return false;
    }
};

// If several kinds are given, the last one stands; with no known kind the value stays invalid. A
// cut value does not stop the layer at once: readLayer() finds the recorded reason at its end.
QVariant readValue(QByteArrayView bytes, Failure& fail)
{
    ProtobufReader reader(bytes);
    QVariant value;
    while (reader.next()) {
        using R = ProtobufReader;
        if (reader.is(1, R::Bytes))
            value = QString::fromUtf8(reader.bytes());
        else if (reader.is(2, R::Fixed32))
            value = reader.fixed<float>();
        else if (reader.is(3, R::Fixed64))
            value = reader.fixed<double>();
        else if (reader.is(4, R::Varint))
            value = qint64(reader.number());
        else if (reader.is(5, R::Varint))
            value = reader.number();
        else if (reader.is(6, R::Varint))
            value = R::signedOf(reader.number());
        else if (reader.is(7, R::Varint))
            value = reader.number() != 0;
        else
            reader.skip();
    }
    if (reader.failed())
        fail("a value is cut");
    return value;
}

// The type of the feature must be set already, as it decides which commands are allowed and how
// points are grouped into parts.
bool readGeometry(QByteArrayView bytes, TileFeature& feature, Failure& fail)
{
    enum { MoveTo = 1, LineTo = 2, ClosePath = 7 };
    ProtobufReader reader(bytes);
    // The pen. Points are given as steps from the one before, and its position carries over from
    // part to part.
    qint64 x = 0;
    qint64 y = 0;
    const auto readPoints = [&](quint64 count, std::vector<QPoint>& into) {
        // A coordinate takes at least one byte, so a count beyond half of the remaining bytes
        // cannot be true. This has to come before reserve(), which would ask for as much memory as
        // the count claims.
        if (count > quint64(reader.remaining()) / 2)
            return fail("more points than bytes");
        into.reserve(into.size() + count);
        for (quint64 i = 0; i < count; ++i) {
            x += ProtobufReader::signedOf(quint32(reader.number()));
            y += ProtobufReader::signedOf(quint32(reader.number()));
            // Checked after each step, so that the sums stay far within 64 bits and the point fits
            // into an int.
            if (reader.failed() || std::abs(x) > FarthestCoordinate || std::abs(y) > FarthestCoordinate)
                return fail("a point lies out of reach");
            into.emplace_back(int(x), int(y));
        }
        return true;
    };
    while (!reader.atEnd()) {
        const quint64 command = reader.number();
        // The low three bits are the command, the rest is its count: 26 is 3 * 8 + 2, a LineTo
        // with three points.
        const quint64 count = command >> 3;
        switch (command & 7) {
        case MoveTo:
            if (feature.type != TileFeature::Point || feature.parts.empty()) {
                if (fail.isTooMany())
                    return false;
                feature.parts.emplace_back();
            }
            if (!count || (feature.type != TileFeature::Point && count != 1))
                return fail("a line begins at several points");
            if (!readPoints(count, feature.parts.back()))
                return false;
            break;
        case LineTo:
            if (feature.type == TileFeature::Point || feature.parts.empty())
                return fail("a line without a beginning");
            if (!readPoints(count, feature.parts.back()))
                return false;
            break;
        case ClosePath:
            if (feature.type != TileFeature::Polygon || feature.parts.empty())
                return fail("something other than a ring is closed");
            break;
        default:
            return fail("an unknown drawing command");
        }
    }
    return !reader.failed() || fail("a geometry is cut");
}

bool readFeature(QByteArrayView bytes, TileFeature& feature, Failure& fail)
{
    ProtobufReader reader(bytes);
    QByteArrayView geometry;
    while (reader.next()) {
        if (reader.is(1, ProtobufReader::Varint)) {
            feature.id = reader.number();
        } else if (reader.is(2, ProtobufReader::Bytes)) {
            ProtobufReader tags(reader.bytes());
            while (!tags.atEnd())
                feature.tags.push_back(quint32(std::min<quint64>(tags.number(), 0xffffffffu)));
            if (tags.failed() || feature.tags.size() % 2)
                return fail("a tag is cut");
        } else if (reader.is(3, ProtobufReader::Varint)) {
            const quint64 type = reader.number();
            feature.type = type <= TileFeature::Polygon ? TileFeature::Type(type) : TileFeature::Unknown;
        } else if (reader.is(4, ProtobufReader::Bytes)) {
            // Kept until all fields are read, since the type that it depends on may come later.
            geometry = reader.bytes();
        } else {
            reader.skip();
        }
    }
    if (reader.failed())
        return fail("a feature is cut");
    // A type of later versions is kept without its geometry.
    return feature.type == TileFeature::Unknown || readGeometry(geometry, feature, fail);
}

bool readLayer(QByteArrayView bytes, TileLayer& layer, Failure& fail)
{
    ProtobufReader reader(bytes);
    quint64 version = 1;
    while (reader.next()) {
        if (fail.isTooMany())
            return false;
        if (reader.is(1, ProtobufReader::Bytes)) {
            layer.name = QString::fromUtf8(reader.bytes());
        } else if (reader.is(2, ProtobufReader::Bytes)) {
            if (!readFeature(reader.bytes(), layer.features.emplace_back(), fail))
                return false;
        } else if (reader.is(3, ProtobufReader::Bytes)) {
            layer.keys += QString::fromUtf8(reader.bytes());
        } else if (reader.is(4, ProtobufReader::Bytes)) {
            layer.values.push_back(readValue(reader.bytes(), fail));
        } else if (reader.is(5, ProtobufReader::Varint)) {
            const quint64 extent = reader.number();
            if (extent == 0 || extent > quint64(FarthestCoordinate))
                return fail("a layer without a usable extent");
            layer.extent = int(extent);
        } else if (reader.is(15, ProtobufReader::Varint)) {
            version = reader.number();
        } else {
            reader.skip();
        }
    }
    if (reader.failed())
        return fail("a layer is cut");
    if (version > 2)
        return fail("a layer of an unknown version");
    // Only now are all keys and values known, as they may follow the features that point to them.
    for (const TileFeature& feature : layer.features) {
        for (size_t i = 0; i < feature.tags.size(); i += 2) {
            if (feature.tags[i] >= size_t(layer.keys.size()) || feature.tags[i + 1] >= layer.values.size())
                return fail("a tag points nowhere");
        }
    }
    return fail.text.isEmpty();
}

}  // namespace

// Compares the keys tag by tag, and the first match wins. Indices are used unchecked, so the
// feature must belong to this layer and have passed the check at the end of readLayer().
QVariant TileLayer::value(const TileFeature& feature, QStringView key) const
{
    for (size_t i = 0; i + 1 < feature.tags.size(); i += 2) {
        if (keys[feature.tags[i]] == key)
            return values[feature.tags[i + 1]];
    }
    return {};
}

TileDecoding decodeTile(QByteArrayView bytes)
{
    TileDecoding result;
    Failure fail;
    ProtobufReader reader(bytes);
    while (reader.next()) {
        if (fail.isTooMany())
            break;
        if (reader.is(3, ProtobufReader::Bytes)) {
            if (!readLayer(reader.bytes(), result.tile.layers.emplace_back(), fail))
                break;
        } else {
            reader.skip();
        }
    }
    if (reader.failed())
        fail("the tile is cut");
    if (!fail.text.isEmpty())
        return {{}, fail.text};
    return result;
}

}  // namespace Engine
