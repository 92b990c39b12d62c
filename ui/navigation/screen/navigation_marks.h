#pragma once
#include "game/navigation/identifiers.h"

namespace UI::Common {

// The navigation bar as the navigator sees it: it marks the button of what the player looks at.
class INavigationMarks {
public:
    virtual ~INavigationMarks() = default;
    virtual void Set(UI::ScreenIdentifier screen) = 0;
    virtual void Set(UI::FlyoutIdentifier flyout) = 0;
};

}  // namespace UI::Common
