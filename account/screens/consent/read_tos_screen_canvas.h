#pragma once
#include "engine/ui/input/button.h"
#include "game/account/read_tos_payload.h"
#include "ui/navigation/screen/screen_canvas.h"

// The terms and the privacy policy: to be read in the browser, and to be accepted before anything goes on.
class ReadTOSScreenCanvas : public UI::Screens::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, acceptBtn)
    LAYOUT_PART(Engine::Button, readTosBtn)
    LAYOUT_PART(Engine::Button, readPrivacyBtn)

public:
    using Payload = ReadTOSPayload;

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnWillEnter(const ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;

private:
    void OnTOSAccepted();
    void ShowTos();
    void ShowPrivacy();

    std::shared_ptr<Payload> payload;
};
