#pragma once
#include "bank/free/allowance_item.h"

namespace UI::Screens::Bank {

// Coins for videos. Its layout is FreeCoinsRow.
class CoinsForAdsContent : public UI::Screens::Bank::AllowanceItem {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, coinsCostText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, watchedCounter)

public:
    using AllowanceItem::AllowanceItem;

protected:
    void onStarted() override;

private:
    Engine::Stream<std::optional<Allowance>> allowances() const override { return rewardsService->CoinsAdsConfig(); }
    void show(const Allowance& current) override;
    void showReward() const;
};

}  // namespace UI::Screens::Bank
