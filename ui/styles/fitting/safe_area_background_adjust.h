#pragma once
#include "engine/object/layout_part.h"

namespace UI {

// Keeps the stripes at the edges of the screen as wide as what notches and the system's bars take there.
class SafeAreaBackgroundAdjust : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, topBackground)
    LAYOUT_PART(Engine::Behaviour, bottomBackground)
    OPTIONAL_PART(Engine::Behaviour, leftBackground)
    OPTIONAL_PART(Engine::Behaviour, rightBackground)
    Q_PROPERTY(float topBarOffset MEMBER topBarOffset FINAL)  // how far the upper one reaches beyond

public:
    using Engine::Behaviour::Behaviour;
    void SetBackgroundStripesSize();

protected:
    void onStarted() override;

private:
    float topBarOffset = 6;
};

}  // namespace UI
