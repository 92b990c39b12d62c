#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas_group.h"

namespace Map {

// Covers the map until it stands.
class MapLoadingUI : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::CanvasGroup, cover)

public:
    static constexpr double FADE_OUT_DURATION_SECONDS = 0.5;

    using Engine::Behaviour::Behaviour;
    void SetLoading(bool isLoading);
};

}  // namespace Map
