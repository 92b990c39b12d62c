/*
 * Describes offers between players for shares of a venue, the bodies for making and countering
 * them, and the limits they are held to. An Offer joins seller, buyer, terms and property, and the
 * property leads on to the venue, whose address and location come from the venue models.
 * Offers::Request has its own OfferData, with a BigInteger amount in place of the 64-bit one.
 * PropertyOffers stands in Server itself and holds the bounds, tax and coin costs.
 */
#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"
#include "server/models/venues.h"

#include <QString>
#include <QStringList>

#include <optional>

namespace Server::Offers {

// Has the same fields as Leaderboards::Player but is a separate type with Id spelled differently,
// so one can't be assigned to the other.
struct Player {
    QString Id;
    QString Name;
    QString Photo;
    QString Avatar;
    qint32 Level = 0;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("name", model.Name);
        field("photo", model.Photo);
        field("avatar", model.Avatar);
        field("level", model.Level);
    }
};

struct OfferData {
    // To get the price of one share, divide by Property::Shares: 1000 for 10 shares is 100 each.
    // Shares starts at 0, so check it before dividing.
    qint64 Amount = 0;  // cash for all the shares
    QString Type;
    static void Fields(auto& model, auto& field)
    {
        field("amount", model.Amount);
        field("type", model.Type);
    }
};

using Address = Venues::Address;
using Location = Venues::Location;

struct Category {
    QString Id;
    qint32 ValuationLevel = 0;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("valuationLevel", model.ValuationLevel);
    }
};

struct Extras {
    std::optional<QStringList> Tags;
    static void Fields(auto& model, auto& field) { field("tags", model.Tags); }
};

struct Venue {
    QString Id;
    QString Name;
    std::optional<Offers::Address> Address;
    std::optional<Offers::Location> Location;
    std::optional<Offers::Category> Category;
    std::optional<Offers::Extras> Extras;
    // Stands beside the optional Category object, so the id can be present when the object is not.
    QString CategoryId;
    bool IsSpecial = false;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("name", model.Name);
        field("address", model.Address);
        field("location", model.Location);
        field("category", model.Category);
        field("extras", model.Extras);
        field("categoryId", model.CategoryId);
        field("isSpecial", model.IsSpecial);
    }
};

struct Property {
    std::optional<Offers::Venue> Venue;
    qint64 ShareValue = 0;
    qint64 Shares = 0;
    qint64 TotalShares = 0;
    static void Fields(auto& model, auto& field)
    {
        field("venue", model.Venue);
        field("shareValue", model.ShareValue);
        field("shares", model.Shares);
        field("totalShares", model.TotalShares);
    }
};

struct Offer {
    QString Id;
    std::optional<Player> Seller;
    std::optional<Player> Buyer;
    bool IsCounterOffer = false;
    // The amount is in here and the number of shares in Property, and either may be missing.
    std::optional<Offers::OfferData> OfferData;
    Engine::DateTime ActiveUntil;
    // Property, its Venue and the venue's Address are each optional, so reaching the address takes
    // three tests.
    std::optional<Offers::Property> Property;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("seller", model.Seller);
        field("buyer", model.Buyer);
        field("isCounterOffer", model.IsCounterOffer);
        // The key is offer, not offerData; it can't be derived from the member's name.
        field("offer", model.OfferData);
        field("activeUntil", model.ActiveUntil);
        field("property", model.Property);
    }
};

}  // namespace Server::Offers

namespace Server::Offers::Request {

// Hides Offers::OfferData inside this namespace, so MakeOffer below picks up the BigInteger form
// without qualification.
struct OfferData {
    Engine::BigInteger Amount;
    // Preset, so that a caller who fills in just the amount still has a type in the body.
    QString Type = QStringLiteral("firstOffer");
    static void Fields(auto& model, auto& field)
    {
        field("amount", model.Amount);
        field("type", model.Type);
    }
};

struct MakeOffer {
    QString AppId;
    qint64 Shares = 0;
    QString VenueId;
    // Not optional, unlike the parts of Offer: the visitor is handed an offer object in any case.
    OfferData Offer;
    QString SellerId;
    static void Fields(auto& model, auto& field)
    {
        field("appId", model.AppId);
        field("shares", model.Shares);
        field("venueId", model.VenueId);
        field("offer", model.Offer);
        field("sellerId", model.SellerId);
    }
};

struct MakeCounterOffer {
    // A bare amount under the key cash; a counter offer has neither a type nor a nested offer
    // object.
    Engine::BigInteger Cash;
    static void Fields(auto& model, auto& field) { field("cash", model.Cash); }
};

}  // namespace Server::Offers::Request

namespace Server {

struct PropertyOffers {
    // A value of 0.1 stands for 10 percent.
    float Tax = 0;  // a fraction
    qint64 PlayerLevel = 0;
    // For shares worth 1000, a MaximalOffer of 2.5 allows up to 2500 and a MinimalOffer of 0.5
    // asks for at least 500. A float holds about seven significant digits, so the product with a
    // large value is rounded.
    float MaximalOffer = 0;  // times the value of the shares
    float MinimalOffer = 0;  // times the value of the shares
    qint64 CounterCostInCoins = 0;
    qint64 OfferCostInCoins = 0;
    std::optional<QStringList> BlockedCollections;
    static void Fields(auto& model, auto& field)
    {
        field("tax", model.Tax);
        // The key shows that PlayerLevel is a lower bound on the level, not the level of a certain
        // player.
        field("minimalPlayerLevel", model.PlayerLevel);
        field("maximalOffer", model.MaximalOffer);
        field("minimalOffer", model.MinimalOffer);
        field("counterCostInCoins", model.CounterCostInCoins);
        field("offerCostInCoins", model.OfferCostInCoins);
        field("blockedCollections", model.BlockedCollections);
    }
};

}  // namespace Server
