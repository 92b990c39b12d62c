/*
 * Offers two questions to the backend, how much rent can be collected and how much lost rent can
 * be recovered, and beside each a stream of the same model. A caller can await the response to its
 * own request, or follow the stream and also hear answers that others asked for. The
 * implementation hands out its two replay fields as these streams, so the const getters ask for
 * nothing themselves.
 */
#pragma once
#include "rent_models.h"
#include "service.h"
#include "service_response.h"
#include "stream.h"
#include "task.h"

namespace Services {

namespace Profit {
// Zero is the only value, so a caller learns that the request failed, but not why.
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

class ProfitService : public IProfitService {
public:
    ProfitService();
    void HookIntoEvents(Game&) override {}

    Engine::Stream<Models::Profit::RentAvailableToCollect> AvailableRentToCollect() const override { return rent; }
    Engine::Stream<Offer> Recovery() const override { return recovery; }
    Engine::Task<RentResponse> GetRent(Engine::CancellationToken ct) override;
    Engine::Task<CashRecoveryResponse> GetCashRecovery(Engine::CancellationToken ct) override;

private:
    QString PROFIT_URL;
    Engine::Replay<Models::Profit::RentAvailableToCollect> rent;
    Engine::Replay<Offer> recovery;
};

}  // namespace Services
