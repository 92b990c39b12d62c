/*
 * Turns each request about a pair of currencies into one call to the exchange backend. addressOf
 * builds the address from the base that the constructor took from the connection config. Questions
 * go through BackendCalls::get, while trades and paying for a speed-up go through spend, which
 * sends a PUT and names the balance update that belongs to it. Each call hands over a converter
 * that makes the game's content out of the wire type. Only the price graph is also kept, by
 * publishing it to priceGraphModel.
 */
#include "market/services/stock_exchange_service.h"

#include "core/session/backend_calls.h"
#include "engine/text/addresses.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "market/services/market_transformations.h"

namespace Market {
namespace {

// Shared by the trades and the speed-up. Response is what the caller gets, TWire is what the PUT
// is created for, and convert leads from TWire to Content, so those two are deduced from the
// converter and only Response has to be named.
template <class Response, class Content, class TWire>
Engine::Task<Response> spend(const QString& address, const std::optional<QByteArray>& body,
                             const Engine::CancellationToken& token,
                             Core::BackendCalls::Convert<Content, TWire> convert)
{
    // A callable rather than a finished request: change supplies the argument sure, which is
    // handed on to CreatePut.
    const auto send = [&](auto sure) {
        return Core::BackendCalls::send<Response>(
            Core::GameSession::ServerConnection->CreatePut<TWire>(address, body, sure), convert);
    };
    // The body enters this list as text, with a missing one written as an empty string; CreatePut
    // above still receives the optional as it came.
    return Core::BackendCalls::change({"exchange", address, QString::fromUtf8(body.value_or(QByteArray()))}, token,
                                      send,
                                      {.Wait = 0,
                                       .Steps = {{&Game::IPlayerService::UpdateBalance}},
                                       .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
                                       .Touched = Game::Touches::ExchangeCurrency});
}

}  // namespace

// A missing config is only logged, and the object is still built. The null check works because a
// null QString differs from one that is merely empty.
StockExchangeService::StockExchangeService()
    : STOCK_EXCHANGE_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::STOCK_EXCHANGE_URL))
{
    if (STOCK_EXCHANGE_URL.isNull())
        Engine::Log::error("No server connection config");
}

// For "broker", A and B the result is the base followed by /broker/A/B. The currencies are
// percent-encoded, but what is not, so callers may pass several segments in it, such as
// "broker/is-busy".
QString StockExchangeService::addressOf(const char* what, const QString& sellCurrency, const QString& buyCurrency) const
{
    return STOCK_EXCHANGE_URL + u'/' + QLatin1String(what) + u'/' + Engine::percentEncoded(sellCurrency) + u'/'
           + Engine::percentEncoded(buyCurrency);
}

Engine::Task<Game::IStockExchangeService::GraphResponse>
StockExchangeService::GetPriceGraph(QString sellCurrency, QString buyCurrency, Engine::CancellationToken token)
{
    const auto response = co_await Core::BackendCalls::get<GraphResponse>(
        addressOf("price-graph", sellCurrency, buyCurrency) + QStringLiteral("/sell"), token, toPriceGraph);
    // An answer without content leaves the graph published before in place. The caller gets the
    // response either way.
    if (response.Content)
        priceGraphModel.publish(*response.Content);
    co_return response;
}

Engine::Task<Game::IStockExchangeService::ExchangeResponse>
StockExchangeService::SellCurrency(QString sellCurrency, QString buyCurrency, qint64 amount, QString rateID,
                                   Engine::CancellationToken token)
{
    // The amount counts the currency being sold. Selling 100 of A for B sends {A, 100} with B as
    // the other side.
    const Server::SellCurrencyBody body{rateID, {sellCurrency, amount}, buyCurrency};
    return spend<ExchangeResponse>(addressOf("broker", sellCurrency, buyCurrency), Engine::writeJson(body), token,
                                   toExchange);
}

Engine::Task<Game::IStockExchangeService::ExchangeResponse>
StockExchangeService::BuyCurrency(QString sellCurrency, QString buyCurrency, qint64 amount, QString rateID,
                                  Engine::CancellationToken token)
{
    // Here the amount counts the currency being bought: buying 100 of B with A sends {B, 100} with
    // A as the other side. The address still names A first, as in a sale, so the body tells the
    // two apart.
    const Server::BuyCurrencyBody body{rateID, {buyCurrency, amount}, sellCurrency};
    return spend<ExchangeResponse>(addressOf("broker", sellCurrency, buyCurrency), Engine::writeJson(body), token,
                                   toExchange);
}

Engine::Task<Game::IStockExchangeService::BusyResponse>
StockExchangeService::GetBrokerBusyStatus(QString sellCurrency, QString buyCurrency, Engine::CancellationToken token)
{
    return Core::BackendCalls::get<BusyResponse>(addressOf("broker/is-busy", sellCurrency, buyCurrency), token,
                                                 toBrokerStatus);
}

Engine::Task<Game::IStockExchangeService::PaperworkResponse>
StockExchangeService::GetBrokerPaperwork(QString sellCurrency, QString buyCurrency, Engine::CancellationToken token)
{
    return Core::BackendCalls::get<PaperworkResponse>(addressOf("paperwork", sellCurrency, buyCurrency), token,
                                                      toPaperwork);
}

Engine::Task<Game::IStockExchangeService::SpeedUpPriceResponse>
StockExchangeService::GetBrokerPaperworkSpeedUp(QString sellCurrency, QString buyCurrency,
                                                Engine::CancellationToken token)
{
    return Core::BackendCalls::get<SpeedUpPriceResponse>(addressOf("paperwork/speed-up", sellCurrency, buyCurrency),
                                                         token, toSpeedUpPrice);
}

Engine::Task<Game::IStockExchangeService::SpeedUpResponse>
StockExchangeService::PutBrokerPaperworkSpeedUp(QString sellCurrency, QString buyCurrency,
                                                Engine::CancellationToken token)
{
    // Same address as the question about the price; the PUT makes it an order. The body is present
    // but empty, which is not the same as passing nullopt.
    return spend<SpeedUpResponse>(addressOf("paperwork/speed-up", sellCurrency, buyCurrency), QByteArray(), token,
                                  toBrokerPaperworkSpeedUp);
}

}  // namespace Market
