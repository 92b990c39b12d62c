#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/portfolio/rent_models.h"
#include "server/response/service_response.h"

namespace Services {

namespace Profit {
enum class GetRentError { Unspecified = 0 };
enum class GetCashRecoveryError { Unspecified = 0 };
}  // namespace Profit

// The rent that the player's venues have earned. Answers are published, too.
class IProfitService : public virtual IService {
public:
    using RentResponse = HttpResponseWithContent<Models::Profit::RentAvailableToCollect, Profit::GetRentError>;
    using CashRecoveryResponse = HttpResponseWithContent<Models::Profit::CashRecovery, Profit::GetCashRecoveryError>;
    using Offer = std::optional<Models::Profit::CashRecovery>;  // none after a failed request

    virtual Engine::Stream<Models::Profit::RentAvailableToCollect> AvailableRentToCollect() const = 0;
    virtual Engine::Stream<Offer> Recovery() const = 0;
    virtual Engine::Task<RentResponse> GetRent(Engine::CancellationToken ct) = 0;
    virtual Engine::Task<CashRecoveryResponse> GetCashRecovery(Engine::CancellationToken ct) = 0;
};

}  // namespace Services
