/*
 * Opens and closes a section by flipping one flag and running a size tween. ToggleView() calls the
 * subclass's expand() or collapse(), from where expandTween() or collapseTween() switches the look
 * through toggleExpanded() and passes the target size to resize(). The two button variants connect
 * their clicks to ToggleView() while they are enabled.
 */
#include "ui/widgets/expander.h"

#include "engine/ui/layout/layout_element.h"

namespace UI {

void Expander::onCreated()
{
    Behaviour::onCreated();
    // The flag starts as false, so the closed look is set here directly, without a tween.
    toggleExpanded(false);
}

void Expander::onEnabled()
{
    Behaviour::onEnabled();
    cts = Engine::CancellationSource(this);
}

void Expander::ToggleView()
{
    if (expanded) {
        collapse();
        cts.cancel();
    } else {
        // The last collapse cancelled the old source, so a new one must be in place before
        // expand() starts work that takes CTS().
        cts = Engine::CancellationSource(this);
        expand();
    }
    // Flipped last, so expand() and collapse() still see the former state in IsExpanded().
    expanded = !expanded;
}

Engine::Timeline Expander::expandTween(Engine::Behaviour* rectangle)
{
    toggleExpanded(true);
    return resize(rectangle, expandSize);
}

Engine::Timeline Expander::collapseTween(Engine::Behaviour* rectangle)
{
    toggleExpanded(false);
    return resize(rectangle, initialSize);
}

Engine::Timeline Expander::resize(Engine::Behaviour* rectangle, const QSizeF& size)
{
    const Engine::Ref layoutElement = get<Engine::LayoutElement>();
    // A target width of 0 or less leaves the width alone: for 0 by 120, each step keeps the
    // rectangle's current width and only the height moves towards 120.
    const bool keepsWidth = size.width() <= 0;
    const auto step = [rectangle, layoutElement, keepsWidth](const QSizeF& now) {
        rectangle->setSizeDelta({keepsWidth ? rectangle->sizeDelta().width() : now.width(), now.height()});
        if (layoutElement)
            layoutElement->setPreferredHeight(rectangle->size().height());  // before its group has a say
    };
    const auto present = [rectangle] { return rectangle->sizeDelta(); };
    return Engine::Tween::value(rectangle, Engine::Tween::Property::Size, ExpandDuration(), present, size, step)
        .start();
}

void PairButtonExpander::toggleExpanded(bool value)
{
    collapseButton->setActive(value);
    expandButton->setActive(!value);
}

void PairButtonExpander::DisableInteraction()
{
    collapseButton->setActive(false);
    expandButton->setActive(false);
}

void PairButtonExpander::onEnabled()
{
    Expander::onEnabled();
    // One handler suits both buttons, because ToggleView() goes by the flag and not by which
    // button was tapped.
    for (Engine::Button* const button : {expandButton, collapseButton})
        button->onClick.add({this, &Expander::ToggleView});
}

void PairButtonExpander::onDisabled()
{
    Expander::onDisabled();
    for (Engine::Button* const button : {expandButton, collapseButton})
        button->onClick.remove({this, &Expander::ToggleView});
}

void SingleButtonExpander::toggleExpanded(bool value) { showImages(!value, value); }

void SingleButtonExpander::DisableInteraction()
{
    expandButton->setActive(false);
    showImages(false, false);
}

void SingleButtonExpander::showImages(bool toExpand, bool toCollapse)
{
    if (expandedImage)
        expandedImage->setActive(toExpand);
    if (collapsedImage)
        collapsedImage->setActive(toCollapse);
}

void SingleButtonExpander::onEnabled()
{
    Expander::onEnabled();
    expandButton->onClick.add({this, &Expander::ToggleView});
}

void SingleButtonExpander::onDisabled()
{
    Expander::onDisabled();
    expandButton->onClick.removeAll();
}

}  // namespace UI
