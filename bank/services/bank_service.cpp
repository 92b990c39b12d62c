/*
 * Fetches the contract bundles on sale and buys one of them. GetContractBundles() remembers the
 * last list, and buy() uses it to work out the balance after a purchase, because the purchase
 * answer carries none. PostBuyContractBundle() wraps buy() in a change call that names
 * UpdateBalance as its step after success, so the worked-out balance is only a stand-by until the
 * real one arrives.
 */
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
using Game::PlayerBalance;

// The order matters: buy() picks the member at index tier - 1, so tier 1 is Contract1.
constexpr std::array CONTRACTS{&PlayerBalance::Contract1, &PlayerBalance::Contract2, &PlayerBalance::Contract3,
                               &PlayerBalance::Contract4, &PlayerBalance::Contract5};

std::optional<QList<ContractBundles>> ToContractBundles(const std::optional<QList<Server::Bank::ContractBundles>>& list)
{
    // A missing list is a failed conversion, whereas a missing Bundle inside an entry becomes an
    // empty one.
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
    const auto response =
        co_await Core::BackendCalls::get<BundlesResponse>(GET_CONTRACTS_URL, token, ToContractBundles);
    // An answer without content keeps the earlier list, so buy() can still find its prices.
    bundles = response.Content.value_or(bundles);
    co_return response;
}

Engine::Task<Game::IBankService::BuyResponse> BankService::PostBuyContractBundle(QString uuid,
                                                                                 Engine::CancellationToken token)
{
    return Core::BackendCalls::change({"contracts", uuid}, token, [&](auto sure) { return buy(uuid, sure); },
                                      {.Wait = 0,
                                       .Steps = {{&Game::IPlayerService::UpdateBalance}},
                                       .Only = Core::BackendCalls::Afterwards::When::AfterSuccess,
                                       .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
                                       .Touched = Game::Touches::BuyContracts});
}

// The answer tells no balance, but the player sees what he has bought, however late the balance comes.
Engine::Task<Game::IBankService::BuyResponse> BankService::buy(QString uuid, Engine::CancellationToken token)
{
    auto* const player = service<Game::IPlayerService>();
    std::optional<PlayerBalance> balance;
    // Subscribes and disposes at once, to read only a value that is there immediately. If none
    // comes, balance stays empty and nothing is told below.
    player->PlayerSummaryModel().subscribe([&](const auto& summary) { balance = summary.Balance; }).dispose();
    // Obtained before the request, like the balance, so that both belong to the time before the
    // purchase.
    const auto tell = player->BalanceTeller();
    const auto response = co_await Core::BackendCalls::post<BuyResponse>(
        GET_CONTRACTS_URL + u'/' + Engine::percentEncoded(uuid) + QStringLiteral("/buy"), std::nullopt, token,
        ToReceipt);
    // A bundle absent from the remembered list has no known price; the purchase still goes
    // through, but no balance is told.
    const auto bought = std::ranges::find(bundles, uuid, &ContractBundles::ID);
    if (response.HasNoErrors() && balance && bought != bundles.end()) {
        // With 50 coins, a price of 20 and a bundle of 3 contracts of tier 2, the player is told
        // 30 coins and 3 more in Contract2.
        balance->Coins -= bought->Price;
        for (const auto& [tier, amount] : bought->Bundle) {
            // Tiers outside 1 to 5 are skipped, which keeps the index within CONTRACTS.
            if (tier >= 1 && tier <= int(CONTRACTS.size()))
                (*balance).*CONTRACTS[std::size_t(tier - 1)] += amount;
        }
        tell(*balance);
    }
    co_return response;
}

}  // namespace Bank
