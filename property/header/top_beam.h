#pragma once
#include "engine/ui/input/button.h"
#include "ui/text/extended_text.h"

namespace Property {

// The venue's name, and the button that closes its card.
class TopBeam : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, title)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    struct Payload {
        Engine::Action<> OnClosed;
        QString Text;
    };

    using Behaviour::Behaviour;

    void Initialize(const Payload& payload)
    {
        title->SetOutsideText(payload.Text);
        closeButton->onClick.add(payload.OnClosed);
    }
};

}  // namespace Property
