/*
 * Asks the profit service when a player arrives and opens up to two popups, first for waiting rent
 * and then for lost rent. m_wasRentShown ties the two together: OpenRent fills it, and
 * OpenRecovery gives up without it. Both return nullopt when nothing could be found out, nullptr
 * when there is nothing to show, and otherwise the queued popup.
 */
#include "portfolio/rent/rent_greeting.h"

#include "core/session/game_session.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/collect_rent_payload.h"
#include "game/portfolio/profit_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/sequence/queued_popup.h"

namespace Portfolio {

RentGreeting::Check RentGreeting::OpenRent(Engine::CancellationToken token)
{
    if (m_wasRentShown)
        co_return nullptr;
    const auto rent = co_await service<Game::IProfitService>()->GetRent(token);
    if (!UI::hasContent(rent, token))
        co_return std::nullopt;
    // Set only after a usable answer, so that a failed request leaves it empty and a later call
    // asks again.
    m_wasRentShown = rent.Content->AvailableToCollect > 0;
    if (!*m_wasRentShown)
        co_return nullptr;
    const auto payload = std::make_shared<Game::CollectRentPayload>();
    payload->CashToCollect = rent.Content->AvailableToCollect;
    payload->LostCash = rent.Content->Lost;
    payload->RecoveryCostCoins = rent.Content->RecoveryCostCoins.value_or(0);
    co_return UI::QueuedPopup::Open(Game::PopupIdentifier::CollectRentPopup, payload);
}

RentGreeting::Check RentGreeting::OpenRecovery(Engine::CancellationToken token)
{
    if (!m_wasRentShown)
        co_return std::nullopt;
    const auto offer = co_await service<Game::IProfitService>()->GetCashRecovery(token);
    if (!UI::hasContent(offer, token))
        co_return std::nullopt;
    // Lost cash of 500 is still not offered if the waiting rent was 0.
    if (offer.Content->Cash <= 0 || !*m_wasRentShown)
        co_return nullptr;
    co_return UI::QueuedPopup::Open(Game::PopupIdentifier::CashRecoveryPopup);
}

}  // namespace Portfolio
