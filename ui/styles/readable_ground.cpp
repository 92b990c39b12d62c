/*
 * Darkens a colour step by step until white stands out enough against it.
 */
#include "ui/styles/readable_ground.h"

#include <cmath>

namespace UI {
namespace {

// How bright a colour looks, from 0 to 1.
double luminance(const QColor& colour)
{
    const auto linear = [](double part) {
        return part <= 0.04045 ? part / 12.92 : std::pow((part + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * linear(colour.redF()) + 0.7152 * linear(colour.greenF()) + 0.0722 * linear(colour.blueF());
}

}  // namespace

QColor groundForWhite(QColor colour)
{
    constexpr double CONTRAST = 3;
    // White has luminance 1, hence 1.05; the loop ends once the colour's own is at most 0.3.
    while (1.05 < CONTRAST * (luminance(colour) + 0.05))
        colour = colour.darker(104);
    return colour;
}

}  // namespace UI
