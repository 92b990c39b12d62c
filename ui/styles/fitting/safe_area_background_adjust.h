#pragma once
#include "engine/device/screen_facts.h"
#include "engine/object/layout_part.h"

namespace UI::Widget {

// Keeps the stripes behind the unsafe parts of the screen, at its top and bottom, as high as those parts.
class SafeAreaBackgroundAdjust : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, topBackground)
    LAYOUT_PART(Engine::Behaviour, bottomBackground)
    Q_PROPERTY(float topBarOffset MEMBER topBarOffset FINAL)

public:
    using Engine::Behaviour::Behaviour;
    void SetBackgroundStripesSize();

protected:
    void onStarted() override;
    void onFrame(float frameTime) override;

private:
    float topBarOffset = 6;
    Engine::Orientation deviceOrientation = Engine::Orientation::Portrait;
};

}  // namespace UI::Widget
