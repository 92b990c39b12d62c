#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/motion/particle_system.h"
#include "ui/particles/particle_templates.h"

namespace UI {

// One burst of currency signs. The layouts of the bursts have it on their root, which is destroyed with the burst.
class Particle : public Engine::Behaviour {
    Q_OBJECT
    QML_NAMED_ELEMENT(ParticleBurst)
    LAYOUT_PART(Engine::ParticleSystem, system)

public:
    static constexpr double MIN_PARTICLE_TIMER = 10;  // seconds that a burst lasts at most

    using Engine::Behaviour::Behaviour;
    // Done when the burst is over.
    virtual Engine::Task<> Execute(std::shared_ptr<const IParticle> particle);
    // Seconds that a burst of a configured system lasts.
    static double LastingTime(const Engine::ParticleSystem& system);
};

}  // namespace UI
