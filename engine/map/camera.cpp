/*
 * Registers every camera for as long as it lives, in the order of construction, so that main() can
 * pick the first suitable one; lens() combines a camera's transform and field of view with the
 * current screen size.
 */
#include "engine/map/camera.h"

#include "engine/object/scene.h"

#include <QQuickWindow>

namespace Engine {
namespace {

std::vector<Camera*>& all()
{
    static std::vector<Camera*> cameras;
    return cameras;
}

}  // namespace

Camera::Camera(QQuickItem* parent) : Behaviour(parent) { all().push_back(this); }

Camera::~Camera() { std::erase(all(), this); }

Camera* Camera::main()
{
    for (Camera* camera : all()) {
        if (camera->isForMap() && camera->isSeeing())
            return camera;
    }
    return nullptr;
}

Lens Camera::lens() const
{
    // Used while there is neither a window nor a stage with a width.
    QSizeF screen(1080, 1920);
    if (window())
        screen = window()->size();
    else if (const QQuickItem* const stage = Scene::instance().stage(); stage && stage->width() > 0)
        screen = stage->size();
    return Lens(transform.position(), transform.right(), transform.up(), transform.forward(), m_fieldOfView, screen);
}

}  // namespace Engine
