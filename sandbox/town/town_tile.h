#pragma once
#include <QByteArray>

namespace Sandbox {

// A vector tile (open protobuf encoding, version 2.1) of a town that covers the earth. It depends on the address of the
// tile alone: the same after a restart, and neighbours meet without a seam. Safe from any thread.
// Layers: water, landuse, road, building, tree, place. An address outside the zoom gives an empty answer.
QByteArray townTile(int zoom, int column, int row);

constexpr int TownMaximumZoom = 16;

}  // namespace Sandbox
