/*
 * Opens and closes a section by animating the height that it reports to the layout. A toggle leads
 * through slide() to the tween of followBody(), whose steps change the shown height and announce
 * it, and arrived() ends the movement. The body is activated before opening and put away only
 * after closing.
 */
#include "property/card/card_section.h"

#include "engine/ui/motion/tween.h"
#include "ui/navigation/flyout/flyout.h"

namespace Property {

void CardSection::onCreated()
{
    SingleButtonExpander::onCreated();
    body->setActive(false);
    // At rest and open, a body that changes its height gets a new tween; during a slide the
    // running one reads the height itself.
    connect(body, &QQuickItem::heightChanged, this, [this] {
        if (m_open && !m_sliding)
            followBody();
    });
}

void CardSection::onDisabled()
{
    SingleButtonExpander::onDisabled();
    CTS().cancel();
}

Engine::AxisSize CardSection::layoutSize(Engine::Axis axis) const
{
    const qreal length = HEAD_HEIGHT + m_shownBody;
    return axis == Engine::Axis::Vertical ? Engine::AxisSize{length, length, 0} : Engine::AxisSize();
}

void CardSection::setExpanded(bool expanded)
{
    if (IsExpanded() != expanded)
        ToggleView();
}

void CardSection::setExpandable(bool expandable)
{
    expandButton->setActive(expandable);
    if (arrowRoom)
        arrowRoom->setActive(expandable);
}

bool CardSection::isCardOpen() const
{
    const auto* const card = getAbove<UI::Flyout>();
    return !card || !card->IsClosing();
}

Engine::Timeline CardSection::slide(bool open)
{
    m_open = open;
    m_sliding = true;
    toggleExpanded(open);
    if (open)
        body->setActive(true);
    return followBody();
}

Engine::Timeline CardSection::followBody()
{
    // The body may still grow on the way, so its height is read at every step.
    const auto begin = [this] {
        // Starts from the height now shown, so turning back midway doesn't jump: with 80 of 200
        // shown, closing runs from 80 to 0.
        return Engine::Tween::Step([this, from = m_shownBody](double part) {
            m_shownBody = Engine::Tween::mix(from, m_open ? body->rectSize().height() : 0, part);
            layoutSizeChanged(this);
        });
    };
    return Engine::Tween(this, Engine::Tween::Property::Size, ExpandDuration(), begin)
        .onComplete([this] { arrived(); })
        .start();
}

void CardSection::arrived()
{
    // Tweens that merely follow a changed body end here too, and must not report the opening
    // again.
    if (!std::exchange(m_sliding, false))
        return;
    if (m_open)
        onExpanded();
    else
        body->setActive(false);
}

}  // namespace Property
