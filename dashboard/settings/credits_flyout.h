#pragma once
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "ui/navigation/flyout/flyout.h"
#include "ui/text/extended_text.h"

namespace Dashboard {

// A piece of software, a font or a licence; a tap shows its terms.
class LicenceButton : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, textLabel)

public:
    using Button::Button;
};

// Whose work the game stands on.
class CreditsFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, licences)
    LAYOUT_TEMPLATE(licenceButton)

public:
    using Flyout::Flyout;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;
};

}  // namespace Dashboard
