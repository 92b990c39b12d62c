#pragma once
#include "engine/ui/input/button.h"
#include "game/map/enable_gps_payload.h"
#include "game/map/gps_service.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Map {

// Asks for the position before the first sign-in, and leads on with the first good one. After a refusal the button
// takes the step that can help: it asks again, or opens the system's settings.
class EnableGPSScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, enableGPS)
    LAYOUT_PART(UI::TranslatableText, hint)  // shown while there is something in the way

public:
    using Payload = Game::EnableGPSPayload;

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;

private:
    void moveToNextStep();
    void onResponse(const Game::GPSResponsePtr& response);
    void onError(const Game::GPSResponse& response);
    void showHint(Game::ResponseError error);
    void moveOn();
    void openSettings();

    Game::IGPSService* gpsService = nullptr;
    std::shared_ptr<Payload> payload;
    Engine::Slot responses;
    Engine::Slot search;
    std::function<void()> OnMoveForward;  // what the next press does
    bool hasMovedOn = false;
};

}  // namespace Map
