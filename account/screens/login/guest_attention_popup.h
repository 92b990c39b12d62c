#pragma once
#include "engine/ui/input/button.h"
#include "ui/navigation/popup/popup.h"

// Tells a guest that an account without a sign-in is gone with the phone, before it is made.
class GuestAttentionPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, backButton)
    LAYOUT_PART(Engine::Button, understandButton)

public:
    struct Payload : UI::Widget::IPopupPayload {
        explicit Payload(Engine::Action<> guestLoginAction) : GuestLoginAction(std::move(guestLoginAction)) {}
        Engine::Action<> GuestLoginAction;
    };

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    void onBackClicked() { Close(); }
    void OnUnderstandClicked();

    std::shared_ptr<Payload> payload;
};
