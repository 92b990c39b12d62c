#pragma once
#include "engine/reactive/subscription.h"
#include "engine/ui/input/button.h"
#include "game/map/gps_response.h"
#include "map/ar/ar_payload.h"
#include "map/services/venues_around.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Map {

// Shows the venues that it was opened with, and the chest, around the player, as soon as there is a position. Whoever
// walks on sees those of the new place.
class ARNearbyVenuesCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(arScene)  // with a VenueMarkerSpawner
    LAYOUT_PART(Engine::Behaviour, sceneParent)
    LAYOUT_PART(Engine::Behaviour, noPosition)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Payload = ARNearbyVenuesPayload;

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& given) override;
    void OnExit() override;

protected:
    void onCreated() override;

private:
    void onPosition(const Game::GPSResponse& position);
    void followWalk();
    void goBack() override;

    std::shared_ptr<Payload> payload;
    Engine::Ref<Engine::Behaviour> arModeInstance;
    Core::Coordinates venuesPlace;  // around which the venues are
    Core::Coordinates player;
    std::optional<VenuesAround> venuesAround;
    Engine::Slot positions;
};

}  // namespace Map
