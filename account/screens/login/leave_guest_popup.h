#pragma once
#include "engine/ui/input/button.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"
#include "ui/navigation/popup/popup_with_payload.h"

namespace Account {

struct LeaveGuestPayload : Game::IPopupPayload {
    LeaveGuestPayload(std::function<void(bool isLeaving)> answer, bool isForgotten)
        : Answer(std::move(answer)), IsForgotten(isForgotten)
    {
    }
    std::function<void(bool isLeaving)> Answer;
    bool IsForgotten;  // by the backend: he leaves his game for a new one
};

// Asks a guest whether he leaves his game: for that of the account to which he signs in, or for a new one, when the
// backend no longer knows him. Closed in any other way, it answers that he stays.
class LeaveGuestPopup : public UI::Popup, public UI::PopupWithPayload<LeaveGuestPayload> {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, text)
    LAYOUT_PART(UI::TranslatableText, leaveText)
    LAYOUT_PART(Engine::Button, leaveButton)
    LAYOUT_PART(Engine::Button, stayButton)

public:
    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;
    void onPopupClosed() override;

private:
    void leave();

    bool isLeaving = false;
};

}  // namespace Account
