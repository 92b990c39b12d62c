/*
 * Stretches and turns a Qt Quick item through one extra transform, which is a child of the item
 * and is found by searching its children. The item's own scale carries the width, while the
 * transform holds the height as a ratio to it, and the turn. Reading never creates the transform;
 * writing does once a value needs it.
 */
#include "engine/ui/motion/pose.h"

#include <QMatrix4x4>
#include <QQuickItem>

namespace Engine {
namespace {

// Comes on top of the item's own scale, which gives the width.
class Stretch : public QQuickTransform {
public:
    explicit Stretch(QQuickItem* item) : QQuickTransform(item), m_item(item) { appendToItem(item); }

    static Stretch* of(const QQuickItem* item)
    {
        for (QObject* child : item->children()) {
            if (auto* const stretch = dynamic_cast<Stretch*>(child))
                return stretch;
        }
        return nullptr;
    }
    static Stretch* needed(QQuickItem* item)
    {
        Stretch* const there = of(item);
        return there ? there : new Stretch(item);
    }
    void set(double height, double turn)
    {
        if (height == m_height && turn == m_turn)
            return;
        m_height = height;
        m_turn = turn;
        update();
    }
    double height() const { return m_height; }
    double turn() const { return m_turn; }

    void applyTo(QMatrix4x4* matrix) const override
    {
        const QPointF pivot = m_item->transformOriginPoint();
        // Moves the pivot to the origin, scales there and moves back. Each call multiplies from
        // the right, so the last one acts first on a point.
        matrix->translate(float(pivot.x()), float(pivot.y()));
        matrix->scale(1, float(m_height));
        // The turn only narrows the item: 60 degrees halve its width, and beyond 90 the negative
        // cosine mirrors it.
        if (m_turn != 0)
            matrix->scale(float(std::cos(qDegreesToRadians(m_turn))), 1);
        matrix->translate(float(-pivot.x()), float(-pivot.y()));
    }

private:
    QQuickItem* m_item;
    double m_height = 1;  // times the width's scale
    double m_turn = 0;
};

}  // namespace

QPointF Pose::scale(const QQuickItem* item)
{
    const Stretch* const stretch = Stretch::of(item);
    return QPointF(item->scale(), item->scale() * (stretch ? stretch->height() : 1));
}

void Pose::setScale(QQuickItem* item, const QPointF& scale)
{
    // An existing transform is rewritten even for equal sides, or its old ratio would stay.
    if (scale.x() != scale.y() || Stretch::of(item)) {
        Stretch* const stretch = Stretch::needed(item);
        // Scale (2, 3) becomes the ratio 1.5 over an item scale of 2. A width of 0 allows no
        // division, so the ratio is then 1.
        stretch->set(scale.x() != 0 ? scale.y() / scale.x() : 1, stretch->turn());
    }
    item->setScale(scale.x());
}

double Pose::turn(const QQuickItem* item)
{
    const Stretch* const stretch = Stretch::of(item);
    return stretch ? stretch->turn() : 0;
}

void Pose::setTurn(QQuickItem* item, double degrees)
{
    if (degrees == 0 && !Stretch::of(item))
        return;
    Stretch* const stretch = Stretch::needed(item);
    stretch->set(stretch->height(), degrees);
}

}  // namespace Engine
