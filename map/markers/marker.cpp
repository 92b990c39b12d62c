#include "map/markers/marker.h"

#include "map/venues/venue_map_markers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/ui_helpers.h"

namespace Map {

void Marker::onCreated()
{
    Behaviour::onCreated();
    visibilityTrigger->becameVisible.add({this, &Marker::onVisible});
    visibilityTrigger->becameInvisible.add({this, &Marker::onInvisible});
    if (collider)
        collider->clicked.add({this, &Marker::onMarkerClicked});
}

void Marker::Initialize(const Game::Payload& given, bool isClickable)
{
    payload = given;
    clickable = isClickable;
    if (visibilityTrigger->isOnScreen())
        onVisible();
}

void Marker::SetPosition(const QVector3D& position, Engine::Vector2d coords)
{
    payload.Marker->Position = coords;
    Move({position.x(), visibilityTrigger->transform.position().y(), position.z()});
}

// Under a sheet nobody sees what he would tap.
bool Marker::IsClickable() const
{
    return clickable && UI::ScreensController::Instance()->OpenFlyouts().empty()
           && !UI::UIHelpers::IsPointerOverUIObject();
}

void Marker::onVisible()
{
    pooledObject->Take();
    markerIcon->setActive(true);
}

void Marker::onInvisible()
{
    pooledObject->Release();
    markerIcon->setActive(false);
}

void Marker::onMarkerClicked()
{
    // The click may have this object handed to another model.
    if (const Game::MapMarkerPtr clicked = payload.Marker; clicked && IsClickable())
        clicked->OnClick();
}

QString Marker::venueName() const
{
    const auto* const venue = model<PropertyMapMarker>();
    return venue ? venue->Data.Name : QString();
}

}  // namespace Map
