/*
 * Declares the exchange service that the rest of the game reaches through
 * Game::IStockExchangeService. Requests return tasks that carry the answer, while the price graph
 * can also be followed as a stream: a successful GetPriceGraph feeds it, so whoever subscribes
 * need not be the one who asked.
 */
#pragma once
#include "game/market/stock_exchange_service.h"

namespace Market {

// Holds no state of a trade: apart from the base address and the latest graph, everything a call
// needs comes in its arguments.
class StockExchangeService : public Game::IStockExchangeService, public Engine::Owner {
public:
    StockExchangeService();

    // Handed out as a stream, so outsiders can listen but publishing stays with GetPriceGraph. The
    // stream does not say which pair a graph was asked for.
    Engine::Stream<PriceGraph> PriceGraphModel() const override { return priceGraphModel; }
    Engine::Task<GraphResponse> GetPriceGraph(QString sellCurrency, QString buyCurrency,
                                              Engine::CancellationToken token) override;
    Engine::Task<ExchangeResponse> SellCurrency(QString sellCurrency, QString buyCurrency, qint64 amount,
                                                QString rateID, Engine::CancellationToken token) override;
    Engine::Task<ExchangeResponse> BuyCurrency(QString sellCurrency, QString buyCurrency, qint64 amount, QString rateID,
                                               Engine::CancellationToken token) override;
    Engine::Task<BusyResponse> GetBrokerBusyStatus(QString sellCurrency, QString buyCurrency,
                                                   Engine::CancellationToken token) override;
    Engine::Task<PaperworkResponse> GetBrokerPaperwork(QString sellCurrency, QString buyCurrency,
                                                       Engine::CancellationToken token) override;
    Engine::Task<SpeedUpPriceResponse> GetBrokerPaperworkSpeedUp(QString sellCurrency, QString buyCurrency,
                                                                 Engine::CancellationToken token) override;
    Engine::Task<SpeedUpResponse> PutBrokerPaperworkSpeedUp(QString sellCurrency, QString buyCurrency,
                                                            Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    // The order of the currencies matters: sold first, bought second, for purchases too.
    QString addressOf(const char* what, const QString& sellCurrency, const QString& buyCurrency) const;

    // Set once in the constructor; null when there was no connection config.
    QString STOCK_EXCHANGE_URL;
    Engine::Replay<PriceGraph> priceGraphModel;
};

}  // namespace Market
