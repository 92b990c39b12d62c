/*
 * Arranges the three targets once at creation and again when the object's rectangle changes, so
 * they follow a resize.
 */
#include "ui/particles/particles_canvas.h"

#include "ui/bars/bar_places.h"

namespace UI {

void ParticlesBar::onCreated()
{
    Engine::Behaviour::onCreated();
    connect(object(), &Engine::Behaviour::rectChanged, this, &ParticlesBar::arrange);
    arrange();
}

void ParticlesBar::arrange() { BarPlaces::Arrange(*object(), cashButton, coinsButton, influenceButton); }

}  // namespace UI
