#pragma once
#include "engine/ui/input/button.h"
#include "platform/consent/tracking_consent.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Account {

// Explains why the system is about to ask whether the player may be tracked, and lets it ask. Shown only where there
// is such a question and it is still open; it always leads on.
class IDFAScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, continueButton)

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnWillEnter(const Game::ScreenPayloadPtr& payload) override;
    void OnExit() override;

protected:
    void onCreated() override;

private:
    void onContinued();
    Engine::Task<> ask();
    void onAuthorizationRequestDone(Platform::TrackingConsent::Status status);
    void moveToNextScreen();

    bool isWaiting = false;  // for the player, or for the system's answer
    bool isAsking = false;
};

}  // namespace Account
