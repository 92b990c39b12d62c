#pragma once
#include <QPointF>

namespace Engine {

class Behaviour;

// The object whose surface is the topmost one at a point of the window (Qt's coordinates, y downward), or none.
// Canvases are met in the order in which they are drawn.
Behaviour* topmostObjectAt(const QPointF& scenePoint);

}  // namespace Engine
