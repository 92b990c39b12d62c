#pragma once
#include "engine/object/layout_part.h"

namespace UI::Flyout {

// What slides in a flyout. The layout `Sheet` is the common one, with a handle; this is the base of any other.
class SheetFrame : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Behaviour, content)  // where the flyout puts what it makes; by default itself

public:
    explicit SheetFrame(QQuickItem* parent = nullptr) : Behaviour(parent) { setStretched(true); }
};

}  // namespace UI::Flyout
