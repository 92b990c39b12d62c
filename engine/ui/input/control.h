#pragma once
#include "engine/object/layout_part.h"
#include "engine/picture/sprite.h"
#include "engine/ui/input/control_look.h"
#include "engine/ui/input/pointer.h"
#include "engine/ui/look/graphic.h"

namespace Engine {

// What can be pressed: the base of buttons, toggles, sliders, text fields and drop-downs.
//
// Not interactable: it looks disabled, and nothing that the player does changes it; down and up still reach its
// receivers. Locked is only a look: it works as ever. Groups above may switch it off too, without a look of its own. A
// finger hits it on at least 96 units, however small it is drawn. A press counts only if it was usable, and on the same
// terms, when the finger came down.
class Control : public Engine::Behaviour, public PointerSurface, public PointerDownReceiver, public PointerUpReceiver {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use Button, Toggle, Slider, TextField or Dropdown")
    Q_PROPERTY(bool interactable READ isInteractable WRITE setInteractable NOTIFY interactableChanged FINAL)
    Q_PROPERTY(bool locked READ isLocked WRITE setLocked FINAL)
    // Its size while it is held. 1: no movement.
    Q_PROPERTY(qreal pressedScale MEMBER m_pressedScale FINAL)
    // What the looks tint or exchange; by default the graphic on the same object.
    OPTIONAL_PART(Engine::Graphic, graphic)
    OPTIONAL_PART(Engine::ControlLook, normalLook)
    OPTIONAL_PART(Engine::ControlLook, pressedLook)
    OPTIONAL_PART(Engine::ControlLook, lockedLook)
    OPTIONAL_PART(Engine::ControlLook, disabledLook)

public:
    enum State { Normal, Pressed, Locked, Disabled };
    Q_ENUM(State)

    explicit Control(QQuickItem* parent = nullptr) : Behaviour(parent) {}

    bool isInteractable() const { return m_interactable && !isWaiting(); }
    void setInteractable(bool interactable);
    // Not interactable while it waits, whatever is set meanwhile: for the answer to an order, say. Each wait has to
    // end.
    bool isWaiting() const { return m_waits > 0; }
    void beginWait() { setWaits(m_waits + 1); }
    void endWait() { setWaits(m_waits - 1); }
    // Interactable, and no group above is against it.
    bool isUsable() const;
    bool isLocked() const { return m_locked; }
    void setLocked(bool locked);
    // What a click agrees to, such as a price.
    const QString& terms() const { return m_terms; }
    void setTerms(const QString& terms);
    // They change by themselves, such as a rate, and not by what the player does.
    void renewTerms();
    bool isHeld() const { return m_held; }
    State state() const;

    bool catchesPointer(const QPointF& local) const override { return contains(local); }
    // Near enough for a finger, though beside the control.
    bool isNear(const QPointF& local) const;
    void onPointerDown(const PointerEvent& event) override;
    void onPointerUp(const PointerEvent& event) override;

Q_SIGNALS:
    void interactableChanged();

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
    virtual void showState();

private:
    ControlLook* lookOf(State state) const;
    void setHeld(bool held);
    void setWaits(int waits);
    void interactableIsNew();

    bool m_interactable = true;
    int m_waits = 0;
    bool m_locked = false;
    bool m_held = false;
    QString m_terms;
    qreal m_pressedScale = 1;
    State m_shown = Normal;
    QColor m_normalTint;
    Sprite m_normalSprite;
};

}  // namespace Engine
