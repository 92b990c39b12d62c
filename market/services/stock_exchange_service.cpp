#include "market/services/stock_exchange_service.h"

#include "core/session/backend_calls.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "market/services/market_transformations.h"

namespace Services {
namespace {

template <class Response, class Content, class TWire>
Engine::Task<Response> spend(const QString& address, const std::optional<QByteArray>& body,
                             const Engine::CancellationToken& token, BackendCalls::Convert<Content, TWire> convert)
{
    const auto send = [&](auto sure) {
        return BackendCalls::send<Response>(GameSession::ServerConnection->CreatePut<TWire>(address, body, sure),
                                            convert);
    };
    return BackendCalls::change({"exchange", address, QString::fromUtf8(body.value_or(QByteArray()))}, token, send,
                                {.Wait = 0,
                                 .Steps = {{&IPlayerService::UpdateBalance}},
                                 .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
                                 .Touched = Touches::ExchangeCurrency});
}

}  // namespace

StockExchangeService::StockExchangeService()
    : STOCK_EXCHANGE_URL(BackendCalls::address(&Config::ServerConnectionConfig::STOCK_EXCHANGE_URL))
{
    if (STOCK_EXCHANGE_URL.isNull())
        qCritical("No server connection config");
}

QString StockExchangeService::addressOf(const char* what, const QString& sellCurrency, const QString& buyCurrency) const
{
    return STOCK_EXCHANGE_URL + u'/' + QLatin1String(what) + u'/' + Engine::percentEncoded(sellCurrency) + u'/'
           + Engine::percentEncoded(buyCurrency);
}

Engine::Task<IStockExchangeService::GraphResponse>
StockExchangeService::GetPriceGraph(QString sellCurrency, QString buyCurrency, Engine::CancellationToken token)
{
    const auto response = co_await BackendCalls::get<GraphResponse>(addressOf("price-graph", sellCurrency, buyCurrency)
                                                                        + QStringLiteral("/sell"),
                                                                    token, StockExchange::ToPriceGraph);
    if (response.Content)
        priceGraphModel.publish(*response.Content);
    co_return response;
}

Engine::Task<IStockExchangeService::ExchangeResponse>
StockExchangeService::SellCurrency(QString sellCurrency, QString buyCurrency, qint64 amount, QString rateID,
                                   Engine::CancellationToken token)
{
    const StockExchange::Wire::Broker::Put::SellCurrencyBody body{rateID, {sellCurrency, amount}, buyCurrency};
    return spend<ExchangeResponse>(addressOf("broker", sellCurrency, buyCurrency), Engine::writeJson(body), token,
                                   StockExchange::ToExchange);
}

Engine::Task<IStockExchangeService::ExchangeResponse> StockExchangeService::BuyCurrency(QString sellCurrency,
                                                                                        QString buyCurrency,
                                                                                        qint64 amount, QString rateID,
                                                                                        Engine::CancellationToken token)
{
    const StockExchange::Wire::Broker::Put::BuyCurrencyBody body{rateID, {buyCurrency, amount}, sellCurrency};
    return spend<ExchangeResponse>(addressOf("broker", sellCurrency, buyCurrency), Engine::writeJson(body), token,
                                   StockExchange::ToExchange);
}

Engine::Task<IStockExchangeService::BusyResponse>
StockExchangeService::GetBrokerBusyStatus(QString sellCurrency, QString buyCurrency, Engine::CancellationToken token)
{
    return BackendCalls::get<BusyResponse>(addressOf("broker/is-busy", sellCurrency, buyCurrency), token,
                                           StockExchange::ToBrokerStatus);
}

Engine::Task<IStockExchangeService::PaperworkResponse>
StockExchangeService::GetBrokerPaperwork(QString sellCurrency, QString buyCurrency, Engine::CancellationToken token)
{
    return BackendCalls::get<PaperworkResponse>(addressOf("paperwork", sellCurrency, buyCurrency), token,
                                                StockExchange::ToPaperwork);
}

Engine::Task<IStockExchangeService::SpeedUpPriceResponse>
StockExchangeService::GetBrokerPaperworkSpeedUp(QString sellCurrency, QString buyCurrency,
                                                Engine::CancellationToken token)
{
    return BackendCalls::get<SpeedUpPriceResponse>(addressOf("paperwork/speed-up", sellCurrency, buyCurrency), token,
                                                   StockExchange::ToSpeedUpPrice);
}

Engine::Task<IStockExchangeService::SpeedUpResponse>
StockExchangeService::PutBrokerPaperworkSpeedUp(QString sellCurrency, QString buyCurrency,
                                                Engine::CancellationToken token)
{
    return spend<SpeedUpResponse>(addressOf("paperwork/speed-up", sellCurrency, buyCurrency), {}, token,
                                  StockExchange::ToBrokerPaperworkSpeedUp);
}

}  // namespace Services
