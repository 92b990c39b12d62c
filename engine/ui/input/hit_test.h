#pragma once
#include <QPointF>

namespace Engine {

class Behaviour;

// The object whose surface is the topmost one at a point of the window (Qt's coordinates, y downward), or none.
// Canvases are met in the order in which they are drawn.
Behaviour* topmostObjectAt(const QPointF& scenePoint);

// Whether a canvas above its own, the edge of a list or that of the window hides this point of an object. What lies on
// its own canvas is left out: this is asked for many objects, and that search is dear.
bool isHiddenAt(const Behaviour* object, const QPointF& scenePoint);

}  // namespace Engine
