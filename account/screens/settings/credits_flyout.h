/*
 * Declares a flyout that adds only an identifier and a close button to the base Flyout, which
 * provides the rest.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/navigation/flyout/flyout.h"

namespace UI::Flyout {

// Whose work the game stands on.
class CreditsFlyout : public UI::Flyout::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closedButton)

public:
    using Flyout::Flyout;

    int Identifier() const override;

protected:
    void onCreated() override;
};

}  // namespace UI::Flyout
