#pragma once
#include "engine/ui/input/button.h"
#include "ui/navigation/popup/popup.h"

namespace Account {

// Tells a guest that an account without a sign-in is gone with the phone, before it is made.
class GuestAttentionPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, backButton)
    LAYOUT_PART(Engine::Button, understandButton)

public:
    struct Payload : Game::IPopupPayload {
        explicit Payload(Engine::Action<> guestLoginAction) : GuestLoginAction(std::move(guestLoginAction)) {}
        Engine::Action<> GuestLoginAction;
    };

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    void onBackClicked() { Close(); }
    void onUnderstandClicked();

    std::shared_ptr<Payload> payload;
};

}  // namespace Account
