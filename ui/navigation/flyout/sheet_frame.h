#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"

namespace UI {

// What slides in a flyout. The layout `Sheet` is the common one, with a handle; this is the base of any other.
class SheetFrame : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Behaviour, content)   // where the flyout puts what it makes; by default itself
    OPTIONAL_PART(Engine::Button, closeButton)  // closes the flyout

public:
    explicit SheetFrame(QQuickItem* parent = nullptr) : Behaviour(parent) { setStretched(true); }
};

}  // namespace UI
