#pragma once
#include "bank/free/coins_ad_button.h"
#include "game/rewards/rewards_service.h"
#include "ui/countdown/countdown.h"

namespace UI::Screens::Bank {

// A row of the bank that hands out a daily allowance. It follows what the backend says is left; when nothing is, its
// button counts down to the reset, and then it asks again.
class AllowanceItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the free rewards")
    LAYOUT_PART(UI::Screens::Bank::CoinsAdButton, adButton)
    LAYOUT_PART(Engine::Button, backgroundButton)

public:
    using Behaviour::Behaviour;

protected:
    using Allowance = Models::Bank::RewardConfig;

    // Asks the backend, whose answer comes by allowances(). Whether it did answer.
    virtual Engine::Task<bool> read(bool showError) = 0;
    virtual Engine::Stream<std::optional<Allowance>> allowances() const = 0;
    virtual void show(const Allowance& current) = 0;

    // No answer that comes while a claim runs offers the next one.
    void setClaiming(bool claiming);
    bool canClaim() const { return allowance && allowance->LeftToWatch > 0 && !isClaiming; }

    void onCreated() override;
    void onStarted() override;

    Services::IRewardsService* rewardsService = nullptr;
    Engine::CancellationSource CTS{this};
    std::optional<Allowance> allowance;

private:
    Engine::Task<> Initialize();
    void update();

    bool isClaiming = false;
    Countdown resetTimer;
};

}  // namespace UI::Screens::Bank
