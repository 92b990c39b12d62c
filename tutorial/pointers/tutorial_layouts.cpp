/*
 * Shows hints over the real screens and decides when they end. Enabling a hint switches its
 * checker off and starts a timer that switches it on again; from then on a touch ends the hint
 * unless it lies on the skip button. Pointing hints also look for their control in late frames,
 * pass its rectangle to pointAt for drawing, and end when it is touched or stays away too long.
 * The kinds differ in updateClicker, findTarget and pointAt.
 */
#include "tutorial/pointers/tutorial_layouts.h"

#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "map/markers/chest_marker.h"
#include "ui/bars/navigation_bar.h"
#include "ui/navigation/screens_controller.h"

using Engine::Behaviour;

namespace Tutorial {
namespace {

constexpr qreal BUBBLE_GAP = 132;
constexpr float LONGEST_RELOAD = 1;  // seconds in which a list may make its rows anew

// Searches depth first, and the first match in child order wins. An object that is not live hides
// its whole branch. A null root gives null, so callers need not check for a missing popup or
// screen.
Behaviour* findShown(Behaviour* root, const QString& name)
{
    if (!root || !root->isLive())
        return nullptr;
    if (root->name() == name)
        return root;
    for (Behaviour* child : root->childObjects()) {
        if (Behaviour* const found = findShown(child, name))
            return found;
    }
    return nullptr;
}

// Goes through screen coordinates, so the two objects may have different parents and scales. The
// pivot is a fraction of the size: at 200 by 100 with pivot (0.5, 0.5) the corners are (-100, -50)
// and (100, 50).
QRectF areaIn(const Behaviour* frame, const Behaviour* object)
{
    const QSizeF size = object->rectSize();
    const QPointF corner(-object->pivot().x() * size.width(), -object->pivot().y() * size.height());
    return QRectF(frame->fromScreen(object->toScreen(corner)),
                  frame->fromScreen(object->toScreen(corner + QPointF(size.width(), size.height()))));
}

}  // namespace

void TutorialInputChecker::onCreated()
{
    Behaviour::onCreated();
    setTicking(true);
}

void TutorialInputChecker::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    if (!Engine::Input::instance().touches().empty())
        OnClicked();
}

void TouchLayout::onCreated()
{
    TutorialLayoutBase::onCreated();
    checker->OnClicked.add({this, &TouchLayout::positiveClicked});
    if (skipButton)
        skipButton->onClick.add([this] { OnSkipButtonClick(); });
}

void TouchLayout::onEnabled()
{
    TutorialLayoutBase::onEnabled();
    // Off first, so the touch that brought the hint up does not end it at once.
    checker->setActive(false);
    Engine::startRoutine(this, [this] { return updateClicker(); });
}

Engine::Task<> TouchLayout::updateClicker()
{
    co_await Engine::delay(enableTimer);
    checker->setActive(true);
}

void TouchLayout::positiveClicked()
{
    // A finger on the skip button would otherwise take the button away before it is lifted.
    const Engine::Input& input = Engine::Input::instance();
    // There is a touch to take here, because the checker raises its event only in frames that have
    // one.
    const Behaviour* const touched = input.objectAt(input.touches().front().position);
    // The object hit may be a part of the button, such as its text, so the button above it is
    // compared.
    if (!skipButton || !touched || touched->getAbove<Engine::Button>() != skipButton)
        OnPositiveButtonClick();
}

// With the default times, touches count after 1 second and the hint ends by itself after 1 + 9 =
// 10.
Engine::Task<> TutorialLayout::updateClicker()
{
    co_await TouchLayout::updateClicker();
    co_await Engine::delay(disableTimer);
    OnPositiveButtonClick();
}

void PointingLayout::onCreated()
{
    TouchLayout::onCreated();
    setTicking(true);
}

// A popup is searched alone, without the navigation bar. Type None leaves the root null, so
// nothing is found.
Behaviour* PointingLayout::findTarget() const
{
    const UI::ScreensController* const navigator = UI::ScreensController::Instance();
    if (type == Popup)
        return findShown(navigator->CurrentPopupReference().Object, buttonName);
    Engine::Canvas* root = nullptr;
    if (type == Default)
        root = navigator->CurrentScreenReference().Object;
    else if (type == Flyout)
        root = navigator->CurrentFlyoutReference().Object;
    if (Behaviour* const found = findShown(root, buttonName))
        return found;
    auto* const bar = navigator->getBelow<UI::NavigationBar>();
    // The bar counts only when it lies above the root: at order 5 over a root of order 3 it is
    // searched, under one of order 8 it is not.
    return root && bar && bar->order() > root->order() ? findShown(bar, buttonName) : nullptr;
}

void PointingLayout::onLateFrame(float frameTime)
{
    TouchLayout::onLateFrame(frameTime);
    // A live target is kept, and the tree is searched again only when there is none.
    if (!target || !target->isLive())
        target = findTarget();
    bubble->setActive(target);
    if (!target) {
        pointAt(std::nullopt);
        // Empty until a target has been seen, so a control that is still loading is awaited
        // without limit. Once it has been seen and lost, time adds up: with frames of 0.4 seconds
        // the third, at 1.2, ends the hint.
        if (secondsSinceTarget && (*secondsSinceTarget += frameTime) > LONGEST_RELOAD)
            OnPositiveButtonClick();
        return;
    }
    secondsSinceTarget = 0;
    const QRectF area = areaIn(this, target);
    pointAt(area);
    // With y upward, a rectangle's "bottom" is its upper edge.
    const qreal away = BUBBLE_GAP + bubble->height() / 2;
    // Asks for the bubble's height plus a gap on both sides. With a bubble of 200, away is 132 +
    // 100 = 232; in a hint 1000 high, a control whose lower edge is at 0 passes, as -464 > -500,
    // while one at -100 gets the bubble above it.
    const bool fitsBelow = area.top() - 2 * away > -height() / 2;
    bubble->setAnchoredPosition({0, fitsBelow ? area.top() - away : area.bottom() + away});
    // A hint that is followed at once is understood, and not shown again.
    for (const Engine::Touch& touch : Engine::Input::instance().touches()) {
        // Does not wait for the checker, so it works before enableTimer has run out.
        if (touch.phase == Engine::Touch::Began && area.contains(fromScreen(touch.position)))
            OnPositiveButtonClick();
    }
}

void TutorialIndicatorLayout::onCreated()
{
    PointingLayout::onCreated();
    // The border lies inside the outer edge, so a hole of radius 20 with a border of 300 needs an
    // outer radius of 320.
    shade->setRadius(shade->radius() + shade->borderWidth());
}

void TutorialIndicatorLayout::pointAt(const std::optional<QRectF>& area)
{
    indicator->setActive(area.has_value());
    if (area) {
        indicator->setSizeDelta(area->size());
        indicator->setAnchoredPosition(area->center());
    }
}

void TutorialAgentMarkerLayout::pointAt(const std::optional<QRectF>& area)
{
    handTransform->setActive(area.has_value());
    if (area)
        handTransform->setAnchoredPosition(area->center());
}

// The first live chest on screen wins. The base class asks only while it has no live target, so
// the choice then stays.
Behaviour* TutorialChestMarkerLayout::findTarget() const
{
    for (Map::ChestMarker* chest : Engine::Scene::instance().findAll<Map::ChestMarker>()) {
        if (chest->isLive() && chest->visibilityTrigger->isOnScreen())
            return chest;
    }
    return PointingLayout::findTarget();
}

}  // namespace Tutorial
