#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas_group.h"

namespace UI::New::Property {

// Keeps the sections of a card out of sight while they are filled one after the other, so that they do not jump about.
class CardBody : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::CanvasGroup, sections)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Behaviour, failure)

public:
    using Behaviour::Behaviour;

    void showLoading();
    // Says so when none of the sections could be filled.
    void showSections();
};

}  // namespace UI::New::Property
