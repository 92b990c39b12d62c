#pragma once
#include "engine/map/map_view.h"

namespace Map {

// A map of the tiles that MapConfig names.
class TownView : public Engine::MapView {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::MapView::MapView;

protected:
    void onCreated() override;
};

}  // namespace Map
