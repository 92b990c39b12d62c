/*
 * Turns the backend's wire records into the client's models. The public functions hand an optional
 * answer to converted, together with a function for one record, so that an absent answer ends as
 * nothing plus a line in the log; lists go through each on the way. Nested records are built from
 * the outside in: offerOf calls playerOf and propertyOf, and propertyOf calls venueOf. Nothing
 * here keeps state between calls.
 */
#include "market/services/market_transformations.h"

#include "core/balance/balance_transformations.h"
#include "core/session/conversion.h"
#include "engine/text/logging.h"

namespace Market {
namespace {

// Without a complaint, absence is nothing special.
template <class TWire, class Convert>
auto converted(const std::optional<TWire>& wire, Convert convert, const char* complaint = nullptr)
    -> std::optional<decltype(convert(*wire))>
{
    // convert runs only on a present value. The *wire in the return type is never evaluated, so it
    // does not read an empty optional.
    if (wire)
        return convert(*wire);
    if (complaint)
        Engine::Log::error(complaint);
    return std::nullopt;
}

// Lifts a converter for one record to a converter for a list, so that converted can treat a list
// like a single record. An empty list counts as present and stays an empty list; only an absent
// one becomes nothing.
template <class Convert>
auto each(Convert convert)
{
    return [convert](const auto& list) { return Core::Conversion::each(list, convert); };
}

// Bids that the answer lacks become an empty list, so readers can walk them without a check.
// EndDate has to be in UTC, since MarketplaceService subtracts the UTC clock from it.
Game::Auction auctionOf(const Server::Auction& w)
{
    return {.ID = w.ID,
            .Featured = w.Featured,
            .UserID = w.UserID,
            .VenueID = w.VenueID,
            .Shares = w.Shares,
            .ShareValue = w.ShareValue,
            .EndDate = w.EndDate.toUtc(),
            .MinimumBid = w.MinimumBid,
            .MaximumBid = w.MaximumBid,
            .Bidders = w.Bidders,
            .Bids = w.Bids.value_or(QList<Server::Bid>())};
}

}  // namespace

std::optional<QList<Game::Auction>> toAuctions(const std::optional<QList<Server::Auction>>& list)
{
    return converted(list, each(auctionOf), "Auctions content error!");
}

// Converts just the match and not the whole list. An absent list is searched as an empty one and
// ends in the same error path.
std::optional<Game::Auction> toAuction(const std::optional<QList<Server::Auction>>& list, const QString& id)
{
    for (const Server::Auction& auction : list.value_or(QList<Server::Auction>())) {
        if (auction.ID == id)
            return auctionOf(auction);
    }
    // Both cases return nothing; only the log tells a list without this id from an answer without
    // a list.
    Engine::Log::error(list ? "Auction content error!" : "No acution content");
    return std::nullopt;
}

// The wire list already fits the client's type, so it passes through whole and only its absence
// needs handling.
std::optional<QList<Game::Bid>> toBids(const std::optional<QList<Server::Bid>>& list)
{
    return list ? list : Core::Conversion::failed("Bids content error!");
}

namespace {

// Starts from the wire player and replaces only the avatar address, which is normalized.
Game::Offers::Player playerOf(const Server::Offers::Player& w)
{
    Game::Offers::Player made{w};
    made.Avatar = Core::AvatarUrlNormalizer::Normalize(w.Avatar);
    return made;
}

// Two kinds of absence stay apart: without Extras the venue has none, and that is not logged,
// while Extras without Tags gives extras with an empty list.
Game::Offers::Venue venueOf(const Server::Offers::Venue& venue)
{
    const auto extrasOf = [](const Server::Offers::Extras& w) {
        return Game::Offers::Extras{w.Tags.value_or(QStringList())};
    };
    return {.Id = venue.Id,
            .Name = venue.Name,
            .Address = Core::Conversion::as<Game::Offers::Address>(venue.Address),
            .Location = Core::Conversion::as<Game::Offers::Location>(venue.Location),
            .Category = venue.Category,
            .Extras = converted(venue.Extras, extrasOf),
            .CategoryId = venue.CategoryId,
            .IsSpecial = venue.IsSpecial};
}

// The values go in by position, so their order must follow the fields of the client's Property. A
// missing venue is logged, but the property is kept without it.
Game::Offers::Property propertyOf(const Server::Offers::Property& w)
{
    return {converted(w.Venue, venueOf, "Venue content is null"), w.ShareValue, w.Shares, w.TotalShares};
}

Game::Offers::Offer offerOf(const Server::Offers::Offer& w)
{
    // Missing OfferData is reported but does not drop the offer. It is passed on empty, so readers
    // have to check it before use, as MakeOffer does.
    if (!w.OfferData)
        Core::Conversion::failed("OfferData content is null");
    return {.Id = w.Id,
            .Seller = converted(w.Seller, playerOf, "Player content is null"),
            .Buyer = converted(w.Buyer, playerOf, "Player content is null"),
            .IsCounterOffer = w.IsCounterOffer,
            .OfferData = w.OfferData,
            .ActiveUntil = w.ActiveUntil.toUtc(),
            .Property = converted(w.Property, propertyOf, "Property content is null")};
}

Game::Offers::PropertyOffers configOf(const Server::PropertyOffers& w)
{
    return {.Tax = w.Tax,
            .PlayerLevel = w.PlayerLevel,
            .MaximalOffer = w.MaximalOffer,
            .MinimalOffer = w.MinimalOffer,
            .CounterCostInCoins = w.CounterCostInCoins,
            .OfferCostInCoins = w.OfferCostInCoins,
            .BlockedCollections = w.BlockedCollections.value_or(QStringList())};
}

}  // namespace

std::optional<QList<Game::Offers::Offer>> toOffers(const std::optional<QList<Server::Offers::Offer>>& list)
{
    return converted(list, each(offerOf), "Offers content is null");
}

std::optional<Game::Offers::Offer> toOffer(const std::optional<Server::Offers::Offer>& offer)
{
    return converted(offer, offerOf, "Offer content is null");
}

std::optional<Game::Offers::PropertyOffers> toConfig(const std::optional<Server::PropertyOffers>& config)
{
    return converted(config, configOf, "Failed to parse PropertyOffers config due to argument is null");
}

namespace {

// An absent price reads as a default one, and afterwards the two cannot be told apart. Where
// absence matters it must be tested first, as graphOf does with ExchangePrice.
Game::Price priceOf(const std::optional<Server::Graph::Price>& w) { return w.value_or(Game::Price()); }

Game::ExchangeRateInTime rateOf(const std::optional<Server::Graph::ExchangeRateInTime>& w)
{
    if (!w)
        return {};
    return {w->ID, w->FromCurrency, w->ToCurrency, w->ExchangeRate, Core::Conversion::instant(w->Timestamp)};
}

// Bounds that are absent stay at their defaults; otherwise the maximum goes in before the minimum,
// by position.
Game::PriceGraph graphOf(const Server::Graph::PriceGraph& w)
{
    Game::PriceGraph made;
    if (w.Bounds)
        made.Bounds = {priceOf(w.Bounds->Max), priceOf(w.Bounds->Min)};
    // Of three points, one of them without a rate, two reach Prices, in their old order. A missing
    // BuyCurrentAmount does not drop a point; it becomes a default price.
    for (const Server::Graph::StampPrice& point : w.Prices.value_or(QList<Server::Graph::StampPrice>())) {
        if (point.ExchangePrice && point.ExchangeRateInTime)
            made.Prices +=
                {priceOf(point.ExchangePrice), priceOf(point.BuyCurrentAmount), rateOf(point.ExchangeRateInTime)};
    }
    return made;
}

Game::Broker::Paperwork paperworkOf(const Server::Broker::Paperwork& w)
{
    return {.SellCurrency = w.SellCurrency,
            .BuyCurrency = w.BuyCurrency,
            .Created = Core::Conversion::instant(w.Created),
            .Duration = w.Duration,
            .Until = Core::Conversion::instant(w.Until)};
}

// A missing deal or paperwork is replaced by an empty record, so the same conversions run for both
// cases and the result is still a confirmation, not nothing.
Game::Broker::ConfirmationBroker confirmationOf(const Server::Broker::ConfirmationBroker& w)
{
    const auto deal = w.ExchangePriceInTime.value_or(Server::Broker::ExchangePriceInTime());
    return {{priceOf(deal.ExchangePrice), priceOf(deal.BuyCurrencyAmount), rateOf(deal.ExchangeRateInTime)},
            paperworkOf(w.Paperwork.value_or(Server::Broker::Paperwork()))};
}

}  // namespace

std::optional<Game::PriceGraph> toPriceGraph(const std::optional<Server::Graph::PriceGraph>& graph)
{
    return converted(graph, graphOf, "Price graph content is null");
}

std::optional<Game::Broker::ConfirmationBroker>
toExchange(const std::optional<Server::Broker::ConfirmationBroker>& done)
{
    return converted(done, confirmationOf, "Exchange content is null");
}

std::optional<Game::Broker::BusyBroker> toBrokerStatus(const std::optional<Server::Broker::BusyBroker>& status)
{
    const auto statusOf = [](const Server::Broker::BusyBroker& w) {
        return Game::Broker::BusyBroker{w.IsBusy, Core::Conversion::instant(w.Until)};
    };
    return converted(status, statusOf, "Broker busy content is null!");
}

std::optional<Game::Broker::Paperwork> toPaperwork(const std::optional<Server::Broker::Paperwork>& paperwork)
{
    return converted(paperwork, paperworkOf, "Broker paperwork content is null");
}

// Unlike priceOf, this keeps absence visible to the caller, so a missing answer does not turn into
// a default price.
std::optional<Game::Price> toSpeedUpPrice(const std::optional<Server::Graph::Price>& price)
{
    return price ? price : Core::Conversion::failed("Speed up price content is null");
}

std::optional<Game::Price> toBrokerPaperworkSpeedUp(const std::optional<Server::Graph::Price>& price)
{
    return price ? price : Core::Conversion::failed("Broker paperwork speed up content is null");
}

std::optional<QList<Game::Activity>> toActivities(const std::optional<QList<Server::Activity>>& list)
{
    return list ? list : Core::Conversion::failed("Activities content is null");
}

}  // namespace Market
