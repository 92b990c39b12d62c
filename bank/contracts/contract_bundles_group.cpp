#include "bank/contracts/contract_bundles_group.h"

#include "bank/contracts/contract_bundle_item.h"
#include "core/config/remote/remote_config_key.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "game/bank/bank_service.h"
#include "platform/remote/remote_json.h"
#include "server/models/bank.h"

namespace Bank {
namespace {

// A card shows the first line of its bundle only.
QList<ContractDataModel> contractsOnSale(const QList<Game::ContractBundles>& served)
{
    using Sections = QList<Server::Bank::ContractsRemoteConfig>;
    const auto sections = Platform::readRemoteJson<Sections>(Core::RemoteConfigKey::BANK_CONTRACTS_VALUE());
    if (!sections) {
        Engine::Log::error("Contract bundles list from remote config was null.");
        return {};
    }
    QList<ContractDataModel> cards;
    for (const auto& section : *sections) {
        for (const auto& entry : section.Bundles.value_or(QList<Server::Bank::BundleRemoteConfig>())) {
            const auto bundle = std::ranges::find(served, entry.UUID, &Game::ContractBundles::ID);
            if (bundle != served.end() && !bundle->Bundle.isEmpty())
                cards.append(
                    {bundle->ID, bundle->Price, bundle->Bundle[0].Amount, bundle->Bundle[0].Tier, entry.ImageUrl});
        }
    }
    return cards;
}

}  // namespace

void ContractBundlesGroup::onStarted()
{
    Behaviour::onStarted();
    load();
}

Engine::Task<> ContractBundlesGroup::load()
{
    const auto response = co_await service<Game::IBankService>()->GetContractBundles(CTS.token());
    if (!response.Content) {
        Engine::Log::error("Error while getting contract bundles data");
        co_return loadFailed->ShowAndRepeat([this] { return load(); });
    }
    loadFailed->Hide();
    for (const ContractDataModel& bundle : contractsOnSale(*response.Content)) {
        auto* const card = Engine::Scene::instance().copy<ContractBundleItem>(itemPrefab, container);
        card->setObjectName(QStringLiteral("tier%1").arg(bundle.Tier));
        card->Initialize(bundle);
    }
}

}  // namespace Bank
