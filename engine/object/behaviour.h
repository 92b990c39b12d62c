#pragma once
#include "engine/async/life.h"
#include "engine/object/rect.h"

#include <QPointer>
#include <QQmlListProperty>
#include <QQuickItem>

#include <memory>
#include <optional>
#include <vector>

namespace Engine {

class Carrier;
class Scene;

// An object of the scene, and the base of all its components.
//
// An object has a name, a parent, ordered children, a rectangle and a flag `active`. It is live when its flag and those
// of all its ancestors are set. Further components stand in its `components` list: they share its name, rectangle and
// liveness, are drawn under its children, and have a switch `on` of their own.
//
// The hooks run on the main thread, parents first, then components and children in their order; an override calls its
// base first. Hooks may change the tree: a pass keeps to the objects it began with and skips what is no longer live.
// Game code belongs into hooks, never into constructors or destructors.
//   onCreated    once, inside the call that first makes the object live; parts and services are ready
//   onEnabled    each time it becomes live (or is switched on), after onCreated of all that became live with it
//   onStarted    once, before its first frame, after its maker's call has returned
//   onFrame      each frame while live, if setTicking(true)
//   onLateFrame  the same, after the tweens
//   onDisabled   each time it stops being live
//   onDestroyed  once, at the end of the frame in which it was destroyed, if it was created
//
// destroy() returns at once; from then on references from outside (Ref) read as missing and look-ups, child lists,
// input and hooks leave the object out. It stays whole until the end of the frame, so running code may finish in it.
//
// Never write Qt's `visible`: `active` is what the game sets. Numbers are those of the game: y upward.
class Behaviour : public QQuickItem, public Owner {
    Q_OBJECT
    QML_NAMED_ELEMENT(Node)
    Q_PROPERTY(bool active READ isActive WRITE setActive NOTIFY activeChanged FINAL)
    Q_PROPERTY(bool on READ isOn WRITE setOn FINAL)
    Q_PROPERTY(QPointF anchorMin READ anchorMin WRITE setAnchorMin FINAL)
    Q_PROPERTY(QPointF anchorMax READ anchorMax WRITE setAnchorMax FINAL)
    Q_PROPERTY(QPointF pivot READ pivot WRITE setPivot FINAL)
    Q_PROPERTY(QPointF anchoredPosition READ anchoredPosition WRITE setAnchoredPosition FINAL)
    Q_PROPERTY(QSizeF sizeDelta READ sizeDelta WRITE setSizeDelta FINAL)
    Q_PROPERTY(QPointF offsetMin READ offsetMin WRITE setOffsetMin FINAL)
    Q_PROPERTY(QPointF offsetMax READ offsetMax WRITE setOffsetMax FINAL)
    // Anchors of 0 and 1: the object follows its parent's size, `margin` units inside it.
    Q_PROPERTY(bool stretch READ isStretched WRITE setStretched FINAL)
    Q_PROPERTY(qreal margin READ margin WRITE setMargin FINAL)
    Q_PROPERTY(QQmlListProperty<Engine::Behaviour> components READ componentsProperty FINAL)

public:
    explicit Behaviour(QQuickItem* parent = nullptr);
    ~Behaviour() override;

    // --- Tree
    QString name() const;
    // The object that this is a component of; itself for an object.
    Behaviour* object() const { return m_component ? parentObject() : const_cast<Behaviour*>(this); }
    bool isComponent() const { return m_component; }
    Behaviour* parentObject() const;
    // Without those that are being destroyed.
    std::vector<Behaviour*> childObjects() const;
    std::vector<Behaviour*> components() const;
    int siblingIndex() const;
    void setSiblingIndex(int index);
    void setAsFirstSibling() { setSiblingIndex(0); }
    // Moves the object under another parent, as its last child; it keeps its place in numbers, or its place on the
    // screen.
    enum class Keep { Local, Screen };
    void setParentObject(Behaviour* parent, Keep keep = Keep::Local);
    void addComponent(Behaviour* component);

    // --- Liveness
    bool isActive() const { return m_active; }
    void setActive(bool active);
    bool isLive() const { return m_live; }
    bool isOn() const { return m_on; }
    void setOn(bool on);
    // Runs onCreated now, for a hidden object that its maker fills before it is shown. It does not run again later.
    void ensureCreated();
    bool isCreated() const { return m_created; }
    void destroy();
    bool isDestroyed() const { return m_doomed; }

    // --- Look-ups by class or interface, whether hooks have run or not
    template <class T>
    T* get() const;  // on the object
    template <class T>
    T* getBelow() const;  // on it or below, itself first
    template <class T>
    T* getAbove() const;  // on it or above
    template <class T>
    T* getFromParentUp() const;
    template <class T>
    std::vector<T*> getAllBelow() const;
    Behaviour* root() const;
    Behaviour* findBelow(const QString& name) const;  // itself first

    // --- Rectangle; that of a component is its object's
    const RectPlace& place() const { return holder()->m_place; }
    void setPlace(const RectPlace& place);
    QPointF anchorMin() const { return place().anchorMin; }
    QPointF anchorMax() const { return place().anchorMax; }
    QPointF pivot() const { return place().pivot; }
    QPointF offsetMin() const { return place().offsetMin; }
    QPointF offsetMax() const { return place().offsetMax; }
    QPointF anchoredPosition() const { return place().anchoredPosition(); }
    QSizeF sizeDelta() const { return place().sizeDelta(); }
    void setAnchorMin(const QPointF& value);
    void setAnchorMax(const QPointF& value);
    void setPivot(const QPointF& value);
    void setOffsetMin(const QPointF& value);
    void setOffsetMax(const QPointF& value);
    void setAnchoredPosition(const QPointF& value);
    void setSizeDelta(const QSizeF& value);
    bool isStretched() const { return place().anchorMin == QPointF(0, 0) && place().anchorMax == QPointF(1, 1); }
    void setStretched(bool stretched);
    qreal margin() const { return place().offsetMin.x(); }
    void setMargin(qreal margin);
    // Its size now; groups that decide it are laid out first.
    QSizeF rectSize() const;
    qreal width() const { return rectSize().width(); }
    qreal height() const { return rectSize().height(); }
    // Window pixels from the lower left of the window.
    QPointF screenPosition() const;
    void setScreenPosition(const QPointF& position);
    QPointF toScreen(const QPointF& local) const;  // local: from the pivot, y upward
    QPointF fromScreen(const QPointF& screen) const;
    // Degrees, counter-clockwise.
    qreal angle() const { return -rotation(); }
    void setAngle(qreal degrees) { setRotation(-degrees); }

    // Draws the object, with all below it, in another place, while it stays where it is in the tree. Null: where it is.
    void drawIn(Carrier* carrier);

    // The layout phase asks for it after a change of size, children, liveness or preferred size; groups override it. A
    // group may be the object or one of its components.
    virtual void layoutChildren() {}
    virtual bool isGroup() const { return false; }
    // Also for the groups above: they may give it another size.
    void requestLayout();

Q_SIGNALS:
    void activeChanged();
    // Size, or the size that a group should give it, has changed.
    void rectChanged();

protected:
    virtual void onCreated() {}
    virtual void onEnabled() {}
    virtual void onStarted() {}
    virtual void onFrame(float frameTime) { Q_UNUSED(frameTime) }
    virtual void onLateFrame(float frameTime) { Q_UNUSED(frameTime) }
    virtual void onDisabled() {}
    virtual void onDestroyed() {}
    virtual void onFocusChanged(bool focused) { Q_UNUSED(focused) }
    virtual void onPauseChanged(bool paused) { Q_UNUSED(paused) }

    // Something above it has changed: a parent, or where all is drawn. Also when it joins the scene, before onCreated.
    // For what is drawn; not a place for game code.
    virtual void onMoved() {}

    // Frame hooks cost nothing until they are asked for.
    void setTicking(bool ticking);

    void classBegin() override;
    void componentComplete() override;
    void geometryChange(const QRectF& now, const QRectF& before) override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    friend class Scene;
    friend class Carrier;
    template <class T>
    static T* as(const Behaviour* behaviour);
    template <class F>
    bool visitBelow(const F& visit) const;
    QQmlListProperty<Behaviour> componentsProperty();
    // Who has the name and the rectangle.
    Behaviour* holder() const { return m_component && parentObject() ? parentObject() : const_cast<Behaviour*>(this); }
    // A destroyed object is left out by the living, and still finds its own parts.
    bool counts(const Behaviour* part) const { return m_doomed || !part->m_doomed; }
    void endBeingShown();
    void applyPlace();
    void changeTicking(int by);

    bool hasGroup() const;
    void moved();

    // What a layout says of the place, in whatever order.
    struct Written {
        std::optional<qreal> x, y, width, height;
        std::optional<QPointF> anchoredPosition;
        std::optional<QSizeF> sizeDelta;
    };
    void takeWritten(const Written& written);

    RectPlace m_place;
    std::unique_ptr<Written> m_written;  // while a layout is being read
    Behaviour* m_home = nullptr;         // the parent of one that is drawn elsewhere
    std::vector<Behaviour*> m_children;  // in their order, those being destroyed included
    std::vector<Behaviour*> m_components;
    int m_tickersBelow = 0;  // itself included
    bool m_applyingPlace = false;
    bool m_component = false;
    bool m_active = true;
    bool m_on = true;
    bool m_live = false;
    bool m_attached = false;  // the scene knows it
    bool m_created = false;
    bool m_enabled = false;
    bool m_hiding = false;  // disabled, but what hangs on being shown has not ended yet
    bool m_started = false;
    bool m_startQueued = false;
    bool m_doomed = false;
    bool m_ticking = false;
    bool m_layoutQueued = false;
    bool m_applyingLayout = false;  // a group moves its children itself
    bool m_carried = false;         // drawn elsewhere
    bool m_changingCarrier = false;
};

// A reference to an object that is not one's own part: reads as missing from the call of destroy() on.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(T* object) : m_object(object) {}
    T* get() const { return m_object && !m_object->isDestroyed() ? m_object.data() : nullptr; }
    operator T*() const { return get(); }
    T* operator->() const { return get(); }
    explicit operator bool() const { return get() != nullptr; }

private:
    QPointer<T> m_object;
};

template <class T>
T* Behaviour::as(const Behaviour* behaviour)
{
    return dynamic_cast<T*>(const_cast<Behaviour*>(behaviour));
}

template <class T>
T* Behaviour::get() const
{
    const Behaviour* const owner = object();
    if (!owner)
        return nullptr;
    if (T* found = as<T>(owner))
        return found;
    for (Behaviour* component : owner->m_components) {
        if (T* found = owner->counts(component) ? as<T>(component) : nullptr)
            return found;
    }
    return nullptr;
}

template <class F>
bool Behaviour::visitBelow(const F& visit) const
{
    if (visit(const_cast<Behaviour*>(this)))
        return true;
    for (Behaviour* component : m_components) {
        if (counts(component) && visit(component))
            return true;
    }
    for (Behaviour* child : m_children) {
        if (counts(child) && child->visitBelow(visit))
            return true;
    }
    return false;
}

template <class T>
T* Behaviour::getBelow() const
{
    T* found = nullptr;
    object()->visitBelow([&](Behaviour* behaviour) { return (found = as<T>(behaviour)) != nullptr; });
    return found;
}

template <class T>
std::vector<T*> Behaviour::getAllBelow() const
{
    std::vector<T*> all;
    object()->visitBelow([&](Behaviour* behaviour) {
        if (T* found = as<T>(behaviour))
            all.push_back(found);
        return false;
    });
    return all;
}

template <class T>
T* Behaviour::getAbove() const
{
    for (const Behaviour* owner = object(); owner; owner = owner->parentObject()) {
        if (T* found = owner->get<T>())
            return found;
    }
    return nullptr;
}

template <class T>
T* Behaviour::getFromParentUp() const
{
    const Behaviour* const parent = object()->parentObject();
    return parent ? parent->getAbove<T>() : nullptr;
}

}  // namespace Engine
