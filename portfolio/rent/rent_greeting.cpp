#include "portfolio/rent/rent_greeting.h"

#include "core/session/game_session.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/collect_rent_payload.h"
#include "game/portfolio/profit_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/sequence/queued_popup.h"

namespace UI::Popups {

RentGreeting::Check RentGreeting::openRent(Engine::CancellationToken token)
{
    if (m_wasRentShown)
        co_return nullptr;
    const auto rent = co_await service<Services::IProfitService>()->GetRent(token);
    if (!hasContent(rent, token))
        co_return std::nullopt;
    m_wasRentShown = rent.Content->AvailableToCollect > 0;
    if (!*m_wasRentShown)
        co_return nullptr;
    const auto payload = std::make_shared<CollectRentPayload>();
    payload->CashToCollect = rent.Content->AvailableToCollect;
    payload->LostCash = rent.Content->Lost;
    payload->RecoveryCostCoins = rent.Content->RecoveryCostCoins.value_or(0);
    co_return OpenSequence::QueuedPopup::open(PopupIdentifier::CollectRentPopup, payload);
}

RentGreeting::Check RentGreeting::openRecovery(Engine::CancellationToken token)
{
    if (!m_wasRentShown)
        co_return std::nullopt;
    const auto offer = co_await service<Services::IProfitService>()->GetCashRecovery(token);
    if (!hasContent(offer, token))
        co_return std::nullopt;
    if (offer.Content->Cash <= 0 || !*m_wasRentShown)
        co_return nullptr;
    co_return OpenSequence::QueuedPopup::open(PopupIdentifier::CashRecoveryPopup);
}

}  // namespace UI::Popups
