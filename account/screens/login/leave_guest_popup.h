#pragma once
#include "engine/ui/input/button.h"
#include "ui/navigation/popup/popup.h"
#include "ui/navigation/popup/popup_with_payload.h"

struct LeaveGuestPayload : UI::Widget::IPopupPayload {
    explicit LeaveGuestPayload(std::function<void(bool isLeaving)> answer) : Answer(std::move(answer)) {}
    std::function<void(bool isLeaving)> Answer;
};

// Asks a guest who signs in to an account with a game of its own whether he leaves his for it. Closed in any other way,
// it answers that he stays.
class LeaveGuestPopup : public UI::Widget::Popup, public UI::Widget::PopupWithPayload<LeaveGuestPayload> {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, leaveButton)
    LAYOUT_PART(Engine::Button, stayButton)

public:
    using Popup::Popup;
    int Identifier() const override;

protected:
    void onCreated() override;
    void OnPopupClosed() override;

private:
    void leave();

    bool isLeaving = false;
};
