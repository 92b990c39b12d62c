/*
 * Runs a list of effects on a button or toggle and decides when they play. onCreated() goes from
 * the base down: the base fetches the animation settings, the middle classes find the control, and
 * the last ones add effects with those durations. Derived versions must therefore call their base
 * first. After that, pointer events drive the resizing kinds, and being enabled or disabled drives
 * the shimmering one.
 */
#include "ui/buttons/composite_selectable.h"

#include "core/config/look/button_animation_config.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "ui/buttons/behaviours/button_behaviours.h"

namespace UI {

void CompositeSelectable::onCreated()
{
    Engine::Behaviour::onCreated();
    Engine::Configs& configs = Core::GameSession::Configs();
    animationConfig = configs.GetConfig<Core::ButtonAnimationConfig>();
    if (!animationConfig)
        Engine::Log::error("No config with name: ButtonAnimationConfig");
}

const Core::ButtonAnimationConfig& CompositeSelectable::config() const
{
    // Static, because callers get a reference that has to outlive this call.
    static const Core::ButtonAnimationConfig defaults;
    return animationConfig ? *animationConfig : defaults;
}

void CompositeSelectable::Play()
{
    for (const auto& effect : behaviours)
        effect->Play();
}

void CompositeSelectable::Stop()
{
    for (const auto& effect : behaviours)
        effect->Stop();
}

void CompositeButton::onCreated()
{
    CompositeSelectable::onCreated();
    button = get<Engine::Button>();
}

void CompositeToggle::onCreated()
{
    CompositeSelectable::onCreated();
    toggle = get<Engine::Toggle>();
}

void ResizableCompositeButton::onCreated()
{
    CompositeButton::onCreated();
    auto resize = std::make_unique<ResizeBehaviour>(object(), scale);
    resize->Time = config().UpScaleDuration;
    AddBehaviour(std::move(resize));
}

void ResizableCompositeButton::onPointerDown(const Engine::PointerEvent& event)
{
    // A press that cannot become a click, or one on a control that is not interactable, does not
    // grow it. The release calls Stop() in any case, which does nothing to an object of normal
    // size.
    if (event.mayClick && Button() && Button()->isInteractable())
        Play();
}

void ResizableCompositeButton::onPointerUp(const Engine::PointerEvent&) { Stop(); }

// The finger's end is not heard then.
void ResizableCompositeButton::onDisabled()
{
    Stop();
    CompositeButton::onDisabled();
}

void ResizableCompositeToggle::onCreated()
{
    CompositeToggle::onCreated();
    auto resize = std::make_unique<ResizeBehaviour>(object(), scale);
    resize->Time = config().UpScaleDuration;
    AddBehaviour(std::move(resize));
}

void ResizableCompositeToggle::onPointerDown(const Engine::PointerEvent& event)
{
    if (event.mayClick && Toggle() && Toggle()->isInteractable())
        Play();
}

void ResizableCompositeToggle::onPointerUp(const Engine::PointerEvent&) { Stop(); }

void ResizableCompositeToggle::onDisabled()
{
    Stop();
    CompositeToggle::onDisabled();
}

void IdleShimmerCompositeButton::onCreated()
{
    CompositeButton::onCreated();
    // With no shine the list stays empty, and Play() and Stop() then have nothing to run.
    if (!shineImage)
        return;
    auto shimmer = std::make_unique<ShimmerBehaviour>(shineImage);
    // Set before the first Play(), since the shimmer builds its timelines then and reads the times
    // only once.
    shimmer->Time = config().ShineImageDuration;
    shimmer->LoopTime = config().LoopTime;
    AddBehaviour(std::move(shimmer));
}

void IdleShimmerCompositeButton::onEnabled()
{
    CompositeButton::onEnabled();
    // Runs each time the button is enabled, so the shine starts over with its first wait. Without
    // autoPlay, Stop() hides a shine that the layout may show.
    if (autoPlay)
        Play();
    else
        Stop();
}

void IdleShimmerCompositeButton::onDisabled()
{
    Stop();
    CompositeButton::onDisabled();
}

}  // namespace UI
