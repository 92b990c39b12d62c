#pragma once
#include "ui/navigation/flyout/flyout.h"

namespace UI::Flyout {

// Whose work the game stands on.
class CreditsFlyout : public UI::Flyout::Flyout {
    Q_OBJECT
    QML_ELEMENT

public:
    using Flyout::Flyout;

    int Identifier() const override;
};

}  // namespace UI::Flyout
