#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/rewards/lootbox_payloads.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup_with_payload.h"

namespace Services::Lootboxes::LootboxChancesTooltip {

// What the chests of a case may give.
class LootboxRewardChancesPopup
    : public UI::Widget::Popup,
      public UI::Widget::PopupWithPayload<UI::Popups::Lootbox::LootboxRewardChancesPayload> {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, premiumVenueChanceText)
    LAYOUT_PART(UI::ExtendedText, estimatedProfitText)  // its row is hidden while the profit is not known
    // Each stands in a row of its own, which is hidden for a kind that the case never gives.
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, venueSharesChanceText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, influenceChanceText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, coinsChanceText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, prizeCardChanceText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, skillChanceText)
    LAYOUT_PART(Engine::Button, closeButton)
public:
    using Payload = UI::Popups::Lootbox::LootboxRewardChancesPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

private:
    void SetupUI();
    void LogPopupOpenedEvent() const;
};

// Opens that popup. Its layout is ChancesButton.
class LootboxRewardChancesButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
public:
    using Behaviour::Behaviour;

    void SetData(const std::optional<Models::Lootboxes::LootboxBundle>& lootboxBundle,
                 const std::optional<Models::Profit::BuyEstimation>& estimations,
                 const GameServices::Analytics::SourceScreen& sourceScreen);
    void OpenRewardChancesPopup();

protected:
    void onCreated() override;

private:
    std::shared_ptr<LootboxRewardChancesPopup::Payload> data;
};

}  // namespace Services::Lootboxes::LootboxChancesTooltip
