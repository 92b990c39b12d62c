#pragma once

#include "engine/object/layout_part.h"
#include "game/map/nft_venue.h"
#include "game/map/venue.h"
#include "ui/backgrounds/downloadable_background.h"
#include "ui/icons/premium_venue_icon.h"
#include "ui/text/extended_text.h"

namespace Rewards {

// Name, icon and card picture of the venue that a case features, wherever a layout has put them. A component.
class PremiumVenueLook : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, venueName)
    LAYOUT_PART(UI::PremiumVenueIcon, venueIcon)
    LAYOUT_PART(UI::DownloadableBackground, backgroundImage)
public:
    using Behaviour::Behaviour;

    // The venue's own card picture wins over that of its record.
    void Show(const Game::Venues::Venue& venue, const std::optional<Game::NFT::Venue>& record);

    // Its own, or the one configured for venues without.
    static qint32 TierOf(const Game::Venues::Venue& venue);
};

}  // namespace Rewards
