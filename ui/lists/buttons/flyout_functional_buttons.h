#pragma once
#include "engine/async/task.h"
#include "engine/ui/input/button.h"
#include "ui/lists/scroll/custom_scroll_rect.h"

namespace UI {

// Tells by how much a list has moved: its new normalised height minus the one before, so below 0 towards its end.
class ScrollSteps : public Engine::Owner {
public:
    Engine::Event<float> OnScrolledY;

    // After every Setup of a pooled list, which removes those who listen to its scroll view.
    void Follow(Engine::ScrollView* list);

private:
    void onScrolled(const QPointF& position);

    double currentScrollValue = 0;
};

// The buttons that float over the list of a flyout. Sorting and filtering are the flyout's business; the third button
// appears far down in the list and leads back to its start. Its layout is FlyoutListButtons.
class FlyoutFunctionalButtons : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, sortButton)
    LAYOUT_PART(Engine::Button, filterButton)
    LAYOUT_PART(Engine::Button, scrollUpButton)

public:
    static constexpr double SCROLL_UP_BUTTON_HEIGHT_SHOW_THRESHOLD = 1600;
    static constexpr double SCROLL_UP_BUTTON_HEIGHT_HIDE_THRESHOLD = 250;

    using Behaviour::Behaviour;

    // Each time the list was filled. The place where it stands then counts as its start.
    void Initialize(Engine::Event<float>& onScrolledY, CustomScrollRect* customScrollRect,
                    std::function<void()> scrollToTopCallback);

private:
    void onScrolled(float delta);
    void scrollToTop();

    Engine::Ref<CustomScrollRect> list;
    double initialListPosition = 1;
    std::function<void()> onTop;
};

}  // namespace UI
