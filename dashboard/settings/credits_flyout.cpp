#include "dashboard/settings/credits_flyout.h"

#include "game/navigation/flyout_identifiers.h"

namespace UI::Flyout {

int CreditsFlyout::Identifier() const { return UI::FlyoutIdentifier::CreditsFlyout; }

}  // namespace UI::Flyout
