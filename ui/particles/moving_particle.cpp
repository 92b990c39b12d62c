/*
 * Places each particle on a straight line according to the life it has left, once per frame, until
 * the duration set by Initialize() has passed.
 */
#include "ui/particles/moving_particle.h"

#include <cmath>

namespace UI {

void MovingParticle::onCreated()
{
    Engine::Behaviour::onCreated();
    system = get<Engine::ParticleSystem>();
    // Without a particle system no frames are asked for, as onLateFrame() uses the pointer
    // unchecked.
    setTicking(system);
}

void MovingParticle::Initialize(const QPointF& begin, const QPointF& end, double dur)
{
    beginPosition = begin;
    endPosition = end;
    duration = dur;
}

void MovingParticle::onLateFrame(float frameTime)
{
    Engine::Behaviour::onLateFrame(frameTime);
    globalTimer += frameTime;
    if (globalTimer > duration)
        return setTicking(false);
    constexpr double NEAR = 0.1;
    const QPointF begin = system->fromScreen(beginPosition);
    const QPointF end = system->fromScreen(endPosition);
    std::vector<Engine::Particle> particles = system->particles();
    for (Engine::Particle& particle : particles) {
        const QPointF way = particle.position - end;
        // With a duration of 2 and 0.5 left, a particle is a quarter of the way short of the end.
        if (std::hypot(way.x(), way.y()) > NEAR)
            particle.position = end + (begin - end) * std::clamp(particle.remainingLifetime / duration, 0.0, 1.0);
    }
    system->setParticles(std::move(particles));
}

}  // namespace UI
