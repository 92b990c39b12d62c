/*
 * Plays a burst that flies to a counter or goes off on it. Both functions rely on
 * playWithCounter(), which finds the counter in the session's controller, builds the burst and
 * waits until the controller has played it.
 */
#include "ui/particles/counter_bursts.h"

#include "ui/particles/ui_particle_controller.h"

namespace UI::Particles {
namespace {

// The counter's place is the burst's last argument.
template <class Burst, class... Places>
Engine::Task<> playWithCounter(Core::Particles::ParticleType type, std::optional<int> speed, Places... places)
{
    const auto particles = UIParticleController::OfSession;
    if (!particles)
        co_return;
    const auto counter = particles->Positions.find(type);
    if (counter == particles->Positions.end() || !counter->second)
        co_return;
    // For a flying burst this gives start and end, for a stationary one just the start. Without a
    // given speed, the burst keeps its own: 15 or 5.
    const auto burst = std::make_shared<Burst>(places..., counter->second->screenPosition());
    burst->SimulationSpeed = speed.value_or(burst->SimulationSpeed);
    co_await particles->ExecuteParticle(type, burst);
}

}  // namespace

Engine::Task<> flyToCounter(Core::Particles::ParticleType type, QPointF from, std::optional<int> speed)
{
    return playWithCounter<DynamicParticle>(type, speed, from);
}

Engine::Task<> burstAtCounter(Core::Particles::ParticleType type, std::optional<int> speed)
{
    return playWithCounter<StaticParticle>(type, speed);
}

}  // namespace UI::Particles
