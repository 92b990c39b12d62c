#pragma once
#include "engine/ui/look/image.h"

namespace Engine {

// A picture on the map. It is as large as its sprite (a hundred units for each of the sprite's own), lies with the
// sprite's pivot on its place, and hides its neighbours of lower order.
class WorldSprite : public Engine::Image {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int order READ order WRITE setOrder FINAL)

public:
    explicit WorldSprite(QQuickItem* parent = nullptr);
    int order() const { return int(z()); }
    void setOrder(int order) { setZ(order); }
};

}  // namespace Engine
