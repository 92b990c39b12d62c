#pragma once
#include "game/portfolio/profit_service.h"

namespace Services {

class ProfitService : public IProfitService {
public:
    ProfitService();
    void HookIntoEvents(Game&) override {}

    Engine::Stream<QList<Models::Profit::Employee>> EmployeesModel() const override { return employees; }
    Engine::Stream<Models::Profit::RentAvailableToCollect> AvailableRentToCollect() const override { return rent; }
    Engine::Stream<Offer> Recovery() const override { return recovery; }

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
    Engine::Replay<QList<Models::Profit::Employee>> employees;
    Engine::Replay<Models::Profit::RentAvailableToCollect> rent;
    Engine::Replay<Offer> recovery;
};

}  // namespace Services
