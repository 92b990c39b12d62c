/*
 * Shows on an image how much of a fixed period is left.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/look/image.h"
#include "engine/ui/motion/timeline.h"
#include "engine/ui/motion/tween.h"

namespace Market {

// A bar that runs empty until the next rate comes.
class ConverterTimer : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, timerImage)

public:
    using Behaviour::Behaviour;

    // Must come before Tick(), which reuses the length: after Init(15) each Tick() refills the bar
    // and empties it over 15 seconds.
    void Init(int seconds)
    {
        timerOffset = seconds;
        SetFill();
    }
    void Tick() { SetFill(); }
    void SetFill()
    {
        timerImage->setFillAmount(1);
        Engine::Tween::fill(timerImage, 0, timerOffset).ease(Engine::Ease::Linear).start();
    }

private:
    int timerOffset = 0;
};

}  // namespace Market
