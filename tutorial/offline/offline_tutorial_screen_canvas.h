#pragma once
#include "ui/navigation/screen/screen_canvas.h"

// Open while the story before the sign-in is told: the map lies below it, and the steps above.
class OfflineTutorialScreenCanvas : public UI::Screens::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnEnter(const ScreenPayloadPtr& payload) override;
};
