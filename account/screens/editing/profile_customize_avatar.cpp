#include "account/screens/editing/profile_customize_avatar.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Screens::Profile {

void ProfileCustomizeAvatar::onCreated()
{
    ProfileSection::onCreated();
    picker->OnAvatarClicked.add([this](const Models::Configs::AvatarConfig& avatar) {
        if (avatar.IconUrl == profile.PrimaryAvatarUrl())
            Close();
        else
            onAvatarPressed(avatar.Id);
    });
}

void ProfileCustomizeAvatar::onEnabled()
{
    ProfileSection::onEnabled();
    service<Services::IPlayerService>()
        ->PlayerProfileModel()
        .subscribe([this](const Models::Profile::PlayerProfile& latest) { profile = latest; })
        .untilHidden(this);
}

void ProfileCustomizeAvatar::Expand()
{
    ProfileSection::Expand();
    picker->Set(profile.Photo, profile.PrimaryAvatarUrl());
}

Engine::Task<> ProfileCustomizeAvatar::onAvatarPressed(QString avatarID)
{
    using GameServices::AnalyticsLogger;
    const Engine::CancellationToken token = CTS().token();
    picker->SetInteractable(false);
    const auto response = co_await service<Services::IPlayerService>()->PlayerAvatarProfileUpdate(avatarID, token);
    picker->SetInteractable(true);
    if (token.isCancelled())
        co_return;
    succeeded(response, token);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AVATAR_CHANGE,
                              {{AnalyticsLogger::EventParams::AVATAR_ID, avatarID}});
    Close();
}

}  // namespace UI::Screens::Profile
