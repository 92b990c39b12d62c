#include "map/venues/property_marker_data.h"

#include "game/map/nft_config.h"
#include "game/nearby/running_trend.h"

namespace Services::Map::Data {

PropertyMarkerData::PropertyMarkerData(const Models::Venues::Venue& venue,
                                       const std::optional<Models::Shares::Share>& share)
    : ID(venue.Id),
      Name(venue.Name),
      IsSpecial(venue.IsSpecial),
      Shares(share),
      Level(venue.Level),
      UnlockedByLevel(venue.UnlockedByLevel),
      NftTier(venue.Extras ? venue.Extras->NftTier : std::nullopt)
{
    if (const auto& category = venue.Category) {
        Valuation = category->ValuationLevel;
        CollectionID = category->CollectionID;
        CategoryID = category->NameID;
        CategoryNumber = category->Id;
    }
}

std::optional<qint64> PropertyMarkerData::FreeShares() const
{
    return Shares ? std::optional(Shares->MaxShares - Shares->BoughtShares) : std::nullopt;
}

UI::VenueIconPayload PropertyMarkerData::Icon() const
{
    using Payload = UI::VenueIconPayload;
    const bool isOnTrend = RunningTrend::covers(CategoryNumber);
    return {.CollectionID = CollectionID,
            .CategoryID = CategoryID,
            .Level = Level,
            .Valuation = Valuation,
            .Shares = FreeShares().value_or(0),
            .TopLeft = isOnTrend ? Payload::Decoration::Trend : Payload::Decoration::None,
            // Unknown is not sold out.
            .SkipElements = Shares ? Payload::SkippableElements::None : Payload::SkippableElements::NoSharesLabel};
}

UI::PremiumVenueIconPayload PropertyMarkerData::PremiumIcon() const
{
    using Skip = UI::PremiumVenueIconPayload::SkippableElements;
    return {.CollectionID = CollectionID,
            .CategoryID = CategoryID,
            .AreaMarkerName = ::NFT::NFTConfig::GetNFTMarkerName(ID),
            .Tier = NftTier,
            .IsArea = ::NFT::NFTConfig::CATEGORIES_AREAs.contains(CategoryID),
            .Shares = FreeShares().value_or(0),
            .SkipElements = Shares ? Skip::None : Skip::NoSharesLabel};
}

}  // namespace Services::Map::Data
