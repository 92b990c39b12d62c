/*
 * Fades a CanvasGroup by its alpha and switches its input along with it. Both directions first
 * stop the tween on the group, so that a reversal halfway does not leave two of them pulling at
 * the same alpha.
 */
#include "ui/animation/fading_transition.h"

#include "engine/ui/layout/canvas_group.h"
#include "engine/ui/motion/timeline.h"

namespace UI {

Engine::CanvasGroup* FadingTransition::CanvasGroup()
{
    // Looked up on first use and then kept; a lookup that finds nothing is repeated on the next
    // call.
    if (!canvasGroup)
        canvasGroup = get<Engine::CanvasGroup>();
    return canvasGroup;
}

void FadingTransition::SetVisibility(bool isVisible, std::optional<double> transitionDuration)
{
    if (isVisible)
        FadeIn(transitionDuration);
    else
        FadeOut(transitionDuration);
}

void FadingTransition::FadeIn(std::optional<double> transitionDuration)
{
    Engine::CanvasGroup* const group = CanvasGroup();
    Engine::Tween::stop(group);
    // Pointers are caught from the start, but the panel reacts only at the end of the fade.
    group->setCatchPointers(true);
    // An empty optional does not equal 0, so it goes on to the tween with the layout's duration,
    // 0.5 by default.
    if (transitionDuration == 0) {
        group->setAlpha(1);
        group->setInteractable(true);
        return;
    }
    Engine::Tween::alpha(group, 1, transitionDuration.value_or(fadeTransitionDuration))
        .onComplete([group] { group->setInteractable(true); })
        .start();
}

void FadingTransition::FadeOut(std::optional<double> transitionDuration)
{
    Engine::CanvasGroup* const group = CanvasGroup();
    Engine::Tween::stop(group);
    group->setInteractable(false);
    // What cannot be seen must not stop a finger that means something behind it.
    group->setCatchPointers(false);
    if (transitionDuration == 0)
        group->setAlpha(0);
    else
        Engine::Tween::alpha(group, 0, transitionDuration.value_or(fadeTransitionDuration)).start();
}

}  // namespace UI
