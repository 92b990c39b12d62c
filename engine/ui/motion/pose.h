#pragma once
#include <QPointF>

class QQuickItem;

// What an item can do beyond Qt's own scale and rotation: be stretched, and turn about its upright axis. Both happen
// about its pivot.
namespace Engine::Pose {

QPointF scale(const QQuickItem* item);
void setScale(QQuickItem* item, const QPointF& scale);

// Degrees about the upright axis: at 90 the item is seen from its edge.
double turn(const QQuickItem* item);
void setTurn(QQuickItem* item, double degrees);

}  // namespace Engine::Pose
