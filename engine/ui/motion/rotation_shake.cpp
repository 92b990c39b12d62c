/*
 * Rocks an object's angle along a list of offsets with alternating signs, drawn when the tween
 * begins, whose first and last entries stay 0.
 */
#include "engine/ui/motion/rotation_shake.h"

#include "engine/object/behaviour.h"

#include <QRandomGenerator>
#include <QtMath>

namespace Engine {

Tween shakeRotation(Behaviour* object, double seconds, const RotationShaking& how)
{
    const auto begin = [=] {
        const int swings = std::max(1, int(how.perSecond * seconds));
        std::vector<double> way(std::size_t(swings) + 1);
        for (int i = 1; i < swings; ++i) {
            const double reach = std::cos(qDegreesToRadians(QRandomGenerator::global()->bounded(1.0) * how.randomness));
            // With strength 10, randomness 0 and fading, 4 swings give the offsets 0, 7.5, -5,
            // 2.5, 0.
            const double left = how.fadeOut ? 1 - double(i) / swings : 1;
            way[std::size_t(i)] = (i % 2 ? 1 : -1) * how.strength * reach * left;
        }
        return Tween::Step([=, from = object->angle()](double part) {
            const double at = part * swings;
            // At part 1 the index stays on the last swing, so that i + 1 is still within the list.
            const auto i = std::size_t(std::clamp(int(at), 0, swings - 1));
            object->setAngle(from + Tween::mix(way[i], way[i + 1], at - double(i)));
        });
    };
    return Tween(object, Tween::Property::Rotation, seconds, begin).ease(Ease::Linear);
}

}  // namespace Engine
