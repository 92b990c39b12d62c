#pragma once

#include "engine/object/layout_part.h"
#include "game/rewards/chest.h"
#include "rewards/chests/chest_stages.h"
#include "ui/buttons/ad_button.h"

namespace Rewards {

// The face-down cards of a chest. The chest says what the next one costs; the player pays first and picks then. Nothing
// is spent here: the backend charges when the pick arrives.
class PickRewardChestStage : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, chestRewardsParent)
    LAYOUT_PART(UI::ExtendedText, priceText)
    LAYOUT_PART(UI::TranslatableText, openText)
    LAYOUT_PART(UI::AdButton, adButton)
    LAYOUT_PART(Engine::Button, coinsButton)
    LAYOUT_PART(Engine::Behaviour, buttonsParent)
    LAYOUT_PART(Engine::Behaviour, freeClaimObj)
    LAYOUT_PART(Engine::Behaviour, priceLoader)
    LAYOUT_PART(Rewards::ClaimRewardChestStage, claimStage)
    LAYOUT_TEMPLATE(chestRewardPrefab)
public:
    struct Payload {
        QString Id;
        QStringList Rewards;
        Engine::CancellationToken Token;
    };

    using Behaviour::Behaviour;

    // Once.
    void Initialize(const Payload& payload);
    void Close();

    // No card is face down any more.
    Engine::Event<const PickedData&> OnPickedRewards;
    Game::ChestPtr CurrentChest;
    const std::shared_ptr<CardList> PickedCards = std::make_shared<CardList>();

private:
    enum class State { Unused, Waiting, Picking, Pricing, Closed };

    void refreshUI(const Game::ChestPtr& chest);
    Engine::Task<> fetchNextPrice();
    void setRewards();
    void awaitPayment();
    void allowPick(QLatin1String price);
    void onPurchased();
    Engine::Task<> onSelectedReward(ChestRewardCard* card);
    void turnOver(ChestRewardCard* card, const Game::CardPtr& reward);
    Engine::Task<> recover(ChestRewardCard* card, bool wasRefused);
    void refreshPickStage(ChestRewardCard* card);
    void dropTakenCards();
    void goOn();

    Payload payload;
    State state = State::Unused;
    CardList activeRewards;
    QLatin1String priceType;
    bool showIntersitialOnClose = false;
    Engine::Slot coinsDisposable;
};

}  // namespace Rewards
