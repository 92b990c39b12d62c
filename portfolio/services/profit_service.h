#pragma once
#include "game/portfolio/profit_service.h"

namespace Services {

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
