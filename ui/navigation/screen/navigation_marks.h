#pragma once
#include "game/navigation/identifiers.h"

namespace UI {

// The navigation bar as the navigator sees it: it marks the button of what the player looks at.
class INavigationMarks {
public:
    virtual ~INavigationMarks() = default;
    virtual void Set(Game::ScreenIdentifier screen) = 0;
    virtual void Set(Game::FlyoutIdentifier flyout) = 0;
};

}  // namespace UI
