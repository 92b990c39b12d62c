#include "game/property/venue_card.h"

#include "game/map/nft_config.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/category_trends.h"
#include "game/property/buy_property_payload.h"
#include "game/property/own_portfolio.h"
#include "game/property/premium_payloads.h"

namespace UI::New::Property {
namespace {

template <class Part>
Part orEmpty(const std::optional<Part>& part)
{
    return part ? *part : Part();
}

template <class Venue>
VenueCard chooseCard(const QString& id, const Venue& venue, bool isOwned, PurchaseContext context, OpenFromContext from)
{
    using Id = UI::FlyoutIdentifier;
    const auto category = orEmpty(venue.Category);
    const auto location = orEmpty(venue.Location);
    const auto extras = orEmpty(venue.Extras);
    const PropertyPayload about(id, venue.Name, orEmpty(venue.Address), category.CollectionID, category.Id,
                                venue.Category ? std::optional(category.ValuationLevel) : std::nullopt,
                                location.Latitude, location.Longitude, category.NameID, context, from);

    if (category.CollectionID == ::NFT::NFTConfig::COLLECTION_PREMIUM) {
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

VenueCard VenueCard::of(const Models::Venues::Venue& venue, PurchaseContext context, OpenFromContext from)
{
    return OwnPortfolio::holds(venue.Id) ? owned(venue, from) : toBuy(venue, context, from);
}

VenueCard VenueCard::of(const Models::Categories::Venue& venue, PurchaseContext context, OpenFromContext from)
{
    const bool isOwned = OwnPortfolio::holds(venue.Id);
    return chooseCard(venue.Id, venue, isOwned, isOwned ? PurchaseContext::Portfolio : context, from);
}

VenueCard VenueCard::toBuy(const Models::Venues::Venue& venue, PurchaseContext context, OpenFromContext from)
{
    return chooseCard(venue.Id, venue, false, context, from);
}

VenueCard VenueCard::owned(const Models::Venues::Venue& venue, OpenFromContext from)
{
    return chooseCard(venue.Id, venue, true, PurchaseContext::Portfolio, from);
}

VenueCard VenueCard::owned(const Models::Portfolio::Venue& venue, OpenFromContext from)
{
    return chooseCard(venue.ID, venue, true, PurchaseContext::Portfolio, from);
}

}  // namespace UI::New::Property
