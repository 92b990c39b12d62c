#pragma once
#include "engine/object/behaviour.h"
#include "engine/object/layout_part.h"
#include "engine/ui/motion/timeline.h"

namespace Engine {
class CanvasGroup;
}

namespace UI {

// Takes a header away while the player reads on in the list below it, and brings it back on the way up and at the top.
// Stands with a CanvasGroup on the header's frame; whoever owns the list tells it of every scroll step.
class ContentHeaderAnimation : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double yAnimationThreshold MEMBER yAnimationThreshold FINAL)
    Q_PROPERTY(double targetFade MEMBER targetFade FINAL)  // its opacity when it is away
    // y of the lower and the upper anchor.
    Q_PROPERTY(QPointF hiddenHeaderAnchors MEMBER hiddenHeaderAnchors FINAL)
    Q_PROPERTY(QPointF visibleHeaderAnchors MEMBER visibleHeaderAnchors FINAL)
    LAYOUT_PART(Engine::Behaviour, animatedContent)

public:
    static constexpr double ANIMATION_DELAY_SHOW = 0.75;
    static constexpr double ANIMATION_DELAY_HIDE = 0.5;
    static constexpr double ANIMATION_DURATION = 0.5;
    static constexpr double TOP_OF_SCROLLCONTENT = 30;

    using Engine::Behaviour::Behaviour;

    // delta: by how much the list's vertical place has changed since the last step; positive on the way up.
    void OnScrollHeaderAnimation(double delta, Engine::Behaviour* scrolledContent);
    void Show(Engine::Behaviour* scrolledContent);
    void Hide(Engine::Behaviour* scrolledContent);
    void ForceShowAnimation();
    void KillCurrentAnimation();
    bool IsVisible() const { return isVisible; }

protected:
    void onCreated() override;

private:
    Engine::Timeline moveTo(const QPointF& anchors, double alpha, double delay);

    double yAnimationThreshold = 250;
    double targetFade = 0;
    QPointF hiddenHeaderAnchors{1, 2};
    QPointF visibleHeaderAnchors{0, 1};
    Engine::CanvasGroup* canvasGroup = nullptr;
    Engine::Timeline currentTweenSeq;
    bool isVisible = true;
    bool isShowing = false;
    bool isInPlace = true;  // wholly there, and at rest
    bool isAnimationRunning = false;
};

}  // namespace UI
