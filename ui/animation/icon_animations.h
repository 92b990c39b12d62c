#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/motion/timeline.h"
#include "ui/buttons/behaviour_component.h"

// What icons do when their button is chosen. Each stands in a button's `components` list; times are seconds, angles
// degrees.
namespace UI {

class IconAnimation : public Engine::Behaviour, public UI::IBehaviourComponent {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")
    Q_PROPERTY(double duration MEMBER duration FINAL)
    LAYOUT_PART(Engine::Behaviour, icon)

public:
    using Engine::Behaviour::Behaviour;
    void Play() override;
    void Stop() override;

protected:
    double duration = 0.15;
    Engine::Timeline rotateSequence;
    Engine::Timeline unrotateSequence;
};

// Smaller, larger, and back.
class BumpIconAnimation : public UI::IconAnimation {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double minScale MEMBER minScale FINAL)
    Q_PROPERTY(double maxScale MEMBER maxScale FINAL)

public:
    using IconAnimation::IconAnimation;

protected:
    void onCreated() override;

private:
    double minScale = 0.85;
    double maxScale = 1.15;
};

// To an angle and back.
class RotateIconAnimation : public UI::IconAnimation {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double rotationAngle MEMBER rotationAngle FINAL)
    Q_PROPERTY(double rotationDuration MEMBER duration FINAL)

public:
    using IconAnimation::IconAnimation;

protected:
    void onCreated() override;

private:
    double rotationAngle = 20;
};

// To and fro for `duration`, each way in `shakeTime`.
class ShakeIconAnimation : public UI::IconAnimation {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double angle MEMBER angle FINAL)
    Q_PROPERTY(double shakeTime MEMBER shakeTime FINAL)

public:
    using IconAnimation::IconAnimation;
    void Play() override;

protected:
    void onCreated() override;
    // Ends by itself after `duration`.
    void stopInTime();

    double angle = 12;
    double shakeTime = 0.12;
    double timer = 0;
};

// To one side and back for `duration`, then slowly upright.
class AuctionInfoAnimation : public UI::ShakeIconAnimation {
    Q_OBJECT
    QML_ELEMENT

public:
    using ShakeIconAnimation::ShakeIconAnimation;

protected:
    void onCreated() override;
};

}  // namespace UI
