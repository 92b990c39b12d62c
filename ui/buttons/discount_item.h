#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/look/image.h"
#include "engine/ui/motion/timeline.h"

namespace UI {

// A glow that pulses while it is shown.
class DiscountIndicator : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, backgroundGlow)

public:
    using Engine::Behaviour::Behaviour;
    void StartGlowing();
    void StopGlowing();

protected:
    void onCreated() override;

private:
    Engine::Timeline glowingSequence;
};

// Marks something that is cheaper for a while.
class DiscountItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::DiscountIndicator, backgroundGlow)
    LAYOUT_PART(UI::DiscountIndicator, indicatorGlow)

public:
    using Engine::Behaviour::Behaviour;
    void SetDiscount(bool flag);
    void Display();
    void Deactive();
};

}  // namespace UI
