#pragma once
#include "engine/object/layout_part.h"
#include "engine/text/big_integer.h"
#include "ui/text/amounts.h"
#include "ui/text/extended_text.h"

namespace Property {

// What all shares of a venue are worth. Its layout is ValueBlock, hidden until it is filled.
class PropertyValueInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, valueText)

public:
    struct Payload {
        Engine::BigInteger Value;
    };

    using Behaviour::Behaviour;

    void Initialize(const Payload& payload)
    {
        valueText->setText(UI::StringUtils::IconCash + u' ' + UI::Amounts::grouped(payload.Value));
        setActive(true);
    }
};

}  // namespace Property
