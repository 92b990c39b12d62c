/*
 * Puts an indicator at the left or right edge of the screen, at a height and angle that show the
 * way to a pin. The controller calls UpdatePositionIndicator when a position, the view, a pin's
 * visibility or a mock flag changes, and it works out both indicators again from the latest
 * values. The player's is placed first, because the agent's needs its ScreenPosition to keep
 * clear.
 */
#include "map/indicators/marker_position_indicator.h"

#include "core/session/game_session.h"
#include "game/map/map_service.h"

#include <QtMath>

using Core::Coordinates;

namespace Map {

void MarkerPositionIndicator::SetMarkerPosition(const Coordinates& mapCoordinates, const Coordinates& markerCoordinates,
                                                const std::optional<MarkerScreenPosition>& sibling,
                                                float mapRotationDegrees)
{
    const double east = std::remainder(markerCoordinates.Longitude - mapCoordinates.Longitude, 360);
    const double north = markerCoordinates.Latitude - mapCoordinates.Latitude;
    const double heading = qDegreesToRadians(double(mapRotationDegrees));
    // Turns the way into the screen's axes: with a heading of 90 degrees, a marker due east has
    // right 0 and up 1.
    const double right = std::cos(heading) * east - std::sin(heading) * north;
    const double up = std::sin(heading) * east + std::cos(heading) * north;
    const double angle = std::atan2(up, right);
    // Straight up gives a height of 1, level 0.5 and straight down 0; at 45 degrees it is about
    // 0.85. A marker at the map's very centre has the angle 0 and stands halfway up the right
    // edge.
    standAt({float(0.5 + 0.5 * std::sin(angle)), right < 0}, sibling);
    directionIndicatorImage->setAngle(qRadiansToDegrees(angle));
}

void MarkerPositionIndicator::SetStaticPosition(MarkerScreenPosition position,
                                                const std::optional<MarkerScreenPosition>& sibling)
{
    standAt(position, sibling);
    // Read after standAt, which may have moved it. A height of 0.2 gives 18 degrees, and from 0.5
    // on it stays 45.
    const float part = std::min(ScreenPosition.YAnchor + 0.5f, 1.f);
    directionIndicatorImage->setAngle(position.IsLeftAlignment ? 225 : std::lerp(-45.f, 45.f, part));
}

void MarkerPositionIndicator::standAt(MarkerScreenPosition position, const std::optional<MarkerScreenPosition>& sibling)
{
    Engine::Behaviour* const edge = position.IsLeftAlignment ? westItemsContainer : eastItemsContainer;
    if (sibling && sibling->IsLeftAlignment == position.IsLeftAlignment) {
        // On a short edge its own height takes more than the usual part.
        const float own = edge->height() > 0 ? float(height() / edge->height()) : 0;
        // The upper bound keeps one side free: with a gap of at most 0.5, low and high cannot both
        // lie beyond the edge.
        const float gap = std::clamp(own, SIBLING_MARKER_POSITION_OFFSET, 0.5f);
        const float low = sibling->YAnchor - gap, high = sibling->YAnchor + gap;
        // Moves to the nearer side, unless that lies beyond the end: beside a sibling at 0.9 with
        // a gap of 0.2, 0.95 goes down to 0.7, as 1.1 is too high.
        if (position.YAnchor > low && position.YAnchor < high)
            position.YAnchor = (position.YAnchor < sibling->YAnchor && low >= 0) || high > 1 ? low : high;
    }
    ScreenPosition = position;
    if (parentObject() != edge)
        setParentObject(edge);
    const qreal side = position.IsLeftAlignment ? 0 : 1;
    Engine::RectPlace wanted = place();
    // Kept aside and put back once the anchors are set, so that the move leaves the size as it
    // was.
    const QSizeF size = wanted.sizeDelta();
    wanted.anchorMin = wanted.anchorMax = {side, position.YAnchor};
    wanted.pivot = {side, 0.5};
    wanted.setSizeDelta(size);
    wanted.setAnchoredPosition({});
    setPlace(wanted);
}

void MapMarkerPositionIndicatorsController::onCreated()
{
    Behaviour::onCreated();
    auto* const map = service<Game::IMapService>();
    // Connected once here; the subscriptions of onEnabled last until the controller is hidden and
    // are made anew when it is shown.
    playerPositionIndicator->onClick.add([map] { map->CenterOnPlayer(false); });
    agentPositionIndicator->onClick.add([map] { map->CenterOnAgent(false); });
}

void MapMarkerPositionIndicatorsController::onEnabled()
{
    Behaviour::onEnabled();
    const auto* const map = service<Game::IMapService>();
    const auto updateAt = [this](const auto& changes) {
        changes.subscribe([this](const auto&) { UpdatePositionIndicator(); }).untilHidden(this);
    };
    const auto follow = [this](const Engine::Remembering<Game::IPositionMarker*>& markers, Pin* pin) {
        const auto note = [this, pin](bool isOnMap) {
            pin->isOnMap = isOnMap;
            UpdatePositionIndicator();
        };
        markers
            .subscribe([this, pin, note](const Game::IPositionMarker* marker) {
                pin->visibility =
                    marker ? marker->OnVisibilityChange().subscribe(note).untilHidden(this) : Engine::Subscription();
            })
            .untilHidden(this);
    };
    follow(map->PlayerPositionMarker(), &playerPin);
    follow(map->AgentPositionMarker(), &agentPin);
    updateAt(map->PlayerCoords());
    updateAt(map->AgentCoords());
    updateAt(map->OnMapUpdated());
    updateAt(MockPlayerPositionIndicator);
    updateAt(MockAgentPositionIndicator);
}

void MapMarkerPositionIndicatorsController::UpdatePositionIndicator()
{
    const auto* const map = service<Game::IMapService>();
    const std::optional<Game::MapUpdateParams> view = map->OnMapUpdated().value();
    const auto point = [&](MarkerPositionIndicator* indicator, const std::optional<Coordinates>& target, bool isOnMap,
                           bool isFixed, const std::optional<MarkerScreenPosition>& sibling) {
        // The last branch below relies on this: an active indicator that is not fixed has both a
        // view and a target.
        indicator->setActive(isFixed || (view && target && !isOnMap));
        if (isFixed)
            indicator->SetStaticPosition(StaticPlayerMarkerPosition, sibling);
        else if (indicator->isActive())
            indicator->SetMarkerPosition(view->Coords, *target, sibling, view->CameraRotation.y());
    };
    const std::optional<Coordinates> player = map->PlayerCoords().value();
    // Without a known position the player's indicator stands at the fixed spot too.
    point(playerPositionIndicator, player, playerPin.isOnMap, MockPlayerPositionIndicator.value() || !player, {});
    // Only the agent's gives way: two that dodge each other would jump about.
    point(agentPositionIndicator, map->AgentCoords().value(), agentPin.isOnMap, MockAgentPositionIndicator.value(),
          playerPositionIndicator->isActive() ? std::optional(playerPositionIndicator->ScreenPosition) : std::nullopt);
}

}  // namespace Map
