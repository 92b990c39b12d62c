/*
 * Creates the canvas for bursts and plays them on it. The constructor loads the layouts and
 * records in Positions where each type has its counter; ExecuteParticle() then copies the layout
 * of the wanted type under the canvas and lets its Particle component run the burst to the end.
 * Callers read Positions first to build a burst's settings.
 */
#include "ui/particles/ui_particle_controller.h"

#include "core/config/look/particles_config.h"
#include "engine/config/configs.h"
#include "engine/text/logging.h"
#include "ui/navigation/config/layout_reference.h"
#include "ui/particles/particle_burst.h"

namespace UI::Particles {

UIParticleController::UIParticleController(Engine::Configs& configs)
{
    const auto* const config = configs.GetConfig<Core::ParticlesConfig>();
    if (!config) {
        Engine::Log::error("No particles config!");
        return;
    }
    particlesTemplates = config->ParticleTemplates();
    const Engine::Behaviour* const canvas =
        Engine::Scene::instance().copy(LayoutFile{config->Canvas()}.ToTemplate(), nullptr);
    screenCanvas = canvas ? canvas->get<ParticlesScreenCanvas>() : nullptr;
    // Returning here leaves Positions without targets, so bursts bound to a counter end before
    // they reach ExecuteParticle().
    if (!screenCanvas) {
        Engine::Log::error("No particles screen component found!");
        return;
    }
    const auto arrive = [this](Engine::Behaviour* target, Core::Particles::ParticleType clicked,
                               Core::Particles::ParticleType collected) {
        // Both types of a currency share one target, so a stationary burst goes off where a flying
        // one arrives.
        Positions[clicked] = target;
        Positions[collected] = target;
    };
    using enum Core::Particles::ParticleType;
    arrive(screenCanvas->CashPosition(), CashClickedStationary, CashCollectedDynamic);
    arrive(screenCanvas->CoinsPosition(), CoinsClickedStationary, CoinsCollectedDynamic);
    arrive(screenCanvas->InfluPosition(), InfluenceClickedStationary, InfluenceCollectedDynamic);
}

Engine::Task<> UIParticleController::ExecuteParticle(Core::Particles::ParticleType type,
                                                     std::shared_ptr<const IParticle> config) const
{
    const QString name = Engine::enumName(type);
    if (!config) {
        Engine::Log::error("No config supplied for type: {0}", name);
        co_return;
    }
    // Silent, since the constructor has already logged why there is no canvas.
    if (!screenCanvas)
        co_return;
    const QString layout = particlesTemplates.value(type);
    if (layout.isEmpty()) {
        Engine::Log::error("No particles with specified type: {0}", name);
        co_return;
    }
    // Each burst gets a fresh copy, so several may play at once; Particle::Execute() destroys the
    // copy when its time is up.
    const Engine::Behaviour* const burst =
        Engine::Scene::instance().copy(LayoutFile{layout}.ToTemplate(), screenCanvas->SpawnParent());
    if (auto* const particle = burst ? burst->get<Particle>() : nullptr)
        co_await particle->Execute(config);
}

}  // namespace UI::Particles
