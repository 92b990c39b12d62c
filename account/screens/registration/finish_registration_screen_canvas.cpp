/*
 * Runs the last steps of registration as two sections of which one at most is meant to be open.
 * Entering hides the three buttons and loads the profile, and begin opens the name section once.
 * From then on the toggles of the sections decide which button is visible, and the end button
 * submits the choices and moves on to the map.
 */
#include "account/screens/registration/finish_registration_screen_canvas.h"

#include "core/session/game_session.h"
#include "game/navigation/screen_identifiers.h"
#include "game/tutorial/tutorials.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/screens_controller.h"

namespace Account {

using Platform::AnalyticsLogger;

int FinishRegistrationScreenCanvas::Identifier() const { return Game::ScreenIdentifier::FinishRegistrationScreen; }

void FinishRegistrationScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    playerInfo->editPlayer->OnToggled.add(
        [this](bool isOpen) { onSectionToggled(isOpen, playerInfo->customizeAvatar, confirmEditPlayerButton); });
    playerInfo->customizeAvatar->OnToggled.add(
        [this](bool isOpen) { onSectionToggled(isOpen, playerInfo->editPlayer, confirmAvatarButton); });
    playerInfo->form->IsNameAccepted
        .subscribe([this](bool isAccepted) { confirmEditPlayerButton->setInteractable(isAccepted); })
        .until(this);
    // Opening the avatar section is enough to leave this step, since its toggle handler closes the
    // name section.
    confirmEditPlayerButton->onClick.add([this] {
        playerInfo->customizeAvatar->Open();
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_CHOOSE_NAME);
    });
    // Closing without opening another section leaves none open, which brings up
    // endRegistrationButton.
    confirmAvatarButton->onClick.add([this] {
        playerInfo->customizeAvatar->Close();
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_CHOOSE_AVATAR);
    });
    endRegistrationButton->onClick.add([this] { endRegistration(); });
}

void FinishRegistrationScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_SIGN_IN);
    for (Engine::Button* const button : {confirmEditPlayerButton, confirmAvatarButton, endRegistrationButton})
        button->setActive(false);
    initScreen();
}

Engine::Task<> FinishRegistrationScreenCanvas::initScreen()
{
    const Engine::CancellationToken token = CTS().token();
    auto* const player = service<Game::IPlayerService>();
    // The request starts before the subscription and is awaited after it, so a profile that is
    // already there can be shown in the meantime.
    const auto latest = player->GetCurrentPlayerProfile(token);
    // Must be reset before subscribing, because the subscriber may call begin at once.
    isBegun = false;
    // Signing in has mostly brought a profile already.
    player->PlayerProfileModel()
        .subscribe([this](const Game::Profile::PlayerProfile& profile) {
            playerInfo->Set(profile);
            begin();
        })
        .untilHidden(this);
    // The result is not needed: the profile arrives through the subscription, and the first step
    // opens even if the request failed.
    std::ignore = co_await latest;
    if (!token.isCancelled())
        begin();
}

void FinishRegistrationScreenCanvas::begin()
{
    // Both the subscription and the end of the request come here. Only the first opens the
    // section, so a later profile update does not reopen one that the player has closed.
    if (!std::exchange(isBegun, true))
        playerInfo->editPlayer->Open();
}

void FinishRegistrationScreenCanvas::onSectionToggled(bool isOpen, ProfileSection* other, Engine::Button* confirmButton)
{
    // The other section goes first, because its own toggle to closed shows endRegistrationButton;
    // the lines below then hide it again.
    if (isOpen)
        other->Close();
    confirmButton->setActive(isOpen);
    endRegistrationButton->setActive(!isOpen);
}

Engine::Task<> FinishRegistrationScreenCanvas::endRegistration()
{
    service<Game::IOnlineTutorial>()->Initialize();
    const UI::BusyButton busy(endRegistrationButton);
    // On failure the player stays on this screen with his choices kept, and can press the button
    // again.
    if (!co_await playerInfo->SubmitChanges())
        co_return;
    UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_CREATE_PROFILE);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_ENTER_GAME);
}

}  // namespace Account
