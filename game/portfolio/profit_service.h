#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/portfolio/rent_models.h"
#include "server/response/service_response.h"

namespace Services {

// The rent that the player's venues have earned, and what shares yield. The streams give their last value at once.
class IProfitService : public virtual IService {
public:
    using RentResponse = HttpResponseWithContent<Models::Profit::RentAvailableToCollect>;
    using CollectResponse = HttpResponseWithContent<Models::Profit::RentCollect>;
    using ExtensionsResponse = HttpResponseWithContent<Models::Profit::RentExtensions>;
    using CashRecoveryResponse = HttpResponseWithContent<Models::Profit::CashRecovery>;
    using RecoverResponse = HttpResponse<>;
    using CollectionDateResponse = HttpResponseWithContent<Models::Profit::RentCollectionDate>;
    using BuyEstimationResponse = HttpResponseWithContent<Models::Profit::BuyEstimation>;
    using EstimateResponse = HttpResponseWithContent<Models::Profit::Estimate>;
    using Offer = std::optional<Models::Profit::CashRecovery>;  // none after a failed request

    // Those who are hired, then at most one who can be.
    virtual Engine::Stream<QList<Models::Profit::Employee>> EmployeesModel() const = 0;
    virtual Engine::Stream<Models::Profit::RentAvailableToCollect> AvailableRentToCollect() const = 0;
    virtual Engine::Stream<Offer> Recovery() const = 0;
    // When this player may collect rent again.
    virtual Engine::Stream<Models::Profit::RentCollectionDate> NextCollection() const = 0;

    virtual Engine::Task<RentResponse> GetRent(Engine::CancellationToken ct) = 0;
    // Balance and rent are up to date when it is done.
    virtual Engine::Task<CollectResponse> PostRentCollect(Engine::CancellationToken ct) = 0;
    virtual Engine::Task<ExtensionsResponse> GetRentExtensions(Engine::CancellationToken ct) = 0;
    virtual Engine::Task<CashRecoveryResponse> GetCashRecovery(Engine::CancellationToken ct) = 0;
    // The balance is up to date when it is done.
    virtual Engine::Task<RecoverResponse> PostCashRecovery(qint64 cash, qint64 coins, Engine::CancellationToken ct) = 0;
    virtual Engine::Task<CollectionDateResponse> GetRentCollectionDate(QString playerID,
                                                                       Engine::CancellationToken ct) = 0;
    virtual Engine::Task<BuyEstimationResponse> GetBuyEstimation(QString venueID, Engine::CancellationToken ct) = 0;
    virtual Engine::Task<EstimateResponse> GetDailyEstimations(QString venueID, Engine::CancellationToken ct) = 0;
};

}  // namespace Services
