#pragma once
#include <QPointF>

#include <vector>

namespace Engine {

using Ring = std::vector<QPointF>;

// Twice the signed area; positive when the ring runs clockwise with y downward.
double doubleArea(const Ring& ring);

// Cuts a polygon into triangles. The first ring is its outline, the others are holes; either may run either way.
// Gives three indices a triangle into the points of all rings, one after another. A crossing or degenerate outline
// gives some covering of it, never an endless search.
// `steps` is what the search may cost, and is counted down: a few for each pair of corners. Once it is used up, holes
// are left out and corners are cut off as they come.
std::vector<quint32> triangulate(const std::vector<Ring>& rings, qint64& steps);

}  // namespace Engine
