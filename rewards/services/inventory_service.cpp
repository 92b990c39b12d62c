#include "rewards/services/inventory_service.h"

#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "game/map/agent_service.h"
#include "game/property/shares_service.h"
#include "game/property/upgrades_service.h"

namespace Services {

namespace {

using CardList = IInventoryService::CardList;

template <class Service, class Response>
Engine::Task<CardList> cardsFrom(Engine::Task<Response> (Service::*fetch)(Engine::CancellationToken),
                                 Engine::CancellationToken token)
{
    CardList cards;
    auto* const service = GameSession::Game->GetService<Service>();
    if (!service)
        co_return cards;
    if (const Response response = co_await (service->*fetch)(token); response.Content) {
        for (const auto& card : *response.Content)
            cards += std::make_shared<std::decay_t<decltype(card)>>(card);
    }
    co_return cards;
}

Engine::Task<CardList> fetchCards(Config::CardType kind, const Engine::CancellationToken& token)
{
    if (kind == Config::CardType::FREE_UPGRADE)
        return cardsFrom(&IUpgradesService::GetUpgradeCards, token);
    if (kind == Config::CardType::FREE_PRINTING)
        return cardsFrom(&ISharesService::GetPrintingCards, token);
    return cardsFrom(&IAgentService::GetAgentTravelCards, token);
}

CardList byExpiry(CardList cards)
{
    std::ranges::stable_sort(cards, {}, [](const Inventory::UsableDataPtr& card) { return card->ExpiresAt.toUtc(); });
    return cards;
}

}  // namespace

Engine::Task<> InventoryService::GetCards(Engine::CancellationToken token)
{
    using enum Config::CardType;
    const std::vector fetches{fetchCards(FREE_UPGRADE, token), fetchCards(FREE_PRINTING, token),
                              fetchCards(AGENT_INSTANT_TRAVEL, token)};
    CardList cards;
    for (const Engine::Task<CardList>& fetch : fetches)
        cards += co_await fetch;
    // A screen that was left during its load must not take the cards away from all others.
    if (!token.isCancelled())
        cardsModel.publish(byExpiry(cards));
}

Engine::Task<> InventoryService::reload(Config::CardType kind, Engine::CancellationToken token)
{
    if (!cardsModel.hasValue())
        co_return co_await GetCards(token);
    const CardList fresh = co_await fetchCards(kind, token);
    CardList cards = cardsModel.value();
    cards.removeIf([kind](const Inventory::UsableDataPtr& card) { return card->Type() == kind; });
    cardsModel.publish(cards + byExpiry(fresh));
}

}  // namespace Services
