/*
 * Lets the player pick a chest's cards one after another. State guides it: Waiting takes payment
 * or a tap, Picking covers the request, the turning and the claim, Pricing fetches the next cost,
 * and Closed makes resumed tasks give up. A tap runs onSelectedReward, then turnOver or, on
 * failure, recover; the claimed card comes back to refreshPickStage, and fetchNextPrice leads to
 * goOn. That either offers the next card or reports through OnPickedRewards that none is left.
 * CurrentChest is the newest chest received and decides costs and remaining cards.
 */
#include "rewards/chests/pick_reward_chest_stage.h"

#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/rewards/chests_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "rewards/cards/card_factory.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/price_binding.h"
#include "ui/loading/show_loader.h"
#include "ui/loading/until_known.h"
#include "ui/navigation/popup/failure.h"
#include "ui/particles/counter_bursts.h"
#include "ui/text/amounts.h"

namespace Rewards {

namespace {

using Game::ClaimCost;
using Game::ClaimedReward;

Game::VideoReward cardOf(const QString& chest) { return {Platform::AdMediationService::DOUBLE_CHEST_REWARD, chest}; }

// No member of the stage: a card that was turned over has used up its video, also when the popup has closed meanwhile.
Engine::Task<Game::IChestsService::RewardResponse> collect(QString chest, QString card, QLatin1String price,
                                                           Engine::CancellationToken token)
{
    // The strings are parameters by value because this coroutine may outlast the stage and the
    // card they came from.
    const auto response = co_await service<Game::IChestsService>()->CollectReward(chest, card, price, token);
    if (price == ClaimCost::AD_PRICE && response.HasNoErrors())
        service<Game::IVideoRewardsService>()->Use(cardOf(chest));
    co_return response;
}

// What the chest tells of a reward: the whole of money, of a card only its kind. Then its face says no more.
Game::RewardPtr rewardOf(const Server::Chests::Reward& told)
{
    using enum Server::CardType;
    // The type comes from the backend and may be one that isn't known here.
    const auto kind = Server::CardsTypes::find(told.Type);
    if (!kind)
        return nullptr;
    switch (*kind) {
    case COINS:
    case CASH:
    case INFLUENCE:
        return std::make_shared<Game::Currency>(*kind, told.Value);
    case AGENT_INSTANT_TRAVEL:
        return std::make_shared<Game::AgentInstantTravel>(0, QString());
    case FREE_UPGRADE:
        return std::make_shared<Game::FreeUpgrade>(0, QString());
    case FREE_PRINTING:
        return std::make_shared<Game::Printing>(0, 0, QString());
    case CHEST_EXPIRY:
        return std::make_shared<Game::ChestExpiry>(QString());
    }
    return nullptr;
}

// A reward that was granted although its answer was lost. Null for a kind that this version doesn't know.
std::optional<Game::CardPtr> claimedCard(const Game::Chest& chest, const QString& id)
{
    const QList<ClaimedReward> claims = chest.ClaimedRewards.value_or(QList<ClaimedReward>());
    const auto claim = std::ranges::find(claims, id, &ClaimedReward::Id);
    // An empty optional means that no claim is on record, and recover then keeps or removes the
    // card. A null card inside the optional still counts as claimed: the card is turned over but
    // stays covered.
    if (claim == claims.end() || !claim->Reward)
        return std::nullopt;
    const Game::RewardPtr reward = rewardOf(*claim->Reward);
    return reward ? CardFactory::CreateRewardCard(id, *reward) : nullptr;
}

}  // namespace

void PickRewardChestStage::Initialize(const Payload& newPayload)
{
    // A second call would add the handlers and the cards twice.
    if (state != State::Unused)
        return;
    state = State::Waiting;
    payload = newPayload;
    setActive(true);
    claimStage->OnClaimed.add([this](ChestRewardCard* card) { refreshPickStage(card); });
    // A video that began late may end while a card is turned over: it pays for the next.
    adButton->OnPaid.add([this] {
        if (state == State::Waiting)
            allowPick(ClaimCost::AD_PRICE);
    });
    adButton->Initialize({cardOf(payload.Id), QStringLiteral("watch_ad_label"), UI::Adverts::withVideoSign});
    buttonsParent->setActive(false);

    for (const QString& id : std::as_const(payload.Rewards)) {
        auto* const card = Engine::Scene::instance().copy<ChestRewardCard>(chestRewardPrefab, chestRewardsParent);
        card->Initialize(id);
        card->OnSelected.add([this](ChestRewardCard* selected) { onSelectedReward(selected); });
        activeRewards.push_back(card);
    }
    // The cards have to exist by now: a chest that arrives at once leads to goOn, which would take
    // an empty activeRewards for a finished chest.
    service<Game::IChestsService>()
        ->Chest()
        .subscribe([this](const auto& chest) { refreshUI(chest); })
        .untilHidden(this);
    // The marker outlives a failed fetch, and without a price no card could be picked.
    if (!CurrentChest)
        fetchNextPrice();
}

// Until it is known the cards stay locked.
Engine::Task<> PickRewardChestStage::fetchNextPrice()
{
    UI::showLoader(priceLoader, true);
    const auto ask = [token = payload.Token] { return service<Game::IChestsService>()->GetChest(token); };
    // With no card left no price is needed, so one attempt is enough and a failure doesn't hold up
    // the end. Otherwise it asks until there is an answer.
    if (activeRewards.empty())
        std::ignore = co_await ask();
    else
        std::ignore = co_await UI::untilKnown(ask, payload.Token);
    // The stage may have closed during the wait, and its lists are empty then.
    if (state == State::Closed)
        co_return;
    UI::showLoader(priceLoader, false);
    // After a claim the state is Pricing and the next step starts here. On the first fetch it is
    // Waiting, and refreshUI takes that step when the chest arrives.
    if (state == State::Pricing) {
        state = State::Waiting;
        goOn();
    }
}

void PickRewardChestStage::Close()
{
    if (showIntersitialOnClose)
        UI::Adverts::showInterstitial(Platform::AdMediationService::INTER_CHEST);
    // Tasks still waiting for an answer check this when they resume.
    state = State::Closed;
    setActive(false);
    // The list is shared with every PickedData made from it, so those become empty too.
    PickedCards->clear();
    activeRewards.clear();
}

void PickRewardChestStage::refreshUI(const Game::ChestPtr& chest)
{
    if (!chest)
        return;
    // Stored in every state, as recover and goOn read it after their requests; only Waiting may
    // also change what is on offer.
    CurrentChest = chest;
    // It may come again at any time, as after an advert: what the player has chosen to pay with stays.
    if (state == State::Waiting && !chest->CostOf(priceType))
        goOn();
}

void PickRewardChestStage::setRewards()
{
    // The order matters. A video that was watched but not yet used comes before any payment: with
    // coins and advert both on offer, the cards unlock at once and the player isn't asked to pay
    // again. Only a chest that takes neither is free.
    if (!CurrentChest->HasHiddenRewards())
        Engine::Log::warning("No rewards to show!");
    else if (service<Game::IVideoRewardsService>()->IsKept(cardOf(payload.Id))
             && CurrentChest->CostOf(ClaimCost::AD_PRICE))
        allowPick(ClaimCost::AD_PRICE);
    else if (CurrentChest->CostOf(ClaimCost::COINS_PRICE) || CurrentChest->CostOf(ClaimCost::AD_PRICE))
        awaitPayment();
    else
        allowPick(ClaimCost::FREE_PRICE);
}

void PickRewardChestStage::awaitPayment()
{
    const auto takesCoins = CurrentChest->CostOf(ClaimCost::COINS_PRICE);
    const bool takesAdvert = CurrentChest->CostOf(ClaimCost::AD_PRICE).has_value();
    // Adverts alone, coins alone or both each have their own text. setRewards calls this only if
    // at least one is accepted.
    openText->SetKey(!takesAdvert ? QStringLiteral("chest_reward_coins_pick_info")
                     : takesCoins ? QStringLiteral("chest_reward_ad_coins_pick_info")
                                  : QStringLiteral("chest_reward_ad_pick_info"));
    priceType = {};
    freeClaimObj->setActive(false);
    buttonsParent->setActive(true);
    adButton->setActive(takesAdvert);
    coinsButton->setActive(takesCoins.has_value());
    // Drops the follower of the previous price, so that one press can't buy at two prices.
    coinsDisposable.clear();
    if (takesCoins) {
        priceText->setText(UI::Amounts::coins(takesCoins->Amount));
        coinsDisposable =
            UI::followCoinPrice(coinsButton, takesCoins->Amount, {this, &PickRewardChestStage::onPurchased})
                .untilHidden(this);
    }
    for (ChestRewardCard* card : activeRewards)
        card->SetInteractable(false);
}

void PickRewardChestStage::allowPick(QLatin1String price)
{
    // Kept until the tap, when it goes to the backend with the card.
    priceType = price;
    coinsDisposable.clear();
    freeClaimObj->setActive(true);
    buttonsParent->setActive(false);
    // With one card left the text speaks of the last pick.
    openText->SetKey(activeRewards.size() > 1 ? QStringLiteral("pick_reward_chest_tap_to_open_label")
                                              : QStringLiteral("pick_last_reward_chest_tap_to_open_label"));
    for (ChestRewardCard* card : activeRewards)
        card->SetInteractable(true);
}

void PickRewardChestStage::onPurchased()
{
    allowPick(ClaimCost::COINS_PRICE);
    // The chest may have been replaced since the button was shown. Without a cost only the burst
    // and the balance change are left out; the cards are already unlocked.
    const auto cost = CurrentChest->CostOf(ClaimCost::COINS_PRICE);
    if (!cost)
        return;
    constexpr int BURST_SPEED = 8;
    UI::Particles::burstAtCounter(Core::Particles::ParticleType::CoinsClickedStationary, BURST_SPEED);
    // No purchase is sent from here, so this is only a change of the shown balance. If the pick
    // fails, recover asks for the real one.
    service<Game::IPlayerService>()->MockBalance(cost->Amount, std::nullopt, std::nullopt, payload.Token);
}

Engine::Task<> PickRewardChestStage::onSelectedReward(ChestRewardCard* card)
{
    // Turns away a second tap while a pick is under way, and a tap on a card that is no longer on
    // offer.
    if (state != State::Waiting || std::ranges::find(activeRewards, card) == activeRewards.end())
        co_return;
    // Set before the first wait, so that no other tap can get in between.
    state = State::Picking;
    openText->setText(QString());
    freeClaimObj->setActive(false);
    // All cards are blocked, the chosen one included, until the answer is there.
    for (ChestRewardCard* covered : activeRewards)
        covered->FlipBack();

    const auto response = co_await collect(payload.Id, card->ID, priceType, payload.Token);
    if (state == State::Closed)
        co_return;
    const bool isGranted = UI::hasContent(response, payload.Token);
    // Stays null for a failed request and also for a reward that the factory can't make; recover
    // deals with both.
    const Game::CardPtr reward = isGranted ? CardFactory::CreateRewardCard(card->ID, **response.Content) : nullptr;
    if (!reward)
        co_return co_await recover(card, response.IsContentError);
    turnOver(card, reward);
}

void PickRewardChestStage::turnOver(ChestRewardCard* card, const Game::CardPtr& reward)
{
    // Has to come before FlipFront, which reads the card's reward halfway through its turn. The
    // state stays Picking until the claim stage hands the card back.
    card->Set(reward);
    card->FlipFront();
    claimStage->Initialize(card);
}

// The pick has failed, or its answer was lost: only the backend knows whether the card is still there.
Engine::Task<> PickRewardChestStage::recover(ChestRewardCard* card, bool wasRefused)
{
    // Started before the chest is asked for, so that both requests run side by side, and awaited
    // only afterwards.
    const Engine::Task<> balance = service<Game::IPlayerService>()->UpdateBalance(payload.Token);
    std::ignore = co_await service<Game::IChestsService>()->GetChest(payload.Token);
    co_await balance;
    if (state == State::Closed)
        co_return;
    const bool isHidden = CurrentChest->HiddenRewards.value_or(QStringList()).contains(card->ID);
    // collect uses up the video only on an answer without errors. If that answer was lost but the
    // card is no longer hidden, the pick did go through and the video is spent.
    if (priceType == ClaimCost::AD_PRICE && !isHidden && !wasRefused)
        service<Game::IVideoRewardsService>()->Use(cardOf(payload.Id));
    // One that was refused has been picked on another phone.
    if (const auto reward = isHidden || wasRefused ? std::nullopt : claimedCard(*CurrentChest, card->ID))
        co_return turnOver(card, *reward);
    // goOn and allowPick offer cards again, and a tap counts only in this state.
    state = State::Waiting;
    if (!isHidden) {
        // activeRewards holds plain pointers, so the card leaves the list before it is destroyed.
        std::erase(activeRewards, card);
        card->destroy();
    }
    // The player has already chosen coins and the card is still there, so the cards unlock again
    // without a second press on the button.
    if (isHidden && priceType == ClaimCost::COINS_PRICE)
        allowPick(priceType);
    else
        goOn();
}

// What was picked on another phone meanwhile, or when this popup was last closed, is no longer offered here.
void PickRewardChestStage::dropTakenCards()
{
    // A chest without this list tells nothing about its cards, so they all stay.
    if (!CurrentChest->HiddenRewards)
        return;
    // Runs over a copy, because erasing from activeRewards would break the loop's iterators.
    for (ChestRewardCard* card : CardList(activeRewards)) {
        if (!CurrentChest->HiddenRewards->contains(card->ID)) {
            std::erase(activeRewards, card);
            card->destroy();
        }
    }
}

void PickRewardChestStage::refreshPickStage(ChestRewardCard* card)
{
    if (state == State::Closed)
        return;
    // Moves the card from one list to the other and back under the stage's own parent, hidden
    // until the preview shows it.
    std::erase(activeRewards, card);
    PickedCards->push_back(card);
    card->setActive(false);
    card->setParentObject(chestRewardsParent);
    // Of three cards, the first claim leaves 2 active and 1 picked, which sets it; the second
    // leaves 1 and 2, which clears it.
    showIntersitialOnClose = activeRewards.size() == 2 && PickedCards->size() < 2;

    // While this lasts refreshUI only stores the chest, so goOn runs once, at the end of
    // fetchNextPrice.
    state = State::Pricing;
    openText->setText(QString());
    fetchNextPrice();
}

void PickRewardChestStage::goOn()
{
    // Comes before the check for an empty list, since the last cards may have been taken
    // elsewhere. It reads CurrentChest, so a chest must have arrived before goOn is called.
    dropTakenCards();
    if (activeRewards.empty())
        OnPickedRewards({PickedCards, !CurrentChest->HasHiddenRewards(), CurrentChest->ExpiresAt});
    else
        setRewards();
}

}  // namespace Rewards
