#pragma once
#include "engine/map/world_place.h"
#include "engine/ui/input/button.h"
#include "game/rewards/chest.h"
#include "map/ar/ar_payload.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/flyout/flyout.h"

namespace Map {

// A venue that floats in the view and turns about itself.
class ARVenueMarker : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::VenueIcon, vicon)
    LAYOUT_PART(UI::ExtendedText, venueName)
    LAYOUT_PART(UI::TranslatableText, distance)

public:
    static constexpr double VENUE_MARKER_ROTATION_ANIMATION_DURATION_SECONDS = 2;

    using Engine::Button::Button;
    void Setup(const Game::Venues::Venue& venue);
    void SetDistance(double metres);
};

// The venues around the player, seen from where the player stands; a world unit is a metre. There is no camera picture:
// a drag turns the view, in front of a plain sky and ground.
class VenueMarkerSpawner : public Engine::Behaviour, public Engine::DragReceiver {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Camera, arCamera)
    LAYOUT_PART(Engine::Behaviour, ground)  // reaches up to the horizon
    LAYOUT_PART(Engine::Behaviour, markersParent)
    LAYOUT_PART(Engine::Behaviour, compass)  // its children: north, east, south, west
    LAYOUT_TEMPLATE(venueMarker)
    LAYOUT_TEMPLATE(chestMarker)

public:
    static constexpr float VENUE_MARKER_ALTITUDE = 3;
    static constexpr float VENUE_MARKER_DISTANCE_FROM_CAMERA_POSITION_CLAMP = 10;

    using Engine::Behaviour::Behaviour;

    // In the place's true direction, and at its true distance up to the clamp.
    static QVector3D AnchorOf(const Core::Coordinates& place, const Core::Coordinates& player);

    // Each id once. Those that show already stay.
    void ShowVenues(const Game::NearVenues& venues, const Core::Coordinates& player);
    // The markers stay where their venues are. Small steps change nothing: positions tremble.
    void MoveTo(const Core::Coordinates& player);
    // Degrees clockwise from the north, and above the horizon.
    void SetHeading(float yaw, float pitch);

    void onDrag(const Engine::PointerEvent& event) override;

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    struct Shown {
        QString Id;
        Core::Coordinates Place;
        ARVenueMarker* Marker = nullptr;
    };
    void arrange(const Core::Coordinates& player);
    void stand(Engine::Behaviour* object, const QVector3D& position) const;
    void showChest(const Game::ChestPtr& chest);
    // Tells of a locked one from which level it is for sale, as the map does.
    void onVenue(ARVenueMarker* marker, const Game::NearVenue& record);
    void openCard(const Game::NearVenue& record);

    ARVenueMarker* makeMarker(const Game::NearVenuePtr& record);

    std::vector<Shown> shownVenues;
    Core::Coordinates arrangedAround;
    Engine::Ref<UI::Flyout> flyout;
    Engine::Ref<Engine::Behaviour> shownChest;
};

}  // namespace Map
