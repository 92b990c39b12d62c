#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "server/models/bank.h"
#include "server/response/service_response.h"

namespace Game {

using Server::Bank::Bundle;

struct ContractBundles {
    QString ID;
    qint64 Price = 0;  // coins
    QList<Game::Bundle> Bundle;
};

// The contracts that the bank sells for coins.
class IBankService : public virtual Core::IService {
public:
    using BundlesResponse = Server::HttpResponseWithContent<QList<ContractBundles>>;
    using BuyResponse = Server::HttpResponseWithContent<QString>;

    virtual Engine::Task<BundlesResponse> GetContractBundles(Engine::CancellationToken token) = 0;
    // Runs to its end once it was sent; after a success the balance is up to date when it returns.
    virtual Engine::Task<BuyResponse> PostBuyContractBundle(QString uuid, Engine::CancellationToken token) = 0;
};

}  // namespace Game
