#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/portfolio/rent_models.h"
#include "server/response/service_response.h"

namespace Game {

// The rent that the player's venues have earned, and what shares yield. The streams give their last value at once.
class IProfitService : public virtual Core::IService {
public:
    using RentResponse = Server::HttpResponseWithContent<Profit::RentAvailableToCollect>;
    using CollectResponse = Server::HttpResponseWithContent<Profit::RentCollect>;
    using ExtensionsResponse = Server::HttpResponseWithContent<Profit::RentExtensions>;
    using CashRecoveryResponse = Server::HttpResponseWithContent<Profit::CashRecovery>;
    using RecoverResponse = Server::HttpResponse<>;
    using CollectionDateResponse = Server::HttpResponseWithContent<Profit::RentCollectionDate>;
    using BuyEstimationResponse = Server::HttpResponseWithContent<Profit::BuyEstimation>;
    using EstimateResponse = Server::HttpResponseWithContent<Profit::Estimate>;
    using Offer = std::optional<Profit::CashRecovery>;  // a failed request leaves the last one

    // Those who are hired, then at most one who can be.
    virtual Engine::Stream<QList<Profit::Employee>> EmployeesModel() const = 0;
    virtual Engine::Stream<Profit::RentAvailableToCollect> AvailableRentToCollect() const = 0;
    virtual Engine::Stream<Offer> Recovery() const = 0;
    // When this player may collect rent again.
    virtual Engine::Stream<Profit::RentCollectionDate> NextCollection() const = 0;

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

}  // namespace Game
