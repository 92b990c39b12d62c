#pragma once
#include "core/config/interface_names.h"
#include "engine/async/task.h"

#include <QPointF>

#include <optional>

// Bursts that have to do with a counter of the top bar. Where no bar has told its place they are over at once.
namespace UI::Particles {

// From a place of the screen to the counter.
Engine::Task<> flyToCounter(Core::Particles::ParticleType type, QPointF from, std::optional<int> speed = {});
Engine::Task<> burstAtCounter(Core::Particles::ParticleType type, std::optional<int> speed = {});

}  // namespace UI::Particles
