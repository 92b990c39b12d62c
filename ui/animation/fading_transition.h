#pragma once
#include "engine/object/behaviour.h"

#include <optional>

namespace Engine {
class CanvasGroup;
}

namespace UI {

// Fades a whole panel in and out by the CanvasGroup beside it. The panel can be used only when it is fully there.
class FadingTransition : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double fadeTransitionDuration MEMBER fadeTransitionDuration FINAL)

public:
    using Engine::Behaviour::Behaviour;

    // Seconds; by default those of the layout. 0: at once.
    void SetVisibility(bool isVisible, std::optional<double> transitionDuration = {});
    void FadeIn(std::optional<double> transitionDuration = {});
    void FadeOut(std::optional<double> transitionDuration = {});
    Engine::CanvasGroup* CanvasGroup();

private:
    double fadeTransitionDuration = 0.5;
    Engine::CanvasGroup* canvasGroup = nullptr;
};

}  // namespace UI
