/*
 * Keeps a control's state and shows it through tint, picture, opacity, scale and the objects of
 * its looks. Setters and pointer events change fields and then call showState, which compares
 * state() with the state last shown and applies only the difference. Input decides whether
 * interaction is allowed at the moment and watches the controls that have terms.
 */
#include "engine/ui/input/control.h"

#include "engine/ui/input/input.h"
#include "engine/ui/look/image.h"
#include "engine/ui/motion/timeline.h"

namespace Engine {
namespace {

constexpr double FINGER = 96;
constexpr double PRESS_SECONDS = 0.08;
constexpr double RELEASE_SECONDS = 0.16;

}  // namespace

void Control::onCreated()
{
    Behaviour::onCreated();
    if (!graphic)
        graphic = get<Graphic>();
    // Starts with the special looks hidden; showState then brings up the one that applies. Setters
    // called before creation changed fields only, since showState returns early until isCreated().
    for (const State state : {Normal, Pressed, Locked, Disabled}) {
        if (const ControlLook* const look = lookOf(state); look && state != Normal)
            look->showAll(false);
    }
    showState();
}

void Control::onEnabled()
{
    Behaviour::onEnabled();
    if (!m_terms.isEmpty())
        renewTerms();
}

void Control::onDisabled()
{
    Behaviour::onDisabled();
    // Not by setHeld, which would start a tween back to normal size. The running tween is stopped
    // first and the scale set at once, so the control does not come back shrunken or half-way.
    m_held = false;
    if (m_pressedScale != 1) {
        Tween::stop(object(), Tween::Property::Scale);
        object()->setScale(1);
    }
    showState();
}

void Control::setInteractable(bool interactable)
{
    if (m_interactable == interactable)
        return;
    m_interactable = interactable;
    interactableIsNew();
}

void Control::setWaits(int waits)
{
    const bool wasWaiting = isWaiting();
    m_waits = waits;
    // Going from one wait to more, for instance, need not tell anybody: only a change of
    // isWaiting() counts.
    if (isWaiting() != wasWaiting)
        interactableIsNew();
}

void Control::interactableIsNew()
{
    // Without this the press would outlast the pause and show again once the control is
    // interactable. The signal comes last, so receivers find the new state in place.
    if (!isInteractable())
        setHeld(false);
    showState();
    Q_EMIT interactableChanged();
}

void Control::setTerms(const QString& terms)
{
    // Input is given the control, not the text, so replacing one text by another does not register
    // again.
    if (m_terms.isEmpty() && !terms.isEmpty())
        renewTerms();
    m_terms = terms;
}

void Control::renewTerms() { Input::instance().watchTerms(this); }

void Control::setLocked(bool locked)
{
    m_locked = locked;
    showState();
}

// state() does not ask Input, so a control that Input holds back for now does not look disabled.
bool Control::isUsable() const { return isInteractable() && Input::allowsInteraction(this); }

Control::State Control::state() const
{
    // The order is the precedence: disabled hides locked, and locked hides pressed, although
    // setHeld still changes the scale of a locked control.
    if (!isInteractable())
        return Disabled;
    if (m_locked)
        return Locked;
    return m_held ? Pressed : Normal;
}

bool Control::isNear(const QPointF& local) const
{
    // Widens a small control evenly on both sides to at least FINGER. At 40 by 120, x is 28 and y
    // is 0, so the area is 96 by 120.
    const double x = std::max(0.0, (FINGER - width()) / 2);
    const double y = std::max(0.0, (FINGER - height()) / 2);
    return QRectF(-x, -y, width() + 2 * x, height() + 2 * y).contains(local);
}

void Control::onPointerDown(const PointerEvent& event)
{
    if (event.mayClick && isUsable())
        setHeld(true);
}

void Control::onPointerUp(const PointerEvent&) { setHeld(false); }

void Control::setHeld(bool held)
{
    if (m_held == held)
        return;
    m_held = held;
    if (m_pressedScale != 1)
        Tween::scale(object(), held ? m_pressedScale : 1, held ? PRESS_SECONDS : RELEASE_SECONDS).start();
    showState();
}

ControlLook* Control::lookOf(State state) const
{
    switch (state) {
    case Normal:
        return normalLook;
    case Pressed:
        return pressedLook;
    case Locked:
        return lockedLook;
    case Disabled:
        return disabledLook;
    }
    return nullptr;
}

void Control::showState()
{
    const State now = state();
    if (!isCreated() || now == m_shown)
        return;
    const ControlLook* const before = lookOf(m_shown);
    const ControlLook* const look = lookOf(now);
    auto* const image = dynamic_cast<Image*>(graphic);
    // Taken on each departure from Normal, so changes others made in the meantime are what comes
    // back. Going from Pressed to Disabled keeps the values saved earlier.
    if (graphic && m_shown == Normal) {
        m_normalTint = graphic->color();
        if (image)
            m_normalSprite = image->sprite();
    }
    m_shown = now;
    // Only what one of the two looks sets is touched, so that colours and pictures set by others stay.
    if (graphic && look && look->tint.isValid())
        graphic->setColor(look->tint);
    else if (graphic && before && before->tint.isValid())
        graphic->setColor(m_normalTint);
    if (image && look && !look->picture.isEmpty())
        image->setPicture(look->picture);
    else if (image && before && !before->picture.isEmpty())
        image->setSprite(m_normalSprite);
    // Hiding comes before showing, so that an object belonging to both looks ends up visible.
    if (before)
        before->showAll(false);
    if (look)
        look->showAll(true);
    const double opacityBefore = before ? before->opacity : 1;
    const double opacity = look ? look->opacity : 1;
    // Set only if the two looks differ, so an opacity given by others survives changes between
    // looks of equal opacity.
    if (opacity != opacityBefore)
        object()->setOpacity(opacity);
}

}  // namespace Engine
