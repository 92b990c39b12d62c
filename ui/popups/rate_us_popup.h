#pragma once
#include "engine/ui/input/button.h"
#include "ui/navigation/popup/popup.h"

namespace UI {

// Asks the player to rate the game, and remembers the answer.
class RateUsPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, rateButton)

public:
    struct Payload : Game::IPopupPayload {
        explicit Payload(int playerLevel) : PlayerLevel(playerLevel) {}
        int PlayerLevel = 0;
    };

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    // When the store's own prompt fails, the popup stays open.
    void RateUsConfirmed();
    void RateUsDeclined();

protected:
    void onCreated() override;

private:
    void hasRated();

    std::shared_ptr<Payload> m_payload;
};

}  // namespace UI
