/*
 * Connects the avatar picker with the player service. While the card is enabled, profile follows
 * the service, and expanding the card builds the picker from it. A tap on another avatar sends the
 * change and then closes the card.
 */
#include "account/screens/editing/profile_customize_avatar.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"

namespace Account {

void ProfileCustomizeAvatar::onCreated()
{
    ProfileSection::onCreated();
    picker->OnAvatarClicked.add([this](const Core::AvatarConfig& avatar) {
        // The current picture needs no request.
        if (avatar.IconUrl == profile.PrimaryAvatarUrl())
            Close();
        else
            onAvatarPressed(avatar.Id);
    });
}

void ProfileCustomizeAvatar::onEnabled()
{
    ProfileSection::onEnabled();
    service<Game::IPlayerService>()
        ->PlayerProfileModel()
        .subscribe([this](const Game::Profile::PlayerProfile& latest) { profile = latest; })
        .untilHidden(this);
}

void ProfileCustomizeAvatar::expand()
{
    ProfileSection::expand();
    picker->Set(profile.Photo, profile.PrimaryAvatarUrl());
}

// For the photo's tile the id is AvatarPicker::PHOTO_ID.
Engine::Task<> ProfileCustomizeAvatar::onAvatarPressed(QString avatarID)
{
    using Platform::AnalyticsLogger;
    const Engine::CancellationToken token = CTS().token();
    picker->SetInteractable(false);
    const auto response = co_await service<Game::IPlayerService>()->PlayerAvatarProfileUpdate(avatarID, token);
    // Comes before the cancellation check, because the picker remembers the lock and would apply
    // it to later grids too.
    picker->SetInteractable(true);
    if (token.isCancelled())
        co_return;
    UI::succeeded(response, token);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AVATAR_CHANGE,
                              {{AnalyticsLogger::EventParams::AVATAR_ID, avatarID}});
    Close();
}

}  // namespace Account
