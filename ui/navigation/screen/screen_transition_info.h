#pragma once
#include "ui/navigation/screen/screen_canvas.h"

#include <optional>

// One change of screens. Screens may open others while they enter or leave; then the newer change finishes this one.
struct ScreenTransitionInfo {
    int ToScreen = 0;
    std::optional<int> FromScreen;
    Engine::Ref<UI::Screens::ScreenCanvas> ToCanvas;
    Engine::Ref<UI::Screens::ScreenCanvas> FromCanvas;
    ScreenPayloadPtr ScreenPayload;
    bool IsFinished = false;

    void MarkAsFinished() { IsFinished = true; }
};
