/*
 * Gives the credits flyout its identifier and connects its one button to closing it.
 */
#include "account/screens/settings/credits_flyout.h"

#include "game/navigation/flyout_identifiers.h"

namespace UI::Flyout {

int CreditsFlyout::Identifier() const { return UI::FlyoutIdentifier::CreditsFlyout; }

void CreditsFlyout::onCreated()
{
    Flyout::onCreated();
    closedButton->onClick.add([this] { Close(); });
}

}  // namespace UI::Flyout
