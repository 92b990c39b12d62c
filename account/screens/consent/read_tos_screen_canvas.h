#pragma once
#include "engine/ui/input/button.h"
#include "game/account/read_tos_payload.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Account {

// The terms and the privacy policy: to be read in the browser, and to be accepted before anything goes on.
class ReadTOSScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, acceptBtn)
    LAYOUT_PART(Engine::Button, readTosBtn)
    LAYOUT_PART(Engine::Button, readPrivacyBtn)

public:
    using Payload = Game::ReadTOSPayload;

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnWillEnter(const Game::ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;

private:
    void onTOSAccepted();
    void showTos();
    void showPrivacy();

    std::shared_ptr<Payload> payload;
};

}  // namespace Account
