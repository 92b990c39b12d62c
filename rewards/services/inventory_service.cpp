/*
 * Gathers the player's usable cards from three other services and keeps each kind in a mirror of
 * its own. The Get methods fill the mirrors through cardsFrom; kinds() joins them, and both the
 * sorted card list and the failure flag are derived from that one joined stream.
 */
#include "rewards/services/inventory_service.h"

#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "game/map/agent_service.h"
#include "game/property/shares_service.h"
#include "game/property/upgrades_service.h"

namespace Rewards {

namespace {

using CardList = Game::IInventoryService::CardList;

// What a service answers, as cards of the inventory.
struct CardsOfKind : Server::PlainHttpResponse {
    using Server::PlainHttpResponse::PlainHttpResponse;
    // Absent means the kind is not known; an empty list means it is known and the player has no
    // such cards. HasFailed rests on this difference.
    std::optional<CardList> Content;
};

// Without the service the result has no Content. Otherwise the base part of the response is
// carried over, errors included, and each card is copied into a shared pointer of its own concrete
// type, so that different kinds fit in one CardList.
template <class Service, class Response>
Engine::Task<CardsOfKind> cardsFrom(Engine::Task<Response> (Service::*fetch)(Engine::CancellationToken),
                                    Engine::CancellationToken token)
{
    auto* const source = service<Service>();
    if (!source)
        co_return CardsOfKind();
    const Response response = co_await (source->*fetch)(token);
    CardsOfKind cards(response);
    if (response.Content) {
        cards.Content.emplace();
        for (const auto& card : *response.Content)
            *cards.Content += std::make_shared<std::decay_t<decltype(card)>>(card);
    }
    co_return cards;
}

// Compares in UTC, so cards with different offsets sort by the real moment. The sort is stable:
// cards that expire together stay in the order upgrades, printings, travels.
CardList byExpiry(CardList cards)
{
    std::ranges::stable_sort(cards, {}, [](const Game::UsableDataPtr& card) { return card->ExpiresAt.toUtc(); });
    return cards;
}

}  // namespace

Engine::Stream<InventoryService::Kinds> InventoryService::kinds() const
{
    // One that cannot be had, or takes its time, does not keep the others waiting.
    return Engine::combineLatest(Engine::orNothing(upgrades), Engine::orNothing(printings), Engine::orNothing(travels));
}

Engine::Stream<CardList> InventoryService::Cards() const
{
    return Engine::map(kinds(), [](const Kinds& all) {
        const auto& [first, second, third] = all;
        return byExpiry(first.value_or(CardList()) + second.value_or(CardList()) + third.value_or(CardList()));
    });
}

// One absent kind is enough for true, even while Cards() still shows the other two.
Engine::Stream<bool> InventoryService::HasFailed() const
{
    return Engine::map(kinds(), [](const Kinds& all) {
        const auto& [first, second, third] = all;
        return !first || !second || !third;
    });
}

Engine::Task<> InventoryService::GetCards(Engine::CancellationToken token)
{
    co_await Engine::whenAll({GetUpgrades(token), GetFreePrinting(token), GetAgentTravels(token)});
}

Engine::Task<> InventoryService::GetUpgrades(Engine::CancellationToken token)
{
    co_await upgrades.Keep(cardsFrom(&Game::IUpgradesService::GetUpgradeCards, token));
}

Engine::Task<> InventoryService::GetFreePrinting(Engine::CancellationToken token)
{
    co_await printings.Keep(cardsFrom(&Game::ISharesService::GetPrintingCards, token));
}

Engine::Task<> InventoryService::GetAgentTravels(Engine::CancellationToken token)
{
    co_await travels.Keep(cardsFrom(&Game::IAgentService::GetAgentTravelCards, token));
}

}  // namespace Rewards
