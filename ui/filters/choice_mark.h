#pragma once
#include "engine/object/layout_part.h"

namespace UI {

// The dot on a sort or filter button: who finds his list short the next day sees at once why.
class ChoiceMark : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, dot)

public:
    using Behaviour::Behaviour;
    void Show(bool isChosen) { dot->setActive(isChosen); }
};

}  // namespace UI
