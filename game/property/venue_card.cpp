/*
 * Chooses the card that shows a venue and builds the matching payload. The public functions settle
 * whether the player owns the venue and which purchase context applies, then chooseCard does the
 * rest for all venue types. An owned venue gets the Portfolio context, whatever context the caller
 * passed to Of.
 */
#include "game/property/venue_card.h"

#include "game/map/nft_config.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/category_trends.h"
#include "game/property/buy_property_payload.h"
#include "game/property/own_portfolio.h"
#include "game/property/premium_payloads.h"

namespace Game {
namespace {

template <class Part>
Part orEmpty(const std::optional<Part>& part)
{
    // A missing part becomes a default-constructed one, so the payload can be filled without a
    // check for each field.
    return part ? *part : Part();
}

// The id is a separate argument because the venue types spell that member differently, Id or ID;
// the other members used here have the same names.
template <class Venue>
VenueCard chooseCard(const QString& id, const Venue& venue, bool isOwned, PurchaseContext context, OpenFromContext from)
{
    using Id = FlyoutIdentifier;
    const auto category = orEmpty(venue.Category);
    const auto location = orEmpty(venue.Location);
    const auto extras = orEmpty(venue.Extras);
    // Without a category the valuation stays empty instead of taking the default part's level, so
    // the two cases can be told apart.
    const PropertyPayload about(id, venue.Name, orEmpty(venue.Address), category.CollectionID, category.Id,
                                venue.Category ? std::optional(category.ValuationLevel) : std::nullopt,
                                location.Latitude, location.Longitude, category.NameID, context, from);

    // This test comes before IsSpecial, so a special venue of the premium collection gets the
    // NonNft card. Identifier and payload class must be chosen as a pair, since the result holds
    // the payload only as a PropertyPayload.
    if (category.CollectionID == NFTConfig::COLLECTION_PREMIUM) {
        return {isOwned ? Id::PortfolioPremiumNonNftPropertyFlyout : Id::BuyPremiumNonNftPropertyFlyout,
                std::make_shared<PremiumNonNftPayload>(extras.CardUrl, about)};
    }
    if (venue.IsSpecial) {
        return {isOwned ? Id::PortfolioPremiumPropertyFlyout : Id::BuyPremiumPropertyFlyout,
                std::make_shared<PremiumNftPayload>(extras.NftTier.value_or(0), about)};
    }
    if (isOwned)
        return {Id::PortfolioPropertyFlyout, std::make_shared<PropertyPayload>(about)};
    return {Id::BuyPropertyFlyout, std::make_shared<BuyPropertyPayload>(about)};
}

}  // namespace

VenueCard VenueCard::Of(const Venues::Venue& venue, PurchaseContext context, OpenFromContext from)
{
    return holds(venue.Id) ? Owned(venue, from) : ToBuy(venue, context, from);
}

VenueCard VenueCard::Of(const Categories::Venue& venue, PurchaseContext context, OpenFromContext from)
{
    // Ownership is asked once, so the card and its context cannot disagree.
    const bool isOwned = holds(venue.Id);
    return chooseCard(venue.Id, venue, isOwned, isOwned ? PurchaseContext::Portfolio : context, from);
}

VenueCard VenueCard::ToBuy(const Venues::Venue& venue, PurchaseContext context, OpenFromContext from)
{
    return chooseCard(venue.Id, venue, false, context, from);
}

VenueCard VenueCard::Owned(const Venues::Venue& venue, OpenFromContext from)
{
    return chooseCard(venue.Id, venue, true, PurchaseContext::Portfolio, from);
}

VenueCard VenueCard::Owned(const Portfolio::Venue& venue, OpenFromContext from)
{
    return chooseCard(venue.ID, venue, true, PurchaseContext::Portfolio, from);
}

}  // namespace Game
