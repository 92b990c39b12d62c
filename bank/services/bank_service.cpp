#include "bank/services/bank_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "server/models/bank.h"

namespace Services {
namespace {

using Models::Bank::ContractBundles;

std::optional<QList<ContractBundles>>
ToContractBundles(const std::optional<QList<Server::Models::Bank::ContractBundles>>& list)
{
    if (!list)
        return Conversion::failed(
            "Failed to convert Bundles server model to Bundles game model due to arugment was null");
    return Conversion::each(*list, [](const Server::Models::Bank::ContractBundles& sent) {
        return ContractBundles{sent.Id, sent.Price, sent.Bundle.value_or(QList<Models::Bank::Bundle>())};
    });
}

std::optional<QString> ToReceipt(const std::optional<QString>& text) { return text; }

}  // namespace

BankService::BankService()
    : GET_CONTRACTS_URL(BackendCalls::address(&Config::ServerConnectionConfig::CONTRACT_BUNDLES_URL))
{
}

Engine::Task<IBankService::BundlesResponse> BankService::GetContractBundles(Engine::CancellationToken token)
{
    return BackendCalls::get<BundlesResponse>(GET_CONTRACTS_URL, token, ToContractBundles);
}

Engine::Task<IBankService::BuyResponse> BankService::PostBuyContractBundle(QString uuid,
                                                                           Engine::CancellationToken token)
{
    const QString address = GET_CONTRACTS_URL + u'/' + Engine::percentEncoded(uuid) + QStringLiteral("/buy");
    const auto send = [&](auto sure) {
        return BackendCalls::post<BuyResponse>(address, std::nullopt, sure, ToReceipt);
    };
    return BackendCalls::change({"contracts", uuid}, token, send,
                                {.Wait = 0,
                                 .Steps = {{&IPlayerService::UpdateBalance}},
                                 .Only = BackendCalls::Afterwards::When::AfterSuccess,
                                 .Touched = Touches::BuyContracts});
}

}  // namespace Services
