#pragma once

#include "engine/object/layout_part.h"
#include "rewards/cards/runtime_card.h"
#include "ui/countdown/countdown.h"
#include "ui/navigation/popup/popup.h"

namespace Rewards {

// A card of the inventory, large, with the button that sets out to use it.
class InventoryCardPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Rewards::UsableCard, usableCard)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::TranslatableText, infoText)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, useButton)
public:
    // The card itself, since its tile is gone with the next list.
    struct Payload : Game::IPopupPayload {
        explicit Payload(Game::CardPtr card) : Card(std::move(card)) {}
        Game::CardPtr Card;
    };

    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    void use();

    std::shared_ptr<Game::IUsable> usable;
    UI::Countdown timer;
};

// Confirms that a card was spent.
class InventoryUsedPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Rewards::UsableCard, usableCard)
    LAYOUT_PART(UI::TranslatableText, infoText)
    LAYOUT_PART(UI::TranslatableText, buttonText)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, useButton)
public:
    // All but the card may be absent.
    struct Payload : Game::IPopupPayload {
        Payload(Game::CardPtr card, std::function<void()> onConfirmed, std::function<void()> onClosed,
                std::function<QString(const QString&)> transformation)
            : Card(std::move(card)),
              OnConfirmed(std::move(onConfirmed)),
              OnClosed(std::move(onClosed)),
              Transformation(std::move(transformation))
        {
        }

        Game::CardPtr Card;
        std::function<void()> OnConfirmed;
        std::function<void()> OnClosed;
        std::function<QString(const QString&)> Transformation;
    };

    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    void closeAfter(const std::function<void()>& action);
};

}  // namespace Rewards
