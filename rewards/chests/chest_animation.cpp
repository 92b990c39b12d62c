/*
 * Flies a chest in from a point on the screen, lets it bounce, and opens it when it is tapped.
 * Play builds two timelines: the fly-in runs straight away and starts the endless bounce when it
 * completes. A tap leads to open, which stops both and ends by calling the plan's OnOpened. Kill
 * stops all three timelines and the listening for taps.
 */
#include "rewards/chests/chest_animation.h"

namespace Rewards {

void ChestAnimation::Play(const Plan& plan)
{
    using Engine::Tween;
    Behaviour* const chest = chestTextureBundleLoader->object();
    // Each side is capped on its own: 1000 by 600 becomes 800 by 600.
    const QSizeF size = rectSize().boundedTo(MAX_CHEST_SIZE);

    chestTextureBundleLoader->LoadSprite(plan.Closed);
    for (Behaviour* part : {chest, static_cast<Behaviour*>(shadow)}) {
        part->setSizeDelta({1, 1});
        part->setScreenPosition(plan.Begin);
    }
    shadow->setActive(true);

    // Only built here: played now, it would fight the fly-in over the chest's position. While the
    // chest rises, the shadow shrinks by 250 each way, from 800 to 550 at full size.
    m_bounce = Engine::Timeline(this);
    m_bounce.append(Tween::position(chest, UP_CHEST_POSITION, ANIMATION_DURATION))
        .join(Tween::size(shadow, size - QSizeF(250, 250), ANIMATION_DURATION))
        .ease(Engine::Ease::InQuad)
        .loops(Engine::Timeline::Endless, Engine::Timeline::Loop::ThereAndBack);

    m_flyIn = Engine::Timeline(this);
    m_flyIn.append(Tween::size(chest, size, ANIMATION_DURATION))
        .join(Tween::position(chest, plan.Target, ANIMATION_DURATION))
        .join(Tween::size(shadow, size, ANIMATION_DURATION))
        .join(Tween::position(shadow, plan.Target, ANIMATION_DURATION))
        .join(Tween::alpha(background, 1, ANIMATION_DURATION))
        .join(Tween::alpha(shadow, 1, ANIMATION_DURATION))
        .call([this] { bottomTextTrigger->Toggle(true, true); })
        .onComplete([this] { m_bounce.play(); })
        .play();

    // Without an opened picture nothing listens for the tap, and the chest goes on bouncing.
    if (!plan.Opened.IsEmpty())
        m_tap = bottomTextTrigger->OnPointerDownAsObservable()
                    .subscribe([this, plan](const auto&) { open(plan); })
                    .untilHidden(this);
}

void ChestAnimation::open(const Plan& plan)
{
    using Engine::Tween;
    // The endless bounce would otherwise keep moving the chest against the tween to Target.
    Kill();
    flare->setActive(true);
    bottomTextTrigger->Toggle(false, false);
    chestTextureBundleLoader->LoadSprite(plan.Opened);

    // The tap may have caught the chest in the air.
    m_open = Engine::Timeline(this);
    // 0.5 s of flare and 0.5 s of waiting put OnOpened about one second after the tap.
    m_open.append(Tween::alpha(flare, 1, ANIMATION_DURATION))
        .join(Tween::position(chestTextureBundleLoader->object(), plan.Target, ANIMATION_DURATION / 2))
        .wait(ANIMATION_DURATION)
        .call(plan.OnOpened)
        .play();
}

void ChestAnimation::Kill()
{
    m_flyIn.kill();
    m_bounce.kill();
    m_open.kill();
    m_tap.clear();
}

}  // namespace Rewards
