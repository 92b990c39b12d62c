#pragma once
#include "game/map/venue.h"
#include "game/navigation/payload.h"
#include "game/property/purchase_context.h"

namespace Game {

// What the head of a venue's card shows before anything is loaded.
struct BasePayload : IFlyoutPayload {
    BasePayload(const QString& name, const QString& collectionID, const QString& categoryID)
        : Name(name), CollectionID(collectionID), CategoryID(categoryID)
    {
    }

    QString Name;
    QString CollectionID;
    QString CategoryID;  // the category's number, as text
};

// The names are reported to analytics.
enum class OpenFromContext { Undefined = 0, Map = 1, List = 2, AR = 3 };

// Opens the card of an owned venue, and is the base of the other cards' payloads. VenueCard makes them all.
struct PropertyPayload : BasePayload {
    PropertyPayload(const QString& id, const QString& name, const Venues::Address& address, const QString& collectionID,
                    const QString& categoryID, std::optional<qint32> valuation, double lat, double lon,
                    const QString& categoryName, Game::PurchaseContext purchaseContext, OpenFromContext openedFrom)
        : BasePayload(name, collectionID, categoryID),
          ID(id),
          Address(address),
          ValuationLevel(valuation),
          Lat(lat),
          Lon(lon),
          CategoryName(categoryName),
          PurchaseContext(purchaseContext),
          OpenedFrom(openedFrom)
    {
    }

    QString ID;
    Venues::Address Address;
    std::optional<qint32> ValuationLevel;  // stars
    double Lat;
    double Lon;
    QString CategoryName;  // "category.cafe"
    Game::PurchaseContext PurchaseContext;
    OpenFromContext OpenedFrom;
};

}  // namespace Game
