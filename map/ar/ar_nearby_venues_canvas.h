#pragma once
#include "engine/ui/input/button.h"
#include "game/navigation/identifiers.h"
#include "map/ar/ar_payload.h"
#include "ui/navigation/screen/screen_canvas.h"

#include <QQmlComponent>

namespace UI::Screens::ARNearbyVenues {

// Shows the venues and the chest that it was opened with around the player. Without a position it stays empty.
class ARNearbyVenuesCanvas : public UI::Screens::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(arScene)  // with a VenueMarkerSpawner
    LAYOUT_PART(Engine::Behaviour, sceneParent)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Payload = ARNearbyVenuesPayload;

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override { return UI::ScreenIdentifier::ARNearbyVenues; }
    void OnEnter(const ScreenPayloadPtr& given) override;
    void OnExit() override;
    void OnBackButtonPress() override;

protected:
    void onCreated() override;

private:
    void goBack();

    std::shared_ptr<Payload> payload;
    Engine::Ref<Engine::Behaviour> arModeInstance;
};

}  // namespace UI::Screens::ARNearbyVenues
