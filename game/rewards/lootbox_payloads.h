#pragma once

#include "game/navigation/payload.h"
#include "game/portfolio/rent_models.h"
#include "game/rewards/lootbox.h"
#include "platform/analytics/analytics_catalogue.h"

namespace Game {

// Popup LootboxPromoPopup: one page for each case.
struct LootboxPromoPayload : IPopupPayload {
    LootboxPromoPayload(const QList<Lootboxes::LootboxBundle>& lootboxesToDisplay, const QString& focusOnLootboxById,
                        const Platform::SourceScreen& sourceScreen)
        : LootboxesToDisplay(lootboxesToDisplay), FocusOnLootboxById(focusOnLootboxById), SourceScreen(sourceScreen)
    {
    }

    QList<Lootboxes::LootboxBundle> LootboxesToDisplay;
    QString FocusOnLootboxById;  // the page that opens first; may be empty
    Platform::SourceScreen SourceScreen;
};

// Popup LootboxRewardPopup: opens a bought case.
struct LootboxRewardPayload : IPopupPayload {
    explicit LootboxRewardPayload(const std::optional<Lootboxes::LootboxReward>& lootboxPurchaseData)
        : LootboxPurchaseData(lootboxPurchaseData)
    {
    }

    std::optional<Lootboxes::LootboxReward> LootboxPurchaseData;
};

// Popup LootboxRewardChancesPopup. It does not open without the case; without the estimation it tells no profit.
struct LootboxRewardChancesPayload : IPopupPayload {
    LootboxRewardChancesPayload(const std::optional<Lootboxes::LootboxBundle>& lootboxBundle,
                                const std::optional<Profit::BuyEstimation>& venueEstimation,
                                const Platform::SourceScreen& sourceScreen)
        : LootboxBundle(lootboxBundle), VenueEstimation(venueEstimation), SourceScreen(sourceScreen)
    {
    }

    std::optional<Lootboxes::LootboxBundle> LootboxBundle;
    std::optional<Profit::BuyEstimation> VenueEstimation;
    Platform::SourceScreen SourceScreen;
};

}  // namespace Game
