#pragma once
#include "engine/map/camera.h"
#include "engine/map/lens.h"
#include "engine/map/world_transform.h"
#include "engine/reactive/event.h"
#include "engine/ui/input/in_the_world.h"

#include <optional>

namespace Engine {

// Gives an object a place in the world: it is drawn upright on the screen where the main camera sees that place,
// smaller the farther it is, nearer ones over farther ones. Stands alone or in an object's `components`.
//
// It tells on changes only, and only in the world phase, whether the object can be seen. A new or hidden one counts as
// unseen, without a word, and while the camera is off or draws nothing, nothing changes. What is watched is the area of
// the object, whether it shows anything there or not.
class WorldPlace : public Engine::Behaviour, public InTheWorld {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(qreal unitsPerWorldUnit READ unitsPerWorldUnit WRITE setUnitsPerWorldUnit FINAL)
    Q_PROPERTY(int order READ order WRITE setOrder FINAL)

public:
    explicit WorldPlace(QQuickItem* parent = nullptr);
    ~WorldPlace() override;

    WorldTransform transform;

    // How many layout units of the object are one world unit long at the scale 1.
    qreal unitsPerWorldUnit() const { return m_unitsPerWorldUnit; }
    void setUnitsPerWorldUnit(qreal units) { m_unitsPerWorldUnit = units; }
    // Higher ones are drawn over lower ones, whatever their distance.
    int order() const { return m_order; }
    void setOrder(int order) { m_order = order; }

    // Seen by this camera instead of the main one.
    void setCamera(Camera* camera) { m_camera = camera; }

    bool isSeen() const { return m_seen; }
    Event<> becameVisible;
    Event<> becameInvisible;

    // As the camera saw it in the last world phase.
    bool isOnScreen() const { return m_onScreen; }
    // Those of a greater depth are drawn first.
    float depth() const { return m_depth; }

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    friend class World;
    // All that decides where it is drawn.
    struct View {
        Lens lens;
        QVector3D position;
        float scale = 0;
        QRectF outer;  // the window, as its parent has it
        QSizeF size;
        QPointF pivot;
        int order = 0;
        bool isDrawn = false;
        bool operator==(const View&) const = default;
    };

    const Camera* camera() const;
    // False when nothing has changed since the last time.
    bool project(const Lens& lens, const QRectF& outer, bool drawing);
    void conceal();
    // The last projection found it in its place, but not to be drawn.
    bool isLeftOut() const { return m_view && !m_view->isDrawn; }
    void tell();

    std::optional<Ref<Camera>> m_camera;
    std::optional<View> m_view;
    qreal m_unitsPerWorldUnit = 10;
    float m_depth = 0;
    int m_order = 0;
    bool m_onScreen = false;
    bool m_seen = false;
};

}  // namespace Engine
