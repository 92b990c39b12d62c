#include "market/services/market_transformations.h"

#include "core/balance/balance_transformations.h"
#include "core/session/conversion.h"

namespace Services {
namespace {

// Without a complaint, absence is nothing special.
template <class TWire, class Convert>
auto converted(const std::optional<TWire>& wire, Convert convert, const char* complaint = nullptr)
    -> std::optional<decltype(convert(*wire))>
{
    if (wire)
        return convert(*wire);
    if (complaint)
        qCritical("%s", complaint);
    return std::nullopt;
}

template <class Convert>
auto each(Convert convert)
{
    return [convert](const auto& list) { return Conversion::each(list, convert); };
}

}  // namespace

namespace Marketplace {
namespace {

Models::Marketplace::Auction auctionOf(const Wire::Auction& w)
{
    return {w.ID,
            w.Featured,
            w.UserID,
            w.VenueID,
            w.Shares,
            w.ShareValue,
            w.EndDate.toUtc(),
            w.MinimumBid,
            w.MaximumBid,
            w.Bidders,
            w.Bids.value_or(QList<Wire::Bid>())};
}

}  // namespace

std::optional<QList<Models::Marketplace::Auction>> ToAuctions(const std::optional<QList<Wire::Auction>>& list)
{
    return converted(list, each(auctionOf), "Auctions content error!");
}

std::optional<Models::Marketplace::Auction> ToAuction(const std::optional<QList<Wire::Auction>>& list,
                                                      const QString& id)
{
    for (const Wire::Auction& auction : list.value_or(QList<Wire::Auction>())) {
        if (auction.ID == id)
            return auctionOf(auction);
    }
    qCritical("%s", list ? "Auction content error!" : "No acution content");
    return std::nullopt;
}

std::optional<QList<Models::Marketplace::Bid>> ToBids(const std::optional<QList<Wire::Bid>>& list)
{
    return list ? list : Conversion::failed("Bids content error!");
}

}  // namespace Marketplace

namespace Offers {
namespace {

namespace Client = Models::Offers;

Client::Player playerOf(const Wire::Player& w)
{
    Client::Player made{w};
    made.Avatar = AvatarUrlNormalizer::Normalize(w.Avatar);
    return made;
}

Client::Venue venueOf(const Wire::Venue& venue)
{
    const auto extrasOf = [](const Wire::Extras& w) { return Client::Extras{w.Tags.value_or(QStringList())}; };
    return {.Id = venue.Id,
            .Name = venue.Name,
            .Address = Conversion::as<Client::Address>(venue.Address),
            .Location = Conversion::as<Client::Location>(venue.Location),
            .Category = venue.Category,
            .Extras = converted(venue.Extras, extrasOf),
            .CategoryId = venue.CategoryId,
            .IsSpecial = venue.IsSpecial};
}

Client::Property propertyOf(const Wire::Property& w)
{
    return {converted(w.Venue, venueOf, "Venue content is null"), w.ShareValue, w.Shares, w.TotalShares};
}

Client::Offer offerOf(const Wire::Offer& w)
{
    if (!w.OfferData)
        Conversion::failed("OfferData content is null");
    return {.Id = w.Id,
            .Seller = converted(w.Seller, playerOf, "Player content is null"),
            .Buyer = converted(w.Buyer, playerOf, "Player content is null"),
            .IsCounterOffer = w.IsCounterOffer,
            .OfferData = w.OfferData,
            .ActiveUntil = w.ActiveUntil.toUtc(),
            .Property = converted(w.Property, propertyOf, "Property content is null")};
}

Client::PropertyOffers configOf(const Wire::Configs::PropertyOffers& w)
{
    return {w.Tax,
            w.PlayerLevel,
            w.MaximalOffer,
            w.MinimalOffer,
            w.CounterCostInCoins,
            w.OfferCostInCoins,
            w.BlockedCollections.value_or(QStringList())};
}

}  // namespace

std::optional<QList<Models::Offers::Offer>> ToOffers(const std::optional<QList<Wire::Offer>>& list)
{
    return converted(list, each(offerOf), "Offers content is null");
}

std::optional<Models::Offers::Offer> ToOffer(const std::optional<Wire::Offer>& offer)
{
    return converted(offer, offerOf, "Offer content is null");
}

std::optional<Models::Offers::PropertyOffers> ToConfig(const std::optional<Wire::Configs::PropertyOffers>& config)
{
    return converted(config, configOf, "Failed to parse PropertyOffers config due to argument is null");
}

}  // namespace Offers

namespace StockExchange {
namespace {

Client::Graph::Price priceOf(const std::optional<Wire::Graph::Price>& w) { return w.value_or(Client::Graph::Price()); }

Client::Graph::ExchangeRateInTime rateOf(const std::optional<Wire::Graph::ExchangeRateInTime>& w)
{
    if (!w)
        return {};
    return {w->ID, w->FromCurrency, w->ToCurrency, w->ExchangeRate, Conversion::instant(w->Timestamp)};
}

Client::Graph::PriceGraph graphOf(const Wire::Graph::PriceGraph& w)
{
    Client::Graph::PriceGraph made;
    if (w.Bounds)
        made.Bounds = {priceOf(w.Bounds->Max), priceOf(w.Bounds->Min)};
    for (const Wire::Graph::StampPrice& point : w.Prices.value_or(QList<Wire::Graph::StampPrice>())) {
        if (point.ExchangePrice && point.ExchangeRateInTime)
            made.Prices +=
                {priceOf(point.ExchangePrice), priceOf(point.BuyCurrentAmount), rateOf(point.ExchangeRateInTime)};
    }
    return made;
}

Client::Broker::Paperwork paperworkOf(const Wire::Broker::Paperwork& w)
{
    return {w.SellCurrency, w.BuyCurrency, Conversion::instant(w.Created), w.Duration, Conversion::instant(w.Until)};
}

Client::Broker::ConfirmationBroker confirmationOf(const Wire::Broker::ConfirmationBroker& w)
{
    const auto deal = w.ExchangePriceInTime.value_or(Wire::Broker::ExchangePriceInTime());
    return {{priceOf(deal.ExchangePrice), priceOf(deal.BuyCurrencyAmount), rateOf(deal.ExchangeRateInTime)},
            paperworkOf(w.Paperwork.value_or(Wire::Broker::Paperwork()))};
}

}  // namespace

std::optional<Client::Graph::PriceGraph> ToPriceGraph(const std::optional<Wire::Graph::PriceGraph>& graph)
{
    return converted(graph, graphOf, "Price graph content is null");
}

std::optional<Client::Broker::ConfirmationBroker>
ToExchange(const std::optional<Wire::Broker::ConfirmationBroker>& done)
{
    return converted(done, confirmationOf, "Exchange content is null");
}

std::optional<Client::Broker::BusyBroker> ToBrokerStatus(const std::optional<Wire::Broker::BusyBroker>& status)
{
    const auto statusOf = [](const Wire::Broker::BusyBroker& w) {
        return Client::Broker::BusyBroker{w.IsBusy, Conversion::instant(w.Until)};
    };
    return converted(status, statusOf, "Broker busy content is null!");
}

std::optional<Client::Broker::Paperwork> ToPaperwork(const std::optional<Wire::Broker::Paperwork>& paperwork)
{
    return converted(paperwork, paperworkOf, "Broker paperwork content is null");
}

std::optional<Client::Graph::Price> ToSpeedUpPrice(const std::optional<Wire::Graph::Price>& price)
{
    return price ? price : Conversion::failed("Speed up price content is null");
}

std::optional<Client::Graph::Price> ToBrokerPaperworkSpeedUp(const std::optional<Wire::Graph::Price>& price)
{
    return price ? price : Conversion::failed("Broker paperwork speed up content is null");
}

}  // namespace StockExchange

std::optional<QList<Models::Activities::Activity>>
Activities::ToActivities(const std::optional<QList<Server::Models::Activities::Activity>>& list)
{
    return list ? list : Conversion::failed("Activities content is null");
}

}  // namespace Services
