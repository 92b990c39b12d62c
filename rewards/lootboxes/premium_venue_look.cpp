/*
 * Fills the venue's name, icon and background from its data, falling back where optional parts are
 * missing; with neither a card picture nor a record the background is left as it was.
 */
#include "rewards/lootboxes/premium_venue_look.h"

#include "core/config/artwork/lootbox_ui_config.h"
#include "core/session/game_session.h"
#include "game/map/nft_config.h"

namespace Rewards {

qint32 PremiumVenueLook::TierOf(const Game::Venues::Venue& venue)
{
    // A tier of 0 still counts as the venue's own, because the test is whether a value is present.
    if (venue.Extras && venue.Extras->NftTier)
        return *venue.Extras->NftTier;
    return Core::GameSession::Configs().GetConfig<Core::LootboxUIConfig>()->FallbackTier();
}

void PremiumVenueLook::Show(const Game::Venues::Venue& venue, const std::optional<Game::NFT::Venue>& record)
{
    const Game::Venues::Category category = venue.Category.value_or(Game::Venues::Category());
    venueName->SetOutsideText(venue.Name);
    venueIcon->Setup({.CollectionID = category.CollectionID,
                      .CategoryNameID = category.NameID,
                      .AreaMarkerName = Game::NFTConfig::GetNFTMarkerName(venue.Id),
                      .Tier = TierOf(venue),
                      .IsArea = venue.Kind == Game::Venues::Venue::KindType::Area});
    if (venue.Extras && !venue.Extras->CardUrl.isEmpty())
        backgroundImage->Initialize(venue.Extras->CardUrl);
    else if (record)
        backgroundImage->Initialize(category.NameID, record);
}

}  // namespace Rewards
