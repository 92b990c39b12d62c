/*
 * Models for trading currencies. Graph holds rates and prices over time, Broker holds the broker's
 * state and the paperwork of a deal, and the two bodies at the end describe an order to buy or
 * sell. Graph::Price is the common amount with its currency, and the bodies use it under the name
 * CurrencyAmount. They refer to a rate by id instead of carrying the rate itself.
 */
#pragma once
#include <QList>
#include <QString>

#include <optional>

namespace Server::Graph {

struct Price {
    QString Currency;
    // Amounts are whole numbers while ExchangeRate is a double, so converting one by the other
    // calls for a decision on rounding.
    qint64 Amount = 0;
    static void Fields(auto& model, auto& field)
    {
        field("currency", model.Currency);
        field("amount", model.Amount);
    }
};

// Either bound can be missing by itself, so test each before use.
struct GraphBounds {
    std::optional<Price> Max;
    std::optional<Price> Min;
    static void Fields(auto& model, auto& field)
    {
        field("max", model.Max);
        field("min", model.Min);
    }
};

struct ExchangeRateInTime {
    QString ID;
    QString FromCurrency;
    QString ToCurrency;
    double ExchangeRate = 0;
    QString Timestamp;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("fromCurrency", model.FromCurrency);
        field("toCurrency", model.ToCurrency);
        field("exchangeRate", model.ExchangeRate);
        field("timestamp", model.Timestamp);
    }
};

// One point of the graph. The wire has other names for its amounts.
struct StampPrice {
    std::optional<Price> ExchangePrice;  // what one unit of the sold currency buys
    std::optional<Price> BuyCurrentAmount;
    // Written with Graph:: because the member takes over the name of its type.
    std::optional<Graph::ExchangeRateInTime> ExchangeRateInTime;
    static void Fields(auto& model, auto& field)
    {
        field("exchangeProfit", model.ExchangePrice);
        // The key says sell where the member says Buy. ExchangePriceInTime below has a similar
        // trio under keys that match its members, so the two key lists are not interchangeable.
        field("sellCurrencyAmount", model.BuyCurrentAmount);
        field("exchangeRateInTime", model.ExchangeRateInTime);
    }
};

struct PriceGraph {
    std::optional<GraphBounds> Bounds;
    // The points arrive under "values". No list and an empty list are distinct here.
    std::optional<QList<StampPrice>> Prices;
    static void Fields(auto& model, auto& field)
    {
        field("graphBounds", model.Bounds);
        field("values", model.Prices);
    }
};

}  // namespace Server::Graph

namespace Server::Broker {

struct BusyBroker {
    bool IsBusy = false;
    // Starts out empty, so check IsBusy before parsing it.
    QString Until;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("isBusy", model.IsBusy);
        field("until", model.Until);
    }
};

struct Paperwork {
    QString SellCurrency;
    QString BuyCurrency;
    QString Created;  // a date and time
    QString Duration;
    QString Until;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("sellCurrency", model.SellCurrency);
        field("buyCurrency", model.BuyCurrency);
        field("created", model.Created);
        field("duration", model.Duration);
        field("until", model.Until);
    }
};

struct ExchangePriceInTime {
    std::optional<Graph::Price> ExchangePrice;
    std::optional<Graph::Price> BuyCurrencyAmount;
    std::optional<Graph::ExchangeRateInTime> ExchangeRateInTime;
    static void Fields(auto& model, auto& field)
    {
        field("exchangePrice", model.ExchangePrice);
        field("buyCurrencyAmount", model.BuyCurrencyAmount);
        field("exchangeRateInTime", model.ExchangeRateInTime);
    }
};

// Both parts are optional: a confirmation may come with the price, the paperwork, both or neither.
struct ConfirmationBroker {
    std::optional<Broker::ExchangePriceInTime> ExchangePriceInTime;
    std::optional<Broker::Paperwork> Paperwork;
    static void Fields(auto& model, auto& field)
    {
        field("exchangePriceInTime", model.ExchangePriceInTime);
        field("paperwork", model.Paperwork);
    }
};

}  // namespace Server::Broker

namespace Server {

using CurrencyAmount = Graph::Price;

// Fixes the amount to receive and names only the currency to pay with. To get 100 of A for B,
// BuyCurrencyAmount holds A and 100, and SellCurrency holds B.
struct BuyCurrencyBody {
    QString ExchangeRateInTimeId;
    CurrencyAmount BuyCurrencyAmount;
    QString SellCurrency;
    static void Fields(auto& model, auto& field)
    {
        field("exchangeRateInTimeId", model.ExchangeRateInTimeId);
        field("buyCurrencyAmount", model.BuyCurrencyAmount);
        field("sellCurrency", model.SellCurrency);
    }
};

// The mirror image of BuyCurrencyBody: the amount given away is fixed, and the currency received
// is only named.
struct SellCurrencyBody {
    QString ExchangeRateInTimeId;
    CurrencyAmount SellCurrencyAmount;
    QString BuyCurrency;
    static void Fields(auto& model, auto& field)
    {
        field("exchangeRateInTimeId", model.ExchangeRateInTimeId);
        field("sellCurrencyAmount", model.SellCurrencyAmount);
        field("buyCurrency", model.BuyCurrency);
    }
};

}  // namespace Server
