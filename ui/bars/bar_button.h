#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/text/extended_text.h"

namespace UI {

// An amount of the top bar: the whole can be tapped, and a plus at its end.
class BarButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, text)
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(Engine::Button, plusButton)

public:
    using Engine::Behaviour::Behaviour;
    ExtendedText* Text() const { return text; }
    Engine::Button* Button() const { return button; }
    Engine::Button* PlusButton() const { return plusButton; }
};

}  // namespace UI
