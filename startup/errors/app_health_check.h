#pragma once
#include "engine/ui/text/label.h"
#include "server/models/remote_config.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Startup {

struct AppHealthCheckPayload : Game::IScreenPayload {
    explicit AppHealthCheckPayload(const Server::AppHealthCheckConfig& config) : HealthCheckConfig(config) {}
    Server::AppHealthCheckConfig HealthCheckConfig;
};

// The makers have closed the game for a while. Nothing leads on from here until they take that back.
class RemoteConfigAppHealthCheckScreen : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Label, message)
public:
    using ScreenCanvas::ScreenCanvas;
    using Payload = AppHealthCheckPayload;
    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;
    void OnReopened(const Game::ScreenPayloadPtr& payload) override;
};

}  // namespace Startup
