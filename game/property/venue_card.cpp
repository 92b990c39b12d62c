#include "game/property/venue_card.h"

#include "game/map/nft_config.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/property/buy_property_payload.h"
#include "game/property/own_portfolio.h"
#include "game/property/premium_payloads.h"

namespace UI::New::Property {
namespace {

template <class Venue>
VenueCard chooseCard(const QString& id, const Venue& venue, bool isOwned, PurchaseContext context, OpenFromContext from)
{
    using Id = UI::FlyoutIdentifier;
    const auto category = venue.Category.value_or(Models::Venues::Category());
    const auto location = venue.Location.value_or(Models::Venues::Location());
    const auto extras = venue.Extras.value_or(Models::Venues::Extras());
    const PropertyPayload about(id, venue.Name, venue.Address.value_or(Models::Venues::Address()),
                                category.CollectionID, category.Id,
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
