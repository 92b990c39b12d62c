#pragma once
#include "engine/ui/look/mesh.h"

namespace Engine {

// A rectangle with a radius for each corner (top left, top right, bottom left, bottom right).
struct RoundedRect {
    QRectF rect;
    std::array<qreal, 4> radii{};
    qreal border = 0;
    std::array<quint8, 4> line{};
    qreal softness = 0;  // of a shadow: how far it reaches to both sides of the edge
};

// Adds it to a mesh, a quarter for each corner. `look` gives the colour and the place in the texture at a point of the
// item.
void addRounded(Mesh& mesh, const RoundedRect& shape, const std::function<void(Vertex&)>& look);

}  // namespace Engine
