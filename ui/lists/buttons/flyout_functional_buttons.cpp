#include "ui/lists/buttons/flyout_functional_buttons.h"

namespace UI {

void ScrollSteps::Follow(Engine::ScrollView* list)
{
    currentScrollValue = list->verticalNormalizedPosition();
    list->onValueChanged.add({this, &ScrollSteps::onScrolled});
}

void ScrollSteps::onScrolled(const QPointF& position)
{
    OnScrolledY.raise(float(position.y() - std::exchange(currentScrollValue, position.y())));
}

void FlyoutFunctionalButtons::Initialize(Engine::Event<float>& onScrolledY, CustomScrollRect* customScrollRect,
                                         std::function<void()> scrollToTopCallback)
{
    list = customScrollRect;
    initialListPosition = list->verticalNormalizedPosition();
    onTop = std::move(scrollToTopCallback);
    scrollUpButton->onClick.add({this, &FlyoutFunctionalButtons::scrollToTop});
    onScrolledY.add({this, &FlyoutFunctionalButtons::onScrolled});
    // A list that was filled anew is back at its start without having scrolled there.
    if (list->content->anchoredPosition().y() < SCROLL_UP_BUTTON_HEIGHT_HIDE_THRESHOLD)
        scrollUpButton->setActive(false);
}

void FlyoutFunctionalButtons::onScrolled(float delta)
{
    if (!list)
        return;
    const double scrolled = list->content->anchoredPosition().y();
    if (delta < 0 && scrolled > SCROLL_UP_BUTTON_HEIGHT_SHOW_THRESHOLD)
        scrollUpButton->setActive(true);
    else if (delta > 0 && scrolled < SCROLL_UP_BUTTON_HEIGHT_HIDE_THRESHOLD)
        scrollUpButton->setActive(false);
}

void FlyoutFunctionalButtons::scrollToTop()
{
    if (list)
        list->setVerticalNormalizedPosition(initialListPosition);
    scrollUpButton->setActive(false);
    // A copy: the owner fills its list again, and with that hands over a new one.
    if (const auto callback = onTop)
        callback();
}

}  // namespace UI
