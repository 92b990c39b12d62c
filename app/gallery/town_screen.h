/*
 * Declares the screen that answers to the game's map identifier, so whatever opens that identifier
 * gets this flight.
 */
#pragma once
#include "engine/map/camera.h"
#include "engine/map/map_view.h"
#include "engine/ui/input/button.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace App {

// A slow flight over the town. From there the page with the engine's own widgets opens.
class TownScreen : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, town)
    LAYOUT_PART(Engine::Camera, camera)
    LAYOUT_PART(Engine::Button, widgetsButton)
    LAYOUT_TEMPLATE(widgetsPage)

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override { return Game::ScreenIdentifier::MapScreen; }
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;
    // Handles the payload as OnEnter() does, but leaves the setup of the map to it.
    void OnReopened(const Game::ScreenPayloadPtr& payload) override;
    void OnBackButtonPress() override;

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;

private:
    void follow(const Game::ScreenPayloadPtr& payload);
    void openWidgets();

    // Tested before use: it is empty until openWidgets() has made a page.
    Engine::Ref<Engine::Behaviour> m_widgets;
    // Seconds of flight so far; both the position on the circle and the camera's heading come from
    // it.
    double m_time = 0;
};

}  // namespace App
