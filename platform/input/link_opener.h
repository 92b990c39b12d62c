#pragma once
#include "engine/object/behaviour.h"
#include "engine/ui/input/pointer.h"

namespace Platform {

// Opens the links of the label on the same object. Their ids are web addresses, with or without a scheme, or e-mail
// addresses.
class LinkOpener : public Engine::Behaviour, public Engine::ClickReceiver {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    static QString AddressOf(const QString& linkId);
    void onPointerClick(const Engine::PointerEvent& event) override;
};

}  // namespace Platform
