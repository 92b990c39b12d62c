#include "map/markers/position_marker.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"

namespace Map {

void PositionMarker::onDisabled()
{
    // Shown again, it counts as unseen until the camera has found it.
    isOnScreen = false;
    Marker::onDisabled();
}

void PositionMarker::onVisible()
{
    Marker::onVisible();
    isOnScreen = true;
}

void PositionMarker::onInvisible()
{
    Marker::onInvisible();
    isOnScreen = false;
}

void OwnAvatar::onEnabled()
{
    Behaviour::onEnabled();
    loads = Engine::CancellationSource(this);
    service<Game::IPlayerService>()
        ->PlayerProfileModel()
        .subscribe([this](const Game::Profile::PlayerProfile& profile) {
            get<UI::PlayerAvatar>()->LoadAvatar(profile.PrimaryAvatarUrl(), loads.token(), profile.Level);
        })
        .untilHidden(this);
}

void OwnAvatar::onDisabled()
{
    loads.cancel();
    Behaviour::onDisabled();
}

}  // namespace Map
