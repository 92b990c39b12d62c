#pragma once
#include "engine/object/behaviour.h"

#include <QRectF>

namespace Engine {

// Where those canvases lie that no other is above: in the window without notches and the system's bars. In pixels from
// the lower left, as Behaviour::screenPosition counts; Canvas::rootSize tells its size in layout units.
QRectF roomInWindow();

// In the `components` list of such a canvas: it fills the whole window, for what may be cut at the edges.
class WholeWindow : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Behaviour::Behaviour;
};

}  // namespace Engine
