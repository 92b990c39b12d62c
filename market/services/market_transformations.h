#pragma once
#include "game/account/activity.h"
#include "game/market/auction.h"
#include "game/market/offer.h"
#include "game/market/stock_exchange.h"
#include "server/models/activities.h"
#include "server/models/marketplace.h"
#include "server/models/offers.h"
#include "server/models/stock_exchange.h"

// From the wire to the client's models. An absent answer gives nothing, with an error in the log.
namespace Services::Marketplace {

namespace Wire = Server::Models::Marketplace;

std::optional<QList<Models::Marketplace::Auction>> ToAuctions(const std::optional<QList<Wire::Auction>>& list);
// The first of this id.
std::optional<Models::Marketplace::Auction> ToAuction(const std::optional<QList<Wire::Auction>>& list,
                                                      const QString& id);
std::optional<QList<Models::Marketplace::Bid>> ToBids(const std::optional<QList<Wire::Bid>>& list);

}  // namespace Services::Marketplace

namespace Services::Offers {

namespace Wire = Server::Models::Offers;

std::optional<QList<Models::Offers::Offer>> ToOffers(const std::optional<QList<Wire::Offer>>& list);
std::optional<Models::Offers::Offer> ToOffer(const std::optional<Wire::Offer>& offer);
std::optional<Models::Offers::PropertyOffers> ToConfig(const std::optional<Wire::Configs::PropertyOffers>& config);

}  // namespace Services::Offers

// A record that an answer lacks reads as an empty one; a point of the graph without its price or rate is left out.
namespace Services::StockExchange {

namespace Wire = Server::Models::StockExchange;
namespace Client = Models::StockExchange;

std::optional<Client::Graph::PriceGraph> ToPriceGraph(const std::optional<Wire::Graph::PriceGraph>& graph);
std::optional<Client::Broker::ConfirmationBroker>
ToExchange(const std::optional<Wire::Broker::ConfirmationBroker>& done);
std::optional<Client::Broker::BusyBroker> ToBrokerStatus(const std::optional<Wire::Broker::BusyBroker>& status);
std::optional<Client::Broker::Paperwork> ToPaperwork(const std::optional<Wire::Broker::Paperwork>& paperwork);
std::optional<Client::Graph::Price> ToSpeedUpPrice(const std::optional<Wire::Graph::Price>& price);
std::optional<Client::Graph::Price> ToBrokerPaperworkSpeedUp(const std::optional<Wire::Graph::Price>& price);

}  // namespace Services::StockExchange

namespace Services::Activities {

std::optional<QList<Models::Activities::Activity>>
ToActivities(const std::optional<QList<Server::Models::Activities::Activity>>& list);

}  // namespace Services::Activities
