#include "rewards/chests/pick_reward_chest_stage.h"

#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "game/account/player_service.h"
#include "game/rewards/chests_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "rewards/cards/card_factory.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/price_binding.h"
#include "ui/loading/show_loader.h"
#include "ui/navigation/popup/failure.h"
#include "ui/particles/counter_bursts.h"
#include "ui/text/amounts.h"

namespace UI::Popups::Chests {

namespace {

using Models::Chests::ClaimCost;
using Models::Chests::ClaimedReward;

// A player and his chest.
using OwnChest = std::pair<QString, QString>;

// For this one a video was watched, and no card picked yet. Kept beyond the popup: a late video may begin after that
// has closed, and pays for a card when the chest is opened again.
OwnChest s_paidByAdvert;

OwnChest ownChest(const QString& id) { return {service<Services::ICurrentPlayer>()->CurrentPlayerID(), id}; }

// A reward that was granted although its answer was lost. The chest tells enough of money, not of cards.
Inventory::Models::CardPtr claimedCard(const Models::Chests::Chest& chest, const QString& id)
{
    const QList<ClaimedReward> claims = chest.ClaimedRewards.value_or(QList<ClaimedReward>());
    const auto claim = std::ranges::find(claims, id, &ClaimedReward::Id);
    if (claim == claims.end() || !claim->Reward)
        return nullptr;
    const auto kind = Config::ServerTypes::CardsTypes::find(claim->Reward->Type);
    if (!kind)
        return nullptr;
    return Inventory::CardFactory::CreateRewardCard(id, Models::Chests::Rewards::Currency(*kind, claim->Reward->Value));
}

}  // namespace

void PickRewardChestStage::Initialize(const Payload& newPayload)
{
    if (state != State::Unused)
        return;
    state = State::Waiting;
    payload = newPayload;
    setActive(true);
    claimStage->OnClaimed.add([this](ChestRewardCard* card) { RefreshPickStage(card); });
    adButton->OnAdFinished.add({this, &PickRewardChestStage::HandleRewardAdDone});
    offerAdvert();
    buttonsParent->setActive(false);

    for (const QString& id : std::as_const(payload.Rewards)) {
        auto* const card = Engine::Scene::instance().copy<ChestRewardCard>(chestRewardPrefab, chestRewardsParent);
        card->Initialize(id);
        card->OnSelected.add([this](ChestRewardCard* selected) { OnSelectedReward(selected); });
        activeRewards.push_back(card);
    }
    service<Services::IChestsService>()
        ->Chest()
        .subscribe([this](const auto& chest) { RefreshUI(chest); })
        .untilHidden(this);
    // The marker outlives a failed fetch, and without a price no card could be picked.
    if (!CurrentChest)
        fetchNextPrice();
}

// Until it is known the cards stay locked, so a failed fetch is repeated.
Engine::Task<bool> PickRewardChestStage::fetchNextPrice()
{
    UI::showLoader(priceLoader, true);
    const auto response = co_await service<Services::IChestsService>()->GetChest(payload.Token);
    if (state == State::Closed)
        co_return true;
    if (!response.Content && !activeRewards.empty()) {
        missingPrice.start([this] { return fetchNextPrice(); });
        co_return false;
    }
    UI::showLoader(priceLoader, false);
    if (state == State::Pricing) {
        state = State::Waiting;
        goOn();
    }
    co_return true;
}

void PickRewardChestStage::Close()
{
    if (showIntersitialOnClose)
        Adverts::showInterstitial(AdMediationService::INTER_CHEST);
    state = State::Closed;
    setActive(false);
    PickedRards->clear();
    activeRewards.clear();
}

void PickRewardChestStage::offerAdvert()
{
    isAdvertUsed = false;
    adButton->Initialize({AdMediationService::DOUBLE_CHEST_REWARD, QStringLiteral("watch_ad_label"),
                          Adverts::withVideoSign, [chest = ownChest(payload.Id)] { s_paidByAdvert = chest; }});
}

void PickRewardChestStage::RefreshUI(const Models::Chests::ChestPtr& chest)
{
    if (!chest)
        return;
    CurrentChest = chest;
    // It may come again at any time, as after an advert: what the player has chosen to pay with stays.
    if (state == State::Waiting && !chest->costOf(priceType))
        goOn();
}

void PickRewardChestStage::SetRewards()
{
    if (!CurrentChest->hasHiddenRewards())
        qWarning("No rewards to show!");
    else if (s_paidByAdvert == ownChest(payload.Id) && CurrentChest->costOf(ClaimCost::AD_PRICE))
        allowPick(ClaimCost::AD_PRICE);
    else if (CurrentChest->costOf(ClaimCost::COINS_PRICE) || CurrentChest->costOf(ClaimCost::AD_PRICE))
        awaitPayment();
    else
        allowPick(ClaimCost::FREE_PRICE);
}

void PickRewardChestStage::awaitPayment()
{
    const bool takesCoins = CurrentChest->costOf(ClaimCost::COINS_PRICE).has_value();
    const bool takesAdvert = CurrentChest->costOf(ClaimCost::AD_PRICE).has_value();
    openText->SetKey(!takesAdvert ? QStringLiteral("chest_reward_coins_pick_info")
                     : takesCoins ? QStringLiteral("chest_reward_ad_coins_pick_info")
                                  : QStringLiteral("chest_reward_ad_pick_info"));
    priceType = {};
    freeClaimObj->setActive(false);
    buttonsParent->setActive(true);
    adButton->setActive(takesAdvert);
    coinsButton->setActive(takesCoins);
    // An advert button serves one advert.
    if (takesAdvert && isAdvertUsed)
        offerAdvert();
    coinsDisposable = service<Services::IPlayerService>()
                          ->PlayerSummaryModel()
                          .subscribe([this](const auto& summary) {
                              UpdatePurchaseButton(summary.Balance ? summary.Balance->Coins : 0);
                          })
                          .untilHidden(this);
    for (ChestRewardCard* card : activeRewards)
        card->SetInteractable(false);
}

void PickRewardChestStage::allowPick(QLatin1String price)
{
    priceType = price;
    coinsDisposable.clear();
    freeClaimObj->setActive(true);
    buttonsParent->setActive(false);
    openText->SetKey(activeRewards.size() > 1 ? QStringLiteral("pick_reward_chest_tap_to_open_label")
                                              : QStringLiteral("pick_last_reward_chest_tap_to_open_label"));
    for (ChestRewardCard* card : activeRewards)
        card->SetInteractable(true);
}

void PickRewardChestStage::UpdatePurchaseButton(qint64 coins)
{
    const auto cost = CurrentChest->costOf(ClaimCost::COINS_PRICE);
    if (!cost)
        return;
    priceText->setText(Amounts::coins(cost->Amount));
    Buttons::bindCoinPrice(coinsButton, coins, cost->Amount, {this, &PickRewardChestStage::OnPurchased});
}

void PickRewardChestStage::OnPurchased()
{
    allowPick(ClaimCost::COINS_PRICE);
    const auto cost = CurrentChest->costOf(ClaimCost::COINS_PRICE);
    if (!cost)
        return;
    constexpr int BURST_SPEED = 8;
    Particles::burstAtCounter(Particles::ParticleType::CoinsClickedStationary, BURST_SPEED);
    service<Services::IPlayerService>()->MockBalance(cost->Amount, std::nullopt, std::nullopt, payload.Token);
}

void PickRewardChestStage::HandleRewardAdDone()
{
    isAdvertUsed = true;
    // One that began late may end while a card is turned over: it pays for the next.
    s_paidByAdvert = ownChest(payload.Id);
    if (state == State::Waiting)
        allowPick(ClaimCost::AD_PRICE);
}

Engine::Task<> PickRewardChestStage::OnSelectedReward(ChestRewardCard* card)
{
    if (state != State::Waiting || std::ranges::find(activeRewards, card) == activeRewards.end())
        co_return;
    state = State::Picking;
    if (priceType == ClaimCost::AD_PRICE)
        s_paidByAdvert = {};
    for (ChestRewardCard* covered : activeRewards)
        covered->FlipBack();

    const auto response =
        co_await service<Services::IChestsService>()->CollectReward(payload.Id, card->ID, priceType, payload.Token);
    if (state == State::Closed)
        co_return;
    const bool isGranted = hasContent(response, payload.Token);
    const Inventory::Models::CardPtr reward =
        isGranted ? Inventory::CardFactory::CreateRewardCard(card->ID, **response.Content) : nullptr;
    if (!reward)
        co_return co_await recover(card, response.IsContentError);
    turnOver(card, reward);
}

void PickRewardChestStage::turnOver(ChestRewardCard* card, const Inventory::Models::CardPtr& reward)
{
    card->Set(reward);
    card->FlipFront();
    freeClaimObj->setActive(false);
    claimStage->Initalize(card);
}

// The pick has failed, or its answer was lost: only the backend knows whether the card is still there.
Engine::Task<> PickRewardChestStage::recover(ChestRewardCard* card, bool wasRefused)
{
    const Engine::Task<> balance = service<Services::IPlayerService>()->UpdateBalance(payload.Token);
    std::ignore = co_await service<Services::IChestsService>()->GetChest(payload.Token);
    co_await balance;
    if (state == State::Closed)
        co_return;
    const bool isHidden = CurrentChest->HiddenRewards.value_or(QStringList()).contains(card->ID);
    // One that was refused has been picked on another phone.
    if (const auto reward = isHidden || wasRefused ? nullptr : claimedCard(*CurrentChest, card->ID))
        co_return turnOver(card, reward);
    state = State::Waiting;
    if (priceType == ClaimCost::AD_PRICE && (isHidden || wasRefused))
        s_paidByAdvert = ownChest(payload.Id);
    if (!isHidden) {
        std::erase(activeRewards, card);
        card->destroy();
    }
    if (isHidden && priceType == ClaimCost::COINS_PRICE)
        allowPick(priceType);
    else
        goOn();
}

// What was picked on another phone meanwhile, or when this popup was last closed, is no longer offered here.
void PickRewardChestStage::dropTakenCards()
{
    if (!CurrentChest->HiddenRewards)
        return;
    for (ChestRewardCard* card : CardList(activeRewards)) {
        if (!CurrentChest->HiddenRewards->contains(card->ID)) {
            std::erase(activeRewards, card);
            card->destroy();
        }
    }
}

void PickRewardChestStage::RefreshPickStage(ChestRewardCard* card)
{
    if (state == State::Closed)
        return;
    std::erase(activeRewards, card);
    PickedRards->push_back(card);
    card->setActive(false);
    card->setParentObject(chestRewardsParent);
    showIntersitialOnClose = activeRewards.size() == 2 && PickedRards->size() < 2;

    state = State::Pricing;
    openText->setText(QString());
    fetchNextPrice();
}

void PickRewardChestStage::goOn()
{
    dropTakenCards();
    if (activeRewards.empty())
        OnPickedRewards({PickedRards, !CurrentChest->hasHiddenRewards(), CurrentChest->ExpiresAt});
    else
        SetRewards();
}

}  // namespace UI::Popups::Chests
