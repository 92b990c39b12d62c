/*
 * Offers contract bundles for sale and keeps the latest list, which a purchase needs to work out
 * the new balance.
 */
#pragma once
#include "game/bank/bank_service.h"

namespace Bank {

class BankService : public Game::IBankService {
public:
    BankService();

    Engine::Task<BundlesResponse> GetContractBundles(Engine::CancellationToken token) override;
    Engine::Task<BuyResponse> PostBuyContractBundle(QString uuid, Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    Engine::Task<BuyResponse> buy(QString uuid, Engine::CancellationToken token);

    // Serves the list and is also the base of the purchase address.
    QString GET_CONTRACTS_URL;
    // Stays empty until a list has been fetched.
    QList<Game::ContractBundles> bundles;  // on sale
};

}  // namespace Bank
