#pragma once
#include "bank/contracts/contract_bundle_item.h"
#include "core/session/mirror.h"
#include "game/bank/bank_service.h"
#include "game/changes.h"
#include "ui/lists/load_failure.h"

namespace Bank {

// The backend's bundles of contracts that the remote configuration names, in its order. Its layout is ContractBundles.
class ContractBundlesGroup : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(itemPrefab)
    LAYOUT_PART(Engine::Behaviour, container)
    LAYOUT_PART(UI::LoadFailure, loadFailed)

public:
    using Behaviour::Behaviour;

protected:
    void onStarted() override;

private:
    void show(const QList<ContractDataModel>& onSale);
    Engine::Task<> retry();

    Core::BackendCalls::Mirror<QList<Game::ContractBundles>> served{
        [this] { return served.Keep(service<Game::IBankService>()->GetContractBundles({})); }, Game::Holds::Shop};
    QList<ContractDataModel> shown;
};

}  // namespace Bank
