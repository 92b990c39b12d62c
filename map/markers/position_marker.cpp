#include "map/markers/position_marker.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"

namespace Map::Markers {

void PositionMarker::onDisabled()
{
    // Shown again, it counts as unseen until the camera has found it.
    isOnScreen = false;
    Marker::onDisabled();
}

void PositionMarker::OnVisible()
{
    Marker::OnVisible();
    isOnScreen = true;
}

void PositionMarker::OnInvisible()
{
    Marker::OnInvisible();
    isOnScreen = false;
}

void OwnAvatar::onEnabled()
{
    Behaviour::onEnabled();
    loads = Engine::CancellationSource(this);
    service<Services::IPlayerService>()
        ->PlayerProfileModel()
        .subscribe([this](const Models::Profile::PlayerProfile& profile) {
            get<UI::Widget::Avatars::PlayerAvatar>()->LoadAvatar(profile.PrimaryAvatarUrl(), loads.token(),
                                                                 profile.Level);
        })
        .untilHidden(this);
}

void OwnAvatar::onDisabled()
{
    loads.cancel();
    Behaviour::onDisabled();
}

}  // namespace Map::Markers
