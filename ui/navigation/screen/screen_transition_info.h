#pragma once
#include "ui/navigation/screen/screen_canvas.h"

#include <optional>

namespace UI {

// One change of screens. Screens may open others while they enter or leave; then the newer change finishes this one.
struct ScreenTransitionInfo {
    int ToScreen = 0;
    std::optional<int> FromScreen;
    Engine::Ref<ScreenCanvas> ToCanvas;
    Engine::Ref<ScreenCanvas> FromCanvas;
    Game::ScreenPayloadPtr ScreenPayload;
    bool IsFinished = false;

    void MarkAsFinished() { IsFinished = true; }
};

}  // namespace UI
