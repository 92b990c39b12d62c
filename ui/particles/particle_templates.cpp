/*
 * Transfers a burst's speed and start place to its object and switches emission on. A flying burst
 * also gets a MovingParticle, which takes the system's duration as its travel time.
 */
#include "ui/particles/particle_templates.h"

#include "ui/particles/moving_particle.h"

namespace UI {

void StaticParticle::Configure(Engine::Behaviour* object, Engine::ParticleSystem* system) const
{
    system->simulationSpeed = SimulationSpeed;
    system->emissionEnabled = true;
    object->setScreenPosition(BeginPosition);
}

void DynamicParticle::Configure(Engine::Behaviour* object, Engine::ParticleSystem* system) const
{
    StaticParticle::Configure(object, system);
    auto* const mover = new MovingParticle;
    object->addComponent(mover);
    mover->Initialize(BeginPosition, EndPosition, system->duration);
}

}  // namespace UI
