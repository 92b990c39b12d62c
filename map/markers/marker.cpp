#include "map/markers/marker.h"

#include "map/venues/venue_map_markers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/ui_helpers.h"

namespace Map::Markers {

void Marker::onCreated()
{
    Behaviour::onCreated();
    visibilityTrigger->becameVisible.add({this, &Marker::OnVisible});
    visibilityTrigger->becameInvisible.add({this, &Marker::OnInvisible});
    if (collider)
        collider->clicked.add({this, &Marker::OnMarkerClicked});
}

void Marker::Initialize(const Markers::Payload& given, bool isClickable)
{
    payload = given;
    clickable = isClickable;
    if (visibilityTrigger->isOnScreen())
        OnVisible();
}

void Marker::SetPosition(const QVector3D& position, Engine::Vector2d coords)
{
    payload.Marker->Position = coords;
    Move({position.x(), visibilityTrigger->transform.position().y(), position.z()});
}

// Under a sheet nobody sees what he would tap.
bool Marker::IsClickable() const
{
    return clickable && ScreensController::Instance()->OpenFlyouts().empty()
           && !UI::Utils::UIHelpers::IsPointerOverUIObject();
}

void Marker::OnVisible()
{
    pooledObject->Take();
    markerIcon->setActive(true);
}

void Marker::OnInvisible()
{
    pooledObject->Release();
    markerIcon->setActive(false);
}

void Marker::OnMarkerClicked()
{
    // The click may have this object handed to another model.
    if (const Services::Map::MapMarkerPtr clicked = payload.Marker; clicked && IsClickable())
        clicked->OnClick();
}

QString Marker::venueName() const
{
    const auto* const venue = model<Services::Map::Markers::Properties::PropertyMapMarker>();
    return venue ? venue->Data.Name : QString();
}

}  // namespace Map::Markers
