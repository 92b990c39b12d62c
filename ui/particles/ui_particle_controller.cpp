#include "ui/particles/ui_particle_controller.h"

#include "core/config/look/particles_config.h"
#include "engine/config/configs.h"
#include "ui/navigation/config/layout_reference.h"
#include "ui/particles/particle_burst.h"

namespace Particles {

UIParticleController::UIParticleController(Configs& configs)
{
    const auto* const config = configs.GetConfig<Config::ParticlesConfig>();
    if (!config) {
        qCritical("No particles config!");
        return;
    }
    particlesTemplates = config->ParticleTemplates();
    const Engine::Behaviour* const canvas =
        Engine::Scene::instance().copy(Config::LayoutFile{config->Canvas()}.toTemplate(), nullptr);
    screenCanvas = canvas ? canvas->get<UI::ParticlesScreenCanvas>() : nullptr;
    if (!screenCanvas) {
        qCritical("No particles screen component found!");
        return;
    }
    const auto arrive = [this](Engine::Behaviour* target, ParticleType clicked, ParticleType collected) {
        Positions[clicked] = target;
        Positions[collected] = target;
    };
    using enum ParticleType;
    arrive(screenCanvas->CashPosition(), CashClickedStationary, CashCollectedDynamic);
    arrive(screenCanvas->CoinsPosition(), CoinsClickedStationary, CoinsCollectedDynamic);
    arrive(screenCanvas->InfluPosition(), InfluenceClickedStationary, InfluenceCollectedDynamic);
}

Engine::Task<> UIParticleController::ExecuteParticle(ParticleType type,
                                                     std::shared_ptr<const Templates::IParticle> config) const
{
    const QString name = Engine::enumName(type);
    if (!config) {
        qCritical("No config supplied for type: %s", qPrintable(name));
        co_return;
    }
    if (!screenCanvas)
        co_return;
    const QString layout = particlesTemplates.value(type);
    if (layout.isEmpty()) {
        qCritical("No particles with specified type: %s", qPrintable(name));
        co_return;
    }
    const Engine::Behaviour* const burst =
        Engine::Scene::instance().copy(Config::LayoutFile{layout}.toTemplate(), screenCanvas->SpawnParent());
    if (auto* const particle = burst ? burst->get<UI::Particle>() : nullptr)
        co_await particle->Execute(config);
}

}  // namespace Particles
