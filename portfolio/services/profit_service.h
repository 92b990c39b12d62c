#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/portfolio/profit_service.h"

namespace Services {

class ProfitService : public IProfitService, public Engine::Owner {
public:
    ProfitService();
    void HookIntoEvents(Game&) override {}

    Engine::Stream<QList<Models::Profit::Employee>> EmployeesModel() const override { return employees; }
    Engine::Stream<Models::Profit::RentAvailableToCollect> AvailableRentToCollect() const override { return rent; }
    Engine::Stream<Offer> Recovery() const override { return recovery; }
    Engine::Stream<Models::Profit::RentCollectionDate> NextCollection() const override { return nextCollection; }

    Engine::Task<RentResponse> GetRent(Engine::CancellationToken ct) override;
    Engine::Task<CollectResponse> PostRentCollect(Engine::CancellationToken ct) override;
    Engine::Task<ExtensionsResponse> GetRentExtensions(Engine::CancellationToken ct) override;
    Engine::Task<CashRecoveryResponse> GetCashRecovery(Engine::CancellationToken ct) override;
    Engine::Task<RecoverResponse> PostCashRecovery(qint64 cash, qint64 coins, Engine::CancellationToken ct) override;
    Engine::Task<CollectionDateResponse> GetRentCollectionDate(QString playerID, Engine::CancellationToken ct) override;
    Engine::Task<BuyEstimationResponse> GetBuyEstimation(QString venueID, Engine::CancellationToken ct) override;
    Engine::Task<EstimateResponse> GetDailyEstimations(QString venueID, Engine::CancellationToken ct) override;

private:
    QString PROFIT_URL;
    BackendCalls::Mirror<QList<Models::Profit::Employee>> employees{&IProfitService::GetRentExtensions, Holds::Rent};
    BackendCalls::Mirror<Models::Profit::RentAvailableToCollect> rent{&IProfitService::GetRent,
                                                                      Holds::Rent | Holds::Shares};
    Engine::Task<> reloadNextCollection();

    BackendCalls::Mirror<Models::Profit::RentCollectionDate> nextCollection{[this] { return reloadNextCollection(); },
                                                                            Holds::Rent};
    BackendCalls::Mirror<Offer> recovery{&IProfitService::GetCashRecovery, Holds::Rent};
};

}  // namespace Services
