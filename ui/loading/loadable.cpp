/*
 * Two ways to show that something loads, started and stopped through the same calls. The ring's
 * timeline is built once at creation and runs without end, so Play restarts it and Stop, also
 * called on disabling, merely pauses it. The GIF passes both calls to its picture.
 */
#include "ui/loading/loadable.h"

#include "core/assets/gif_image.h"

namespace UI {

using Engine::Tween;

void DefaultLoadable::onCreated()
{
    Engine::Behaviour::onCreated();
    auto* const mask = get<Engine::Image>();
    // Without both pictures no steps are added to the timeline.
    if (!fill || !mask)
        return;
    sequence = Engine::Timeline(this);
    sequence.append(Tween::fill(fill, 0.3, 0.15))
        .append(Tween::fill(fill, 1, 0.77))
        .join(Tween::fill(mask, 0.3, 0.77))
        .append(Tween::fill(mask, 0, 0.33))
        .loops(Engine::Timeline::Endless)
        .keep()
        .play();
}

void DefaultLoadable::onDisabled()
{
    Stop();
    Engine::Behaviour::onDisabled();
}

void GifLoadable::onCreated()
{
    Engine::Behaviour::onCreated();
    gifImage = get<Core::GifImage>();
}

void GifLoadable::Play()
{
    if (gifImage)
        gifImage->Play();
}

void GifLoadable::Stop()
{
    if (gifImage)
        gifImage->Stop();
}

}  // namespace UI
