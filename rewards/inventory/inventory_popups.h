#pragma once

#include "engine/object/layout_part.h"
#include "rewards/cards/runtime_card.h"
#include "ui/countdown/countdown.h"
#include "ui/navigation/popup/popup.h"

namespace Inventory {

// A card of the inventory, large, with the button that sets out to use it.
class InventoryCardPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Inventory::Cards::UsableCard, usableCard)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, titleText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, infoText)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, useButton)
public:
    // The card itself, since its tile is gone with the next list.
    struct Payload : UI::Widget::IPopupPayload {
        explicit Payload(Models::CardPtr card) : Card(std::move(card)) {}
        Models::CardPtr Card;
    };

    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

private:
    void Use();

    std::shared_ptr<Models::IUsable> usable;
    UI::Countdown timer;
};

// Confirms that a card was spent.
class InventoryUsedPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Inventory::Cards::UsableCard, usableCard)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, infoText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, buttonText)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, useButton)
public:
    // All but the card may be absent.
    struct Payload : UI::Widget::IPopupPayload {
        Payload(Models::CardPtr card, std::function<void()> onConfirmed, std::function<void()> onClosed,
                std::function<QString(const QString&)> transformation)
            : Card(std::move(card)),
              OnConfirmed(std::move(onConfirmed)),
              OnClosed(std::move(onClosed)),
              Transformation(std::move(transformation))
        {
        }

        Models::CardPtr Card;
        std::function<void()> OnConfirmed;
        std::function<void()> OnClosed;
        std::function<QString(const QString&)> Transformation;
    };

    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

private:
    void closeAfter(const std::function<void()>& action);
};

}  // namespace Inventory
