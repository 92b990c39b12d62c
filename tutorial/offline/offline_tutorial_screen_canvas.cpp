#include "tutorial/offline/offline_tutorial_screen_canvas.h"

#include "core/session/game_session.h"
#include "game/navigation/screen_identifiers.h"
#include "tutorial/services/tutorial_services.h"

int OfflineTutorialScreenCanvas::Identifier() const { return UI::ScreenIdentifier::OfflineTutorial; }

void OfflineTutorialScreenCanvas::OnEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    // With the progress of an older version there may be no step left, and only steps lead out of here.
    auto* const tutorial = service<Tutorial::OfflineTutorialService>();
    if (tutorial->State() == Tutorial::TutorialState::COMPLETE)
        tutorial->leaveForLogIn();
}
