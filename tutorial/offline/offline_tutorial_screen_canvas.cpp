#include "tutorial/offline/offline_tutorial_screen_canvas.h"

#include "core/session/game_session.h"
#include "game/navigation/screen_identifiers.h"
#include "tutorial/services/tutorial_services.h"

namespace Tutorial {

int OfflineTutorialScreenCanvas::Identifier() const { return Game::ScreenIdentifier::OfflineTutorial; }

void OfflineTutorialScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    // With the progress of an older version there may be no step left, and only steps lead out of here.
    auto* const tutorial = service<OfflineTutorialService>();
    if (tutorial->State() == TutorialState::COMPLETE)
        tutorial->LeaveForLogIn();
}

}  // namespace Tutorial
