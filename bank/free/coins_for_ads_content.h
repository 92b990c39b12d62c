/*
 * Adds two texts to the allowance row, follows the coins allowance and writes it out in show.
 */
#pragma once
#include "bank/free/allowance_item.h"

namespace Bank {

// Coins for videos. Its layout is FreeCoinsRow.
class CoinsForAdsContent : public Bank::AllowanceItem {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, coinsCostText)
    LAYOUT_PART(UI::TranslatableText, watchedCounter)

public:
    using AllowanceItem::AllowanceItem;

protected:
    void onStarted() override;

private:
    // Valid only after the base's onCreated, which sets rewardsService.
    Engine::Stream<std::optional<Allowance>> allowances() const override { return rewardsService->CoinsAdsConfig(); }
    void show(const Allowance& current) override;
};

}  // namespace Bank
