#pragma once
#include "game/bank/bank_service.h"

namespace Services {

class BankService : public IBankService {
public:
    BankService();

    Engine::Task<BundlesResponse> GetContractBundles(Engine::CancellationToken token) override;
    Engine::Task<BuyResponse> PostBuyContractBundle(QString uuid, Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString GET_CONTRACTS_URL;
};

}  // namespace Services
