/*
 * Flattens a venue and its share counts into the values that markers and popups need, and builds
 * the two kinds of icon from them. Everything is copied on construction, so later shares or levels
 * need a new object.
 */
#include "map/venues/property_marker_data.h"

#include "game/map/nft_config.h"
#include "game/nearby/running_trend.h"

namespace Map {

PropertyMarkerData::PropertyMarkerData(const Game::Venues::Venue& venue, const std::optional<Game::Share>& share)
    : ID(venue.Id),
      Name(venue.Name),
      IsSpecial(venue.IsSpecial),
      Shares(share),
      Level(venue.Level),
      UnlockedByLevel(venue.UnlockedByLevel),
      NftTier(venue.Extras ? venue.Extras->NftTier : std::nullopt)
{
    // Without a category the valuation stays empty and the three identifiers stay empty strings,
    // which the icons then pass on.
    if (const auto& category = venue.Category) {
        Valuation = category->ValuationLevel;
        CollectionID = category->CollectionID;
        CategoryNameID = category->NameID;
        CategoryNumber = category->Id;
    }
}

// With 100 shares at most and 30 bought, 70 are free. Nothing means that the counts are unknown,
// while 0 means sold out.
std::optional<qint64> PropertyMarkerData::FreeShares() const
{
    return Shares ? std::optional(Shares->MaxShares - Shares->BoughtShares) : std::nullopt;
}

Game::VenueIconPayload PropertyMarkerData::Icon() const
{
    using Payload = Game::VenueIconPayload;
    const bool isOnTrend = Game::RunningTrend::covers(CategoryNumber);
    return {.CollectionID = CollectionID,
            .CategoryNameID = CategoryNameID,
            .Level = Level,
            .Valuation = Valuation,
            .Shares = FreeShares().value_or(0),
            .TopLeft = isOnTrend ? Payload::Decoration::Trend : Payload::Decoration::None,
            // Unknown is not sold out.
            .SkipElements = Shares ? Payload::SkippableElements::None : Payload::SkippableElements::NoSharesLabel};
}

// Carries the tier and an area marker name looked up by the venue's id, but no level, valuation or
// trend. Whether it is an area depends on the category's name key. Unknown shares are passed as 0
// with their label left out, as in Icon().
Game::PremiumVenueIconPayload PropertyMarkerData::PremiumIcon() const
{
    using Skip = Game::PremiumVenueIconPayload::SkippableElements;
    return {.CollectionID = CollectionID,
            .CategoryNameID = CategoryNameID,
            .AreaMarkerName = Game::NFTConfig::GetNFTMarkerName(ID),
            .Tier = NftTier,
            .IsArea = Game::NFTConfig::CATEGORIES_AREAs.contains(CategoryNameID),
            .Shares = FreeShares().value_or(0),
            .SkipElements = Shares ? Skip::None : Skip::NoSharesLabel};
}

}  // namespace Map
