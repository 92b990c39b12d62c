#pragma once
#include <QHashFunctions>

namespace Engine {

// Address of a tile: at zoom z the earth is 2^z columns wide and as many rows high, from the north-west.
struct TileId {
    int zoom = 0;
    int column = 0;
    int row = 0;

    bool operator==(const TileId&) const = default;
    TileId parent() const { return {zoom - 1, column >> 1, row >> 1}; }
    bool covers(const TileId& other) const
    {
        const int steps = other.zoom - zoom;
        return steps >= 0 && other.column >> steps == column && other.row >> steps == row;
    }
};

inline size_t qHash(const TileId& id, size_t seed = 0) { return qHashMulti(seed, id.zoom, id.column, id.row); }

}  // namespace Engine
