#pragma once
#include "ui/navigation/screen/screen_canvas.h"

namespace Tutorial {

// Open while the story before the sign-in is told: the map lies below it, and the steps above.
class OfflineTutorialScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;
};

}  // namespace Tutorial
