/*
 * Slides and fades a list's header out as the player reads on, and back in when the list turns
 * round or nears its top. OnScrollHeaderAnimation decides from the direction and the list's y,
 * ForceShowAnimation and Hide build their timelines through moveTo, and the flags change as those
 * timelines start and finish. isVisible changes only on completion, so it describes the last
 * finished move, not the one under way.
 */
#include "ui/bars/content_header_animation.h"

#include "engine/text/logging.h"
#include "engine/ui/layout/canvas_group.h"

namespace UI {

using Engine::Timeline;
using Engine::Tween;

void ContentHeaderAnimation::onCreated()
{
    Engine::Behaviour::onCreated();
    canvasGroup = get<Engine::CanvasGroup>();
    if (!canvasGroup)
        Engine::Log::error("{0}: no CanvasGroup beside the ContentHeaderAnimation", name());
}

void ContentHeaderAnimation::OnScrollHeaderAnimation(double delta, Engine::Behaviour* scrolledContent)
{
    const auto y = [scrolledContent] { return scrolledContent->anchoredPosition().y(); };
    if (y() > yAnimationThreshold && !isAnimationRunning) {
        if (delta > 0 && !isVisible)
            Show(scrolledContent);
        else if (delta < 0 && isVisible)
            Hide(scrolledContent);
    }
    // Between the two limits, say at y 100, only the way up acts: a hidden header returns, while a
    // visible one stays.
    if ((y() <= TOP_OF_SCROLLCONTENT || (delta > 0 && !isVisible)) && !isAnimationRunning)
        ForceShowAnimation();
}

Timeline ContentHeaderAnimation::moveTo(const QPointF& anchors, double alpha, double delay)
{
    KillCurrentAnimation();
    isInPlace = false;
    // Only the y values move, the x anchors stay: {1, 2} gives a lower anchor of 1 and an upper
    // one of 2.
    const QPointF min(animatedContent->anchorMin().x(), anchors.x());
    const QPointF max(animatedContent->anchorMax().x(), anchors.y());
    currentTweenSeq = Timeline(this);
    currentTweenSeq.wait(delay).append(Tween::anchors(animatedContent, min, max, ANIMATION_DURATION));
    if (canvasGroup)
        currentTweenSeq.join(Tween::alpha(canvasGroup, alpha, ANIMATION_DURATION));
    return currentTweenSeq;
}

void ContentHeaderAnimation::Show(Engine::Behaviour*)
{
    ForceShowAnimation();
    // Stays false when the header is already in place, as no timeline would then complete to clear
    // it.
    isAnimationRunning = isShowing;
}

void ContentHeaderAnimation::ForceShowAnimation()
{
    // At the top every step of the list asks for it.
    if (isShowing || isInPlace)
        return;
    animatedContent->setAnchoredPosition({0, 0});
    animatedContent->setActive(true);
    Timeline sequence = moveTo(visibleHeaderAnchors, 1, ANIMATION_DELAY_SHOW);
    // Set after moveTo, whose KillCurrentAnimation has just cleared it.
    isShowing = true;
    sequence
        .onComplete([this] {
            isShowing = false;
            if (canvasGroup)
                canvasGroup->setInteractable(true);
            isVisible = true;
            isInPlace = true;
            isAnimationRunning = false;
        })
        .play();
}

void ContentHeaderAnimation::Hide(Engine::Behaviour* scrolledContent)
{
    moveTo(hiddenHeaderAnchors, targetFade, ANIMATION_DELAY_HIDE)
        .onComplete([this, list = Engine::Ref<Engine::Behaviour>(scrolledContent)] {
            animatedContent->setActive(false);
            if (canvasGroup)
                canvasGroup->setInteractable(false);
            isVisible = false;
            isAnimationRunning = false;
            // Steps at the top were ignored while hiding, so a list that came to rest there gets
            // its header back here.
            if (list && list->anchoredPosition().y() <= TOP_OF_SCROLLCONTENT)
                ForceShowAnimation();
        })
        .play();
    isAnimationRunning = true;
}

void ContentHeaderAnimation::KillCurrentAnimation()
{
    isShowing = false;
    isAnimationRunning = false;
    currentTweenSeq.kill();
    currentTweenSeq = Timeline();
}

}  // namespace UI
