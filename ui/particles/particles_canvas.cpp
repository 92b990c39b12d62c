#include "ui/particles/particles_canvas.h"

#include "ui/bars/bar_places.h"

namespace Particles::UI {

void ParticlesBar::onCreated()
{
    Engine::Behaviour::onCreated();
    connect(object(), &Engine::Behaviour::rectChanged, this, &ParticlesBar::arrange);
    arrange();
}

void ParticlesBar::arrange() { ::UI::BarPlaces::arrange(*object(), cashButton, coinsButton, influenceButton); }

}  // namespace Particles::UI
