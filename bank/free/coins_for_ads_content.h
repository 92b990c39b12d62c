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
    void onDestroyed() override;

private:
    Engine::Task<bool> read(bool showError) override;
    Engine::Stream<std::optional<Allowance>> allowances() const override { return rewardsService->CoinsAdsConfig(); }
    void show(const Allowance& current) override;
    Engine::Task<> claim();

    bool isPopupOwed = false;  // coins are claimed, and the player has not been told yet
};

}  // namespace UI::Screens::Bank
