/*
 * Fills the payloads that offer popups open with from an offer, or from a share value and an
 * optional holder. Both payloads made from an offer take the venue through one helper and differ
 * in whom they name as the other party.
 */
#include "game/market/offer_payload.h"

#include "game/market/make_offer_payload.h"

namespace Game {
namespace {

// An offer without a venue still passes on its collection and level; the venue's fields then keep
// their defaults. A venue without a category leaves out just the category's name and the
// valuation.
void describeVenue(OfferBasePayload& payload, const Offers::Offer& offer, const QString& collectionID)
{
    payload.CollectionID = collectionID;
    payload.Level = offer.PropertyLevel;
    const Offers::Venue* const venue = offer.GetVenue();
    if (!venue)
        return;
    payload.VenueID = venue->Id;
    payload.VenueName = venue->Name;
    payload.Address = venue->Address;
    payload.CategoryID = venue->CategoryId;
    if (venue->Category) {
        payload.CategoryNameID = venue->Category->Id;
        payload.Valuation = venue->Category->ValuationLevel;
    }
}

}  // namespace

RecievedOfferPayload::RecievedOfferPayload(const Offers::Offer& offer, const QString& collectionID) : Offer(offer)
{
    describeVenue(*this, offer, collectionID);
    Player = offer.Sender();
}

CounterOfferPayload::CounterOfferPayload(const Offers::Offer& offer, const QString& collectionID) : Offer(offer)
{
    describeVenue(*this, offer, collectionID);
    // The player holds the shares here, so the other party is always the buyer, whereas a received
    // offer names its sender.
    Player = offer.Buyer;
}

MakeOfferPayload::MakeOfferPayload(qint64 shareValue, const std::optional<Portfolio::ShareHolder>& shareHolder)
    : ShareHolder(shareHolder), ShareValue(shareValue)
{
    if (ShareHolder) {
        const Leaderboards::Player& holder = ShareHolder->Player;
        Player = {holder.ID, holder.Name, holder.Photo, holder.Avatar, holder.Level};
        AvailableShares = ShareHolder->Shares;
    }
}

}  // namespace Game
