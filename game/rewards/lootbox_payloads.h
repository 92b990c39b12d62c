#pragma once

#include "game/navigation/payload.h"
#include "game/portfolio/rent_models.h"
#include "game/rewards/lootbox.h"
#include "platform/analytics/analytics_catalogue.h"

namespace UI::Popups::Lootbox {

// Popup LootboxPromoPopup: one page for each case.
struct LootboxPromoPayload : UI::Widget::IPopupPayload {
    LootboxPromoPayload(const QList<Models::Lootboxes::LootboxBundle>& lootboxesToDisplay,
                        const QString& focusOnLootboxById, const GameServices::Analytics::SourceScreen& sourceScreen)
        : LootboxesToDisplay(lootboxesToDisplay), FocusOnLootboxById(focusOnLootboxById), SourceScreen(sourceScreen)
    {
    }

    QList<Models::Lootboxes::LootboxBundle> LootboxesToDisplay;
    QString FocusOnLootboxById;  // the page that opens first; may be empty
    GameServices::Analytics::SourceScreen SourceScreen;
};

// Popup LootboxRewardPopup: opens a bought case.
struct LootboxRewardPayload : UI::Widget::IPopupPayload {
    explicit LootboxRewardPayload(const std::optional<Models::Lootboxes::LootboxReward>& lootboxPurchaseData)
        : LootboxPurchaseData(lootboxPurchaseData)
    {
    }

    std::optional<Models::Lootboxes::LootboxReward> LootboxPurchaseData;
};

// Popup LootboxRewardChancesPopup. It does not open without the case or the estimation.
struct LootboxRewardChancesPayload : UI::Widget::IPopupPayload {
    LootboxRewardChancesPayload(const std::optional<Models::Lootboxes::LootboxBundle>& lootboxBundle,
                                const std::optional<Models::Profit::BuyEstimation>& venueEstimation,
                                const GameServices::Analytics::SourceScreen& sourceScreen)
        : LootboxBundle(lootboxBundle), VenueEstimation(venueEstimation), SourceScreen(sourceScreen)
    {
    }

    std::optional<Models::Lootboxes::LootboxBundle> LootboxBundle;
    std::optional<Models::Profit::BuyEstimation> VenueEstimation;
    GameServices::Analytics::SourceScreen SourceScreen;
};

}  // namespace UI::Popups::Lootbox
