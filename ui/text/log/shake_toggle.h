#pragma once
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

#include <QVector3D>

namespace UI {

// Tells when the player shakes the phone, at most once in a while.
class ShakeToggle : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(float accelerometerUpdateInterval MEMBER accelerometerUpdateInterval FINAL)  // seconds
    Q_PROPERTY(float lowPassKernelWidthInSeconds MEMBER lowPassKernelWidthInSeconds FINAL)
    Q_PROPERTY(float shakeDetectionThreshold MEMBER shakeDetectionThreshold FINAL)  // multiples of gravity
    Q_PROPERTY(float shakeDetectionRefractoryPeriodSeconds MEMBER shakeDetectionRefractoryPeriodSeconds FINAL)

public:
    using Engine::Behaviour::Behaviour;
    Engine::Event<> OnShake;

protected:
    void onStarted() override;
    void onFrame(float frameTime) override;

private:
    float accelerometerUpdateInterval = 1.0f / 60;
    float lowPassKernelWidthInSeconds = 1;
    float shakeDetectionThreshold = 2;
    float shakeDetectionRefractoryPeriodSeconds = 1;
    float lowPassFilterFactor = 0;
    QVector3D lowPassValue;
    double secondsSinceShake = 0;  // the first second after the start counts as one
};

}  // namespace UI
