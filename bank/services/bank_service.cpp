#include "bank/services/bank_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "server/models/bank.h"

namespace Bank {
namespace {

using Game::ContractBundles;

std::optional<QList<ContractBundles>> ToContractBundles(const std::optional<QList<Server::Bank::ContractBundles>>& list)
{
    if (!list)
        return Core::Conversion::failed(
            "Failed to convert Bundles server model to Bundles game model due to arugment was null");
    return Core::Conversion::each(*list, [](const Server::Bank::ContractBundles& sent) {
        return ContractBundles{sent.Id, sent.Price, sent.Bundle.value_or(QList<Game::Bundle>())};
    });
}

std::optional<QString> ToReceipt(const std::optional<QString>& text) { return text; }

}  // namespace

BankService::BankService()
    : GET_CONTRACTS_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::CONTRACT_BUNDLES_URL))
{
}

Engine::Task<Game::IBankService::BundlesResponse> BankService::GetContractBundles(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<BundlesResponse>(GET_CONTRACTS_URL, token, ToContractBundles);
}

Engine::Task<Game::IBankService::BuyResponse> BankService::PostBuyContractBundle(QString uuid,
                                                                                 Engine::CancellationToken token)
{
    const QString address = GET_CONTRACTS_URL + u'/' + Engine::percentEncoded(uuid) + QStringLiteral("/buy");
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<BuyResponse>(address, std::nullopt, sure, ToReceipt);
    };
    return Core::BackendCalls::change({"contracts", uuid}, token, send,
                                      {.Wait = 0,
                                       .Steps = {{&Game::IPlayerService::UpdateBalance}},
                                       .Only = Core::BackendCalls::Afterwards::When::AfterSuccess,
                                       .Touched = Game::Touches::BuyContracts});
}

}  // namespace Bank
