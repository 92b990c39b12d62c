#pragma once
#include "engine/ui/input/pointer.h"
#include "ui/navigation/flyout/sheet_mover.h"

namespace UI {

// On the handle at the top of a sheet: pressed, it moves the sheet.
class TopHandlerMover : public UI::SheetMover, public Engine::PointerDownReceiver {
    Q_OBJECT
    QML_ELEMENT

public:
    using SheetMover::SheetMover;
    void onPointerDown(const Engine::PointerEvent&) override { begin(true); }
};

}  // namespace UI
