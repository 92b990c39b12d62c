#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas_group.h"
#include "ui/lists/load_failure.h"

namespace Property {

// Keeps the sections of a card out of sight while they are filled one after the other, so that they do not jump about.
class CardBody : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::CanvasGroup, sections)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Behaviour, lateLoader)  // these two stand below them
    LAYOUT_PART(UI::LoadFailure, failure)

public:
    using Behaviour::Behaviour;

    void ShowLoading();
    // While some are late, the card says so. With a way to load what some of them lack, it says that they do, and
    // offers it.
    void ShowSections(bool areLate, const UI::LoadFailure::Load& missing);
};

}  // namespace Property
