/*
 * Lays an item over its home, which stands elsewhere in the tree, by copying the home's place,
 * size, opacity and visibility. Carriers with a home enter a shared list, which followAll() goes
 * through. follow() first updates the nearest carrier above the home, which does the same for its
 * own home, so the outermost is right before an inner one is measured.
 */
#include "engine/object/carrier.h"

#include "engine/object/behaviour.h"

#include <QTransform>
#include <QtMath>

#include <cmath>

namespace Engine {
namespace {

std::vector<Carrier*>& followers()
{
    static std::vector<Carrier*> all;
    return all;
}

}  // namespace

Carrier::Carrier(QQuickItem* home) : m_home(home)
{
    setTransformOrigin(TopLeft);
    if (home)
        followers().push_back(this);
}

Carrier::~Carrier() { std::erase(followers(), this); }

void Carrier::geometryChange(const QRectF& now, const QRectF& before)
{
    QQuickItem::geometryChange(now, before);
    if (now.size() == before.size())
        return;
    // A mere move carries the children along, so only a new size gets here. The cast is unchecked:
    // children must be Behaviours.
    const auto riders = childItems();
    for (QQuickItem* rider : riders)
        static_cast<Behaviour*>(rider)->applyPlace();
}

void Carrier::follow()
{
    const QQuickItem* const stage = parentItem();
    if (!m_home || !stage)
        return;
    followAbove(m_home);
    bool known = false;
    const QTransform transform = m_home->itemTransform(const_cast<QQuickItem*>(stage), &known);
    if (known) {
        setPosition(QPointF(transform.dx(), transform.dy()));
        setScale(std::hypot(transform.m11(), transform.m12()));
        setRotation(qRadiansToDegrees(std::atan2(transform.m12(), transform.m11())));
    }
    setSize(m_home->size());
    qreal opacity = 1;
    // The stage's own opacity is left out, as it already applies to the carrier. A home at 0.5 in
    // a parent at 0.8 gives 0.4.
    for (const QQuickItem* item = m_home; item && item != stage; item = item->parentItem())
        opacity *= item->opacity();
    setOpacity(opacity);
    setVisible(m_home->isVisible());
}

void Carrier::followAll()
{
    const auto all = followers();
    for (Carrier* carrier : all)
        carrier->follow();
}

void Carrier::followAbove(const QQuickItem* item)
{
    if (followers().empty())
        return;
    for (; item; item = item->parentItem()) {
        if (auto* const carrier = dynamic_cast<const Carrier*>(item); carrier && carrier->m_home) {
            const_cast<Carrier*>(carrier)->follow();
            return;
        }
    }
}

}  // namespace Engine
