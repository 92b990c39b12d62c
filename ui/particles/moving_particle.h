#pragma once
#include "engine/ui/motion/particle_system.h"

namespace UI {

// Leads the particles of its object from one place of the screen to another: each arrives when its life ends.
class MovingParticle : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    void Initialize(const QPointF& begin, const QPointF& end, double dur);

protected:
    void onCreated() override;
    void onLateFrame(float frameTime) override;

private:
    QPointF beginPosition;
    QPointF endPosition;
    double duration = 0;
    double globalTimer = 0;
    Engine::ParticleSystem* system = nullptr;
};

}  // namespace UI
