#pragma once
#include "engine/ui/look/image.h"
#include "engine/ui/motion/timeline.h"
#include "ui/buttons/behaviour_component.h"

namespace UI {

// A pulse of size and opacity that runs while a marker is shown. In the `components` list of its picture, on the map or
// on the screen.
class HighlightMarkerIconAnimation : public Engine::Behaviour, public UI::IBehaviourComponent {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double downScale MEMBER downScale FINAL)
    Q_PROPERTY(double upScale MEMBER upScale FINAL)
    Q_PROPERTY(double scalingDuration MEMBER scalingDuration FINAL)
    Q_PROPERTY(double downOpacity MEMBER downOpacity FINAL)
    Q_PROPERTY(double upOpacity MEMBER upOpacity FINAL)
    Q_PROPERTY(double opacityDuration MEMBER opacityDuration FINAL)

public:
    using Engine::Behaviour::Behaviour;
    void Play() override;
    void Stop() override;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    double downScale = 0.9;
    double upScale = 1.15;
    double scalingDuration = 1.2;
    double downOpacity = 0.5;
    double upOpacity = 0.9;
    double opacityDuration = 1.2;
    Engine::Timeline scaleSequence;
    Engine::Timeline opacitySequence;
    Engine::Timeline resetSequence;
};

}  // namespace UI
