#include "portfolio/services/profit_service.h"

#include "core/session/backend_calls.h"
#include "server/models/profit.h"

namespace Wire = Server::Models::Profit;
using Models::Profit::CashRecovery;
using Models::Profit::RentAvailableToCollect;

namespace Services {
namespace {

std::optional<RentAvailableToCollect> ToRent(const std::optional<Wire::RentAvailableToCollect>& wire)
{
    if (!wire)
        return std::nullopt;
    return RentAvailableToCollect{wire->AvailableToCollect, wire->Lost, wire->RecoveryCostCoins};
}

std::optional<CashRecovery> ToCashRecovery(const std::optional<Wire::CashRecovery>& wire)
{
    if (!wire)
        return std::nullopt;
    return CashRecovery{wire->CashToRecover, wire->RecoveryCost};
}

}  // namespace

ProfitService::ProfitService() : PROFIT_URL(BackendCalls::address(&Config::ServerConnectionConfig::PROFIT_URL)) {}

Engine::Task<IProfitService::RentResponse> ProfitService::GetRent(Engine::CancellationToken ct)
{
    const auto result = co_await BackendCalls::get<RentResponse>(PROFIT_URL + QStringLiteral("/rent"), ct, ToRent);
    if (result.HasNoErrors() && result.Content)
        rent.publish(*result.Content);
    co_return result;
}

Engine::Task<IProfitService::CashRecoveryResponse> ProfitService::GetCashRecovery(Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + QStringLiteral("/cash-recovery");
    const auto result = co_await BackendCalls::get<CashRecoveryResponse>(address, ct, ToCashRecovery);
    recovery.publish(result.Content);
    co_return result;
}

}  // namespace Services
