/*
 * Evaluates an easing, either as a named formula or as a curve through keys. The constructor
 * stores a curve only if it has keys, and the call operator prefers a stored curve to the named
 * way, so followCurve() can rely on at least one key.
 */
#include "engine/ui/motion/ease.h"

#include <algorithm>

namespace Engine {
namespace {

double followCurve(const std::vector<Easing::Key>& keys, double time)
{
    // Outside its keys the curve holds the first or last value. These returns also guarantee that
    // the search below finds a key with another before it.
    if (time <= keys.front().time)
        return keys.front().value;
    if (time >= keys.back().time)
        return keys.back().value;
    const auto next = std::upper_bound(keys.begin(), keys.end(), time,
                                       [](double wanted, const Easing::Key& key) { return wanted < key.time; });
    const Easing::Key& from = *(next - 1);
    const Easing::Key& to = *next;
    // Above zero even if two keys share a time, because upper_bound() steps past both; such a pair
    // makes a jump.
    const double length = to.time - from.time;
    const double t = (time - from.time) / length;
    const double t2 = t * t;
    const double t3 = t2 * t;
    // A cubic Hermite curve. Slopes are per unit of time while t runs from 0 to 1, hence the
    // factor `length`. Between values 0 and 1 with flat slopes, t = 0.25 gives 0.15625.
    return (2 * t3 - 3 * t2 + 1) * from.value + (t3 - 2 * t2 + t) * length * from.slopeOut
           + (3 * t2 - 2 * t3) * to.value + (t3 - t2) * length * to.slopeIn;
}

}  // namespace

Easing::Easing(std::vector<Key> curve) : m_ease(Ease::Linear)
{
    if (!curve.empty())
        m_curve = std::make_shared<const std::vector<Key>>(std::move(curve));
}

double Easing::operator()(double t) const
{
    if (m_curve)
        return followCurve(*m_curve, t);
    // The named ways don't clamp t, unlike a curve.
    const double rest = 1 - t;
    switch (m_ease) {
    case Ease::Linear:
        return t;
    case Ease::InQuad:
        return t * t;
    case Ease::OutQuad:
        return 1 - rest * rest;
    case Ease::InOutQuad:
        // The halves meet at 0.5: 2 * 0.25 and 1 - 2 * 0.25.
        return t < 0.5 ? 2 * t * t : 1 - 2 * rest * rest;
    case Ease::InCubic:
        return t * t * t;
    case Ease::OutCubic:
        return 1 - rest * rest * rest;
    case Ease::InOutCubic:
        return t < 0.5 ? 4 * t * t * t : 1 - 4 * rest * rest * rest;
    }
    return t;
}

}  // namespace Engine
