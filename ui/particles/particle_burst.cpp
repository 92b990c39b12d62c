/*
 * Plays one burst on its own object and destroys that object after a time computed from the
 * system's settings.
 */
#include "ui/particles/particle_burst.h"

#include "engine/async/waits.h"

#include <cmath>

namespace UI {

double Particle::LastingTime(const Engine::ParticleSystem& system)
{
    const double emitted = system.rateOverTime > 0 ? system.duration / system.rateOverTime : system.maxParticles;
    const double counted = std::clamp(emitted, 0.0, double(system.maxParticles));
    // With no rate, 20 particles, a start lifetime of 3 and speed 5, this is 1 * 20 / 10 = 2
    // seconds.
    const double seconds = (system.startLifetime - 2) * counted / (2 * system.simulationSpeed);
    return std::floor(std::clamp(seconds, 0.0, MIN_PARTICLE_TIMER) * 1000) / 1000;
}

Engine::Task<> Particle::Execute(std::shared_ptr<const IParticle> particle)
{
    // Comes first, because LastingTime() divides by the speed set here.
    particle->Configure(object(), system);
    object()->setActive(true);
    system->play();
    co_await Engine::delay(LastingTime(*system));
    object()->destroy();
}

}  // namespace UI
