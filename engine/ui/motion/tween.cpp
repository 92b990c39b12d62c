/*
 * Builds tweens for the properties of an object and tells whether their target still exists. Each
 * tween holds a begin function, which reads the start values when its turn comes and returns the
 * step that writes a mixture of start and end. Nothing is read while the tween is being built, so
 * it can follow another one of the same property in a timeline.
 */
#include "engine/ui/motion/tween.h"

#include "engine/object/behaviour.h"
#include "engine/ui/motion/pose.h"

#include <QRandomGenerator>
#include <QVector2D>

namespace Engine {

Liveness::Liveness(const Owner* owner)
    : m_owner(owner), m_object(dynamic_cast<const Behaviour*>(owner)), m_life(owner ? owner->life() : Life())
{
    // Without an owner there is no life to follow, so the own one is ended at once and the target
    // counts as gone.
    if (!owner)
        m_life.end();
}

// The life is asked first: once it has ended, the object may no longer exist and its pointer must
// not be followed.
Liveness::operator bool() const { return !m_life.ended() && !(m_object && m_object->isDestroyed()); }

QPointF Tween::mix(const QPointF& from, const QPointF& to, double part)
{
    return QPointF(mix(from.x(), to.x(), part), mix(from.y(), to.y(), part));
}

QSizeF Tween::mix(const QSizeF& from, const QSizeF& to, double part)
{
    return QSizeF(mix(from.width(), to.width(), part), mix(from.height(), to.height(), part));
}

QColor Tween::mix(const QColor& from, const QColor& to, double part)
{
    // An easing may go past its ends: from 0.9 to 1 at part 1.1 a channel would be 1.01, so it is
    // held within 0 to 1.
    const auto channel = [part](double a, double b) { return float(std::clamp(mix(a, b, part), 0.0, 1.0)); };
    return QColor::fromRgbF(channel(from.redF(), to.redF()), channel(from.greenF(), to.greenF()),
                            channel(from.blueF(), to.blueF()), channel(from.alphaF(), to.alphaF()));
}

Tween Tween::anchors(Behaviour* object, const QPointF& min, const QPointF& max, double seconds)
{
    return Tween(object, Property::Anchors, seconds, [=] {
        return Step([=, from = object->place()](double part) {
            // The place is read anew at each step and only its anchors are replaced, so other
            // changes made meanwhile survive.
            RectPlace place = object->place();
            place.anchorMin = mix(from.anchorMin, min, part);
            place.anchorMax = mix(from.anchorMax, max, part);
            object->setPlace(place);
        });
    });
}

Tween Tween::anchorsX(Behaviour* object, double min, double max, double seconds)
{
    return Tween(object, Property::AnchorsX, seconds, [=] {
        return Step([=, from = object->place()](double part) {
            RectPlace place = object->place();
            // The y of both anchors comes from the present place, not from the beginning, so
            // something else may move it at the same time.
            place.anchorMin.setX(mix(from.anchorMin.x(), min, part));
            place.anchorMax.setX(mix(from.anchorMax.x(), max, part));
            object->setPlace(place);
        });
    });
}

Tween Tween::position(Behaviour* object, const QPointF& to, double seconds)
{
    return value(
        object, Property::Position, seconds, [=] { return object->anchoredPosition(); }, to,
        [=](const QPointF& position) { object->setAnchoredPosition(position); });
}

Tween Tween::screenPosition(Behaviour* object, const QPointF& to, double seconds)
{
    return value(
        object, Property::ScreenPosition, seconds, [=] { return object->screenPosition(); }, to,
        [=](const QPointF& position) { object->setScreenPosition(position); });
}

Tween Tween::size(Behaviour* object, const QSizeF& to, double seconds)
{
    return value(
        object, Property::Size, seconds, [=] { return object->sizeDelta(); }, to,
        [=](const QSizeF& size) { object->setSizeDelta(size); });
}

Tween Tween::scale(Behaviour* object, double to, double seconds) { return scale(object, QPointF(to, to), seconds); }

Tween Tween::scale(Behaviour* object, const QPointF& to, double seconds)
{
    return value(
        object, Property::Scale, seconds, [=] { return Pose::scale(object); }, to,
        [=](const QPointF& scale) { Pose::setScale(object, scale); });
}

Tween Tween::rotation(Behaviour* object, double degrees, double seconds)
{
    return Tween(object, Property::Rotation, seconds, [=] {
        const double from = object->angle();
        // remainder() gives a way between -180 and 180 degrees: from 350 to 10 the difference of
        // -340 becomes 20.
        return Step([=, way = std::remainder(degrees - from, 360.0)](double part) {
            // That way would end at 370. The last step writes the requested 10 instead.
            object->setAngle(part == 1 ? degrees : from + way * part);
        });
    });
}

Tween Tween::rotationBy(Behaviour* object, double degrees, double seconds)
{
    return Tween(object, Property::Rotation, seconds, [=] {
        // The way is not shortened here: 720 makes two full rounds.
        return Step([=, from = object->angle()](double part) { object->setAngle(from + degrees * part); });
    });
}

Tween Tween::turn(Behaviour* object, double degrees, double seconds)
{
    return value(
        object, Property::Turn, seconds, [=] { return Pose::turn(object); }, degrees,
        [=](double turn) { Pose::setTurn(object, turn); });
}

Tween Tween::shake(Behaviour* object, double seconds, const Shaking& how)
{
    // Uses the same property as position(), so that when either is started alone it ends the other
    // instead of both writing one place.
    return Tween(object, Property::Position, seconds,
                 [=] {
                     // Each point lies across the middle from the one before, turned aside by chance; the first and
                     // last are the middle.
                     const int points = std::max(2, int(how.perSecond * seconds) + 1);
                     std::vector<QPointF> way;
                     way.resize(std::size_t(points));
                     auto* const dice = QRandomGenerator::global();
                     double direction = dice->bounded(360.0);
                     for (int i = 1; i < points - 1; ++i) {
                         // bounded(2.0) - 1 lies between -1 and 1, so a randomness of 90 turns the
                         // direction by 90 to 270 degrees.
                         direction += 180 + (dice->bounded(2.0) - 1) * how.randomness;
                         // The reach shrinks evenly: with 6 points the four between the ends keep
                         // 0.8, 0.6, 0.4 and 0.2 of it.
                         const double left = how.fadeOut ? 1 - double(i) / (points - 1) : 1;
                         const double angle = qDegreesToRadians(direction);
                         const QPointF direct(std::cos(angle) * how.strength.x(), std::sin(angle) * how.strength.y());
                         way[std::size_t(i)] = direct * left;
                     }
                     return Step([=, from = object->anchoredPosition()](double part) {
                         const double at = part * (points - 1);
                         // At part 1 this stays on the last stretch, whose own part is then 1, and
                         // so ends in the middle.
                         const int i = std::min(int(at), points - 2);
                         object->setAnchoredPosition(from + mix(way[std::size_t(i)], way[std::size_t(i) + 1], at - i));
                     });
                 })
        .ease(Ease::Linear);
}

Tween Tween::number(const Owner* owner, double from, double to, double seconds, std::function<void(double)> set)
{
    // With Property::Other, start() leaves other running numbers of the same owner alone. The
    // start is given, so nothing is read when it begins.
    return value(
        owner, Property::Other, seconds, [from] { return from; }, to, std::move(set));
}

}  // namespace Engine
