#pragma once
#include "core/config/interface_names.h"
#include "engine/async/task.h"
#include "ui/particles/particle_templates.h"
#include "ui/particles/particles_canvas.h"

#include <QMap>

#include <map>
#include <memory>

namespace Engine {
class Configs;
}

namespace UI::Particles {

// Plays the bursts that follow a reward. One for the session:
//
//     const auto& particles = *UIParticleController::OfSession;
//     const QPointF end = particles.Positions.at(type)->screenPosition();
//     co_await particles.ExecuteParticle(type, std::make_shared<DynamicParticle>(button->screenPosition(), end));
//
// Without its configuration it logs so, and every burst is over at once.
class UIParticleController {
public:
    static inline std::shared_ptr<UIParticleController> OfSession;

    explicit UIParticleController(Engine::Configs& configs);

    // Done when the burst is over. Bursts may overlap.
    Engine::Task<> ExecuteParticle(Core::Particles::ParticleType type, std::shared_ptr<const IParticle> config) const;

    // Where the bursts of each type arrive.
    std::map<Core::Particles::ParticleType, Engine::Ref<Engine::Behaviour>> Positions;

private:
    QMap<Core::Particles::ParticleType, QString> particlesTemplates;
    Engine::Ref<ParticlesScreenCanvas> screenCanvas;
};

}  // namespace UI::Particles
