#pragma once
#include "game/map/venue.h"
#include "server/models/offers.h"

// Cash that one player offers for shares of another.
namespace Game::Offers {

using Address = Venues::Address;
using Location = Venues::Location;
using Server::Offers::Category;
using Server::Offers::OfferData;

struct Player : Server::Offers::Player {
    const QString& PrimaryAvatarUrl() const { return Avatar.isEmpty() ? Photo : Avatar; }
};

struct Extras {
    QStringList Tags;
};

struct Venue {
    QString Id;
    QString Name;
    std::optional<Offers::Address> Address;
    std::optional<Offers::Location> Location;
    std::optional<Offers::Category> Category;
    std::optional<Offers::Extras> Extras;
    QString CategoryId;
    bool IsSpecial = false;
};

struct Property {
    std::optional<Offers::Venue> Venue;
    qint64 ShareValue = 0;  // of one share
    qint64 Shares = 0;      // that the offer is for
    qint64 TotalShares = 0;

    qint64 SharesValue() const;
    qint64 TotalValue() const;
};

struct Offer {
    QString Id;
    std::optional<Player> Seller;
    std::optional<Player> Buyer;
    bool IsCounterOffer = false;  // it carries the seller's price now
    std::optional<Offers::OfferData> OfferData;
    Engine::DateTime ActiveUntil;  // UTC
    std::optional<Offers::Property> Property;
    std::optional<qint64> PropertyLevel;

    // Who named the present price, and who has to answer it.
    const std::optional<Player>& Sender() const { return IsCounterOffer ? Seller : Buyer; }
    const std::optional<Player>& Receiver() const { return IsCounterOffer ? Buyer : Seller; }
    bool WaitsFor(const QString& playerID) const { return Receiver() && Receiver()->Id == playerID; }
    // Null when the backend left it out.
    const Venue* GetVenue() const { return Property && Property->Venue ? &*Property->Venue : nullptr; }
};

// The lowest and the highest price that may be named, both included.
struct PriceLimits {
    qint64 Min = 0;
    qint64 Max = 0;
};

// The rules of offers.
struct PropertyOffers {
    float Tax = 0;           // a fraction of the price
    qint64 PlayerLevel = 0;  // from which offers can be made
    float MaximalOffer = 0;  // times the value of the shares
    float MinimalOffer = 0;
    qint64 CounterCostInCoins = 0;
    qint64 OfferCostInCoins = 0;
    QStringList BlockedCollections;

    // For shares of this value; multiplied in single precision and cut toward zero.
    PriceLimits LimitsFor(qint64 value) const;
};

}  // namespace Game::Offers
