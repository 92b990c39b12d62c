#pragma once
#include "bank/free/allowance_item.h"

namespace Bank {

// The day's free influence: the first portion for a tap, each further one for a video. Its layout is FreeInfluenceRow.
class InfluenceClaimButton : public Bank::AllowanceItem {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, amountText)
    LAYOUT_PART(Engine::Button, claimButton)

public:
    using AllowanceItem::AllowanceItem;

protected:
    void onStarted() override;

private:
    enum class State { CLAIM = 0, WATCH = 1, TIMER = 2 };
    static State stateOf(const Allowance& current);

    Engine::Stream<std::optional<Allowance>> allowances() const override
    {
        return rewardsService->InfluenceAdsConfig();
    }
    void show(const Allowance& current) override;
    Engine::Task<> claim();

    Engine::CancellationSource CTS{this};
};

}  // namespace Bank
