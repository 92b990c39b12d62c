#pragma once
#include <QtGlobal>

#include <memory>
#include <vector>

namespace Engine {

enum class Ease { OutQuad, Linear, InQuad, InOutQuad, InCubic, OutCubic, InOutCubic };

// How a change is spread over its time: one of the named ways, or a curve given as data.
class Easing {
public:
    // A point of a curve with its slopes before and after it.
    struct Key {
        double time = 0;
        double value = 0;
        double slopeIn = 0;
        double slopeOut = 0;
    };

    Easing(Ease ease = Ease::OutQuad) : m_ease(ease) {}
    // Keys in the order of their times. Without any it is linear.
    explicit Easing(std::vector<Key> curve);

    double operator()(double part) const;

private:
    Ease m_ease;
    std::shared_ptr<const std::vector<Key>> m_curve;
};

}  // namespace Engine
