#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas_group.h"
#include "ui/lists/load_failure.h"

namespace UI::New::Property {

// Keeps the sections of a card out of sight while they are filled one after the other, so that they do not jump about.
class CardBody : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::CanvasGroup, sections)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(UI::LoadFailure, failure)  // stands above them

public:
    using Behaviour::Behaviour;

    void showLoading();
    // With a way to load what some of them lack, the card says that they do, and offers it.
    void showSections(const UI::LoadFailure::Load& missing);
};

}  // namespace UI::New::Property
