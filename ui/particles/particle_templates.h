#pragma once
#include <QPointF>

namespace Engine {
class Behaviour;
class ParticleSystem;
}  // namespace Engine

// What callers say about a burst. Positions are those of the screen.
namespace UI {

class IParticle {
public:
    virtual ~IParticle() = default;
    // Prepares the object of the burst and its particle system.
    virtual void Configure(Engine::Behaviour* object, Engine::ParticleSystem* system) const = 0;

    int SimulationSpeed = 1;
};

// In one place.
class StaticParticle : public IParticle {
public:
    explicit StaticParticle(const QPointF& begin = {}) : BeginPosition(begin) { SimulationSpeed = 5; }
    void Configure(Engine::Behaviour* object, Engine::ParticleSystem* system) const override;

    QPointF BeginPosition;
};

// From one place to another.
class DynamicParticle : public StaticParticle {
public:
    explicit DynamicParticle(const QPointF& begin = {}, const QPointF& end = {})
        : StaticParticle(begin), EndPosition(end)
    {
        SimulationSpeed = 15;
    }
    void Configure(Engine::Behaviour* object, Engine::ParticleSystem* system) const override;

    QPointF EndPosition;
};

}  // namespace UI
