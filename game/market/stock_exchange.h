#pragma once
#include "engine/text/date_time.h"
#include "server/models/stock_exchange.h"

// Dates are UTC; one that could not be read is the minimum.
namespace Game {

using Server::Graph::Price;

struct GraphBounds {
    Price Max;
    Price Min;
};

struct ExchangeRateInTime {
    QString ID;  // an exchange names the rate that it accepts
    QString FromCurrency;
    QString ToCurrency;
    double ExchangeRate = 0;
    Engine::DateTime Timestamp;
};

struct StampPrice {
    Price ExchangePrice;  // what one unit of the sold currency buys
    Price BuyCurrentAmount;
    Game::ExchangeRateInTime ExchangeRateInTime;
};

struct PriceGraph {
    GraphBounds Bounds;
    QList<StampPrice> Prices;  // in the backend's order

    // At most so many of the newest, the oldest of them first.
    QList<StampPrice> Newest(int count) const;
};

}  // namespace Game

namespace Game::Broker {

// The broker's wait after an exchange.
struct Paperwork {
    QString SellCurrency;
    QString BuyCurrency;
    Engine::DateTime Created;
    QString Duration;
    Engine::DateTime Until;
};

struct ExchangePriceInTime {
    Price ExchangePrice;
    Price BuyCurrencyAmount;
    Game::ExchangeRateInTime ExchangeRateInTime;
};

struct ConfirmationBroker {
    Broker::ExchangePriceInTime ExchangePriceInTime;
    Broker::Paperwork Paperwork;
};

struct BusyBroker {
    bool IsBusy = false;
    Engine::DateTime Until;
};

}  // namespace Game::Broker
