#include "rewards/lootboxes/premium_venue_look.h"

#include "core/config/artwork/lootbox_ui_config.h"
#include "core/session/game_session.h"
#include "engine/text/text_format.h"
#include "game/map/nft_config.h"

namespace UI::Popups::Lootbox {

qint32 PremiumVenueLook::tierOf(const Models::Venues::Venue& venue)
{
    if (venue.Extras && venue.Extras->NftTier)
        return *venue.Extras->NftTier;
    return GameSession::configs().GetConfig<Config::PremiumContent::LootboxUIConfig>()->FallbackTier();
}

void PremiumVenueLook::Show(const Models::Venues::Venue& venue, const std::optional<Models::NFT::Venue>& record)
{
    const Models::Venues::Category category = venue.Category.value_or(Models::Venues::Category());
    venueName->setOutsideText(venue.Name);
    venueIcon->Setup({.CollectionID = category.CollectionID,
                      .CategoryID = category.NameID,
                      .AreaMarkerName = NFT::NFTConfig::GetNFTMarkerName(venue.Id),
                      .Tier = tierOf(venue),
                      .IsArea = venue.Kind == Models::Venues::Venue::KindType::Area});
    if (venue.Extras && !venue.Extras->CardUrl.isEmpty())
        backgroundImage->Initialize(venue.Extras->CardUrl);
    else if (record)
        backgroundImage->Initialize(category.NameID, record);
}

}  // namespace UI::Popups::Lootbox
