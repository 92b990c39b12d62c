/*
 * Draws a sprite as waving cloth. Each frame moves the phase on and asks for a redraw; buildMesh
 * then cuts the picture into upright strips, shifting what each shows up or down and darkening the
 * folds.
 */
#include "ui/backgrounds/animated_flag.h"

#include "engine/ui/look/mesh.h"

#include <cmath>
#include <numbers>

namespace UI {
namespace {

constexpr double FULL_TURN = 2 * std::numbers::pi;
// 48 strips over 1.6 waves make 30 to a wave, enough for it to look round.
constexpr int STRIPS = 48;
constexpr double WAVES = 1.6;  // over the width
constexpr double WAVE_SECONDS = 2.4;
constexpr double SWING = 0.035;  // of the height, at the free end
constexpr double SHADE = 0.22;   // in the folds

}  // namespace

void AnimatedFlag::onCreated()
{
    Image::onCreated();
    setTicking(true);
}

void AnimatedFlag::onFrame(float frameTime)
{
    // 0.6 s is a quarter turn. Wrapping at a full turn doesn't show, as the phase is used only in
    // sine and cosine.
    m_phase = std::fmod(m_phase + FULL_TURN * frameTime / WAVE_SECONDS, FULL_TURN);
    update();
}

void AnimatedFlag::buildMesh(Engine::Mesh& mesh) const
{
    if (sprite().isNull())
        return;
    const Span whole = span();
    // The cloth keeps its outline and the picture ripples in it, so no gap opens at an edge.
    const double slack = SWING * whole.source.height();
    const auto corner = [&](int strip, bool isTop) {
        const double along = double(strip) / STRIPS;
        const double angle = FULL_TURN * WAVES * along - m_phase;
        // 0.3 at the held edge, 1 at the free one.
        const double freedom = 0.3 + 0.7 * along;
        // Darkest where the cosine is 1: 0.78 at the free end, 0.934 at the held one.
        const auto light = float(1 - SHADE * freedom * (1 + std::cos(angle)) / 2);
        Engine::Vertex vertex;
        vertex.x = float(whole.target.left() + along * whole.target.width());
        vertex.y = float(isTop ? whole.target.top() : whole.target.bottom());
        vertex.u = float(whole.source.left() + along * whole.source.width());
        vertex.v = float((isTop ? whole.source.top() + slack : whole.source.bottom() - slack)
                         + slack * freedom * std::sin(angle));
        vertex.fill = Engine::packed(color(), QColor::fromRgbF(light, light, light));
        return vertex;
    };
    // Neighbours work out their common edge from the same strip number, so they meet without a
    // seam.
    for (int strip = 0; strip < STRIPS; ++strip)
        mesh.addQuad({corner(strip, true), corner(strip + 1, true), corner(strip, false), corner(strip + 1, false)});
}

}  // namespace UI
