/*
 * Pulses glows to mark a discount. DiscountItem switches its two indicators together, and each
 * indicator owns an endless timeline that it restarts when shown and pauses when hidden.
 */
#include "ui/buttons/discount_item.h"

namespace UI {

using Engine::Tween;

void DiscountIndicator::onCreated()
{
    Engine::Behaviour::onCreated();
    glowingSequence = Engine::Timeline(this);
    // One pulse takes a second: half to fade out, half to come back.
    glowingSequence.append(Tween::alpha(backgroundGlow, 0, 0.5))
        .append(Tween::alpha(backgroundGlow, 1, 0.5))
        .loops(Engine::Timeline::Endless)
        .keep();
}

void DiscountIndicator::StartGlowing()
{
    object()->setActive(true);
    // The timeline is made in onCreated(), which must have run before the restart below.
    ensureCreated();
    glowingSequence.restart();
}

void DiscountIndicator::StopGlowing()
{
    glowingSequence.pause();
    object()->setActive(false);
}

void DiscountItem::SetDiscount(bool flag)
{
    if (flag)
        Display();
    else
        Deactive();
}

void DiscountItem::Display()
{
    backgroundGlow->StartGlowing();
    indicatorGlow->StartGlowing();
}

void DiscountItem::Deactive()
{
    backgroundGlow->StopGlowing();
    indicatorGlow->StopGlowing();
}

}  // namespace UI
