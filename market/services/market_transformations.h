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
namespace Market {

std::optional<QList<Game::Auction>> toAuctions(const std::optional<QList<Server::Auction>>& list);
// The first of this id.
std::optional<Game::Auction> toAuction(const std::optional<QList<Server::Auction>>& list, const QString& id);
std::optional<QList<Game::Bid>> toBids(const std::optional<QList<Server::Bid>>& list);

std::optional<QList<Game::Offers::Offer>> toOffers(const std::optional<QList<Server::Offers::Offer>>& list);
std::optional<Game::Offers::Offer> toOffer(const std::optional<Server::Offers::Offer>& offer);
std::optional<Game::Offers::PropertyOffers> toConfig(const std::optional<Server::PropertyOffers>& config);

}  // namespace Market

// A record that an answer lacks reads as an empty one; a point of the graph without its price or rate is left out.
namespace Market {

std::optional<Game::PriceGraph> toPriceGraph(const std::optional<Server::Graph::PriceGraph>& graph);
std::optional<Game::Broker::ConfirmationBroker>
toExchange(const std::optional<Server::Broker::ConfirmationBroker>& done);
std::optional<Game::Broker::BusyBroker> toBrokerStatus(const std::optional<Server::Broker::BusyBroker>& status);
std::optional<Game::Broker::Paperwork> toPaperwork(const std::optional<Server::Broker::Paperwork>& paperwork);
std::optional<Game::Price> toSpeedUpPrice(const std::optional<Server::Graph::Price>& price);
std::optional<Game::Price> toBrokerPaperworkSpeedUp(const std::optional<Server::Graph::Price>& price);

std::optional<QList<Game::Activity>> toActivities(const std::optional<QList<Server::Activity>>& list);

}  // namespace Market
