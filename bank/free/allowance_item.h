#pragma once
#include "game/rewards/rewards_service.h"
#include "ui/buttons/ad_button.h"
#include "ui/countdown/countdown.h"

namespace Bank {

// A row of the bank that hands out a daily allowance. It follows what the backend says is left; when nothing is, its
// button counts down to the reset.
class AllowanceItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the free rewards")
    LAYOUT_PART(UI::AdButton, adButton)
    LAYOUT_PART(Engine::Button, backgroundButton)

public:
    using Behaviour::Behaviour;

protected:
    using Allowance = Game::RewardConfig;

    virtual Engine::Stream<std::optional<Allowance>> allowances() const = 0;
    virtual void show(const Allowance& current) = 0;
    void offerVideo(QLatin1String placement);
    // Tells the player when the first answer has failed. Later ones come by themselves.
    Engine::Task<> tellFailure(Engine::Task<Server::HttpResponseWithContent<Allowance>> answer);

    void onCreated() override;
    void onStarted() override;

    Game::IRewardsService* rewardsService = nullptr;
    std::optional<Allowance> allowance;

private:
    void update(const Allowance& current);

    UI::Countdown resetTimer;
    qint32 offered = 0;  // the videos that were left at the last offer
};

}  // namespace Bank
