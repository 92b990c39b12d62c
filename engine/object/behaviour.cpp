/*
 * Keeps an ordered tree of objects and components on top of Qt's item tree, and turns anchored
 * rectangles into Qt geometry. Qt's child notices, taken in itemChange, fill m_children and
 * m_components. The rectangle setters change m_place and end in applyPlace; geometryChange goes
 * the other way and takes numbers written straight to Qt back into m_place, with m_applyingPlace
 * keeping the two from answering each other. While a layout is being read, m_written gathers the
 * numbers and componentComplete resolves them. Changes of liveness are decided here and handed to
 * Scene::wake and Scene::sleep.
 */
#include "engine/object/behaviour.h"

#include "engine/async/main_loop.h"
#include "engine/object/carrier.h"
#include "engine/object/scene.h"

#include <QQuickWindow>
#include <QScopedValueRollback>

namespace Engine {
namespace {

int changesOfSize = 0;  // that are being handed down

}  // namespace

Behaviour::Behaviour(QQuickItem* parent)
{
    // Not handed to QQuickItem's constructor: the parent must see a Behaviour when it hears of its new child.
    if (parent) {
        setParent(parent);
        setParentItem(parent);
    }
}

Behaviour::~Behaviour()
{
    // Those that are drawn elsewhere go with it, but later.
    for (Behaviour* child : m_children) {
        if (child->m_home == this)
            child->m_home = nullptr;
    }
    // A carried object is no child item of its home, so Qt's notice of removal would not reach the
    // home's list.
    if (m_home)
        std::erase(m_home->m_children, this);
    if (m_attached && !m_component && !parentObject())
        Scene::instance().forget(this);
    // Done while this is still a Behaviour: in QQuickItem's destructor the parent's dynamic_cast
    // would fail, and its lists would keep a dangling pointer.
    setParentItem(nullptr);
}

// A component answers with its object's name, and with its own only when the object has none.
QString Behaviour::name() const { return holder()->objectName().isEmpty() ? objectName() : holder()->objectName(); }

// The item parent of a carried object is its carrier, so the parent in the tree comes from m_home.
Behaviour* Behaviour::parentObject() const { return m_carried ? m_home : dynamic_cast<Behaviour*>(parentItem()); }

std::vector<Behaviour*> Behaviour::childObjects() const
{
    std::vector<Behaviour*> all;
    std::copy_if(m_children.begin(), m_children.end(), std::back_inserter(all),
                 [](Behaviour* b) { return !b->m_doomed; });
    return all;
}

std::vector<Behaviour*> Behaviour::components() const
{
    std::vector<Behaviour*> all;
    std::copy_if(m_components.begin(), m_components.end(), std::back_inserter(all),
                 [](Behaviour* b) { return !b->m_doomed; });
    return all;
}

int Behaviour::siblingIndex() const
{
    const Behaviour* const parent = object()->parentObject();
    if (!parent)
        return 0;
    const auto siblings = parent->childObjects();
    // One that is being destroyed is not in the list, so it gets the number of the others.
    return int(std::find(siblings.begin(), siblings.end(), object()) - siblings.begin());
}

void Behaviour::setSiblingIndex(int index)
{
    if (m_component) {
        object()->setSiblingIndex(index);
        return;
    }
    Behaviour* const parent = parentObject();
    if (!parent)
        return;
    auto& siblings = parent->m_children;
    std::erase(siblings, this);
    const int last = int(siblings.size());
    // Counted after the object itself was taken out: among four siblings, 9 is cut to 3, the last
    // place, and -1 means the same.
    const int place = index < 0 ? last : std::min(index, last);
    siblings.insert(siblings.begin() + place, this);
    // The nearest one that is drawn beside it.
    const auto beside = [this](const Behaviour* sibling) { return sibling->parentItem() == parentItem(); };
    const auto self = siblings.begin() + place;
    // Qt can stack only items of the same item parent, so siblings that are drawn elsewhere are
    // passed over. The reversed search starts just before the object and goes towards the front.
    const auto before = std::find_if(std::make_reverse_iterator(self), siblings.rend(), beside);
    const auto after = std::find_if(self + 1, siblings.end(), beside);
    if (before != siblings.rend())
        stackAfter(*before);
    else if (after != siblings.end())
        stackBefore(*after);
    parent->requestLayout();
}

void Behaviour::setParentObject(Behaviour* parent, Keep keep)
{
    Behaviour* const moved = object();
    parent = parent ? parent->object() : nullptr;
    if (moved->parentObject() == parent)
        return;
    const QPointF screen = moved->screenPosition();
    const bool wasLive = moved->m_live;
    QQuickItem* const item = parent ? static_cast<QQuickItem*>(parent) : Scene::instance().stage();
    // Back to its home first: the move below then reaches the home as an ordinary removal, which
    // takes the object out of its lists and tick counts.
    moved->drawIn(nullptr);
    moved->setParent(item);
    moved->setParentItem(item);
    moved->applyPlace();
    moved->moved();
    if (keep == Keep::Screen)
        moved->setScreenPosition(screen);
    // Compared with the state before the move, so that hooks run only if liveness really differs;
    // moving between two live parents wakes and puts to sleep nothing.
    const bool live = moved->m_attached && moved->m_active && (!parent || parent->m_live);
    if (live && !wasLive)
        Scene::instance().wake(moved);
    else if (!live && wasLive)
        Scene::instance().sleep(moved);
}

void Behaviour::drawIn(Carrier* carrier)
{
    if (carrier ? parentItem() == carrier : !m_carried)
        return;
    Behaviour* const home = parentObject();
    // While this is set, itemChange ignores the child's leaving and coming, so the home keeps it
    // in its list, at the same index and with its tickers counted.
    m_changingCarrier = true;
    setParentItem(carrier ? static_cast<QQuickItem*>(carrier) : home ? home : Scene::instance().stage());
    m_changingCarrier = false;
    m_carried = carrier;
    m_home = carrier ? home : nullptr;
    applyPlace();
}

void Behaviour::moved()
{
    onMoved();
    // By index, since onMoved may add to the lists, which would invalidate iterators.
    for (std::size_t i = 0; i < m_components.size(); ++i)
        m_components[i]->moved();
    for (std::size_t i = 0; i < m_children.size(); ++i)
        m_children[i]->moved();
}

void Behaviour::addComponent(Behaviour* component)
{
    if (m_component) {
        object()->addComponent(component);
        return;
    }
    // Before m_component is set: from then on holder() can lead to the object, and the object's
    // rectangle would be stretched instead.
    component->setStretched(true);
    // Must stand before setParentItem, because itemChange reads it to choose between m_components
    // and m_children.
    component->m_component = true;
    component->setParent(this);
    component->setParentItem(this);
    if (!m_children.empty())
        component->stackBefore(m_children.front());
    if (m_attached)
        Scene::instance().join(component, this, Scene::As::LastChild);
}

void Behaviour::setActive(bool active)
{
    if (m_component) {
        object()->setActive(active);
        return;
    }
    if (m_active == active)
        return;
    m_active = active;
    setVisible(active);
    if (m_attached && !m_doomed) {
        // Under a parent that is not live only the flag and the visibility change; hooks wait
        // until the parent wakes.
        const Behaviour* const parent = parentObject();
        const bool parentLive = !parent || parent->m_live;
        if (active && parentLive)
            Scene::instance().wake(this);
        else if (!active && m_live)
            Scene::instance().sleep(this);
    }
    if (Behaviour* const parent = parentObject())
        parent->requestLayout();
    Q_EMIT activeChanged();
}

void Behaviour::setOn(bool on)
{
    if (m_on == on)
        return;
    m_on = on;
    // Before it is live and created, the switch is only remembered.
    if (!m_live || !m_created)
        return;
    if (on) {
        Scene::instance().wake(this);
    } else if (m_enabled) {
        m_enabled = false;
        // Set before the hook and cleared through std::exchange in endBeingShown, so that the
        // shown life ends once for each time it is switched off, however often that is called.
        m_hiding = true;
        MainLoop::guarded("onDisabled", [this] { onDisabled(); });
        endBeingShown();
    }
}

void Behaviour::endBeingShown()
{
    if (std::exchange(m_hiding, false))
        endShownLife();
}

void Behaviour::destroy()
{
    if (!m_doomed)
        Scene::instance().doom(this);
}

Behaviour* Behaviour::root() const
{
    Behaviour* top = object();
    while (Behaviour* const parent = top->parentObject())
        top = parent;
    return top;
}

Behaviour* Behaviour::findBelow(const QString& name) const
{
    Behaviour* found = nullptr;
    // Returning true ends the walk, so the first match in depth-first order wins. Components are
    // passed over, as they stand for their object.
    visitBelow([&](Behaviour* behaviour) {
        if (behaviour->m_component || behaviour->objectName() != name)
            return false;
        found = behaviour;
        return true;
    });
    return found;
}

// --- Rectangle

void Behaviour::setPlace(const RectPlace& place)
{
    holder()->m_place = place;
    holder()->applyPlace();
}

void Behaviour::setAnchorMin(const QPointF& value)
{
    holder()->m_place.anchorMin = value;
    holder()->applyPlace();
}

void Behaviour::setAnchorMax(const QPointF& value)
{
    holder()->m_place.anchorMax = value;
    holder()->applyPlace();
}

void Behaviour::setPivot(const QPointF& value)
{
    holder()->m_place.setPivot(value);
    holder()->applyPlace();
}

void Behaviour::setOffsetMin(const QPointF& value)
{
    holder()->m_place.offsetMin = value;
    holder()->applyPlace();
}

void Behaviour::setOffsetMax(const QPointF& value)
{
    holder()->m_place.offsetMax = value;
    holder()->applyPlace();
}

void Behaviour::setAnchoredPosition(const QPointF& value)
{
    // Anchors and pivot may still follow in the layout, and they change what this value means;
    // takeWritten applies it again once they are known.
    if (m_written)
        m_written->anchoredPosition = value;
    holder()->m_place.setAnchoredPosition(value);
    holder()->applyPlace();
}

void Behaviour::setSizeDelta(const QSizeF& value)
{
    if (m_written)
        m_written->sizeDelta = value;
    holder()->m_place.setSizeDelta(value);
    holder()->applyPlace();
}

void Behaviour::setStretched(bool stretched)
{
    // An existing margin survives this return. As setMargin stretches by itself, `margin: 8` and
    // `stretch: true` give the same result in either order.
    if (stretched == isStretched())
        return;
    const qreal kept = stretched ? 0 : margin();
    holder()->m_place.anchorMin = stretched ? QPointF(0, 0) : QPointF(0, 1);
    holder()->m_place.anchorMax = stretched ? QPointF(1, 1) : QPointF(0, 1);
    holder()->m_place.offsetMin = QPointF(kept, kept);
    holder()->m_place.offsetMax = QPointF(-kept, -kept);
    holder()->applyPlace();
}

void Behaviour::setMargin(qreal margin)
{
    holder()->m_place.anchorMin = QPointF(0, 0);
    holder()->m_place.anchorMax = QPointF(1, 1);
    holder()->m_place.offsetMin = QPointF(margin, margin);
    holder()->m_place.offsetMax = QPointF(-margin, -margin);
    holder()->applyPlace();
}

void Behaviour::applyPlace()
{
    // Until the layout is read, Qt's geometry must hold only what was written, since
    // geometryChange notes each change as such. componentComplete makes up for the calls skipped
    // here.
    if (m_written)
        return;
    const QQuickItem* const parent = parentItem();
    const QSizeF outer = parent ? parent->size() : QSizeF();
    const QRectF rect = m_place.rectIn(outer);
    // Without this flag geometryChange would store the result back into m_place, and a negative
    // size cut to 0 would be lost for good.
    m_applyingPlace = true;
    // From y upward to Qt's y downward: in a parent 100 high, a rectangle at y 10 and 30 high gets
    // Qt's y 100 - 10 - 30 = 60.
    setPosition(QPointF(rect.x(), outer.height() - rect.y() - rect.height()));
    setSize(QSizeF(std::max(0.0, rect.width()), std::max(0.0, rect.height())));
    m_applyingPlace = false;
    setTransformOriginPoint(
        QPointF(m_place.pivot.x() * QQuickItem::width(), (1 - m_place.pivot.y()) * QQuickItem::height()));
}

QSizeF Behaviour::rectSize() const
{
    // In the middle of a change of size, or of being made, groups would be laid out once for every step.
    if (m_attached && changesOfSize == 0)
        Scene::instance().layoutNow();
    return size();
}

QPointF Behaviour::toScreen(const QPointF& local) const
{
    // Asked for first, as it may run a pending layout that moves the object before it is mapped.
    const QSizeF size = rectSize();
    Carrier::followAbove(this);
    // The pivot in Qt's axes: for a size of 200 by 100 and a pivot of (0.5, 0.5) it is (100, 50),
    // and local (0, 10) lies above it at (100, 40).
    const QPointF pivot(place().pivot.x() * size.width(), (1 - place().pivot.y()) * size.height());
    const QPointF scene = mapToScene(pivot + QPointF(local.x(), -local.y()));
    return QPointF(scene.x(), (window() ? window()->height() : 0) - scene.y());
}

QPointF Behaviour::fromScreen(const QPointF& screen) const
{
    const QSizeF size = rectSize();
    Carrier::followAbove(this);
    const QPointF pivot(place().pivot.x() * size.width(), (1 - place().pivot.y()) * size.height());
    // The steps of toScreen in reverse: flip to Qt's scene, map into the item, measure from the
    // pivot.
    const QPointF local = mapFromScene(QPointF(screen.x(), (window() ? window()->height() : 0) - screen.y())) - pivot;
    return QPointF(local.x(), -local.y());
}

QPointF Behaviour::screenPosition() const { return toScreen(QPointF(0, 0)); }

void Behaviour::setScreenPosition(const QPointF& position)
{
    const QQuickItem* const parent = holder()->parentItem();
    const auto inParent = [&](const QPointF& screen) {
        const QPointF scene(screen.x(), (window() ? window()->height() : 0) - screen.y());
        return parent ? parent->mapFromScene(scene) : scene;
    };
    // Both points are taken into the parent's axes before subtracting, so its scale and rotation
    // count: under a parent scaled by 2, 10 pixels to the right are 5 units. The y is negated
    // because anchored positions run upward.
    const QPointF moved = inParent(position) - inParent(screenPosition());
    setAnchoredPosition(anchoredPosition() + QPointF(moved.x(), -moved.y()));
}

bool Behaviour::hasGroup() const
{
    return isGroup()
           || std::any_of(m_components.begin(), m_components.end(), [](Behaviour* c) { return c->isGroup(); });
}

void Behaviour::requestLayout()
{
    // Climbs only while each object has a group: the first one without ends it, because its size
    // does not depend on its children.
    for (Behaviour* group = object(); group && group->hasGroup(); group = group->parentObject()) {
        // One that is just placing its children knows.
        if (group->m_applyingLayout)
            break;
        Scene::instance().markForLayout(group);
    }
}

// --- What Qt tells

void Behaviour::setTicking(bool ticking)
{
    if (m_ticking == ticking)
        return;
    m_ticking = ticking;
    // The change is added to this one and every ancestor, so a branch that moves can take its
    // whole sum along in itemChange.
    changeTicking(ticking ? 1 : -1);
}

void Behaviour::changeTicking(int by)
{
    for (Behaviour* behaviour = this; behaviour; behaviour = behaviour->parentObject())
        behaviour->m_tickersBelow += by;
}

void Behaviour::classBegin()
{
    QQuickItem::classBegin();
    m_written = std::make_unique<Written>();
}

void Behaviour::componentComplete()
{
    QQuickItem::componentComplete();
    // Moves m_written out before anything is applied; as long as it is set, applyPlace returns at
    // once.
    if (const std::unique_ptr<Written> written = std::move(m_written))
        takeWritten(*written);
    applyPlace();
}

// Only now are the anchors and the pivot known that lengths and positions refer to.
void Behaviour::takeWritten(const Written& written)
{
    const bool fromCorner = m_place.anchorMin == QPointF(0, 1) && m_place.anchorMax == QPointF(0, 1);
    // A written width counts only where both anchors share one x; with anchors apart, the parent's
    // size decides the width. The same holds for the height.
    const bool wide = written.width && m_place.anchorMin.x() == m_place.anchorMax.x();
    const bool high = written.height && m_place.anchorMin.y() == m_place.anchorMax.y();
    QSizeF size = written.sizeDelta.value_or(m_place.sizeDelta());
    // A position read from m_place belongs to the old size, so it is dropped when a size was
    // written.
    QPointF position = written.sizeDelta ? QPointF() : m_place.anchoredPosition();
    if (wide) {
        size.setWidth(*written.width);
        position.setX(0);
    }
    if (high) {
        size.setHeight(*written.height);
        position.setY(0);
    }
    m_place.setSizeDelta(size);
    m_place.setAnchoredPosition(written.anchoredPosition.value_or(position));

    // Qt's x and y, from the upper left corner; without them an object that hangs there begins in it.
    const QSizeF outer = parentItem() ? parentItem()->size() : QSizeF();
    QRectF rect = m_place.rectIn(outer);
    const bool begins = fromCorner && !written.anchoredPosition;
    if (written.x || (wide && begins))
        rect.moveLeft(written.x.value_or(0));
    // The rectangle runs upward, so QRectF's top is its lower edge. In a parent 300 high, an
    // object 40 high with y 20 gets 300 - 20 - 40 = 240, which puts its upper edge 20 below the
    // parent's.
    if (written.y || (high && begins))
        rect.moveTop(outer.height() - written.y.value_or(0) - rect.height());
    m_place.setRectIn(outer, rect);
}

void Behaviour::geometryChange(const QRectF& now, const QRectF& before)
{
    QQuickItem::geometryChange(now, before);
    if (m_written) {
        const auto note = [](std::optional<qreal>& value, qreal is, qreal was) {
            // Only real changes are noted; writing x: 0 to an item already at 0 leaves x unset.
            if (is != was)
                value = is;
        };
        note(m_written->x, now.x(), before.x());
        note(m_written->y, now.y(), before.y());
        note(m_written->width, now.width(), before.width());
        note(m_written->height, now.height(), before.height());
    } else if (!m_applyingPlace) {
        // Code or Qt has written x, y, width or height.
        const QQuickItem* const parent = parentItem();
        const QSizeF outer = parent ? parent->size() : QSizeF();
        // Offsets are worked out anew from Qt's rectangle with the anchors kept, so a later change
        // of the parent's size starts from what was written.
        m_place.setRectIn(outer, QRectF(now.x(), outer.height() - now.y() - now.height(), now.width(), now.height()));
        setTransformOriginPoint(QPointF(m_place.pivot.x() * now.width(), (1 - m_place.pivot.y()) * now.height()));
    }
    if (now.size() == before.size())
        return;
    // Holds back rectSize's immediate layout until the outermost change is done; the rollback also
    // restores the count on an early exit.
    const QScopedValueRollback handingDown(changesOfSize, changesOfSize + 1);
    for (const auto* list : {&m_components, &m_children}) {
        for (std::size_t i = 0; i < list->size(); ++i) {
            Behaviour* const below = (*list)[i];
            // A carried child has its Carrier as item parent, which makes the cast below valid;
            // its own anchors would be measured against the wrong item.
            if (below->m_carried)
                static_cast<Carrier*>(below->parentItem())->follow();
            else
                below->applyPlace();
        }
    }
    requestLayout();
    // A group that is placing its children caused this change itself; asking it again would queue
    // a layout for each of its own steps.
    if (Behaviour* const parent = parentObject(); parent && !parent->m_applyingLayout)
        parent->requestLayout();
    Q_EMIT rectChanged();
}

void Behaviour::itemChange(ItemChange change, const ItemChangeData& data)
{
    QQuickItem::itemChange(change, data);
    if (change == ItemChildAddedChange) {
        // Plain Qt items fail the cast and stay out of the lists, so groups and look-ups do not
        // meet them.
        if (auto* const child = dynamic_cast<Behaviour*>(data.item); child && !child->m_changingCarrier) {
            (child->m_component ? m_components : m_children).push_back(child);
            // A branch arrives with its tickers already counted, so the sum is added here and up
            // the ancestors, and taken off again on removal.
            if (child->m_tickersBelow)
                changeTicking(child->m_tickersBelow);
            requestLayout();
        }
    } else if (change == ItemChildRemovedChange) {
        if (auto* const child = dynamic_cast<Behaviour*>(data.item); child && !child->m_changingCarrier) {
            std::erase(m_children, child);
            std::erase(m_components, child);
            if (child->m_tickersBelow)
                changeTicking(-child->m_tickersBelow);
            requestLayout();
        }
    } else if (change == ItemParentHasChanged) {
        // Anchors refer to the parent's size, so the same place gives another rectangle under the
        // new parent.
        applyPlace();
    }
}

QQmlListProperty<Behaviour> Behaviour::componentsProperty()
{
    // QML can append, count and read but not clear, as the last function is null. Appending goes
    // through addComponent, so components from a layout are stretched, stacked and joined like
    // those added in code.
    return QQmlListProperty<Behaviour>(
        this, nullptr,
        [](QQmlListProperty<Behaviour>* list, Behaviour* component) {
            static_cast<Behaviour*>(list->object)->addComponent(component);
        },
        [](QQmlListProperty<Behaviour>* list) {
            return qsizetype(static_cast<Behaviour*>(list->object)->m_components.size());
        },
        [](QQmlListProperty<Behaviour>* list, qsizetype index) {
            return static_cast<Behaviour*>(list->object)->m_components[std::size_t(index)];
        },
        nullptr);
}

}  // namespace Engine
