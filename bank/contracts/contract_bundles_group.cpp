/*
 * Joins the backend's contract bundles with the list in the remote configuration and keeps a row
 * of cards in step with the result. Each new set from the backend passes through contractsOnSale
 * to show, which replaces only the cards that differ. A failed load brings up a notice whose retry
 * loads again.
 */
#include "bank/contracts/contract_bundles_group.h"

#include "core/config/remote/remote_config_key.h"
#include "engine/object/scene.h"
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
            // The configuration sets the order and the picture, the backend the price and
            // contents. An entry that the backend does not serve, or serves without lines, gets no
            // card.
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
    const auto sayFailed = [this](bool hasFailed) {
        if (!hasFailed)
            return;
        Engine::Log::error("Error while getting contract bundles data");
        loadFailed->Show([this] { return retry(); });
    };
    served.HasFailed().subscribe(sayFailed).until(this);
    served.Subscribe([this](const auto& bundles) { show(contractsOnSale(bundles)); }).until(this);
}

Engine::Task<> ContractBundlesGroup::retry() { co_await served.Load(); }

void ContractBundlesGroup::show(const QList<ContractDataModel>& onSale)
{
    loadFailed->Hide();
    // Those that are still the same stay: a finger may lie on one.
    const QList<ContractDataModel> before = std::exchange(shown, onSale);
    // Read before any card is destroyed or moved: child i shows before[i], and both loops rely on
    // that.
    const std::vector<Behaviour*> cards = container->childObjects();
    for (qsizetype i = 0; i < before.size(); ++i) {
        // Past the end, value gives a default model, so the cards left over from a longer list go
        // too.
        if (before[i] != onSale.value(i))
            cards[std::size_t(i)]->destroy();
    }
    for (qsizetype i = 0; i < onSale.size(); ++i) {
        const ContractDataModel& bundle = onSale[i];
        // Compared by position. From A, B, C to A, D, C, only B is replaced: A moves to the end, D
        // is added after it, then C moves behind D. A bundle put in front shifts the rest, so
        // those cards are made anew.
        if (bundle == before.value(i)) {
            cards[std::size_t(i)]->setSiblingIndex(-1);  // between the new ones
            continue;
        }
        auto* const card = Engine::Scene::instance().copy<ContractBundleItem>(itemPrefab, container);
        card->setObjectName(QStringLiteral("tier%1").arg(bundle.Tier));
        card->Initialize(bundle);
    }
}

}  // namespace Bank
