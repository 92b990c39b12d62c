#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/look/image.h"
#include "engine/ui/motion/timeline.h"

// Decorations that move for as long as they live. Times are seconds, angles degrees.
namespace UI {

// A beam of light that sways, fades and breathes. In the `components` list of its picture.
class LoopedBeamTiltAnimation : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double intervalBetweenSteps MEMBER intervalBetweenSteps FINAL)
    Q_PROPERTY(bool isRotating MEMBER isRotating FINAL)
    Q_PROPERTY(double declinationAngle MEMBER declinationAngle FINAL)
    Q_PROPERTY(double startingDeclination MEMBER startingDeclination FINAL)
    Q_PROPERTY(double durationOfDeclination MEMBER durationOfDeclination FINAL)
    Q_PROPERTY(bool isFading MEMBER isFading FINAL)
    Q_PROPERTY(double opacityDifference MEMBER opacityDifference FINAL)
    Q_PROPERTY(double durationOfFade MEMBER durationOfFade FINAL)
    Q_PROPERTY(bool isScaling MEMBER isScaling FINAL)
    Q_PROPERTY(double scaleDifference MEMBER scaleDifference FINAL)
    Q_PROPERTY(double scaleDuration MEMBER scaleDuration FINAL)
    Q_PROPERTY(double startingScale MEMBER startingScale FINAL)

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    // Below its middle, back, above it, back; a rest after each.
    template <class ToValue>
    Engine::Timeline swing(double middle, double difference, ToValue tweenTo)
    {
        Engine::Timeline timeline(this);
        for (const double value : {middle - difference, middle, middle + difference, middle})
            timeline.append(tweenTo(value)).wait(intervalBetweenSteps);
        timeline.loops(Engine::Timeline::Endless).keep();
        return timeline;
    }

    double intervalBetweenSteps = 0.25;
    bool isRotating = true;
    double declinationAngle = 5;
    double startingDeclination = -32;
    double durationOfDeclination = 0.5;
    bool isFading = true;
    double opacityDifference = 0.25;
    double durationOfFade = 0.5;
    bool isScaling = true;
    double scaleDifference = 0.15;
    double scaleDuration = 0.5;
    double startingScale = 1;
};

// A shine over a box, and a quick one over its badge.
class LoopedShimmerAnimation : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double time MEMBER time FINAL)
    Q_PROPERTY(double delayTime MEMBER delayTime FINAL)
    // Where the shine goes: x of its lower and upper anchor.
    Q_PROPERTY(QPointF boxXAnchors MEMBER boxXAnchors FINAL)
    Q_PROPERTY(QPointF badgeXAnchors MEMBER badgeXAnchors FINAL)
    LAYOUT_PART(Engine::Behaviour, boxShineImage)
    LAYOUT_PART(Engine::Behaviour, badgeShineImage)

public:
    static constexpr double DELAY_FACTOR = 0.02;
    static constexpr double DURATION_FACTOR = 0.18;

    using Engine::Behaviour::Behaviour;
    void Play() { shineSequence.restart(); }

protected:
    void onCreated() override;

private:
    double time = 1;
    double delayTime = 4;
    QPointF boxXAnchors{1, 1.05};
    QPointF badgeXAnchors{1, 1.2};
    Engine::Timeline shineSequence;
    Engine::Timeline badgeSequence;
};

}  // namespace UI
