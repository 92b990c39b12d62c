#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/rewards/lootbox_payloads.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup_with_payload.h"

namespace Rewards {

// What the chests of a case may give.
class LootboxRewardChancesPopup : public UI::Popup, public UI::PopupWithPayload<Game::LootboxRewardChancesPayload> {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, premiumVenueChanceText)
    LAYOUT_PART(UI::ExtendedText, estimatedProfitText)  // its row is hidden while the profit is not known
    // Each stands in a row of its own, which is hidden for a kind that the case never gives.
    LAYOUT_PART(UI::TranslatableText, venueSharesChanceText)
    LAYOUT_PART(UI::TranslatableText, influenceChanceText)
    LAYOUT_PART(UI::TranslatableText, coinsChanceText)
    LAYOUT_PART(UI::TranslatableText, prizeCardChanceText)
    LAYOUT_PART(UI::TranslatableText, skillChanceText)
    LAYOUT_PART(Engine::Button, closeButton)
public:
    using Payload = Game::LootboxRewardChancesPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    void setupUI();
    void logPopupOpenedEvent() const;
};

// Opens that popup. Its layout is ChancesButton.
class LootboxRewardChancesButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
public:
    using Behaviour::Behaviour;

    void SetData(const std::optional<Game::Lootboxes::LootboxBundle>& lootboxBundle,
                 const std::optional<Game::Profit::BuyEstimation>& estimations,
                 const Platform::SourceScreen& sourceScreen);
    void OpenRewardChancesPopup();

protected:
    void onCreated() override;

private:
    std::shared_ptr<LootboxRewardChancesPopup::Payload> data;
};

}  // namespace Rewards
