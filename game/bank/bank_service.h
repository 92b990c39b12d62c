#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "server/models/bank.h"
#include "server/response/service_response.h"

namespace Models::Bank {

using Server::Models::Bank::Bundle;

struct ContractBundles {
    QString ID;
    qint64 Price = 0;  // coins
    QList<Bank::Bundle> Bundle;
};

}  // namespace Models::Bank

namespace Services {

// The contracts that the bank sells for coins.
class IBankService : public virtual IService {
public:
    using BundlesResponse = HttpResponseWithContent<QList<Models::Bank::ContractBundles>>;
    using BuyResponse = HttpResponseWithContent<QString>;

    virtual Engine::Task<BundlesResponse> GetContractBundles(Engine::CancellationToken token) = 0;
    // Runs to its end once it was sent; after a success the balance is up to date when it returns.
    virtual Engine::Task<BuyResponse> PostBuyContractBundle(QString uuid, Engine::CancellationToken token) = 0;
};

}  // namespace Services
