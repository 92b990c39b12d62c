#pragma once
#include "engine/object/behaviour.h"
#include "engine/ui/surface.h"

namespace Engine {

// Rules for an object and all below it. It may itself be the object, or stand in its `components` list.
class CanvasGroup : public Engine::Behaviour, public InteractionRules {
    Q_OBJECT
    QML_ELEMENT
    // Of the whole: what is below it can only be fainter. 0 hides it, though it stays live.
    Q_PROPERTY(qreal alpha READ alpha WRITE setAlpha FINAL)
    Q_PROPERTY(bool interactable READ isInteractable WRITE setInteractable FINAL)
    // Without it pointers fall through.
    Q_PROPERTY(bool catchPointers READ catchesPointers WRITE setCatchPointers FINAL)
    Q_PROPERTY(bool ignoreGroupsAbove READ ignoresGroupsAbove WRITE setIgnoreGroupsAbove FINAL)

public:
    explicit CanvasGroup(QQuickItem* parent = nullptr) : Behaviour(parent) {}

    qreal alpha() const { return m_alpha; }
    void setAlpha(qreal alpha);
    bool isInteractable() const { return m_interactable; }
    void setInteractable(bool interactable) { m_interactable = interactable; }
    void setCatchPointers(bool catches) { m_catchPointers = catches; }
    void setIgnoreGroupsAbove(bool ignore) { m_ignoreAbove = ignore; }

    bool allowsInteraction() const override { return m_interactable || !isOn(); }
    bool ignoresGroupsAbove() const override { return m_ignoreAbove && isOn(); }
    bool catchesPointers() const override { return m_catchPointers || !isOn(); }

protected:
    void onMoved() override;

private:
    qreal m_alpha = 1;
    bool m_interactable = true;
    bool m_catchPointers = true;
    bool m_ignoreAbove = false;
};

}  // namespace Engine
