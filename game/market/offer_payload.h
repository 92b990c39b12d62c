#pragma once
#include "game/market/offer.h"
#include "game/navigation/payload.h"

namespace Game {

// The other party and the venue, as all offer popups show them.
struct OfferBasePayload : IPopupPayload {
    std::optional<Offers::Player> Player;
    QString VenueID;
    std::optional<Offers::Address> Address;
    std::optional<qint64> Level;
    std::optional<qint32> Valuation;
    QString CategoryID;
    QString CategoryNameID;
    QString CollectionID;
    QString VenueName;
};

// An offer that waits for the player's answer.
struct RecievedOfferPayload : OfferBasePayload {
    RecievedOfferPayload(const Offers::Offer& offer, const QString& collectionID);

    Offers::Offer Offer;
};

// An offer for which the player, who holds the shares, names another price.
struct CounterOfferPayload : OfferBasePayload {
    CounterOfferPayload(const Offers::Offer& offer, const QString& collectionID);

    Offers::Offer Offer;
};

}  // namespace Game
