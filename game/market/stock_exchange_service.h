#pragma once
#include "core/services/service.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/market/stock_exchange.h"
#include "server/response/service_response.h"

namespace Game {

// Exchanges one currency for another at a rate that changes; afterwards the pair's broker is busy for a while. Every
// call names the sold currency first. Those that spend return with a fresh balance, also after a failure.
class IStockExchangeService : public virtual Core::IService {
public:
    using Price = Game::Price;
    using PriceGraph = Game::PriceGraph;
    using GraphResponse = Server::HttpResponseWithContent<PriceGraph>;
    using ExchangeResponse = Server::HttpResponseWithContent<Broker::ConfirmationBroker>;
    using BusyResponse = Server::HttpResponseWithContent<Broker::BusyBroker>;
    using PaperworkResponse = Server::HttpResponseWithContent<Broker::Paperwork>;
    using SpeedUpPriceResponse = Server::HttpResponseWithContent<Price>;
    using SpeedUpResponse = Server::HttpResponseWithContent<Price>;

    // Every graph that was fetched, the last one at once.
    virtual Engine::Stream<PriceGraph> PriceGraphModel() const = 0;
    virtual Engine::Task<GraphResponse> GetPriceGraph(QString sellCurrency, QString buyCurrency,
                                                      Engine::CancellationToken token) = 0;
    // The amount is what is given.
    virtual Engine::Task<ExchangeResponse> SellCurrency(QString sellCurrency, QString buyCurrency, qint64 amount,
                                                        QString rateID, Engine::CancellationToken token) = 0;
    // The amount is what is received.
    virtual Engine::Task<ExchangeResponse> BuyCurrency(QString sellCurrency, QString buyCurrency, qint64 amount,
                                                       QString rateID, Engine::CancellationToken token) = 0;
    virtual Engine::Task<BusyResponse> GetBrokerBusyStatus(QString sellCurrency, QString buyCurrency,
                                                           Engine::CancellationToken token) = 0;
    virtual Engine::Task<PaperworkResponse> GetBrokerPaperwork(QString sellCurrency, QString buyCurrency,
                                                               Engine::CancellationToken token) = 0;
    // The coins that end the wait now.
    virtual Engine::Task<SpeedUpPriceResponse> GetBrokerPaperworkSpeedUp(QString sellCurrency, QString buyCurrency,
                                                                         Engine::CancellationToken token) = 0;
    virtual Engine::Task<SpeedUpResponse> PutBrokerPaperworkSpeedUp(QString sellCurrency, QString buyCurrency,
                                                                    Engine::CancellationToken token) = 0;
};

}  // namespace Game
